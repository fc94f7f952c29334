import type { RootState } from '~/state/core/rootState';
import { selectRoutinesAccessLevel } from '~/state/routines/accessSelectors';
import type { RoutineRecord } from '~/state/routines/routineRecord';
import { isBlockedRoutine } from '~/state/routines/activeRoutineSelectors';
import { getEnabledRoutinesList } from '~/state/routines/routinesSelectors';
import { createSelector } from '~/state/core/selectorTools';

const getAllowedRoutines = createSelector(
  [getEnabledRoutinesList, selectRoutinesAccessLevel],
  (routines, accessLevel) => {
    if (accessLevel === 'guest') return [];
    return accessLevel === 'routineBlocking' ? routines.filter(isBlockedRoutine) : routines;
  },
);

/** What a parent may switch a child to. The store holds the routines of one child at a time. */
export function getSwitchableRoutines(
  state: RootState,
  profileUid: string,
): readonly RoutineRecord[] | 'loading' | 'failed' {
  const { profileUid: shownUid, routinesStatus } = state.routines;
  if (shownUid !== profileUid) return 'loading';
  const routines = getAllowedRoutines(state);
  // While they load anew, those from before stay.
  if (routines.length > 0 || routinesStatus.read === 'settled') return routines;
  return routinesStatus.read === 'error' ? 'failed' : 'loading';
}
