/*
 * Decides which steps of the rules wizard may still be offered for a child. Each step is looked up
 * in a table of tests that compare the child's present rules with their untouched form. The
 * filters build on that table: one gives the applicable steps, another leaves out the completed
 * ones, and the last two ask whether the whole setup is still untouched. Everything is worked out
 * from the input, with no state kept.
 */
import { FULL_DAY_QUOTA_MINUTES, WEBFILTER_ALLOW, WEBFILTER_BLOCK } from '~/config/codes/rules';
import { DAYS_OF_WEEK } from '~/config/dates/weekTime';
import type { PlaceRecord } from '~/state/places/placeRecord';
import type { RoutineRecord } from '~/state/routines/routineRecord';
import type { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import { HARMFUL_WEB_CATEGORY_IDS } from '~/state/rules/web/webCategories';
import {
  areAvailableContentAlertsOn,
  type ContentAlertAvailability,
} from '~/state/wizard/proposals/contentAlerts';
import {
  isWizardRoutine,
  WIZARD_ROUTINES,
  type WizardRoutinePreset,
} from '~/state/wizard/proposals/routineNames';
import type { RulesWizardStep } from './steps';

/** What the parents have set for a child, as far as the wizard would change it. */
export interface RulesWizardApplicabilityInput {
  readonly profileRules: ProfileRulesRecord;
  readonly steps: readonly RulesWizardStep[];
  readonly availableContentAlerts: ContentAlertAvailability;
  readonly routines: readonly RoutineRecord[];
  readonly places: readonly PlaceRecord[];
  readonly didPlacesInitialFetch: boolean;
}

type Test = (input: RulesWizardApplicabilityInput) => boolean;

/** Any other routine is the parents' own, and they have thought about the child's days. */
function hasOnlyRoutinesOf(preset: WizardRoutinePreset): Test {
  // No routines at all pass as well. SleepRoutine puts up with those that match 'Study' and
  // StudyRoutine with those that match 'Bedtime', so having done one step does not rule out the
  // other.
  return ({ routines }) =>
    routines.every((routine) => isWizardRoutine(routine, WIZARD_ROUTINES[preset]));
}

/**
 * While the application list is off, its contents do not matter.
 */
const areAppsUntouched: Test = ({ profileRules: { appRules } }) =>
  !appRules.isApplicationList ||
  (appRules.applicationList.length === 0 && !appRules.categoryList?.length);

/**
 * Without a category list, any entry counts as a choice. With one, untouched means that every
 * harmful category is blocked and every other one allowed; a harmful category with no entry fails
 * the test.
 */
const areWebCategoriesUntouched: Test = ({ profileRules: { web } }) => {
  if (!web.isCategoryList) return web.categories.length === 0;
  const actions = new Map(web.categories.map(({ category, action }) => [category, action]));
  return (
    HARMFUL_WEB_CATEGORY_IDS.every((id) => actions.get(id) === WEBFILTER_BLOCK) &&
    web.categories.every(
      ({ category, action }) =>
        HARMFUL_WEB_CATEGORY_IDS.includes(category) || action === WEBFILTER_ALLOW,
    )
  );
};

/**
 * A single day below the full quota is enough to count as a limit.
 */
const hasNoTimeLimit: Test = ({ profileRules: { timeRestrictions } }) =>
  !timeRestrictions.isMultiDevices &&
  DAYS_OF_WEEK.every((day) => timeRestrictions.quotas[day] === FULL_DAY_QUOTA_MINUTES);

/** A step is offered only while it would overwrite nothing that the parents chose. */
const RULES_WIZARD_STEP_APPLICABILITY: Readonly<Partial<Record<RulesWizardStep, Test>>> = {
  BlockedApps: areAppsUntouched,
  BlockedWebCategories: areWebCategoriesUntouched,
  ContentAlerts: ({ profileRules, availableContentAlerts }) =>
    areAvailableContentAlertsOn(profileRules, availableContentAlerts),
  DailyTimeLimit: hasNoTimeLimit,
  SleepRoutine: hasOnlyRoutinesOf('Study'),
  StudyRoutine: hasOnlyRoutinesOf('Bedtime'),
  SchoolHours: () => true,
  // Before the first fetch an empty list proves nothing, so the step waits for it.
  LocationPlaceAlerts: ({ places, didPlacesInitialFetch }) =>
    didPlacesInitialFetch && places.length === 0,
};

export function getApplicableRulesWizardSteps(
  input: RulesWizardApplicabilityInput,
): readonly RulesWizardStep[] {
  // A step without a test, such as WizardCompleted, gives undefined and is dropped.
  return input.steps.filter((step) => RULES_WIZARD_STEP_APPLICABILITY[step]?.(input));
}

/** Those that are still to do. */
export function getEligibleRulesWizardSteps(
  input: RulesWizardApplicabilityInput,
  completedSteps: readonly RulesWizardStep[],
): readonly RulesWizardStep[] {
  return getApplicableRulesWizardSteps(input).filter((step) => !completedSteps.includes(step));
}

function areAllApplicable(
  input: RulesWizardApplicabilityInput,
  ignored: readonly RulesWizardStep[],
): boolean {
  const applicable = getApplicableRulesWizardSteps(input);
  return input.steps.every((step) => ignored.includes(step) || applicable.includes(step));
}

/** Whether the child's rules are as they were at first. Places are the whole family's. */
export function areAllSetupStepsApplicable(input: RulesWizardApplicabilityInput): boolean {
  // SchoolHours always applies and so tells nothing, and WizardCompleted never does and would
  // spoil every answer. Existing places say nothing about this child, so their step is then left
  // out too.
  const ignored: readonly RulesWizardStep[] = [
    'SchoolHours',
    'WizardCompleted',
    ...(input.places.length > 0 ? (['LocationPlaceAlerts'] as const) : []),
  ];
  // With only ignored steps, "every" would be true of nothing: SchoolHours and WizardCompleted
  // alone give false here.
  return input.steps.some((step) => !ignored.includes(step)) && areAllApplicable(input, ignored);
}

/** The same, as far as it can be told before the family's places are known. */
export function areAllNonLocationSetupStepsApplicable(
  input: RulesWizardApplicabilityInput,
): boolean {
  // Has no such check, so a list of ignored steps alone gives true.
  return areAllApplicable(input, ['SchoolHours', 'WizardCompleted', 'LocationPlaceAlerts']);
}
