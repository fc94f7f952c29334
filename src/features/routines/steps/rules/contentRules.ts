/*
 * Works out what a choice of rule means for the exceptions, without touching the store.
 * `toRuleChange` builds the partial filter to apply, and `toAppException` makes the exception for
 * a single app.
 */
import { areAppsBlockedByCategory } from '~/state/rules/apps/blockingByCategory';
import { resolveS3Url } from '~/config/values';
import type {
  RoutineAppException,
  RoutineContentFilter,
  RoutineRulesTab,
  RoutineRuleType,
  RoutineWebException,
} from '~/state/routines/editor/editorData';
import type { PolicyAction } from '~/state/routines/routineRecord';
import type { AppRuleRecord } from '~/state/rules/apps/appRulesRecord';
import { HARMFUL_WEB_CATEGORIES } from '~/state/rules/web/webCategories';

/** What an exception does under a rule. */
export function getOppositePolicyAction(ruleType: RoutineRuleType): PolicyAction {
  // `DEFAULT` gives `POLICY_ACTION_ALLOWED` too, as anything but an allowing rule does.
  return ruleType === 'POLICY_ACTION_ALLOWED' ? 'POLICY_ACTION_BLOCKED' : 'POLICY_ACTION_ALLOWED';
}

/** Who allows all websites still blocks the harmful ones. */
function getDefaultWebExceptions(webRuleType: RoutineRuleType): readonly RoutineWebException[] {
  if (webRuleType !== 'POLICY_ACTION_ALLOWED') return [];
  return HARMFUL_WEB_CATEGORIES.map((category) => ({ category, action: 'POLICY_ACTION_BLOCKED' }));
}

/** The rule for all apps, or all websites, with the exceptions that fit it. */
export function toRuleChange(
  tab: RoutineRulesTab,
  ruleType: RoutineRuleType,
  { appsException }: Pick<RoutineContentFilter, 'appsException'>,
): Partial<RoutineContentFilter> {
  // Website exceptions are replaced, not turned around: allowing all leaves the harmful categories
  // blocked, any other rule leaves an empty list.
  if (tab === 'WEB') {
    return { webRuleType: ruleType, websException: getDefaultWebExceptions(ruleType) };
  }
  const keepsActions = ruleType === 'DEFAULT' || areAppsBlockedByCategory();
  // Leaves `appsException` out of the change instead of giving its entries a new action.
  if (keepsActions) return { appRuleType: ruleType };
  // An exception must do the opposite of the rule. From allowed to blocked, an app that was
  // blocked becomes allowed.
  const action = getOppositePolicyAction(ruleType);
  return {
    appRuleType: ruleType,
    appsException: appsException.map((exception) => ({ ...exception, action })),
  };
}

export function toAppException(
  {
    name,
    exe,
    platform,
    thumbnail,
  }: Pick<AppRuleRecord, 'name' | 'exe' | 'platform' | 'thumbnail'>,
  action: PolicyAction,
): RoutineAppException {
  return { name, exe, platform, action, src: resolveS3Url(thumbnail) };
}
