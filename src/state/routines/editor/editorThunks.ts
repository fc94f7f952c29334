import { serviceNow } from '~/config/dates/serviceClock';
import type { AppThunk } from '~/state/core/rootState';
import { goToRoutinesPage } from '~/state/navigation/openers/routines';
import { getCurrentProfileId } from '~/state/profiles/profileSelectors';
import {
  editRoutine,
  newRoutine,
  setRoutinesMenuOpen,
  setTempRoutineUid,
} from '~/state/routines/routinesSlice';
import { claimRoutinesFor, fetchRoutinesOnce } from '~/state/routines/routinesThunks';
import type { RoutineTarget } from '~/state/routines/saving/routineSavingThunks';
import { isRoutineEditRoute } from './editorSelectors';

/**
 * Opens the editor for a routine of any child, and loads the child's routines where another's are there.
 * The editor says itself when they don't come.
 */
export function openRoutineEditor(
  { profileUid, routineUid }: RoutineTarget,
  onOpen?: (routineUid: string) => void,
): AppThunk<Promise<void>> {
  return async (dispatch) => {
    onOpen?.(routineUid);
    dispatch(claimRoutinesFor(profileUid));
    dispatch(editRoutine(routineUid));
    await dispatch(fetchRoutinesOnce(profileUid)).catch(() => undefined);
  };
}

/** Opens the editor for a new routine, which has an id of its own for the observers until it is saved. */
export function startNewRoutine(
  profileUid: string,
  onCreate?: (tempRoutineUid: string) => void,
): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const tempUid = `tmp-routine-uid-${serviceNow()}`;
    onCreate?.(tempUid);
    dispatch(claimRoutinesFor(profileUid));
    dispatch(newRoutine());
    dispatch(setTempRoutineUid(tempUid));
    await dispatch(fetchRoutinesOnce(profileUid)).catch(() => undefined);
  };
}

/** Closes the editor without asking, and leaves an address that names the routine. */
export function closeRoutineEditor(): AppThunk {
  return (dispatch, getState) => {
    dispatch(setRoutinesMenuOpen(false));
    const profileId = getCurrentProfileId(getState());
    if (profileId && isRoutineEditRoute(getState())) dispatch(goToRoutinesPage(profileId));
  };
}
