import { CACHE_TTL_0, CACHE_TTL_10S } from '~/api/cache';
import { api } from '~/api/client';
import type { RootState } from '~/state/core/rootState';
import { RoutineRecord } from './routineRecord';
import { getRoutinesQueryParams } from './routinesQuery';
import type { RoutineScheduleRecord } from './scheduleRecord';

type RoutinesByUid = Readonly<Record<string, RoutineRecord>>;

/** Reads a child's routines past the store, which keeps those of the child on screen. */
export async function readRoutines(
  profileUid: string,
  { purgeCache = false } = {},
): Promise<RoutinesByUid> {
  const { items_list } = await api.routines
    .withCache(purgeCache ? CACHE_TTL_0 : CACHE_TTL_10S)
    .get({ profileUid }, getRoutinesQueryParams({ includeDisabled: true }));
  return Object.fromEntries(items_list.map((item) => [item.uid, RoutineRecord.fromPayload(item)]));
}

/** The state as it would be with this child on screen. */
export function withRoutines(
  state: RootState,
  profileUid: string,
  routines: RoutinesByUid,
  routinesSchedules: Readonly<Record<string, RoutineScheduleRecord>> = {},
): RootState {
  return {
    ...state,
    records: { ...state.records, routines, routinesSchedules },
    routines: {
      ...state.routines,
      profileUid,
      routinesStatus: { ...state.routines.routinesStatus, read: 'settled' },
      schedulesStatus: { ...state.routines.schedulesStatus, read: 'success' },
    },
  };
}
