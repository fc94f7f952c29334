/*
 * Tells how far the routines and schedules of one child have loaded, in a store that holds the
 * routines of one child at a time. Each answer is tied to the uid the store names, so the data or
 * error of another child does not count, and retry fetches anew.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { LoadStatus } from '~/shell/widgets/loading/loadStatus';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getRoutinesStatus, getSchedulesStatus } from '~/state/routines/editor/editorSelectors';
import { getRoutinesProfileUid } from '~/state/routines/routinesSelectors';
import { fetchRoutines } from '~/state/routines/routinesThunks';

/** How far the routines of a child are. Meanwhile, the store may hold those of another. */
export function useProfileRoutines(profileUid: string) {
  const dispatch = useAppDispatch();
  const isOfChild = useSelector((state: RootState) => getRoutinesProfileUid(state) === profileUid);
  const { read } = useSelector(getRoutinesStatus);
  const { read: readSchedules } = useSelector(getSchedulesStatus);

  // What has come stays while it comes anew, also when there was nothing.
  const [knownUid, setKnownUid] = useState<string>();
  // Once knownUid is this child, a new read no longer takes the routines away. When the store
  // turns to another child, isOfChild ends that.
  const hasRoutines = isOfChild && (read === 'settled' || knownUid === profileUid);
  const nextUid = hasRoutines ? profileUid : undefined;
  // Set while rendering, but only on a difference, so it comes to rest after one more render.
  if (nextUid !== knownUid) setKnownUid(nextUid);

  // An error counts only for this child; everything else reads as loading.
  const toStatus = (status: LoadStatus) => (isOfChild && status === 'error' ? 'error' : 'loading');
  return {
    hasRoutines,
    status: toStatus(read),
    hasSchedules: isOfChild && readSchedules === 'success',
    schedulesStatus: toStatus(readSchedules),
    // Skips the cache. The rejection is swallowed, as callers go by the status.
    retry: () => {
      dispatch(fetchRoutines({ profileUid, purgeCache: true })).catch(() => undefined);
    },
  } as const;
}
