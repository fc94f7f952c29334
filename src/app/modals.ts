import type { ModalRegistry } from '~/shell/hosts/modalRegistry';

const planned = async () => (await import('~/shell/hosts/NotAvailableYet')).NotAvailableModal;
const ruleInfos = () => import('~/features/rules/infoModals/ruleInfoModals');
const nowCardInfos = () => import('~/features/dashboard/now/infoModals');
const appLimits = () => import('~/features/rules/infoModals/appLimitModals');
const delegation = () => import('~/features/rules/schoolDelegation/delegationModals');
const legends = () => import('~/features/rules/infoModals/legendModals');
const computerAccounts = () => import('~/features/device/infoModals/computerAccountModals');

/** The modals of the app, each loaded when it is first opened. */
export const MODAL_REGISTRY: ModalRegistry = {
  UnsupportedBrowsersBlockedModal: planned,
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
  CustomNotification: planned,
  ExternalUrlNavigationModal: async () =>
    (await import('~/features/rules/infoModals/ExternalUrlNavigationModal'))
      .ExternalUrlNavigationModal,
  YoutubeAgreementWebBlockModal: planned,
  RemovePlaceModal: planned,
  PlacesLimitReachedModal: planned,
  ScreenTimeModal: async () => (await ruleInfos()).ScreenTimeModal,
  RatingAppBadFeedbackModal: async () =>
    (await import('~/features/account/RatingFeedbackModal')).RatingAppBadFeedbackModal,
  MissingPermissionsInstructionsIosModal: planned,
  MissingPermissionsInstructionsAndroidModal: planned,
  LocationServicesDisabledInstructionsIosModal: planned,
  LocationServicesDisabledInstructionsAndroidModal: planned,
  LogoutModal: async () => (await import('~/features/account/signIn/LogoutModal')).LogoutModal,
  SummaryCardInfoModal: async () =>
    (await import('~/features/dashboard/summary/SummaryCardInfoModal')).SummaryCardInfoModal,
  RemoveInvitationModal: planned,
  AdditionalParentWelcomeModal: planned,
  CloseAdditionalParentAccountModal: planned,
  SchoolsWelcomeModal: planned,
  SchoolSummaryInfoModal: planned,
  EditEmailConfirmationModal: planned,
  AdditionalParentInformationModal: planned,
  schoolPause: async () =>
    (await import('~/features/dashboard/pause/SchoolPauseModal')).SchoolPauseModal,
  schoolPauseInfo: async () =>
    (await import('~/features/dashboard/pause/SchoolPauseInfoModal')).SchoolPauseInfoModal,
  PauseTheInternet: async () =>
    (await import('~/features/dashboard/pause/PauseTheInternetModal')).PauseTheInternetModal,
  appDailyTimeLimit: async () =>
    (await import('~/features/rules/apps/AppDailyLimitModal')).AppDailyLimitModal,
  SafeNetworkSettingsInfoModal: planned,
  SafeNetworkAllowModal: planned,
  SafeNetworkInfoModal: planned,
  ExtraTimeModal: async () =>
    (await import('~/features/dashboard/extraTime/ExtraTimeModal')).ExtraTimeModal,
  NonBlockableAppModal: async () => (await appLimits()).NonBlockableAppModal,
  TimeLimitsModal: planned,
  DeleteTimeSlotModal: planned,
  DeleteRoutineModal: planned,
  CantEnableTimeSlotsModal: planned,
  DisconnectTheInternetModal: planned,
  LockDeviceModal: planned,
  ChangeContentFilterRulesModal: planned,
  SetContentFilterRulesModal: planned,
  LeaveWithoutSavingModal: planned,
  RoutineWithoutTimeLimit: async () => (await nowCardInfos()).RoutineWithoutTimeLimit,
  TotalScreenTimeInfo: async () => (await nowCardInfos()).TotalScreenTimeInfo,
  PauseProfile: async () =>
    (await import('~/features/dashboard/pause/PauseProfileModal')).PauseProfileModal,
  DeviceInfo: planned,
  RemoveAllExceptionsModal: planned,
  RoutinesInfoModal: planned,
  UnifiedNowCardInfoModal: async () => (await nowCardInfos()).UnifiedNowCardInfoModal,
  DelegationEnabled: async () => (await delegation()).DelegationEnabled,
  DelegationRuleInfo: async () => (await delegation()).DelegationRuleInfo,
  SafetyNetInfo: planned,
  ActivityTimelineDelegationInfo: planned,
  DelegationOptOut: async () => (await delegation()).DelegationOptOut,
  UndoRoutineSwitch: planned,
  RoutineSwitch: planned,
  RemoveDeviceModal: planned,
  NonTimeRestrictableAppModal: async () => (await appLimits()).NonTimeRestrictableAppModal,
  RemoveExtraTime: async () =>
    (await import('~/features/dashboard/extraTime/RemoveExtraTimeModal')).RemoveExtraTimeModal,
  AlertsProfilesList: async () =>
    (await import('~/features/alerts/AlertsProfilesList')).AlertsProfilesList,
  RulesWizardContinueLater: async () =>
    (await import('~/features/onboarding/wizard/RulesWizardContinueLater'))
      .RulesWizardContinueLater,
  AllowMissingPermissionsModal: async () =>
    (await import('~/features/device/infoModals/AllowMissingPermissionsModal'))
      .AllowMissingPermissionsModal,
  KeepOrOverrideCategoryAppExceptions: planned,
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
  LocationInfoModal: async () => (await ruleInfos()).LocationInfoModal,
};
