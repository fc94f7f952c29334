import { EXPERIMENT_VARIANT, FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import {
  CONTENT_ALERTS_FEATURES,
  FEATURE_APP_BLOCK,
  FEATURE_DAILY_LIMITS,
  FEATURE_ROUTINES_BLOCK,
  FEATURE_WEB_CATEGORY_BLOCK,
  type FeaturesByCode,
  isAnyFeatureAvailable,
} from '~/state/account/features/featureRecord';

/** What the rules wizard sets, one after the other. The names are stored as they stand. */
const RULES_WIZARD_STEPS = [
  'Welcome',
  'BlockedApps',
  'BlockedWebCategories',
  'ContentAlerts',
  'DailyTimeLimit',
  'SleepRoutine',
  'SchoolHours',
  'StudyRoutine',
  'LocationPlaceAlerts',
  'WizardCompleted',
] as const;
export type RulesWizardStep = (typeof RULES_WIZARD_STEPS)[number];

export interface RulesWizardStepInputs {
  readonly features: FeaturesByCode;
  /** Those of the school too, as in the next one. */
  readonly allDevices: number;
  readonly totalDelegatedChromebooks: number;
  /** The school lets these parents set the rules of its devices. */
  readonly isDelegatedToThisAccount: boolean;
  readonly locationRulesIsEnabled: boolean;
  readonly hasDeviceWithLocationEnabled: boolean;
  readonly hasTrackableDevices: boolean;
}

/** Without it, nothing of the wizard is ever offered. */
export function isSimplifiedWizardEnabled(features: FeaturesByCode): boolean {
  return (
    isAnyFeatureAvailable([features['onboarding_profile_rules_wizard']]) &&
    FEATURE_FLAG_REGISTRY.useSimplifiedWizard.getValue() === EXPERIMENT_VARIANT.TREATMENT
  );
}

/** Whether an offer that was dismissed returns once the child has another device. */
export function isWizardTriggerEnabled(): boolean {
  return FEATURE_FLAG_REGISTRY.useWizardTrigger.isEnabled();
}

/** The steps that a child gets, in their order. */
export function getRulesWizardSteps(inputs: RulesWizardStepInputs): readonly RulesWizardStep[] {
  const { features, isDelegatedToThisAccount: isDelegated } = inputs;
  const has = (...codes: readonly string[]) =>
    isAnyFeatureAvailable(codes.map((code) => features[code]));
  const hasDeviceWithApps = inputs.allDevices > inputs.totalDelegatedChromebooks;
  const canBeLocated =
    inputs.locationRulesIsEnabled &&
    inputs.hasTrackableDevices &&
    inputs.hasDeviceWithLocationEnabled;

  const steps: readonly (readonly [RulesWizardStep, boolean])[] = [
    ['BlockedApps', hasDeviceWithApps && has(FEATURE_APP_BLOCK)],
    ['BlockedWebCategories', has(FEATURE_WEB_CATEGORY_BLOCK)],
    ['ContentAlerts', has(...CONTENT_ALERTS_FEATURES)],
    ['DailyTimeLimit', !isDelegated && has(FEATURE_DAILY_LIMITS)],
    ['SleepRoutine', has(FEATURE_ROUTINES_BLOCK)],
    ['SchoolHours', isDelegated],
    ['StudyRoutine', !isDelegated && has('routine_content_filtering')],
    [
      'LocationPlaceAlerts',
      canBeLocated &&
        has('location_place_alerts') &&
        FEATURE_FLAG_REGISTRY.useRulesWizardLocation.isEnabled(),
    ],
    ['WizardCompleted', true],
  ];
  return steps.flatMap(([step, isPlanned]) => (isPlanned ? [step] : []));
}

const KNOWN_STEPS: ReadonlySet<unknown> = new Set(RULES_WIZARD_STEPS);

/** What was stored of a child's progress; anything that is no list of steps counts as none. */
export function readCompletedSteps(stored: unknown): readonly RulesWizardStep[] {
  if (!Array.isArray(stored)) return [];
  return stored.filter((step): step is RulesWizardStep => KNOWN_STEPS.has(step));
}

interface CompletionContext {
  readonly completedSteps: readonly RulesWizardStep[];
  readonly hasApplicableSimplifiedWizardSteps?: boolean;
  readonly canRetriggerSimplifiedWizard?: boolean;
}

/** Whether there is nothing for the wizard to do. One that was finished may be offered again. */
export function shouldSkipRulesWizard({
  completedSteps,
  hasApplicableSimplifiedWizardSteps = false,
  canRetriggerSimplifiedWizard = false,
}: CompletionContext): boolean {
  return completedSteps.includes('WizardCompleted')
    ? !canRetriggerSimplifiedWizard
    : !hasApplicableSimplifiedWizardSteps;
}
