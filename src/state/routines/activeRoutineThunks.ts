import { CACHE_TTL_10S } from '~/api/cache';
import { api } from '~/api/client';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import type { AppThunk } from '~/state/core/rootState';
import { RoutineRecord } from './routineRecord';
import { receiveRoutineDetails, receiveRoutineSchedules } from './routinesSlice';
import { claimRoutinesFor } from './routinesThunks';
import { RoutineScheduleRecord } from './scheduleRecord';

/** Loads one routine and when it runs. One without the other can't tell what holds now. */
export function fetchRoutineWithSchedules(
  profileUid: string,
  routineUid: string,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    dispatch(claimRoutinesFor(profileUid));
    const params = { profileUid, routineUid };
    const query = FEATURE_FLAG_REGISTRY.useBlockAppsByCategory.isEnabled()
      ? { filter_app_rules: 'false' }
      : null;
    const [routine, { items_list: schedules }] = await Promise.all([
      api.routinesDetails.withCache(CACHE_TTL_10S).get(params, query),
      api.routinesSchedules.withCache(CACHE_TTL_10S).get(params),
    ]);
    if (getState().routines.profileUid !== profileUid) return;
    dispatch(
      receiveRoutineSchedules(
        Object.fromEntries(
          schedules.map((schedule) => [
            schedule.uid,
            RoutineScheduleRecord.fromPayload({ ...schedule, routine_uid: routineUid }),
          ]),
        ),
      ),
    );
    dispatch(receiveRoutineDetails(RoutineRecord.fromPayload(routine)));
  };
}
