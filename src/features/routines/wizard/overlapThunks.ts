import type { AppThunk } from '~/state/core/rootState';
import { getRoutineSchedules } from '~/state/routines/editorSelectors';
import {
  getEnabledRoutinesMap,
  getRoutinesSchedulesList,
} from '~/state/routines/routinesSelectors';
import { findOverlapForSchedules } from '~/state/routines/scheduleOverlap';

/** The routine that already runs when this one would, if it were switched on. */
export function findRoutineInTheWay(routineUid: string): AppThunk<string | undefined> {
  return (_dispatch, getState) => {
    const overlap = findOverlapForSchedules(
      getRoutineSchedules(getState(), routineUid),
      getRoutinesSchedulesList(getState()),
      getEnabledRoutinesMap(getState()),
    );
    return overlap?.routineUid ?? undefined;
  };
}
