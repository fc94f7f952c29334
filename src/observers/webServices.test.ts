/*
 * Checks the commands queued for web analytics and the entries in the tag manager's data layer. No
 * script is loaded, so whatever the code queues stays in arrays on the stubbed window. Fake timers
 * hold back deferred work until a test runs them.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { APITimeoutRequestError } from '~/api/errors';
import { tenant } from '~/config/tenant';
import * as platform from '~/platform/platformId';
import { initTagManager, pushDataLayerEvent, pushNavigationEvent } from './tagManager';
import {
  initWebAnalytics,
  trackGaEvent,
  trackGaScreenNavigation,
  trackGaScreenView,
} from './webAnalytics';

// The automatic mock keeps the real script from loading.
vi.mock('./addScript');

// A fresh window per test means that neither ga nor dataLayer is left over from the test before.
beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('document', { referrer: '' });
  vi.stubGlobal('window', { location: new URL('https://app.example/#/a') });
});

afterEach(() => void vi.useRealTimers());

/**
 * Skips the "create" command and the seven "set" commands of initWebAnalytics, and takes the third
 * part of each later one. A further "set" there would shift this number.
 */
const getSent = () => (window.ga?.q ?? []).slice(8).map(([, , fields]) => fields);

it('sends one screen view for a location, and labels events', () => {
  initWebAnalytics(tenant);
  for (const key of ['k1', 'k1', 'k2']) trackGaScreenView({ key, pathname: `/${key}` });
  trackGaEvent('category', 'action', '');
  const late = new APITimeoutRequestError('late', 'profiles', 'GET');
  trackGaScreenNavigation('/rules')(late);
  vi.runAllTimers();
  // The events come before the screen views although they were tracked later, because a view waits
  // for a timer of its own before it is queued.
  expect(getSent()).toEqual([
    { screenName: 'Home' },
    { eventCategory: 'category', eventAction: 'action', eventLabel: '0' },
    { eventCategory: 'screen/rules', eventAction: 'navigate', eventLabel: 'network timeout error' },
    { screenName: '/k1' },
    { screenName: '/k2' },
  ]);
});

it('sends nothing to web analytics on iOS', () => {
  vi.spyOn(platform, 'isIos').mockReturnValue(true);
  initWebAnalytics(tenant);
  expect(window.ga).toBeUndefined();
});

it('keeps the data layer free of repeats', () => {
  pushDataLayerEvent('par.account_logged_in', {});
  vi.runAllTimers();
  expect(window.dataLayer).toEqual([]);

  // Two starts must give one "gtm.js", and an event pushed twice in a row must appear once.
  initTagManager('parent', 'en');
  initTagManager('parent', 'en');
  pushNavigationEvent();
  for (const event of ['par.account_logged_in', 'par.account_logged_out'] as const) {
    pushDataLayerEvent(event, {});
    pushDataLayerEvent(event, {});
  }
  vi.runAllTimers();
  expect(window.dataLayer?.flatMap(({ event }) => event ?? [])).toEqual([
    'par.navigation',
    'gtm.js',
    'par.account_logged_in',
    'par.account_logged_out',
  ]);
});
