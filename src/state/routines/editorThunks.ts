import type { AppThunk } from '~/state/core/rootState';
import { goToRoutinesPage } from '~/state/navigation/openers/routines';
import { getCurrentProfileId } from '~/state/profiles/profileSelectors';
import { isRoutineEditRoute } from './editorSelectors';
import type { RoutineTarget } from './routineSavingThunks';
import { editRoutine, newRoutine, setRoutinesMenuOpen, setTempRoutineUid } from './routinesSlice';
import { claimRoutinesFor, fetchRoutinesOnce } from './routinesThunks';

/**
 * Opens the editor for a routine of any child. Loads the child's routines where another's are there;
 * rejects when they don't come.
 */
export function openRoutineEditor(
  { profileUid, routineUid }: RoutineTarget,
  onOpen?: (routineUid: string) => void,
): AppThunk<Promise<void>> {
  return async (dispatch) => {
    onOpen?.(routineUid);
    dispatch(claimRoutinesFor(profileUid));
    dispatch(editRoutine(routineUid));
    await dispatch(fetchRoutinesOnce(profileUid));
  };
}

/** Opens the editor for a new routine, which has an id of its own for the observers until it is saved. */
export function startNewRoutine(
  profileUid: string,
  onCreate?: (tempRoutineUid: string) => void,
): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const tempUid = `tmp-routine-uid-${Date.now()}`;
    onCreate?.(tempUid);
    dispatch(claimRoutinesFor(profileUid));
    dispatch(newRoutine());
    dispatch(setTempRoutineUid(tempUid));
    await dispatch(fetchRoutinesOnce(profileUid));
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
