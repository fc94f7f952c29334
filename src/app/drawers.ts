import type { DrawerRegistry } from '~/shell/hosts/drawerRegistry';

const planned = async () => (await import('~/shell/hosts/NotAvailableYet')).NotAvailableDrawer;
const fullSummaries = () => import('~/features/dashboard/summary/ActivityFullSummaryDrawer');

/** The drawers of the app, each loaded when it is first opened. */
export const DRAWER_REGISTRY: DrawerRegistry = {
  SimplifiedWizardEntryRulesWizard: planned,
  FastSetupRulesWizard: planned,
  SleepRoutineRulesWizard: planned,
  StudyRoutineRulesWizard: planned,
  DailyTimeLimitRulesWizard: planned,
  BlockedAppsRulesWizard: planned,
  AddAppsRulesWizard: planned,
  AppInsightsRulesWizard: planned,
  BlockedWebCategoriesRulesWizard: planned,
  AddWebCategoriesRulesWizard: planned,
  ContentAlertsRulesWizard: planned,
  SchoolHoursRulesWizard: planned,
  LocationPlaceAlertsRulesWizard: planned,
  WizardCompletedRulesWizard: planned,
  UpdateAccountFullname: planned,
  UpdateAccountEmailAddress: planned,
  UpdateAccountPassword: planned,
  UpdateAccountLanguage: planned,
  UpdateAccountTimezone: planned,
  UpdateAccountCountry: planned,
  UpdateAccountPhone: planned,
  AccountSecurityPhoneRecovery: planned,
  Security2FA: planned,
  DeviceDetails: planned,
  EditDevice: planned,
  AddProfile: async () =>
    (await import('~/features/family/profiles/AddProfileDrawer')).AddProfileDrawer,
  EditProfile: async () =>
    (await import('~/features/family/profiles/EditProfileDrawer')).EditProfileDrawer,
  ProtectADevice: planned,
  LocationRulesAddDevice: planned,
  GamesAndAppSettings: async () =>
    (await import('~/features/rules/settings/GamesAndAppsSettingsDrawer'))
      .GamesAndAppsSettingsDrawer,
  SocialMonitoringSettings: async () =>
    (await import('~/features/rules/smartAlerts/SmartAlertsSettingsDrawer'))
      .SmartAlertsSettingsDrawer,
  SmartAlertsCategories: async () =>
    (await import('~/features/alerts/AlertCategoriesDrawer')).AlertCategoriesDrawer,
  SmartAlertsSchoolUpgrade: async () =>
    (await import('~/features/rules/smartAlerts/SmartAlertsSchoolUpgradeDrawer'))
      .SmartAlertsSchoolUpgradeDrawer,
  WebFiltersSettings: async () =>
    (await import('~/features/rules/settings/WebFiltersSettingsDrawer')).WebFiltersSettingsDrawer,
  TimeLimitSettings: async () =>
    (await import('~/features/rules/settings/TimeLimitSettingsDrawer')).TimeLimitSettingsDrawer,
  AddDomainException: async () =>
    (await import('~/features/rules/web/AddWebsiteDrawer')).AddWebsiteDrawer,
  PanicButtonRulesInviteContact: async () =>
    (await import('~/features/rules/contacts/TrustedContactInviteDrawer'))
      .TrustedContactInviteDrawer,
  CallsSMSRulesAddContact: async () =>
    (await import('~/features/rules/contacts/CallsSmsAddContactDrawer')).CallsSmsAddContactDrawer,
  AppExceptionToCategoryRules: async () =>
    (await import('~/features/rules/apps/AppExceptionsDrawer')).AppExceptionToCategoryRulesDrawer,
  EditAppTimeLimit: async () =>
    (await import('~/features/rules/apps/EditAppTimeLimitDrawer')).EditAppTimeLimitDrawer,
  AppInsights: async () =>
    (await import('~/shell/appInsights/AppInsightsDrawer')).AppInsightsDrawer,
  YoutubeActivityFullSummary: async () =>
    (await import('~/features/dashboard/summary/youtube/YoutubeActivityFullSummaryDrawer'))
      .YoutubeActivityFullSummary,
  TopActivityFullSummary: async () => (await fullSummaries()).TopActivityFullSummary,
  SearchActivityFullSummary: async () => (await fullSummaries()).SearchActivityFullSummary,
  BlockedWebsActivityFullSummary: async () =>
    (await fullSummaries()).BlockedWebsActivityFullSummary,
  CallsAndSmsActivityFullSummary: async () =>
    (await fullSummaries()).CallsAndSmsActivityFullSummary,
  SignaturesActivityFullSummary: planned,
  CategoriesActivityFullSummary: planned,
  SchoolSignaturesActivity: planned,
  EventUrlDetails: async () =>
    (await import('~/features/activity/urlDetails/EventUrlDetailsDrawer')).EventUrlDetailsDrawer,
  SignatureDetails: planned,
  ProfileRoutinesSchedule: async () =>
    (await import('~/features/routines/schedule/RoutinesScheduleDrawer')).RoutinesScheduleDrawer,
  ProfileRoutineEdit: async () =>
    (await import('~/features/routines/schedule/ProfileRoutineEditDrawer'))
      .ProfileRoutineEditDrawer,
  NotificationsCenter: planned,
  NotificationCenterSettings: planned,
  SearchAlertDetails: planned,
  MessageAlertDetails: planned,
  AlertResource: planned,
  AlertResourceTranscription: planned,
  AlertResourceExercise: planned,
  DebugAlertResources: planned,
  KeyboardSetupInstructions: async () =>
    (await import('~/features/alerts/KeyboardSetupDrawer')).KeyboardSetupDrawer,
};
