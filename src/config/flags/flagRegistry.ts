import { Experiment, Flag } from './flagClient';

export const EXPERIMENT_VARIANT = { CONTROL: 'control', TREATMENT: 'treatment' } as const;
type ExperimentVariant = (typeof EXPERIMENT_VARIANT)[keyof typeof EXPERIMENT_VARIANT];

export const WIZARD_EXPERIMENT_FINISHED_MS = Date.UTC(2026, 6, 20, 11);
export const FEATURE_LAUNCH_MS = Date.UTC(2031, 6, 29, 14, 25, 20);

/**
 * The flags that the flag service decides on, with what holds until it has. Ask for a value when it
 * is needed and don't keep it: it may change while the app runs.
 */
export const FEATURE_FLAG_REGISTRY = {
  useSupportChatBot: new Flag(false),
  useSentryAPIErrorTraceability: new Flag(false),
  useOpenTelemetrySource: new Flag(true),
  useDiscordSocialMonitoring: new Flag(false),
  useSteamSocialMonitoring: new Flag(false),
  useRobloxSocialMonitoring: new Flag(false),
  useValorantSocialMonitoring: new Flag(false),
  useFortniteSocialMonitoring: new Flag(false),
  tmpSchoolOnboardingWithCoparent: new Flag(false),
  useBlockAppsByCategory: new Flag(false),
  useDebugKidNotification: new Flag(false),
  expDebugKid: new Experiment('control', ['control', 'variant']),
  tmp2FactorAuthSettings: new Flag(false),
  useConversationAlertsNavigation: new Flag(false),
  useRulesWizardLocation: new Flag(false),
  useSimplifiedWizard: new Experiment<ExperimentVariant>(
    EXPERIMENT_VARIANT.CONTROL,
    Object.values(EXPERIMENT_VARIANT),
  ),
  useHideYoutubeRules: new Flag(false),
  useWizardTrigger: new Flag(false),
  // Times in milliseconds since 1970, or dates.
  useWizardTriggerWizardExperimentFinishedTimestamp: new Experiment<string>(
    String(WIZARD_EXPERIMENT_FINISHED_MS),
  ),
  useWizardTriggerFeatureLaunchTimestamp: new Experiment<string>(String(FEATURE_LAUNCH_MS)),
  useRudderstackTracking: new Flag(true),
  tmpReferralProgram: new Flag(false),
  tmpLogoutOnPasswordResetMessage: new Flag(false),
  tmpDisplayReferralTopbar: new Flag(false),
} as const;
