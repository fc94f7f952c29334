/*
 * Runs real addresses through the app's route table and checks which page, hooks, parameters and
 * layout come out. One matcher is built from the table and shared by all cases, which only read
 * from its results. MainLayout is replaced by a stub, and Vitest hoists that mock above the
 * imports, so routes.ts already receives the stub when it is evaluated. Pages are compared by
 * name, and the tests themselves call no import function.
 */
import { expect, it, vi } from 'vitest';
import { createRouteMatcher } from '~/shell/router/matchRoute';
import { routes } from './routes';

// The layout draws; the table only passes it on.
vi.mock('./MainLayout', () => ({ MainLayout: () => null }));

/**
 * Takes the whole table and not single branches, so a case also fails when an earlier route starts
 * to capture its address.
 */
const matchRoute = createRouteMatcher(routes);

/**
 * Reduces a match to two strings that fit in a table row. The flags isForced and isEnabled are
 * left out: /share lists "load MyFamily" although that hook depends on a feature flag, so a listed
 * step is attached to the route but need not run.
 */
function describeMatch(path: string) {
  const match = matchRoute(path);
  // The order of the steps is kept, with hooks of outer routes before those of inner ones. Without
  // a match the list is empty and joins to an empty string, the same text as for a route without
  // hooks.
  const steps = match?.steps.map(({ hook }) => `${hook.kind} ${hook.page.name}`) ?? [];
  // A route without a page shows its redirect target instead. The leading slash tells the two
  // apart: /profiles gives '/profiles-list', an address, while /profiles-list gives
  // 'ProfilesList', a page.
  return [match?.page?.name ?? match?.redirectTo, steps.join(', ')];
}

/**
 * Comes from the hook on /profiles/:profileId, so it leads the steps of each address that matches
 * below it.
 */
const CHILD = 'load ChildData';
/**
 * Addresses under /rules pass two outer hooks before their own, first the child's data and then
 * the redirect of Rules.
 */
const RULES = `${CHILD}, redirect Rules`;

