/*
 * Maps names of modals to functions that fetch the component behind them with a dynamic import, so
 * the code of a modal isn't needed until its function is called. Modules that serve several modals
 * are reached through the small loaders at the top, the others are imported in the entry itself.
 * Either way the entry waits for the module and returns one named export. The key and the export
 * are separate names and differ in several entries, so renaming one doesn't rename the other. The
 * first import brings in no name and is there for its side effect alone.
 */
import '~/state/restOfStore';
import type { ModalRegistry } from '~/shell/hosts/modalRegistry';

/**
 * Each of these loaders stands for one module that at least two entries share. A module is
 * evaluated once, so a second call gives the same module again. The path is written out as a plain
 * string, which lets a bundler find the module and split it off.
 */
const ruleInfos = () => import('~/features/rules/infoModals/ruleInfoModals');
const nowCardInfos = () => import('~/features/dashboard/now/infoModals');
/**
 * Its two entries stand far apart in the registry: the one on unsupported browsers at the top and
 * the one on category exceptions near the end.
 */
const appRules = () => import('~/features/rules/apps/appRuleModals');
const appLimits = () => import('~/features/rules/infoModals/appLimitModals');
const delegation = () => import('~/features/rules/schoolDelegation/delegationModals');
const legends = () => import('~/features/rules/infoModals/legendModals');
const safeNetworks = () => import('~/features/school/infoModals/safeNetworkModals');
const schoolActivity = () => import('~/features/school/infoModals/schoolActivityModals');
const computerAccounts = () => import('~/features/device/infoModals/computerAccountModals');
/**
 * Serves four entries: missing permissions and disabled location services, each for iOS and for
 * Android. Opening one of them loads the code of all four.
 */
const locationInstructions = () => import('~/features/device/infoModals/locationInstructionModals');
const places = () => import('~/features/family/places/placeModals');
const routineInfos = () => import('~/features/routines/modals/infoModals');
const routineBlocks = () => import('~/features/routines/modals/blockTypeModals');
const routineQuestions = () => import('~/features/routines/modals/questionModals');
/**
 * Deleting a whole routine belongs to this module, whereas deleting a single time slot belongs to
 * the one above.
 */
const routineLeaving = () => import('~/features/routines/modals/leaveModals');

