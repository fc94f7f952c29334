/*
 * Works out which apps or web categories the parent is about to block, and saves them when the
 * step is confirmed. The list isn't stored as such: a proposal is derived from the profile's
 * rules, and the run holds just the parent's differences from it. A kind object supplies what
 * differs between apps and categories, so one hook serves both steps and both pickers. As the
 * differences live in the run, a picker and its step see the same list without passing it to each
 * other.
 */
import { useSelector } from 'react-redux';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import type { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import { getProfileRules } from '~/state/rules/ruleSelectors';
import { applyAppsToBlock, getProposedAppsToBlock } from '~/state/wizard/proposals/appsToBlock';
import { changeCurrentRules } from '~/state/wizard/currentRulesThunks';
import {
  applyListChanges,
  findListChanges,
  type ListChanges,
} from '~/state/wizard/proposals/listChanges';
import type { RulesWizardRun } from '~/state/wizard/run';
import { changeRulesWizardRun, confirmRulesWizardStep } from '~/state/wizard/stepThunks';
import {
  applyWebCategoriesToBlock,
  getProposedWebCategoriesToBlock,
} from '~/state/wizard/proposals/webCategoriesToBlock';
import { getRulesWizardCompletedSteps } from '~/state/wizard/wizardSelectors';

interface BlockedKind<Id> {
  readonly step: 'BlockedApps' | 'BlockedWebCategories';
  /**
   * Gets the rules as an argument, so the same proposal can be made from the rules on screen and
   * again from newer ones at saving.
   */
  readonly propose: (
    rules: ProfileRulesRecord,
    context: { readonly child: ProfileRecord; readonly isStepCompleted: boolean },
  ) => readonly Id[];
  /**
   * Turns the final list of ids into a rules record, and gets the whole list, not the changes.
   */
  readonly apply: (rules: ProfileRulesRecord, ids: readonly Id[]) => ProfileRulesRecord;
  /**
   * Has to read the same field of the run that keepChanges writes, or the parent's changes would
   * be stored and never found.
   */
  readonly getChanges: (run: RulesWizardRun) => ListChanges<Id> | undefined;
  readonly keepChanges: (changes: ListChanges<Id>) => Partial<RulesWizardRun>;
}

/** By their keys. */
export const BLOCKED_APPS: BlockedKind<string> = {
  step: 'BlockedApps',
  propose: getProposedAppsToBlock,
  apply: applyAppsToBlock,
  getChanges: ({ appsToBlock }) => appsToBlock,
  keepChanges: (appsToBlock) => ({ appsToBlock }),
};

export const BLOCKED_WEB_CATEGORIES: BlockedKind<number> = {
  step: 'BlockedWebCategories',
  propose: getProposedWebCategoriesToBlock,
  apply: applyWebCategoriesToBlock,
  getChanges: ({ webCategoriesToBlock }) => webCategoriesToBlock,
  keepChanges: (webCategoriesToBlock) => ({ webCategoriesToBlock }),
};

/**
 * One shared array, so the result keeps its identity between renders while the rules are missing.
 * Its element type never lets it stand in for a list of any id type.
 */
const NONE: readonly never[] = [];

/** What the parent is about to block, as a step and its picker share it. */
export function useBlockedItems<Id>(run: RulesWizardRun | null, kind: BlockedKind<Id>) {
  const dispatch = useAppDispatch();
  // Selectors need an id even without a run, so 0 takes its place.
  const profileId = run?.profileId ?? 0;
  const rules = useSelector((state: RootState) => getProfileRules(state, profileId));
  const child = useSelector((state: RootState) => getProfileOrEmpty(state, profileId));
  const isStepCompleted = useSelector((state: RootState) =>
    getRulesWizardCompletedSteps(state, profileId).includes(kind.step),
  );
  const propose = (current: ProfileRulesRecord) =>
    kind.propose(current, { child, isStepCompleted });
  // Lays the parent's changes over the proposal. If 1 and 2 are proposed and the parent drops 1
  // and adds 5, the result holds 2 and 5. Before the first change the run has none, and the
  // proposal is passed on with undefined.
  const listBlocked = (current: ProfileRulesRecord) =>
    applyListChanges(propose(current), run ? kind.getChanges(run) : undefined);

  return {
    blockedIds: rules ? listBlocked(rules) : NONE,
    // Expects the complete new list. It is compared with the proposal and not with the last list,
    // so each call replaces the stored changes instead of adding to them.
    setBlockedIds: (ids: readonly Id[]) => {
      // Without rules there is no proposal to compare with, so the call is dropped.
      if (!rules) return;
      dispatch(changeRulesWizardRun(kind.keepChanges(findListChanges(propose(rules), ids))));
    },
    // Works out the list anew from the rules that changeCurrentRules hands in, not from those on
    // screen. Thus the parent's changes are applied to the proposal that fits these rules.
    confirm: () =>
      void dispatch(
        confirmRulesWizardStep(kind.step, () =>
          changeCurrentRules(profileId, (current) => kind.apply(current, listBlocked(current))),
        ),
      ),
  };
}
