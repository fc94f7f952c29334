import { useSelector } from 'react-redux';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getRoutinesLoadStatus } from '~/state/routines/routinesSelectors';
import { fetchRoutines } from '~/state/routines/routinesThunks';

/** Whoever opens the editor loads the child's routines; this tells how it fares. */
export function useRoutinesLoad(profileUid: string) {
  const dispatch = useAppDispatch();
  const status = useSelector((state: RootState) => getRoutinesLoadStatus(state, profileUid));
  const retry = () => {
    dispatch(fetchRoutines({ profileUid, purgeCache: true })).catch(() => undefined);
  };
  return { status, retry };
}