/** The modals of the app, each loaded when it is first opened. */
export const MODAL_REGISTRY: ModalRegistry = {
  // The inner parentheses matter: `await appRules().X` would look for X on the promise, before the
  // module is there. Nothing is caught in these functions, so a module that fails to load rejects
  // the promise the caller holds.
  UnsupportedBrowsersBlockedModal: async () => (await appRules()).UnsupportedBrowsersBlockedModal,
  // A module used by one entry is imported in place. A loader at the top pays off only when a
  // second entry needs the same module.
  AvatarSelectionModal: async () =>
    (await import('~/features/family/profiles/AvatarSelectionModal')).AvatarSelectionModal,
  WebFiltersLegendModal: async () => (await legends()).WebFiltersLegendModal,
  CallsSMSBlockedSectionModal: async () => (await ruleInfos()).CallsSMSBlockedSectionModal,
  PanicRulesTourModal: async () =>
    (await import('~/features/rules/infoModals/PanicRulesTourModal')).PanicRulesTourModal,
  TrustedContactsLegendModal: async () => (await legends()).TrustedContactsLegendModal,
  HowToAssignUsersModal: async () => (await computerAccounts()).HowToAssignUsersModal,
  HowToAssignProfileToAccountModal: async () =>
    (await computerAccounts()).HowToAssignProfileToAccountModal,
  // The key lacks the ending of the export, `CustomNotificationModal`. Code that opens the modal
  // has to use the key.
  CustomNotification: async () =>
    (await import('~/features/account/notification/CustomNotificationModal'))
      .CustomNotificationModal,
  ExternalUrlNavigationModal: async () =>
    (await import('~/features/rules/infoModals/ExternalUrlNavigationModal'))
      .ExternalUrlNavigationModal,
  // The export is named more narrowly than its module, `YoutubeAgreementModal`.
  YoutubeAgreementWebBlockModal: async () =>
    (await import('~/features/rules/youtube/YoutubeAgreementModal')).YoutubeAgreementWebBlockModal,
  RemovePlaceModal: async () => (await places()).RemovePlaceModal,
  PlacesLimitReachedModal: async () => (await places()).PlacesLimitReachedModal,
  ScreenTimeModal: async () => (await ruleInfos()).ScreenTimeModal,
  // Module and export have different names here, `RatingFeedbackModal` and
  // `RatingAppBadFeedbackModal`, so moving or renaming one needs a look at both.
  RatingAppBadFeedbackModal: async () =>
    (await import('~/features/account/RatingFeedbackModal')).RatingAppBadFeedbackModal,
  MissingPermissionsInstructionsIosModal: async () =>
    (await locationInstructions()).MissingPermissionsInstructionsIosModal,
  MissingPermissionsInstructionsAndroidModal: async () =>
    (await locationInstructions()).MissingPermissionsInstructionsAndroidModal,
  LocationServicesDisabledInstructionsIosModal: async () =>
    (await locationInstructions()).LocationServicesDisabledInstructionsIosModal,
  LocationServicesDisabledInstructionsAndroidModal: async () =>
    (await locationInstructions()).LocationServicesDisabledInstructionsAndroidModal,
  LogoutModal: async () => (await import('~/features/account/signIn/LogoutModal')).LogoutModal,
  SummaryCardInfoModal: async () =>
    (await import('~/features/dashboard/summary/SummaryCardInfoModal')).SummaryCardInfoModal,
  RemoveInvitationModal: async () =>
    (await import('~/features/account/parents/RemoveInvitationModal')).RemoveInvitationModal,
  AdditionalParentWelcomeModal: async () =>
    (await import('~/features/account/parents/AdditionalParentWelcomeModal'))
      .AdditionalParentWelcomeModal,
  CloseAdditionalParentAccountModal: async () =>
    (await import('~/features/account/parents/CloseAdditionalParentAccountModal'))
      .CloseAdditionalParentAccountModal,
  SchoolsWelcomeModal: async () =>
    (await import('~/features/school/onboarding/SchoolsWelcomeModal')).SchoolsWelcomeModal,
  SchoolSummaryInfoModal: async () =>
    (await import('~/features/school/infoModals/SchoolSummaryInfoModal')).SchoolSummaryInfoModal,
  EditEmailConfirmationModal: async () =>
    (await import('~/features/account/edit/email/EditEmailConfirmationModal'))
      .EditEmailConfirmationModal,
  AdditionalParentInformationModal: async () =>
    (await import('~/features/account/parents/AdditionalParentInformationModal'))
      .AdditionalParentInformationModal,
  // This key and the next begin with a small letter, unlike their exports. Property names are
  // case-sensitive, so `SchoolPause` would find nothing.
  schoolPause: async () =>
    (await import('~/features/dashboard/pause/SchoolPauseModal')).SchoolPauseModal,
  schoolPauseInfo: async () =>
    (await import('~/features/dashboard/pause/SchoolPauseInfoModal')).SchoolPauseInfoModal,
  PauseTheInternet: async () =>
    (await import('~/features/dashboard/pause/PauseTheInternetModal')).PauseTheInternetModal,
  // Key and export differ in more than the first letter: the export, `AppDailyLimitModal`, has no
  // "Time" in it.
  appDailyTimeLimit: async () =>
    (await import('~/features/rules/apps/limits/AppDailyLimitModal')).AppDailyLimitModal,
  SafeNetworkSettingsInfoModal: async () => (await safeNetworks()).SafeNetworkSettingsInfoModal,
  SafeNetworkAllowModal: async () => (await safeNetworks()).SafeNetworkAllowModal,
  SafeNetworkInfoModal: async () => (await safeNetworks()).SafeNetworkInfoModal,
  ExtraTimeModal: async () =>
    (await import('~/features/dashboard/extraTime/ExtraTimeModal')).ExtraTimeModal,
  NonBlockableAppModal: async () => (await appLimits()).NonBlockableAppModal,
  // Comes from the routines, not from the limits of apps, though the name would fit both.
  TimeLimitsModal: async () => (await routineInfos()).TimeLimitsModal,
  // Shares its module with the questions on content filter rules and on removing all exceptions,
  // and not with `DeleteRoutineModal` below.
  DeleteTimeSlotModal: async () => (await routineQuestions()).DeleteTimeSlotModal,
  DeleteRoutineModal: async () => (await routineLeaving()).DeleteRoutineModal,
  CantEnableTimeSlotsModal: async () => (await routineInfos()).CantEnableTimeSlotsModal,
  DisconnectTheInternetModal: async () => (await routineBlocks()).DisconnectTheInternetModal,
  LockDeviceModal: async () => (await routineBlocks()).LockDeviceModal,
  ChangeContentFilterRulesModal: async () =>
    (await routineQuestions()).ChangeContentFilterRulesModal,
  SetContentFilterRulesModal: async () => (await routineInfos()).SetContentFilterRulesModal,
  LeaveWithoutSavingModal: async () => (await routineLeaving()).LeaveWithoutSavingModal,
  // Belongs to the infos of the now card on the dashboard, despite the routine in its name.
  // `TotalScreenTimeInfo` and `UnifiedNowCardInfoModal` come from the same module.
  RoutineWithoutTimeLimit: async () => (await nowCardInfos()).RoutineWithoutTimeLimit,
  TotalScreenTimeInfo: async () => (await nowCardInfos()).TotalScreenTimeInfo,
  // Here and in `RemoveExtraTime` the export carries the ending "Modal" and the key doesn't.
  PauseProfile: async () =>
    (await import('~/features/dashboard/pause/PauseProfileModal')).PauseProfileModal,
  DeviceInfo: async () => (await import('~/features/device/infoModals/DeviceInfo')).DeviceInfo,
  RemoveAllExceptionsModal: async () => (await routineQuestions()).RemoveAllExceptionsModal,
  RoutinesInfoModal: async () =>
    (await import('~/features/routines/modals/RoutinesInfoModal')).RoutinesInfoModal,
  UnifiedNowCardInfoModal: async () => (await nowCardInfos()).UnifiedNowCardInfoModal,
  DelegationEnabled: async () => (await delegation()).DelegationEnabled,
  DelegationRuleInfo: async () => (await delegation()).DelegationRuleInfo,
  SafetyNetInfo: async () => (await schoolActivity()).SafetyNetInfo,
  // Taken from the school activity module together with `SafetyNetInfo`. The delegation module,
  // where the name might lead one to look, doesn't serve it.
  ActivityTimelineDelegationInfo: async () =>
    (await schoolActivity()).ActivityTimelineDelegationInfo,
  DelegationOptOut: async () => (await delegation()).DelegationOptOut,
  UndoRoutineSwitch: async () =>
    (await import('~/features/routines/switch/UndoRoutineSwitch')).UndoRoutineSwitch,
  RoutineSwitch: async () =>
    (await import('~/features/routines/switch/RoutineSwitch')).RoutineSwitch,
  RemoveDeviceModal: async () =>
    (await import('~/features/device/RemoveDeviceModal')).RemoveDeviceModal,
  // Shares its module with `NonBlockableAppModal`, so whichever of the two is opened first brings
  // the other along.
  NonTimeRestrictableAppModal: async () => (await appLimits()).NonTimeRestrictableAppModal,
  RemoveExtraTime: async () =>
    (await import('~/features/dashboard/extraTime/RemoveExtraTimeModal')).RemoveExtraTimeModal,
  AlertsProfilesList: async () =>
    (await import('~/features/alerts/AlertsProfilesList')).AlertsProfilesList,
  RulesWizardContinueLater: async () =>
    (await import('~/features/onboarding/wizard/startAndEnd/RulesWizardContinueLater'))
      .RulesWizardContinueLater,
  // Has a module of its own and doesn't load the four sets of location instructions, though it too
  // is about permissions.
  AllowMissingPermissionsModal: async () =>
    (await import('~/features/device/infoModals/AllowMissingPermissionsModal'))
      .AllowMissingPermissionsModal,
  KeepOrOverrideCategoryAppExceptions: async () =>
    (await appRules()).KeepOrOverrideCategoryAppExceptions,
  PlatformAvailabilityInfoModal: async () => (await ruleInfos()).PlatformAvailabilityInfoModal,
  ServiceNotInstalledModal: async () => (await ruleInfos()).ServiceNotInstalledModal,
  SmartMonitoringSettingsDisabledModal: async () =>
    (await ruleInfos()).SmartMonitoringSettingsDisabledModal,
  Security2FASuccessModal: async () =>
    (await import('~/features/account/security/Security2FASuccessModal')).Security2FASuccessModal,
  WebCategoryBlockedBySchoolModal: async () =>
    (await import('~/features/rules/infoModals/WebCategoryBlockedBySchoolModal'))
      .WebCategoryBlockedBySchoolModal,
  SmartAlertsCategoryInfo: async () => (await ruleInfos()).SmartAlertsCategoryInfo,
  SmartAlertsAiDisclaimer: async () => (await ruleInfos()).SmartAlertsAiDisclaimer,
  // Like the two smart alert entries above, this one is served by `ruleInfos`, the most widely
  // shared of the loaders with eight entries. A large addition to that module makes the first
  // opening of each of them heavier.
  LocationInfoModal: async () => (await ruleInfos()).LocationInfoModal,
};
