import { useState } from 'react';
import { shallowEqual, useSelector, useStore } from 'react-redux';
import type { TimeRange } from '~/shell/time/picker/TimeRangeRow';
import type { RootState } from '~/state/core/rootState';
import { sameValue } from '~/state/core/sameValue';
import type { RoutineEditorData } from '~/state/routines/editor/editorData';
import { findNamesInTheWay } from '~/state/routines/recommended/wizardRoutineSelectors';
import type { WizardRoutinePreset } from '~/state/wizard/proposals/routineNames';
import { getWizardRoutineProposals } from '~/state/wizard/proposals/routineProposalSelectors';
import type { RulesWizardStep } from '~/state/wizard/steps';
import { getRulesWizardCompletedSteps } from '~/state/wizard/wizardSelectors';
import { setRoutineDays } from './routineDraft';

interface RoutineChanges {
  readonly routine?: RoutineEditorData;
  /** What is typed as a time and is none. */
  readonly invalid?: Readonly<Partial<Record<keyof TimeRange, boolean>>>;
}

/**
 * The routines of a step as the parent has them on screen, and what keeps them from being saved. What
 * this parent leaves alone stays as it is by now, also when another one has just made it.
 */
export function useRoutineDrafts(
  profileId: number,
  preset: WizardRoutinePreset,
  step: RulesWizardStep,
) {
  const store = useStore<RootState>();
  const [isRepeated] = useState(() =>
    getRulesWizardCompletedSteps(store.getState(), profileId).includes(step),
  );
  const [changes, setChanges] = useState<readonly RoutineChanges[]>([{}, {}]);
  const [lastChanged, setLastChanged] = useState(0);

  const listRecommended = (state: RootState) => getWizardRoutineProposals(state, profileId, preset);
  const listRoutines = (state: RootState) =>
    listRecommended(state).map((recommended, index) => {
      const changed = changes[index]?.routine;
      if (changed) return { ...changed, uid: recommended.uid };
      // Who comes back to this step finds a routine off that they did not want.
      const isUnwanted = isRepeated && !recommended.uid;
      return isUnwanted ? setRoutineDays(recommended, []) : recommended;
    });
  const recommended = useSelector(listRecommended, sameValue);
  const routines = useSelector(listRoutines, sameValue);
  const namesInTheWay = useSelector(
    (state: RootState) => findNamesInTheWay(state, routines),
    shallowEqual,
  );
  // Two that are in each other's way are one matter. It is told where the parent is.
  const overlapping = namesInTheWay[lastChanged] ? lastChanged : namesInTheWay.findIndex(Boolean);

  const change = (index: number, getChange: (known: RoutineChanges) => RoutineChanges) =>
    setChanges((all) =>
      all.map((known, at) => (at === index ? { ...known, ...getChange(known) } : known)),
    );
  return {
    recommended,
    routines,
    /** For routines that have come since. */
    listRoutines,
    overlap: { index: overlapping, name: namesInTheWay[overlapping] },
    hasInvalidTime: routines.some(({ paused }, index) => {
      const { from, to } = changes[index]?.invalid ?? {};
      return !paused && Boolean(from || to);
    }),
    changeRoutine: (index: number, routine: RoutineEditorData) => {
      change(index, () => ({ routine }));
      setLastChanged(index);
    },
    setInvalid: (index: number, key: keyof TimeRange, isInvalid: boolean) =>
      change(index, ({ invalid }) => ({ invalid: { ...invalid, [key]: isInvalid } })),
  };
}
