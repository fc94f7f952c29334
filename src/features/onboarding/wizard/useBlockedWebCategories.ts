/*
 * Lists the web categories and works out which of them would be blocked in a run. The run keeps
 * the parent's changes against a proposal rather than the chosen ids, so the list is put together
 * again from the rules on each call. Setting ids stores their difference from the proposal, and
 * the next render reads it back through the run that is passed in.
 */
import { useSelector } from 'react-redux';
import type { IconType } from '~/kit/icons/iconType';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import type { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import { getProfileRules } from '~/state/rules/ruleSelectors';
import {
  getWebCategoryIcons,
  getWebCategoryIds,
  getWebCategoryLabelByKey,
  type WebCategoryKey,
} from '~/state/rules/webCategories';
import { applyListChanges, findListChanges } from '~/state/wizard/listChanges';
import type { RulesWizardRun } from '~/state/wizard/run';
import { changeRulesWizardRun } from '~/state/wizard/stepThunks';
import { getProposedWebCategoriesToBlock } from '~/state/wizard/webCategoriesToBlock';
import { getRulesWizardCompletedSteps } from '~/state/wizard/wizardSelectors';

interface ListedWebCategory {
  readonly id: number;
  readonly name: string;
  readonly icon: IconType;
}

function listWebCategories(): readonly ListedWebCategory[] {
  // Object.entries types its keys as plain strings. The cast brings back the key type that the
  // label and icon lookups need.
  const ids = Object.entries(getWebCategoryIds()) as [WebCategoryKey, number][];
  // The sort works in place, but on the array that map has just made. localeCompare puts an
  // accented letter near its base letter, where a plain comparison would put it after z.
  return ids
    .map(([key, id]) => ({
      id,
      name: getWebCategoryLabelByKey(key),
      icon: getWebCategoryIcons()[key],
    }))
    .sort((a, b) => a.name.localeCompare(b.name));
}

/** The web categories that the parent is about to block, as the step and its picker share them. */
export function useBlockedWebCategories(run: RulesWizardRun | null) {
  const dispatch = useAppDispatch();
  const profileId = run?.profileId ?? 0;
  const rules = useSelector((state: RootState) => getProfileRules(state, profileId));
  const isStepCompleted = useSelector((state: RootState) =>
    getRulesWizardCompletedSteps(state, profileId).includes('BlockedWebCategories'),
  );
  // Rests on the rules handed in and on whether the step is completed.
  const propose = (current: ProfileRulesRecord) =>
    getProposedWebCategoriesToBlock(current, { isStepCompleted });
  const listBlocked = (current: ProfileRulesRecord) =>
    applyListChanges(propose(current), run?.webCategoriesToBlock);

  return {
    /** By name. */
    categories: listWebCategories(),
    blockedIds: rules ? listBlocked(rules) : [],
    /** For rules that have come since. */
    listBlocked,
    setBlockedIds: (ids: readonly number[]) => {
      if (!rules) return;
      // Has to start from the same proposal as listBlocked, or the stored changes would later be
      // applied to a different list.
      const webCategoriesToBlock = findListChanges(propose(rules), ids);
      dispatch(changeRulesWizardRun({ webCategoriesToBlock }));
    },
  };
}
