/*
 * Builds a table that pairs a page name with a function importing the matching module. Building it
 * fetches no page code, because each import() waits inside an arrow function until someone calls
 * the entry's import. Most entries go through one small helper that gives them a common type,
 * while two are plain objects that keep the types of their own modules. Entries are reached by
 * key, so their order carries no meaning, and a failed import reaches the caller as a rejected
 * promise.
 */
import type { PageEntry } from '~/shell/router/routeTypes';

/**
 * The type of load checks each module passed in against what PageEntry expects, so an unsuitable
 * module fails to compile at its own entry. The result is the general PageEntry, so the compiler
 * no longer sees the module's specific exports through it. The name is a plain string that nothing
 * compares with the key: profileDashboard carries 'ProfileDashboard', and a misspelt or repeated
 * name would still compile.
 */
function page(name: string, load: PageEntry['import']): PageEntry {
  // The function is stored, not called. Calling load() here would start these downloads as soon as
  // the table is evaluated. Nothing needs caching at this level, since repeated import() calls for
  // one loaded module resolve to the same module object. The paths stay literal inside the arrow
  // functions so that the bundler can find the modules and split them into chunks.
  return { name, import: load };
}

/** The pages of the app, each loaded when it is first opened. */
export const pages = {
  myFamily: page('MyFamily', () => import('~/features/family/home/MyFamilyPage')),
  profilesList: page('ProfilesList', () => import('~/features/family/profiles/ProfilesListPage')),
  familyLocator: page('FamilyLocator', () => import('~/features/family/locator/FamilyLocatorPage')),
  familyLocatorProfiles: {
    name: 'FamilyLocatorProfiles',
    // Without the helper, the type of this function is inferred from familyLocatorEntry, so its
    // exact exports stay known to the compiler. In routes.ts the name FamilyLocatorProfiles serves
    // only as the source of a redirect hook: the address /familyLocator shows the page
    // FamilyLocator but takes its hook from FamilyLocatorProfiles.
    import: () => import('~/features/family/locator/familyLocatorEntry'),
  },
  locationHistory: {
    name: 'LocationHistory',
    // Passing this through page() would run the same import but hide the module's exact exports
    // behind PageEntry. In routes.ts LocationHistory is likewise a hook source and not the page
    // shown: /familyLocator/:profileId/locations loads it and displays FamilyLocator.
    import: () => import('~/features/family/locator/history/locationHistoryEntry'),
  },
  addressSearch: page('AddressSearch', () => import('~/features/family/places/AddressSearchPage')),
  placesList: page('PlacesList', () => import('~/features/family/places/PlacesListPage')),
  installApp: page('InstallApp', () => import('~/features/family/InstallAppPage')),

  profileDashboard: page(
    'ProfileDashboard',
    () => import('~/features/dashboard/ProfileDashboardPage'),
  ),
  screenTime: page('ScreenTime', () => import('~/features/dashboard/screenTime/ScreenTimePage')),
  nowCard: page('NowCard', () => import('~/features/dashboard/NowCardDevPage')),
  activityTimeline: page(
    'ActivityTimeline',
    () => import('~/features/activity/page/ActivityTimelinePage'),
  ),
  schoolTimeline: page(
    'SchoolTimeline',
    () => import('~/features/school/timeline/SchoolTimelinePage'),
  ),
  schoolEventDetails: page(
    'SchoolEventDetails',
    () => import('~/features/school/timeline/SchoolEventDetailsPage'),
  ),

  rules: page('Rules', () => import('~/features/rules/rulesTab/ProfileRulesPage')),
  youtubeRules: page('YoutubeRules', () => import('~/features/rules/youtube/YoutubeRulesPage')),
  youtubeAddDevice: page(
    'YoutubeAddDevice',
    () => import('~/features/rules/youtube/YoutubeAddDevicePage'),
  ),
  dailyTimeLimits: page(
    'DailyTimeLimits',
    () => import('~/features/rules/dailyLimits/DailyTimeLimitPage'),
  ),
  restrictedTimes: page(
    'RestrictedTimes',
    () => import('~/features/rules/restrictedTimes/RestrictedTimesPage'),
  ),
  webFilters: page('WebFilters', () => import('~/features/rules/web/WebFiltersPage')),
  appRules: page('AppRules', () => import('~/features/rules/apps/AppsPage')),
  appRulesAddDevice: page(
    'AppRulesAddDevice',
    () => import('~/features/rules/apps/AppsAddDevicePage'),
  ),
  locationRules: page('LocationRules', () => import('~/features/rules/location/LocationRulesPage')),
  locationRulesMobile: page(
    'LocationRulesMobile',
    () => import('~/features/rules/location/LocationMobilePage'),
  ),
  locationRulesAddDevice: page(
    'LocationRulesAddDevice',
    () => import('~/features/rules/location/LocationAddDevicePage'),
  ),
  callsSmsRules: page('CallsSmsRules', () => import('~/features/rules/calls/CallsRulesPage')),
  callsSmsConnectDevice: page(
    'CallsSmsConnectDevice',
    () => import('~/features/rules/calls/CallsConnectDevicePage'),
  ),
  callsSmsAddDevice: page(
    'CallsSmsAddDevice',
    () => import('~/features/rules/calls/CallsAddDevicePage'),
  ),
  panicButtonRules: page(
    'PanicButtonRules',
    () => import('~/features/rules/panic/PanicButtonRulesPage'),
  ),
  panicButtonConnectDevice: page(
    'PanicButtonConnectDevice',
    () => import('~/features/rules/panic/PanicConnectDevicePage'),
  ),
  panicButtonAddDevice: page(
    'PanicButtonAddDevice',
    () => import('~/features/rules/panic/PanicAddDevicePage'),
  ),
  smartAlertsRules: page(
    'SmartAlertsRules',
    () => import('~/features/rules/smartAlerts/SmartAlertsPage'),
  ),
  smartAlertsAddDevice: page(
    'SmartAlertsAddDevice',
    () => import('~/features/rules/smartAlerts/SmartAlertsAddDevicePage'),
  ),
  schoolOnlyAddDevice: page(
    'SchoolOnlyAddDevice',
    () => import('~/features/school/addDevice/AddPersonalDeviceRulesPage'),
  ),
  routines: page('Routines', () => import('~/features/routines/page/RoutinesPage')),

  accountMore: page('AccountMore', () => import('~/features/account/AccountMorePage')),
  profileAccountMore: page(
    'ProfileAccountMore',
    () => import('~/features/account/ProfileAccountMorePage'),
  ),
  accountSettings: page(
    'AccountSettings',
    () => import('~/features/account/settings/AccountSettingsPage'),
  ),
  accountSecurity: page(
    'AccountSecurity',
    () => import('~/features/account/security/SecurityPage'),
  ),
  devices: page('Devices', () => import('~/features/device/list/DevicesPage')),
  protectADevice: page(
    'ProtectADevice',
    () => import('~/features/onboarding/device/ProtectADevicePage'),
  ),
  diagnostics: page('Diagnostics', () => import('~/features/device/diagnostics/DiagnosticsPage')),

  chooseAProfile: page(
    'ChooseAProfile',
    () => import('~/features/onboarding/device/ChooseAProfilePage'),
  ),
  linkStudents: page('LinkStudents', () => import('~/features/school/onboarding/LinkStudentsPage')),
  onboardingError: page(
    'OnboardingError',
    () => import('~/features/school/onboarding/errors/OnboardingErrorPage'),
  ),
  wrongInformation: page(
    'WrongInformation',
    () => import('~/features/school/onboarding/errors/WrongInformationPage'),
  ),
  completeStudents: page(
    'CompleteStudents',
    () => import('~/features/school/onboarding/CompleteStudentsPage'),
  ),
  addCoparent: page('AddCoparent', () => import('~/features/school/onboarding/AddCoparentPage')),

  standaloneConfirmation: page(
    'StandaloneConfirmation',
    () => import('~/features/onboarding/standalone/StandaloneConfirmationPage'),
  ),
  wrongApp: page('WrongApp', () => import('~/features/onboarding/standalone/WrongAppPage')),
  welcome: page('Welcome', () => import('~/features/account/signIn/WelcomeLandingPage')),
  login: page('Login', () => import('~/features/account/signIn/LoginPage')),
  lockScreen: page('LockScreen', () => import('~/features/account/LockScreenPage')),
  logout: page('Logout', () => import('~/features/account/signIn/LogoutPage')),
  embeddedError: page('EmbeddedError', () => import('~/features/account/signIn/EmbeddedErrorPage')),
};
