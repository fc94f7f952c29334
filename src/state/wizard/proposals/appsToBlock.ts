import { APPLICATION_ALLOWED, APPLICATION_BLOCKED } from '~/config/codes/rules';
import { getAppKey } from '~/state/rules/apps/appRulesRecord';
import {
  areQuotasUnlimited,
  getBlockedQuotas,
  getUnlimitedQuotas,
} from '~/state/rules/apps/dailyQuotas';
import type { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import { type Child, getAgeForRules } from './ageDefaults';

const BLOCKED = { action: APPLICATION_BLOCKED, quotas: getBlockedQuotas() } as const;
const ALLOWED = { action: APPLICATION_ALLOWED, quotas: getUnlimitedQuotas() } as const;

/** The keys of the apps that are made for older children. */
export function getDefaultAppsToBlock(
  { appRules }: ProfileRulesRecord,
  child: Child,
): readonly string[] {
  const age = getAgeForRules(child);
  return appRules.applicationList
    .filter(({ blockable, ageRating }) => blockable && ageRating > age)
    .map(getAppKey);
}

/**
 * What the step starts with: the apps that are blocked by now, and those for older children that have
 * no rule as long as the parents haven't decided. Without a birth date nothing is said of the child's age.
 */
export function getProposedAppsToBlock(
  rules: ProfileRulesRecord,
  { child, isStepCompleted }: { readonly child: Child; readonly isStepCompleted: boolean },
): readonly string[] {
  const { isApplicationList, applicationList } = rules.appRules;
  const ruled = isApplicationList
    ? applicationList.filter(
        ({ action, quotas }) => action !== APPLICATION_ALLOWED || !areQuotasUnlimited(quotas),
      )
    : [];
  const blocked = ruled.filter(
    ({ blockable, action }) => blockable && action === APPLICATION_BLOCKED,
  );
  const ruledKeys = new Set(ruled.map(getAppKey));
  const defaults = child.birthDate && !isStepCompleted ? getDefaultAppsToBlock(rules, child) : [];
  return [...blocked.map(getAppKey), ...defaults.filter((key) => !ruledKeys.has(key))];
}

/**
 * Blocks these apps and no others. A limit that holds by now was set by a parent meanwhile, and
 * stays; one from before app rules were switched off would start again unasked, and goes.
 */
export function applyAppsToBlock(
  rules: ProfileRulesRecord,
  appKeys: readonly string[],
): ProfileRulesRecord {
  const { appRules } = rules;
  const applicationList = appRules.applicationList.map((app) => {
    if (appKeys.includes(getAppKey(app))) return { ...app, ...BLOCKED };
    const isKept = appRules.isApplicationList && app.action !== APPLICATION_BLOCKED;
    return isKept ? app : { ...app, ...ALLOWED };
  });
  return { ...rules, appRules: { ...appRules, isApplicationList: true, applicationList } };
}
