import { api } from '~/api/client';
import type { AppThunk } from '~/state/core/rootState';
import type { RoutineEditorData, RoutinePreset } from './editorData';
import { routineEditorDataToPayload } from './editorMapping';
import { findRoutineByName } from './editorSelectors';
import { changeRoutines } from './routineSavingThunks';
import { getRoutinesQueryParams } from './routinesQuery';
import { setRoutineDetailsStatus, setRoutinesStatus } from './routinesSlice';
import { hasDays } from './timeSlots';

interface WizardRoutines {
  readonly profileUid: string;
  readonly routines: readonly RoutineEditorData[];
  readonly preset?: RoutinePreset | undefined;
}

/**
 * Saves what the rules wizard made, in place of routines of the same name. Rejects at the first
 * failure; load the routines again afterwards.
 */
export function createRoutinesFromWizard({
  profileUid,
  routines,
  preset,
}: WizardRoutines): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const state = getState();
    for (const { style } of routines) {
      const { uid: routineUid } = findRoutineByName(state, style.name ?? '') ?? {};
      if (!routineUid) continue;
      await dispatch(
        changeRoutines(
          (status) => setRoutineDetailsStatus('delete', status),
          () => api.routinesDetails.delete({ profileUid, routineUid }),
        ),
      );
    }
    const query = getRoutinesQueryParams({ isWizardRequest: true, preset });
    await Promise.all(
      routines
        .filter(({ timeSlot }) => hasDays(timeSlot[0]?.days))
        .map((routine) =>
          dispatch(
            changeRoutines(
              (status) => setRoutinesStatus('create', status),
              () => api.routines.post(routineEditorDataToPayload(routine), query, { profileUid }),
            ),
          ),
        ),
    );
  };
}