// Rows that differ by one segment pin down where a hook sits. /profiles/5 has a redirect, but
// /profiles/5/modal/PauseProfile has none. /logout/modal/LogoutModal must reach AccountSettings,
// although the later pattern /logout(/:license)(/modal/:modal) fits it too, so this row guards the
// order of the table. /profiles/5/nowhere ends at the catch-all with no steps, which shows that a
// branch that fails leaves none of its hooks behind.
it.each([
  ['/', 'MyFamily', 'load MyFamily'],
  ['/modal/ScreenTimeModal', 'MyFamily', ''],
  ['/share', 'MyFamily', 'redirect MyFamily, load MyFamily'],
  ['/parents-app-standalone-confirmation', 'StandaloneConfirmation', 'load StandaloneConfirmation'],
  ['/parents-app-standalone-wrong-app', 'WrongApp', 'load WrongApp'],
  ['/unifiedNowCard/5', 'NowCard', ''],
  ['/profiles', '/profiles-list', ''],

  ['/profiles/5', 'ProfileDashboard', `${CHILD}, redirect ProfileDashboard`],
  ['/profiles/5/', 'ProfileDashboard', `${CHILD}, redirect ProfileDashboard`],
  ['/profiles/5/modal/PauseProfile', 'ProfileDashboard', CHILD],
  ['/profiles/5/add-device', 'ProtectADevice', CHILD],
  ['/profiles/5/family-and-school', 'ProfileDashboard', `${CHILD}, redirect ProfileDashboard`],
  ['/profiles/5/school/summary', 'ProfileDashboard', `${CHILD}, redirect ProfileDashboard`],
  ['/profiles/5/school/summary/modal/schoolPause', 'ProfileDashboard', CHILD],
  ['/profiles/5/school/timeline', 'SchoolTimeline', `${CHILD}, redirect SchoolTimeline`],
  [
    '/profiles/5/school/timeline/details/ev1',
    'SchoolEventDetails',
    `${CHILD}, redirect SchoolTimeline, redirect SchoolEventDetails`,
  ],
  [
    '/profiles/5/activity-timeline',
    'ActivityTimeline',
    `${CHILD}, load ActivityTimeline, redirect ActivityTimeline`,
  ],
  [
    '/profiles/5/activity-timeline/filter/threat_alerts',
    'ActivityTimeline',
    `${CHILD}, load ActivityTimeline, load ActivityTimeline`,
  ],
  ['/profiles/5/screen-time', 'ScreenTime', CHILD],
  ['/profiles/5/routines', 'Routines', `${CHILD}, load Routines, redirect Routines`],
  ['/profiles/5/routines/edit/r1', 'Routines', `${CHILD}, load Routines, redirect Routines`],
  ['/profiles/5/account-more', 'ProfileAccountMore', CHILD],

  ['/profiles/5/rules', 'Rules', `${RULES}, load Rules`],
  ['/profiles/5/rules/modal/LocationInfoModal', 'Rules', RULES],
  [
    '/profiles/5/rules/youtube-rules',
    'YoutubeRules',
    `${RULES}, load YoutubeRules, redirect YoutubeRules`,
  ],
  [
    '/profiles/5/rules/youtube-rules/addDeviceFlyover',
    'YoutubeAddDevice',
    `${RULES}, load YoutubeRules`,
  ],
  [
    '/profiles/5/rules/dailyTimeLimit/devices/8',
    'DailyTimeLimits',
    `${RULES}, load DailyTimeLimits, redirect DailyTimeLimits`,
  ],
  [
    '/profiles/5/rules/restrictedTimes/devices/8',
    'RestrictedTimes',
    `${RULES}, load RestrictedTimes`,
  ],
  ['/profiles/5/rules/webFilters', 'WebFilters', `${RULES}, load WebFilters`],
  ['/profiles/5/rules/appRules', 'AppRules', `${RULES}, load AppRules, redirect AppRules`],
  ['/profiles/5/rules/appRules/addDeviceFlyover', 'AppRulesAddDevice', `${RULES}, load AppRules`],
  [
    '/profiles/5/rules/locationRules/mobileFlyover',
    'LocationRulesMobile',
    `${RULES}, load LocationRules`,
  ],
  [
    '/profiles/5/rules/callsSMSRules/connectDeviceFlyover',
    'CallsSmsConnectDevice',
    `${RULES}, load CallsSmsRules`,
  ],
  [
    '/profiles/5/rules/panicButtonRules',
    'PanicButtonRules',
    `${RULES}, load PanicButtonRules, redirect PanicButtonRules`,
  ],
  [
    '/profiles/5/rules/socialMonitoringRules/addDeviceFlyover',
    'SmartAlertsAddDevice',
    `${RULES}, load SmartAlertsRules`,
  ],
  ['/profiles/5/rules/add-device-school-flyover', 'SchoolOnlyAddDevice', RULES],

  ['/profiles-list', 'ProfilesList', 'redirect ProfilesList'],
  ['/devices', 'Devices', 'load Devices'],
  ['/account-settings', 'AccountSettings', 'load AccountSettings'],
  ['/account-security', 'AccountSecurity', 'redirect AccountSecurity'],
  ['/account-more', 'AccountMore', ''],
  ['/zevud/5', 'Diagnostics', ''],
  ['/schools/choose-a-profile', 'ChooseAProfile', 'load ChooseAProfile'],

  ['/familyLocator', 'FamilyLocator', 'redirect FamilyLocatorProfiles'],
  ['/familyLocator/5/locations', 'FamilyLocator', 'load LocationHistory'],
  ['/familyLocator/places/place/12', 'FamilyLocator', ''],
  ['/familyLocator/places/place/12/modal/Help', 'FamilyLocator', ''],
  ['/familyLocator/places/action/add', 'FamilyLocator', 'load FamilyLocator'],
  ['/familyLocator/places/resolve-address', 'AddressSearch', 'load AddressSearch'],
  ['/familyLocator/5/location/ev1/action/add', 'FamilyLocator', 'load FamilyLocator'],
  ['/familyLocator/places', 'PlacesList', 'load PlacesList'],
  ['/familyLocator/install-app', 'InstallApp', 'load InstallApp'],

  ['/onboarding-schools/link-students', 'LinkStudents', 'load LinkStudents'],
  ['/onboarding-schools/error', 'OnboardingError', 'load OnboardingError'],
  [
    '/onboarding-schools/error-wrong-information/modal/Help',
    'WrongInformation',
    'load WrongInformation',
  ],
  ['/onboarding-schools/complete-students', 'CompleteStudents', 'load CompleteStudents'],
  ['/onboarding-schools/add-coparent', 'AddCoparent', 'load AddCoparent'],

  ['/lockScreen', 'LockScreen', 'redirect LockScreen'],
  ['/initial', 'Welcome', 'redirect Welcome'],
  ['/embedded/error', 'EmbeddedError', ''],
  ['/logout/modal/LogoutModal', 'AccountSettings', 'load LogoutModal, load AccountSettings'],
  ['/logout', 'Logout', 'load Logout'],
  ['/logout/family/fail', 'Logout', 'load Logout'],

  ['/nowhere', '/', ''],
  ['/profiles/5/nowhere', '/', ''],
])('%s shows %s after: %s', (path, page, steps) => {
  // Compares the joined text exactly, so an extra, missing or swapped hook fails the row.
  expect(describeMatch(path)).toEqual([page, steps]);
});

