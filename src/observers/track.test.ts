/*
 * Checks which events reach the analytics sender, with which properties, and when none may. The
 * sender is mocked while the tracking helpers, the gates and the redaction run for real. Each test
 * works on a stubbed location and on installed session facts, both put back before the next one.
 * The last two tests check pure name lookups and send nothing.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPE } from '~/config/codes/events';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { trackAccountSettingChange, trackDeviceSettingSetup } from './helpers/settings';
import { getEventItemKind } from './helpers/activity';
import { trackFamilyLocatorLastLocationRequest, trackPlaceUpdate } from './helpers/locator';
import { trackBurgerMenuClick, trackMainMenuItemClick } from './helpers/menus';
import { getSocialMonitoringRuleName, trackAppCategoryRuleSetup } from './helpers/ruleChanges';
import { sendEvent } from './productAnalytics';
import { installSessionFacts, type SessionFacts } from './sessionFacts';
import { trackEvent } from './track';

// Vitest hoists this call above the imports, so track.ts already receives the mocked sender when
// it loads.
vi.mock('./productAnalytics', () => ({ sendEvent: vi.fn(), sendPage: vi.fn(), sendUser: vi.fn() }));

const FACTS: SessionFacts = {
  accountUid: 'parent',
  masterAccountId: null,
  masterAccountUid: null,
  schoolLinkedStatus: null,
  pathname: '/',
  query: {},
  drawer: null,
};

/**
 * The stubbed window holds a location and nothing else. Without sessionStorage the gate's memory
 * of a tab throws and is caught as false, so a caged visit cannot leak into the next address.
 */
function visit(address: string): void {
  const location = new URL(address, 'https://app.example');
  vi.stubGlobal('location', location);
  vi.stubGlobal('window', { location });
}

// mockReset drops recorded calls as well as implementations; without it the throwing sender of one
// test would stay in place for those after it. The facts are installed anew because a test swaps
// them.
beforeEach(() => {
  visit('/#/profiles/7?tab=1');
  installSessionFacts(() => FACTS);
  vi.mocked(sendEvent).mockReset();
});

// Each row wraps its call in a function, so that it runs inside the test, after the location and
// facts are in place. The options are compared as text, so the order of their keys counts too, and
// a null such as profile_id stays in the JSON instead of being left out.
it.each([
  [
    () => trackBurgerMenuClick('navigation_bar'),
    'Clicked Button',
    { page: 'All', button: 'Burger Menu', options: '{"location":"navigation_bar"}' },
  ],
  [
    () => trackMainMenuItemClick({ layout: 'mobile', profileId: 7 }),
    'Clicked Button',
    { page: 'Profile More', options: '{"layout":"mobile","profile_id":7}' },
  ],
  [
    () => trackFamilyLocatorLastLocationRequest('family'),
    'Clicked Button',
    { page: 'Family Locator', options: '{"profile_id":null,"view":"family"}' },
  ],
  [
    () => trackPlaceUpdate({ name: false, radius: false }),
    'Clicked Save Place Changes',
    { update_place: false, name: false, radius: false },
  ],
  [
    () => trackAccountSettingChange('isLockScreenEnabled', true),
    'Account Settings Changed',
    { lock_screen_enabled: 'yes' },
  ],
  [
    () => trackDeviceSettingSetup('DesktopHideBrevantaConfiguration', false),
    'Setup Device',
    { setting_name: 'show_brevanta' },
  ],
  [
    () =>
      trackAppCategoryRuleSetup({
        ruleName: 'APPLICATION_BLOCKED',
        categoryId: 3,
        overrideExceptions: true,
        profileId: 7,
      }),
    'Setup Rule App Category',
    { rule_name: 'block_category', category_id: 3, override_exceptions: true, profile_id: 7 },
  ],
])('sends what the tracking plan asks for: %s', (track, name, properties) => {
  track();
  // The properties are matched in part, since release, platform and the paths come along with each
  // event; a second event from the same helper would fail the check.
  expect(sendEvent).toHaveBeenCalledExactlyOnceWith(name, expect.objectContaining(properties));
});

