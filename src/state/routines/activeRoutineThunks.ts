import { CACHE_TTL_10S } from '~/api/cache';
import { api } from '~/api/client';
import type { AppThunk } from '~/state/core/rootState';
import { startReading } from '~/state/core/saving/readingThunks';
import { RoutineRecord } from './routineRecord';
import { getRoutinesQueryParams } from './routinesQuery';
import { receiveRoutineDetails, receiveRoutineSchedules } from './routinesSlice';
import { claimRoutinesFor, isTakenByDrawer, readSchedules } from './routinesThunks';

/** Loads one routine and when it runs. One without the other can't tell what holds now. */
export function fetchRoutineWithSchedules(
  profileUid: string,
  routineUid: string,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    if (isTakenByDrawer(getState(), profileUid)) return;
    dispatch(claimRoutinesFor(profileUid));
    const keepChanges = startReading('routines');
    const [routine, schedules] = await Promise.all([
      api.routinesDetails
        .withCache(CACHE_TTL_10S)
        .get({ profileUid, routineUid }, getRoutinesQueryParams()),
      dispatch(readSchedules({ profileUid }, routineUid)),
    ]);
    const { profileUid: shownUid, deleted } = getState().routines;
    if (shownUid !== profileUid || deleted.includes(routineUid)) return;
    dispatch(keepChanges(receiveRoutineSchedules(schedules)));
    dispatch(keepChanges(receiveRoutineDetails(RoutineRecord.fromPayload(routine))));
  };
}
