/*
 * Applies the recommended settings for the wizard steps that are still open. The applicable steps
 * are determined first, then each one's function takes the rules that the step before it returned,
 * so the changes add up in one record. Nothing is saved here; the caller gets the new rules.
 */
import type { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import { getApplicableRulesWizardSteps } from '~/state/wizard/applicability';
import type { RulesWizardStep } from '~/state/wizard/steps';
import { type Child, getAgeForRules, getDefaultDailyQuotas } from './ageDefaults';
import { applyAppsToBlock, getDefaultAppsToBlock } from './appsToBlock';
import { applyContentAlertValues, type ContentAlertAvailability } from './contentAlerts';
import { applyWebCategoriesToBlock, getDefaultWebCategoriesToBlock } from './webCategoriesToBlock';

interface Recommendation {
  readonly child: Child;
  readonly steps: readonly RulesWizardStep[];
  readonly availableContentAlerts: ContentAlertAvailability;
}

type Recommend = (rules: ProfileRulesRecord, context: Recommendation) => ProfileRulesRecord;

/**
 * A step without an entry here leaves the rules as they are.
 */
const RECOMMENDED_RULES: Readonly<Partial<Record<RulesWizardStep, Recommend>>> = {
  BlockedApps: (rules, { child }) => applyAppsToBlock(rules, getDefaultAppsToBlock(rules, child)),
  BlockedWebCategories: (rules) =>
    applyWebCategoriesToBlock(rules, getDefaultWebCategoriesToBlock(rules)),
  ContentAlerts: (rules, { availableContentAlerts }) =>
    applyContentAlertValues(
      rules,
      { search: true, messages: true, social: true },
      availableContentAlerts,
    ),
  // Replaces the quotas as a whole with those for the child's age.
  DailyTimeLimit: (rules, { child }) => {
    const quotas = getDefaultDailyQuotas(getAgeForRules(child));
    return { ...rules, timeRestrictions: { ...rules.timeRestrictions, quotas } };
  },
};

/** Sets what the steps recommend, except where the parents have set something by now. */
export function applyRecommendedRules(
  profileRules: ProfileRulesRecord,
  context: Recommendation,
): ProfileRulesRecord {
  // Determined once from the original rules, before any recommendation is applied, so that one
  // step's changes can't make another look settled.
  const untouched = getApplicableRulesWizardSteps({
    ...context,
    profileRules,
    routines: [],
    places: [],
    didPlacesInitialFetch: false,
  });
  return untouched.reduce(
    (rules, step) => RECOMMENDED_RULES[step]?.(rules, context) ?? rules,
    profileRules,
  );
}
