import { CACHE_TTL_0, CACHE_TTL_10S } from '~/api/cache';
import { api } from '~/api/client';
import { RoutineRecord } from '~/state/routines/routineRecord';
import { getRoutinesQueryParams } from '~/state/routines/routinesQuery';

type RoutinesByUid = Readonly<Record<string, RoutineRecord>>;

/** For the wizard: reads a child's routines past the store, which keeps those of the child on screen. */
export async function readRoutines(
  profileUid: string,
  { purgeCache = false } = {},
): Promise<RoutinesByUid> {
  const { items_list } = await api.routines
    .withCache(purgeCache ? CACHE_TTL_0 : CACHE_TTL_10S)
    .get({ profileUid }, getRoutinesQueryParams({ includeDisabled: true, isWizardRequest: true }));
  return Object.fromEntries(items_list.map((item) => [item.uid, RoutineRecord.fromPayload(item)]));
}
