/*
 * Maps each drawer name to a function that imports the drawer's module and resolves to its
 * component. MainLayout passes a loader for this registry to Main and fetches the registry itself
 * after the first page, while the drawers' own modules wait until their function is called. The
 * import for its effects stands first, so that module runs before a drawer can be loaded. A path
 * is written out in each import, which lets a bundler split the drawers into pieces of their own;
 * a path put together from the name would not.
 */
import '~/state/restOfStore';
import type { DrawerRegistry } from '~/shell/hosts/drawerRegistry';

/**
 * Four summaries live in this one module. Whichever opens first loads it, and the other three then
 * get it from the module cache.
 */
const fullSummaries = () => import('~/features/dashboard/summary/ActivityFullSummaryDrawer');

/** The drawers of the app, each loaded when it is first opened. */
export const DRAWER_REGISTRY: DrawerRegistry = {
  // The loaders resolve to the component itself, not to its module, so each picks its export by
  // name. The names of drawer and component often differ, as here: search for the key to find who
  // opens a drawer, and for the export to find what it draws.
  SimplifiedWizardEntryRulesWizard: async () =>
    (await import('~/features/onboarding/wizard/startAndEnd/WizardEntryDrawer')).WizardEntryDrawer,
  FastSetupRulesWizard: async () =>
    (await import('~/features/onboarding/wizard/startAndEnd/FastSetupDrawer')).FastSetupDrawer,
  // This step and the next share a module, so opening one brings the code of both. Their two keys
  // also stand in STEPS_THAT_HOLD_RULES in deviceEvents.ts, which keeps a resume from fetching the
  // rules while either is in the drawer history. A renamed key has to change there as well.
  SleepRoutineRulesWizard: async () =>
    (await import('~/features/onboarding/wizard/routines/RoutineSteps')).SleepRoutineStep,
  StudyRoutineRulesWizard: async () =>
    (await import('~/features/onboarding/wizard/routines/RoutineSteps')).StudyRoutineStep,
  DailyTimeLimitRulesWizard: async () =>
    (await import('~/features/onboarding/wizard/DailyLimitStep')).DailyLimitStep,
  BlockedAppsRulesWizard: async () =>
    (await import('~/features/onboarding/wizard/blockedItems/BlockedAppsStep')).BlockedAppsStep,
  // A drawer of its own beside the step for blocked apps, with its own module, so the step loads
  // without it. Web categories are split the same way below.
  AddAppsRulesWizard: async () =>
    (await import('~/features/onboarding/wizard/blockedItems/AddAppsDrawer')).AddAppsDrawer,
  // Not the same as AppInsights further down: the wizard has its own component, and a change to
  // one doesn't reach the other.
  AppInsightsRulesWizard: async () =>
    (await import('~/features/onboarding/wizard/blockedItems/AppInsightsWizardDrawer'))
      .AppInsightsWizardDrawer,
  BlockedWebCategoriesRulesWizard: async () =>
    (await import('~/features/onboarding/wizard/blockedItems/BlockedWebCategoriesStep'))
      .BlockedWebCategoriesStep,
  AddWebCategoriesRulesWizard: async () =>
    (await import('~/features/onboarding/wizard/blockedItems/AddWebCategoriesDrawer'))
      .AddWebCategoriesDrawer,
  ContentAlertsRulesWizard: async () =>
    (await import('~/features/onboarding/wizard/ContentAlertsStep')).ContentAlertsStep,
  SchoolHoursRulesWizard: async () =>
    (await import('~/features/onboarding/wizard/SchoolHoursStep')).SchoolHoursStep,
  LocationPlaceAlertsRulesWizard: async () =>
    (await import('~/features/onboarding/wizard/places/PlacesStep')).PlacesStep,
  WizardCompletedRulesWizard: async () =>
    (await import('~/features/onboarding/wizard/startAndEnd/CompletedDrawer')).CompletedDrawer,
  UpdateAccountFullname: async () =>
    (await import('~/features/account/edit/UpdateAccountFullname')).UpdateAccountFullname,
  UpdateAccountEmailAddress: async () =>
    (await import('~/features/account/edit/email/UpdateAccountEmailAddress'))
      .UpdateAccountEmailAddress,
  UpdateAccountPassword: async () =>
    (await import('~/features/account/edit/UpdateAccountPassword')).UpdateAccountPassword,
  UpdateAccountLanguage: async () =>
    (await import('~/features/account/edit/pickers/UpdateAccountLanguage')).UpdateAccountLanguage,
  UpdateAccountTimezone: async () =>
    (await import('~/features/account/edit/pickers/UpdateAccountTimezone')).UpdateAccountTimezone,
  UpdateAccountCountry: async () =>
    (await import('~/features/account/edit/pickers/UpdateAccountCountry')).UpdateAccountCountry,
  UpdateAccountPhone: async () =>
    (await import('~/features/account/edit/UpdateAccountPhone')).UpdateAccountPhone,
  // The key begins with the account's security, but the component is named for the recovery phone
  // only. It is apart from UpdateAccountPhone, which has another component.
  AccountSecurityPhoneRecovery: async () =>
    (await import('~/features/account/security/RecoveryPhoneDrawer')).RecoveryPhoneDrawer,
  Security2FA: async () =>
    (await import('~/features/account/security/TwoStepDrawer')).TwoStepDrawer,
  DeviceDetails: async () =>
    (await import('~/features/device/details/DeviceDetailsDrawer')).DeviceDetailsDrawer,
  EditDevice: async () =>
    (await import('~/features/device/details/EditDeviceDrawer')).EditDeviceDrawer,
  AddProfile: async () =>
    (await import('~/features/family/profiles/AddProfileDrawer')).AddProfileDrawer,
  EditProfile: async () =>
    (await import('~/features/family/profiles/EditProfileDrawer')).EditProfileDrawer,
  ProtectADevice: async () =>
    (await import('~/features/onboarding/device/ProtectADeviceDrawer')).ProtectADeviceDrawer,
  // Adding a device from the location rules opens its own drawer, not the ProtectADevice one
  // above.
  LocationRulesAddDevice: async () =>
    (await import('~/features/onboarding/device/LocationAddDeviceDrawer')).LocationAddDeviceDrawer,
  // The key says App and the export says Apps; both spellings are in use and must be kept as they
  // are.
  GamesAndAppSettings: async () =>
    (await import('~/features/rules/settings/GamesAndAppsSettingsDrawer'))
      .GamesAndAppsSettingsDrawer,
  // The key speaks of social monitoring, while the component and its folder speak of smart alerts.
  SocialMonitoringSettings: async () =>
    (await import('~/features/rules/smartAlerts/SmartAlertsSettingsDrawer'))
      .SmartAlertsSettingsDrawer,
  // Comes from the alerts feature, unlike the smart alerts drawers before and after it, which
  // belong to the rules.
  SmartAlertsCategories: async () =>
    (await import('~/features/alerts/AlertCategoriesDrawer')).AlertCategoriesDrawer,
  SmartAlertsSchoolUpgrade: async () =>
    (await import('~/features/rules/smartAlerts/SmartAlertsSchoolUpgradeDrawer'))
      .SmartAlertsSchoolUpgradeDrawer,
  WebFiltersSettings: async () =>
    (await import('~/features/rules/settings/WebFiltersSettingsDrawer')).WebFiltersSettingsDrawer,
  TimeLimitSettings: async () =>
    (await import('~/features/rules/settings/TimeLimitSettingsDrawer')).TimeLimitSettingsDrawer,
  // The key calls it a domain exception, the component a website.
  AddDomainException: async () =>
    (await import('~/features/rules/web/AddWebsiteDrawer')).AddWebsiteDrawer,
  PanicButtonRulesInviteContact: async () =>
    (await import('~/features/rules/contacts/TrustedContactInviteDrawer'))
      .TrustedContactInviteDrawer,
  CallsSMSRulesAddContact: async () =>
    (await import('~/features/rules/contacts/CallsSmsAddContactDrawer')).CallsSmsAddContactDrawer,
  // The module is called AppExceptionsDrawer, but its export carries the longer name of the key.
  AppExceptionToCategoryRules: async () =>
    (await import('~/features/rules/apps/categories/AppExceptionsDrawer'))
      .AppExceptionToCategoryRulesDrawer,
  EditAppTimeLimit: async () =>
    (await import('~/features/rules/apps/limits/EditAppTimeLimitDrawer')).EditAppTimeLimitDrawer,
  // Lives in the shell, not in a feature.
  AppInsights: async () =>
    (await import('~/shell/appInsights/AppInsightsDrawer')).AppInsightsDrawer,
  // Has a module of its own and doesn't go through fullSummaries, so opening it leaves the shared
  // summaries unloaded, and the other way round.
  YoutubeActivityFullSummary: async () =>
    (await import('~/features/dashboard/summary/youtube/YoutubeActivityFullSummaryDrawer'))
      .YoutubeActivityFullSummary,
  // Goes through fullSummaries like the next three. A new summary from that module should do so
  // too, so that its path stays in one place.
  TopActivityFullSummary: async () => (await fullSummaries()).TopActivityFullSummary,
  SearchActivityFullSummary: async () => (await fullSummaries()).SearchActivityFullSummary,
  BlockedWebsActivityFullSummary: async () =>
    (await fullSummaries()).BlockedWebsActivityFullSummary,
  CallsAndSmsActivityFullSummary: async () =>
    (await fullSummaries()).CallsAndSmsActivityFullSummary,
  // Despite its name this is no part of the shared summaries: it opens the school's list of most
  // used apps and websites. The categories below have a school drawer as well.
  SignaturesActivityFullSummary: async () =>
    (await import('~/features/dashboard/school/drawers/MostUsedAppsAndWebsitesDrawer'))
      .MostUsedAppsAndWebsitesDrawer,
  CategoriesActivityFullSummary: async () =>
    (await import('~/features/dashboard/school/drawers/MostUsedCategoriesDrawer'))
      .MostUsedCategoriesDrawer,
  // Three keys speak of signatures and open three different drawers: the most used apps and
  // websites above, this school list, and the details of SignatureDetails.
  SchoolSignaturesActivity: async () =>
    (await import('~/features/dashboard/school/drawers/SchoolSignaturesDrawer'))
      .SchoolSignaturesDrawer,
  EventUrlDetails: async () =>
    (await import('~/features/activity/urlDetails/EventUrlDetailsDrawer')).EventUrlDetailsDrawer,
  SignatureDetails: async () =>
    (await import('~/features/school/signature/SignatureDetailsDrawer')).SignatureDetailsDrawer,
  // The schedule and the edit drawer below are loaded apart, so looking at the schedule doesn't
  // fetch the editor.
  ProfileRoutinesSchedule: async () =>
    (await import('~/features/routines/schedule/RoutinesScheduleDrawer')).RoutinesScheduleDrawer,
  ProfileRoutineEdit: async () =>
    (await import('~/features/routines/schedule/ProfileRoutineEditDrawer'))
      .ProfileRoutineEditDrawer,
  NotificationsCenter: async () =>
    (await import('~/features/alerts/inbox/NotificationsCenterDrawer')).NotificationsCenterDrawer,
  NotificationCenterSettings: async () =>
    (await import('~/features/alerts/inbox/NotificationCenterSettingsDrawer'))
      .NotificationCenterSettingsDrawer,
  SearchAlertDetails: async () =>
    (await import('~/features/alerts/details/SearchAlertDrawer')).SearchAlertDrawer,
  MessageAlertDetails: async () =>
    (await import('~/features/alerts/details/MessageAlertDrawer')).MessageAlertDrawer,
  // The article page and its transcription and exercise are three modules, so the two extras cost
  // nothing until they are opened.
  AlertResource: async () =>
    (await import('~/features/alerts/guidance/page/AlertResourceDrawer')).AlertResourceDrawer,
  AlertResourceTranscription: async () =>
    (await import('~/features/alerts/guidance/articles/TranscriptionDrawer')).TranscriptionDrawer,
  AlertResourceExercise: async () =>
    (await import('~/features/alerts/guidance/articles/ExerciseDrawer')).ExerciseDrawer,
  // The key names it a debug drawer and the component a review drawer. It is registered like the
  // others, with no condition here, but its code too is fetched only when it is opened.
  DebugAlertResources: async () =>
    (await import('~/features/alerts/guidance/ReviewDrawer')).ReviewDrawer,
  KeyboardSetupInstructions: async () =>
    (await import('~/features/alerts/KeyboardSetupDrawer')).KeyboardSetupDrawer,
};
