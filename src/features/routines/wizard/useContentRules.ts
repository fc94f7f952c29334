/*
 * Turns the choice of a rule for all apps or all websites into a change of the content filter. The
 * hook reads the current filter from the wizard step, asks the parent first where exceptions would
 * be lost, and then passes a partial filter to the step's change. The plain functions above the
 * hook work out that partial filter, so that exceptions contradict the rule they belong to.
 */
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import {
  confirmChangeContentFilterRules,
  confirmRemoveAllExceptions,
} from '~/state/navigation/openers/routines';
import { HARMFUL_WEB_CATEGORIES } from '~/state/rules/webCategories';
import type {
  RoutineContentFilter,
  RoutineRulesTab,
  RoutineRuleType,
  RoutineWebException,
} from '~/state/routines/editorData';
import type { PolicyAction } from '~/state/routines/routineRecord';
import { useRoutineStep } from './wizardContext';

type FilterChange = Partial<RoutineContentFilter>;

/** What an exception does under a rule. */
export function getOppositePolicyAction(ruleType: RoutineRuleType): PolicyAction {
  return ruleType === 'POLICY_ACTION_ALLOWED' ? 'POLICY_ACTION_BLOCKED' : 'POLICY_ACTION_ALLOWED';
}

/** Who allows all websites still blocks the harmful ones. */
export function getDefaultWebExceptions(
  webRuleType: RoutineRuleType,
): readonly RoutineWebException[] {
  if (webRuleType !== 'POLICY_ACTION_ALLOWED') return [];
  return HARMFUL_WEB_CATEGORIES.map((category) => ({ category, action: 'POLICY_ACTION_BLOCKED' }));
}

/** The rule for all apps, or all websites, with the exceptions that fit it. */
export function toRuleChange(
  tab: RoutineRulesTab,
  ruleType: RoutineRuleType,
  { appsException }: Pick<RoutineContentFilter, 'appsException'>,
): FilterChange {
  if (tab === 'WEB') {
    // The web exceptions are replaced whatever they were: by the harmful categories under
    // POLICY_ACTION_ALLOWED, by an empty list under the other rules.
    return { webRuleType: ruleType, websException: getDefaultWebExceptions(ruleType) };
  }
  // DEFAULT has to leave here, since getOppositePolicyAction would answer POLICY_ACTION_ALLOWED
  // for it and rewrite exceptions that have no rule to oppose.
  const keepsActions =
    ruleType === 'DEFAULT' || FEATURE_FLAG_REGISTRY.useBlockAppsByCategory.isEnabled();
  if (keepsActions) return { appRuleType: ruleType };
  const action = getOppositePolicyAction(ruleType);
  return {
    appRuleType: ruleType,
    appsException: appsException.map((exception) => ({ ...exception, action })),
  };
}

/** Changes what a routine says of all apps or websites. Exceptions only go when the parent agrees. */
export function useContentRules() {
  const { mode, data, change } = useRoutineStep();
  const { contentFilter, uid: routineUid } = data;
  const dispatch = useAppDispatch();
  const changeFilter = (changes: FilterChange) => change({ contentFilter: changes });

  const getTab = (tab: RoutineRulesTab) => {
    const { appRuleType, appsException, appCategoryRuleList = [] } = contentFilter;
    // Category rules count as exceptions too, so one of them is enough to ask the parent even when
    // no single app is listed.
    return tab === 'APP'
      ? { current: appRuleType, exceptions: [...appCategoryRuleList, ...appsException] }
      : { current: contentFilter.webRuleType, exceptions: contentFilter.websException };
  };
  const losesExceptions = (tab: RoutineRulesTab) => {
    const { current, exceptions } = getTab(tab);
    // In a new routine still on DEFAULT, exceptions aren't lost: the first rule keeps the apps and
    // only turns their action round.
    const isFirstChoice = mode === 'CREATE' && current === 'DEFAULT';
    return exceptions.length > 0 && !isFirstChoice;
  };

  /** Goes on at once when nothing is lost by another rule, else when the parent agrees. */
  const confirmRuleType = async (tab: RoutineRulesTab, ruleType: RoutineRuleType) => {
    if (!losesExceptions(tab)) return;
    await dispatch(
      confirmChangeContentFilterRules({ routineUid, type: tab, mode, policyAction: ruleType }),
    );
  };
  const changeRuleType = async (tab: RoutineRulesTab, ruleType: RoutineRuleType) => {
    if (ruleType === getTab(tab).current) return;
    // An empty list makes toRuleChange write no app exceptions. Otherwise two listed apps stay,
    // and choosing POLICY_ACTION_BLOCKED sets both to POLICY_ACTION_ALLOWED.
    const kept = losesExceptions(tab) ? { appsException: [] } : contentFilter;
    // Must come before the change: if this promise rejects, the filter stays as it was.
    await confirmRuleType(tab, ruleType);
    changeFilter(toRuleChange(tab, ruleType, kept));
  };

  const removeAllExceptions = async (tab: RoutineRulesTab) => {
    const policyAction = getTab(tab).current;
    await dispatch(confirmRemoveAllExceptions({ routineUid, type: tab, mode, policyAction }));
    changeFilter(tab === 'APP' ? { appsException: [] } : { websException: [] });
  };
  return { confirmRuleType, changeRuleType, removeAllExceptions };
}