// Values stay strings, as 'false' shows. a%2Fb is decoded to a/b without its slash splitting the
// segment, and the malformed 50% is kept as it stands instead of throwing. When an outer and an
// inner route both name :modal, the outer value wins: First, not Second.
it.each([
  [
    '/profiles/5/rules/appRules/modal/NonBlockableAppModal/a%2Fb',
    { profileId: '5', appKey: 'a/b' },
  ],
  ['/devices/modal/RemoveDeviceModal/8', { deviceId: '8' }],
  [
    '/profiles/5/rules/youtube-rules/modal/YoutubeAgreementWebBlockModal/toggleOn/false',
    { profileId: '5', toggleOn: 'false' },
  ],
  ['/profiles/5/activity-timeline/filter/apps/modal/X/k', { filter: 'apps', appKey: 'k' }],
  ['/profiles/5/routines/edit/r1/modal/TimeLimitsModal', { editRoutineUid: 'r1' }],
  ['/profiles/5/school/timeline/modal/First/details/e1/modal/Second', { modal: 'First' }],
  ['/profiles/50%/modal/X', { profileId: '50%', modal: 'X' }],
  ['/logout/family/fail', { license: 'family', error: 'fail' }],
])('reads the parameters of %s', (path, params) => {
  // Checks only the listed keys. The row with filter 'apps' also has a profileId and a modal in
  // its address, and leaves them unmentioned.
  expect(matchRoute(path)?.params).toMatchObject(params);
});

it('shows modals and drawers only to parents who are signed in', () => {
  // Layouts are compared with that of /devices and not with a written name, so renaming the
  // component does not break the test.
  const layoutOf = (path: string) => matchRoute(path)?.layout?.name;
  const signedIn = ['/', '/profiles/5/rules/appRules', '/familyLocator/places', '/account-more'];
  const signedOut = ['/lockScreen/modal/X', '/initial', '/logout', '/embedded/error'];
  // The set collapses equal layouts, so it matches the one-element set only if all four addresses
  // share the layout of /devices.
  expect(new Set(signedIn.map(layoutOf))).toEqual(new Set([layoutOf('/devices')]));
  expect(signedOut.map(layoutOf)).not.toContain(layoutOf('/devices'));
  expect(signedIn.every((path) => matchRoute(path)?.needsBoot)).toBe(true);
  // The signed-out branch leaves needsBoot unset, and some() counts undefined as false.
  expect(signedOut.some((path) => matchRoute(path)?.needsBoot)).toBe(false);
});
