import type { Middleware, UnknownAction } from '@reduxjs/toolkit';
import type { MouseEvent } from 'react';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type * as Track from '~/observers/track';
import { trackButtonClick } from '~/observers/track';
import { createAppStore } from '~/state/core/createAppStore';
import { pushRoute, routerLocationChanged } from '~/state/navigation/history';
import { receiveProfiles } from '~/state/profiles/profilesSlice';
import { mapAccountMenuDispatch } from './accountMenuBinding';
import {
  mapKidsSelectorDispatch,
  mapKidsSelectorState,
} from '~/shell/chrome/kidsSelector/kidsSelectorBinding';

// The rest of the module stays real, so its other helpers still work and only the final tracking
// call is caught.
vi.mock('~/observers/track', async (importOriginal) => ({
  ...(await importOriginal<typeof Track>()),
  trackButtonClick: vi.fn(),
}));

/**
 * Zoé has a device and Ane has none, which decides the family locator cases. The selector is
 * expected to put Zoé second, although she is received first.
 */
const ZOE = { id: 12, uid: 'zoe', name: 'Zoé', device_count: 1, status: { is_online: true } };
const ANE = { id: 14, uid: 'ane', name: 'Ane', device_count: 0 };

function openApp(pathname: string, profiles: readonly object[] = [ZOE, ANE]) {
  const actions: UnknownAction[] = [];
  const keep: Middleware = () => (next) => (action) => {
    actions.push(action as UnknownAction);
    return next(action);
  };
  const store = createAppStore({ middleware: [keep] });
  const location = { pathname, search: '', query: {}, key: 'a', action: 'PUSH' } as const;
  store.dispatch(routerLocationChanged(location));
  store.dispatch(receiveProfiles(profiles as Parameters<typeof receiveProfiles>[0]));
  // Emptied in place, because the middleware and the returned object share this array. It drops
  // the two set-up actions, so a test sees only what its own calls caused.
  actions.length = 0;
  return { store, actions };
}

/**
 * The third argument carries its options as a JSON string, parsed here so that tests can compare
 * plain objects.
 */
const trackedOptions = () =>
  vi
    .mocked(trackButtonClick)
    .mock.calls.map(([, , extra]) => JSON.parse(String(extra?.['options'])));

// mockClear returns the mock, and Vitest would run a function returned from beforeEach as a
// clean-up; void keeps it from being returned.
beforeEach(() => void vi.mocked(trackButtonClick).mockClear());
afterEach(() => void vi.useRealTimers());

describe('the kids selector', () => {
  // The section is kept but not what lies below it: /profiles/14/rules/locationRules leads to
  // /profiles/12/rules. From a page outside the profiles, the way leads to /profiles/12 itself.
  it.each([
    ['/', '/profiles/12'],
    ['/devices', '/profiles/12'],
    ['/profiles/14/rules/locationRules', '/profiles/12/rules'],
    ['/profiles/14/activity-timeline/modal/Help', '/profiles/12/activity-timeline'],
  ])('leads from %s to %s', (from, to) => {
    const { store, actions } = openApp(from);
    const [, profile] = mapKidsSelectorState(store.getState()).profiles;
    if (!profile) throw new Error('Zoé comes second');
    const { onClickProfile } = mapKidsSelectorDispatch(store.dispatch);
    onClickProfile({ profile, layout: 'mobile' });
    onClickProfile({ profile, layout: 'desktop' });
    // Both layouts push the same route, so the action comes twice; the events differ, with a
    // status on desktop only.
    expect(actions).toEqual(Array(2).fill(pushRoute({ pathname: to })));
    expect(trackedOptions()).toEqual([
      { layout: 'mobile', profile_id: 12 },
      { layout: 'desktop', status: 'online', profile_id: 12 },
    ]);
  });

  it('hands on the same list until a child or a status changes', () => {
    const { store } = openApp('/profiles/14');
    const before = mapKidsSelectorState(store.getState());
    expect(before).toMatchObject({ isHomeActive: false, activeItemId: 14 });
    store.dispatch({ type: 'UPDATE_CURRENT_TIME' });
    // toBe checks identity and not content: a new array with the same children would fail, as it
    // would make consumers that compare by reference draw again.
    expect(mapKidsSelectorState(store.getState()).profiles).toBe(before.profiles);
  });
});

describe('the account menu', () => {
  const click = () => ({ preventDefault: vi.fn() });

  it.each([
    ['stays on the page where no child has a device', [ANE], true],
    ['leads to the locator as soon as one has', [ANE, ZOE], false],
  ])('%s', (_what, profiles, isHeldBack) => {
    const { store, actions } = openApp('/', profiles);
    const event = click();
    const menu = mapAccountMenuDispatch(store.dispatch, { layout: 'mobile' });
    menu.onFamilyLocatorClick(event as unknown as MouseEvent);
    // With Ane alone the link is held back and the drawer opens. With Zoé there too, the handler
    // records no action and leaves the click to the link.
    expect(event.preventDefault).toHaveBeenCalledTimes(isHeldBack ? 1 : 0);
    expect(actions.map(({ payload }) => payload)).toEqual(
      isHeldBack ? [expect.objectContaining({ drawer: 'LocationRulesAddDevice' })] : [],
    );
  });

  it('closes first, but keeps the invitation until its click is over', () => {
    // Fake timers hold back the delayed closing, so the test can look between the click on the
    // invitation and the end of the menu.
    vi.useFakeTimers();
    const closeMenu = vi.fn();
    const { store } = openApp('/profiles/14');
    const menu = mapAccountMenuDispatch(store.dispatch, { layout: 'desktop', closeMenu });
    menu.onDevicesClick();
    expect(closeMenu).toHaveBeenCalledTimes(1);
    menu.onInviteFriendClick();
    // Still the one call from the devices click; the invitation adds the second once the timers
    // run.
    expect(closeMenu).toHaveBeenCalledTimes(1);
    vi.runAllTimers();
    expect(closeMenu).toHaveBeenCalledTimes(2);
    expect(trackedOptions()).toEqual([
      { item: 'devices', layout: 'desktop', profile_id: 14 },
      { item: 'invite_friend', layout: 'desktop', profile_id: 14 },
    ]);
  });
});
