import type { PageEntry } from '~/shell/router/routeTypes';

function page(name: string, load: PageEntry['import']): PageEntry {
  return { name, import: load };
}

/** Keeps the place of a page that is still to come. */
function planned(name: string): PageEntry {
  return page(name, () => import('~/shell/layouts/NotAvailablePage'));
}

/** The pages of the app, each loaded when it is first opened. */
export const pages = {
  myFamily: page('MyFamily', () => import('~/features/family/home/MyFamilyPage')),
  profilesList: page('ProfilesList', () => import('~/features/family/profiles/ProfilesListPage')),
  familyLocator: planned('FamilyLocator'),
  familyLocatorProfiles: {
    name: 'FamilyLocatorProfiles',
    import: () => import('~/features/family/locator/familyLocatorEntry'),
  },
  locationHistory: planned('LocationHistory'),
  addressSearch: planned('AddressSearch'),
  placesList: planned('PlacesList'),
  installApp: page('InstallApp', () => import('~/features/family/InstallAppPage')),

  profileDashboard: page(
    'ProfileDashboard',
    () => import('~/features/dashboard/ProfileDashboardPage'),
  ),
  screenTime: planned('ScreenTime'),
  nowCard: page('NowCard', () => import('~/features/dashboard/NowCardDevPage')),
  activityTimeline: planned('ActivityTimeline'),
  schoolTimeline: planned('SchoolTimeline'),
  schoolEventDetails: planned('SchoolEventDetails'),

  rules: page('Rules', () => import('~/features/rules/rulesTab/ProfileRulesPage')),
  youtubeRules: planned('YoutubeRules'),
  youtubeAddDevice: planned('YoutubeAddDevice'),
  dailyTimeLimits: page(
    'DailyTimeLimits',
    () => import('~/features/rules/dailyLimits/DailyTimeLimitPage'),
  ),
  restrictedTimes: planned('RestrictedTimes'),
  webFilters: planned('WebFilters'),
  appRules: planned('AppRules'),
  appRulesAddDevice: planned('AppRulesAddDevice'),
  locationRules: planned('LocationRules'),
  locationRulesMobile: planned('LocationRulesMobile'),
  locationRulesAddDevice: planned('LocationRulesAddDevice'),
  callsSmsRules: planned('CallsSmsRules'),
  callsSmsConnectDevice: planned('CallsSmsConnectDevice'),
  callsSmsAddDevice: planned('CallsSmsAddDevice'),
  panicButtonRules: planned('PanicButtonRules'),
  panicButtonConnectDevice: planned('PanicButtonConnectDevice'),
  panicButtonAddDevice: planned('PanicButtonAddDevice'),
  smartAlertsRules: planned('SmartAlertsRules'),
  smartAlertsAddDevice: planned('SmartAlertsAddDevice'),
  schoolOnlyAddDevice: planned('SchoolOnlyAddDevice'),
  routines: planned('Routines'),

  accountMore: page('AccountMore', () => import('~/features/account/AccountMorePage')),
  profileAccountMore: page(
    'ProfileAccountMore',
    () => import('~/features/account/ProfileAccountMorePage'),
  ),
  accountSettings: planned('AccountSettings'),
  accountSecurity: planned('AccountSecurity'),
  devices: planned('Devices'),
  protectADevice: planned('ProtectADevice'),
  diagnostics: planned('Diagnostics'),

  chooseAProfile: planned('ChooseAProfile'),
  linkStudents: planned('LinkStudents'),
  onboardingError: planned('OnboardingError'),
  wrongInformation: planned('WrongInformation'),
  completeStudents: planned('CompleteStudents'),
  addCoparent: planned('AddCoparent'),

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
