/*
 * Holds the routines of a step as drafts in local state, started from the proposals in the store.
 * A draft keeps the edited routine beside the recommended one, with flags for times that are not
 * valid. Edits replace one draft by its index, while overlaps and hasInvalidTime are derived from
 * the drafts on each render. A paused routine does not count as having an invalid time. Nothing is
 * saved here.
 */
import { useState } from 'react';
import { shallowEqual, useSelector, useStore } from 'react-redux';
import type { TimeRange } from '~/shell/time/TimeRangeRow';
import type { RootState } from '~/state/core/rootState';
import type { RoutineEditorData } from '~/state/routines/editorData';
import { findNamesInTheWay } from '~/state/routines/wizardRoutineSelectors';
import type { WizardRoutinePreset } from '~/state/wizard/routineNames';
import { getWizardRoutineProposals } from '~/state/wizard/routineProposalSelectors';
import type { RulesWizardStep } from '~/state/wizard/steps';
import { getRulesWizardCompletedSteps } from '~/state/wizard/wizardSelectors';
import { setRoutineDays } from './routineDraft';

interface RoutineDraft {
  readonly routine: RoutineEditorData;
  /**
   * Neither changeRoutine nor setInvalid touches it, so the proposal stays at hand whatever is
   * edited.
   */
  readonly recommended: RoutineEditorData;
  /** What is typed as a time and is none. */
  readonly invalid: Readonly<Partial<Record<keyof TimeRange, boolean>>>;
}

function startDrafts(
  state: RootState,
  profileId: number,
  preset: WizardRoutinePreset,
  step: RulesWizardStep,
): readonly RoutineDraft[] {
  const isDone = getRulesWizardCompletedSteps(state, profileId).includes(step);
  return getWizardRoutineProposals(state, profileId, preset).map((recommended) => {
    // Who comes back to this step finds a routine off that they did not want.
    const isUnwanted = isDone && !recommended.uid;
    // In a completed step, a proposal with a uid starts as it is. One without starts with no days,
    // while its recommended keeps them.
    const routine = isUnwanted ? setRoutineDays(recommended, []) : recommended;
    return { routine, recommended, invalid: {} };
  });
}

/** The routines of a step as the parent has them on screen, and what keeps them from being saved. */
export function useRoutineDrafts(
  profileId: number,
  preset: WizardRoutinePreset,
  step: RulesWizardStep,
) {
  const store = useStore<RootState>();
  // The initializer runs on the first render only. A later change of profile, preset or step does
  // not restart the drafts; that takes a remount.
  const [drafts, setDrafts] = useState(() =>
    startDrafts(store.getState(), profileId, preset, step),
  );
  const routines = drafts.map(({ routine }) => routine);
  // Compared entry by entry, so the same names in a new array do not cause another render.
  const namesInTheWay = useSelector(
    (state: RootState) => findNamesInTheWay(state, routines),
    shallowEqual,
  );
  // Builds on the latest state, not on the drafts of this render, so flagging from and then to in
  // one go keeps both flags.
  const change = (index: number, getChange: (draft: RoutineDraft) => Partial<RoutineDraft>) =>
    setDrafts((known) =>
      known.map((draft, at) => (at === index ? { ...draft, ...getChange(draft) } : draft)),
    );

  return {
    drafts,
    routines,
    overlaps: routines.flatMap(({ style: { name } }, index) => {
      // Names and routines share their index. If only the second routine has a name in its way,
      // overlaps holds one entry, for that routine.
      const overlappedRoutineName = namesInTheWay[index];
      return overlappedRoutineName === undefined
        ? []
        : [{ routineName: name ?? '', overlappedRoutineName }];
    }),
    hasInvalidTime: drafts.some(
      ({ routine, invalid }) => !routine.paused && (invalid.from || invalid.to),
    ),
    // Leaves the invalid flags as they are; clearing one takes setInvalid with false.
    changeRoutine: (index: number, routine: RoutineEditorData) =>
      change(index, () => ({ routine })),
    setInvalid: (index: number, key: keyof TimeRange, isInvalid: boolean) =>
      change(index, ({ invalid }) => ({ invalid: { ...invalid, [key]: isInvalid } })),
  };
}
