/*
 * Works out which apps would be blocked for the child of a run, and stores the parent's changes to
 * that choice. The run does not hold the blocked list itself but the changes against a proposal,
 * which is made anew from the rules, the child and the state of the step. listBlocked applies the
 * changes to the proposal, and setBlockedKeys goes the other way.
 */
import { useSelector } from 'react-redux';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { getBlockableApps } from '~/state/rules/appRuleSelectors';
import type { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import { getProfileRules } from '~/state/rules/ruleSelectors';
import { getProposedAppsToBlock } from '~/state/wizard/appsToBlock';
import { applyListChanges, findListChanges } from '~/state/wizard/listChanges';
import type { RulesWizardRun } from '~/state/wizard/run';
import { changeRulesWizardRun } from '~/state/wizard/stepThunks';
import { getRulesWizardCompletedSteps } from '~/state/wizard/wizardSelectors';

/**
 * One shared array stays the same object from render to render, where a new one would look like a
 * change to code that compares by reference.
 */
const NONE: readonly never[] = [];

/** The apps that the parent is about to block, as the step and its picker share them. */
export function useBlockedApps(run: RulesWizardRun | null) {
  const dispatch = useAppDispatch();
  const profileId = run?.profileId ?? 0;
  const rules = useSelector((state: RootState) => getProfileRules(state, profileId));
  const apps = useSelector((state: RootState) => getBlockableApps(state, profileId)) ?? NONE;
  const child = useSelector((state: RootState) => getProfileOrEmpty(state, profileId));
  const isStepCompleted = useSelector((state: RootState) =>
    getRulesWizardCompletedSteps(state, profileId).includes('BlockedApps'),
  );
  // Takes the rules as an argument, so that those in the store and those a caller brings go
  // through the same proposal.
  const propose = (current: ProfileRulesRecord) =>
    getProposedAppsToBlock(current, { child, isStepCompleted });
  const listBlocked = (current: ProfileRulesRecord) =>
    applyListChanges(propose(current), run?.appsToBlock);

  return {
    apps,
    blockedKeys: rules ? listBlocked(rules) : NONE,
    /** For rules that have come since. */
    listBlocked,
    setBlockedKeys: (appKeys: readonly string[]) => {
      // Without rules there is no proposal to compare with, and the choice is dropped.
      if (!rules) return;
      dispatch(changeRulesWizardRun({ appsToBlock: findListChanges(propose(rules), appKeys) }));
    },
  };
}
