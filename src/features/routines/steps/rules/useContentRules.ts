/*
 * Changes the rule for all apps or all websites and clears exceptions, asking the parent first
 * where something would be lost. The tab says which half of the content filter is meant. A dialog
 * is awaited before `change` is called, so a rejected dialog leaves the routine as it is.
 */
import { useRoutineStep } from '~/features/routines/steps/stepContext';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import {
  confirmChangeContentFilterRules,
  confirmRemoveAllExceptions,
} from '~/state/navigation/openers/routines';
import type {
  RoutineContentFilter,
  RoutineRulesTab,
  RoutineRuleType,
} from '~/state/routines/editor/editorData';
import { toRuleChange } from './contentRules';

/** Changes what a routine says of all apps or websites. Exceptions only go when the parent agrees. */
export function useContentRules() {
  const { mode, data, change } = useRoutineStep();
  const { contentFilter, uid: routineUid } = data;
  const dispatch = useAppDispatch();
  const changeFilter = (changes: Partial<RoutineContentFilter>) =>
    change({ contentFilter: changes });

  const getTab = (tab: RoutineRulesTab) => {
    const { appRuleType, appsException, appCategoryRuleList = [] } = contentFilter;
    // Rules for app categories count as exceptions here, so they alone are enough to make the
    // editor ask.
    return tab === 'APP'
      ? { current: appRuleType, exceptions: [...appCategoryRuleList, ...appsException] }
      : { current: contentFilter.webRuleType, exceptions: contentFilter.websException };
  };
  const losesExceptions = (tab: RoutineRulesTab) => {
    const { current, exceptions } = getTab(tab);
    // While a new routine has no rule yet, the first choice takes nothing away, so exceptions
    // already entered don't lead to a question.
    const isFirstChoice = mode === 'CREATE' && current === 'DEFAULT';
    return exceptions.length > 0 && !isFirstChoice;
  };

  /** Goes on at once when nothing is lost by another rule, else when the parent agrees. */
  const confirmRuleType = async (tab: RoutineRulesTab, ruleType: RoutineRuleType) => {
    if (!losesExceptions(tab)) return;
    // A rejection passes through to the caller, and nothing after its own `await` runs.
    await dispatch(
      confirmChangeContentFilterRules({ routineUid, type: tab, mode, policyAction: ruleType }),
    );
  };
  const changeRuleType = async (tab: RoutineRulesTab, ruleType: RoutineRuleType) => {
    // Choosing the present rule again neither asks nor changes anything.
    if (ruleType === getTab(tab).current) return;
    // Where exceptions are to go, `toRuleChange` gets an empty list in place of the present ones.
    // It reads them for the `APP` tab only.
    const kept = losesExceptions(tab) ? { appsException: [] } : contentFilter;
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