it('says with every event where it happened, and for an additional parent whose family it is', () => {
  // The caller's properties are spread after the common ones, so the path "own" replaces the one
  // taken from the address.
  trackEvent('Clicked Logout', { path: 'own' });
  const common = { release: 'DEZ-182.42.0', platform: 'browser', fullPath: window.location.href };
  expect(sendEvent).toHaveBeenLastCalledWith('Clicked Logout', { ...common, path: 'own' });

  // The facts are read through the installed function at every event, so the new parent shows up
  // without any other reset. The full object is compared here: the hash "#/profiles/7?tab=1" has
  // lost its "#" and kept its harmless tab.
  installSessionFacts(() => ({ ...FACTS, masterAccountId: 5, masterAccountUid: 'm5' }));
  trackEvent('Clicked Logout');
  expect(sendEvent).toHaveBeenLastCalledWith('Clicked Logout', {
    ...common,
    path: '/profiles/7?tab=1',
    master_account_id: 5,
    master_account_uid: 'm5',
  });
});

it('says which modal is open, not which website it is about', () => {
  visit(
    '/#/profiles/7/modal/ExternalUrlNavigationModal?domain=shop.example&url=https://shop.example',
  );
  trackEvent('Clicked Logout');
  // The parameter names and the modal's name survive, and just the two values are blanked.
  const path = '/profiles/7/modal/ExternalUrlNavigationModal?domain=[redacted]&url=[redacted]';
  expect(sendEvent).toHaveBeenLastCalledWith('Clicked Logout', expect.objectContaining({ path }));
});

it('asks at every event whether it may be sent', () => {
  visit('/?faraday_cage=activated#/');
  trackEvent('Clicked Logout');
  // Here the parameter stands behind the "#", which location.search does not cover, so the gate
  // for caged visits is open and the silence must come from the flag.
  visit('/#/?faradayCage=activated');
  const isEnabled = vi.spyOn(FEATURE_FLAG_REGISTRY.useRudderstackTracking, 'isEnabled');
  isEnabled.mockReturnValue(false);
  trackEvent('Clicked Logout');
  expect(sendEvent).not.toHaveBeenCalled();

  // Nothing is reloaded between the two calls, which shows that the flag is asked per event and
  // not remembered from the first one.
  isEnabled.mockReturnValue(true);
  trackEvent('Clicked Logout');
  expect(sendEvent).toHaveBeenCalledOnce();
});

it('never fails its caller, and takes no name that the plan does not have', () => {
  // The throw comes from the innermost step, the sender, so the test passes because safeCall
  // around trackEvent swallows it.
  vi.mocked(sendEvent).mockImplementation(() => {
    throw new Error('broken');
  });
  // @ts-expect-error -- a misspelt event
  expect(() => trackEvent('Clicked Logut')).not.toThrow();
});

// The kind cannot be read off the type's name: Calls gives "facebook" while CallsMissed gives
// "call", and a Facebook video falls to "generic".
it.each([
  [EVENT_TYPE.Facebook, 'facebook'],
  [EVENT_TYPE.Calls, 'facebook'],
  [EVENT_TYPE.FacebookSocialMediaUserVideo, 'generic'],
  [EVENT_TYPE.CallsMissed, 'call'],
  [EVENT_TYPE.Youtube, 'youtube'],
  [EVENT_TYPE.MessageAlert, 'generic'],
])('calls an activity event of type %s "%s"', (type, kind) => {
  expect(getEventItemKind({ type })).toBe(kind);
});

it('names the rule of a social network', () => {
  // "facebookMessenger" is shortened to "facebook", whereas "lineChat" keeps both words in
  // snake_case; the flag picks the prefix "enable" or "disable".
  expect(getSocialMonitoringRuleName('facebookMessenger', true)).toBe('enable_facebook_monitoring');
  expect(getSocialMonitoringRuleName('lineChat', false)).toBe('disable_line_chat_monitoring');
});
