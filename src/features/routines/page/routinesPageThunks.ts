/*
 * Decides where an address of the routines page leads. One thunk opens the routine named in the
 * address or reports that it is gone; the other sends the parent elsewhere when the child cannot
 * use routines. Both read the state once, when they are dispatched, and do not wait for later
 * changes.
 */
import { isRoutinesEnabledForAccount } from '~/state/account/accountSelectors';
import type { AppThunk } from '~/state/core/rootState';
import { goTo } from '~/state/navigation/navigate';
import { goToRoutinesPage } from '~/state/navigation/openers/routines';
import { getAddDevicePath, navigateToProfile } from '~/state/navigation/openers/profiles';
import { getProfileById, hasProfileDevices } from '~/state/profiles/profileSelectors';
import { openRoutineEditor } from '~/state/routines/editor/editorThunks';
import { tellRoutineIsGone } from '~/state/routines/saving/goneRoutineThunks';
import { getRoutineByUid, getRoutinesLoadStatus } from '~/state/routines/routinesSelectors';
import { isSchoolProfileDelegatedToThisAccount } from '~/state/school/policies/policySelectors';
import { trackViewRoutine } from './routinesTracking';

/** Opens the routine that the address names, or leads to those that there are. */
export function openRoutineOfAddress(profileId: string, routineUid: string): AppThunk {
  return (dispatch, getState) => {
    const state = getState();
    const profile = getProfileById(state, profileId);
    // An unknown profile or an account without routines ends this quietly, with no toast and no
    // navigation.
    if (!profile || !isRoutinesEnabledForAccount(state)) return;
    const isLoaded = getRoutinesLoadStatus(state, profile.uid) === 'success';
    // Absence counts only after a successful load. Before that the list may simply not be there
    // yet, so the editor is opened with the uid from the address.
    if (isLoaded && !getRoutineByUid(state, routineUid)) {
      dispatch(tellRoutineIsGone());
      dispatch(goToRoutinesPage(profileId));
      return;
    }
    const target = { profileUid: profile.uid, routineUid };
    void dispatch(openRoutineEditor(target, trackViewRoutine));
  };
}

/** Routines need a device that follows them. */
export function leaveWithoutRoutines(profileId: string): AppThunk {
  return (dispatch, getState) => {
    const state = getState();
    // The missing device is checked first, so a child with neither device nor routines is led to
    // adding a device. A delegated school profile passes without one.
    if (
      !hasProfileDevices(state, profileId) &&
      !isSchoolProfileDelegatedToThisAccount(state, profileId)
    ) {
      dispatch(goTo(getAddDevicePath(profileId), true));
    } else if (!isRoutinesEnabledForAccount(state)) {
      // Replaces the history entry, so that going back does not return to the page that was just
      // refused.
      dispatch(navigateToProfile({ profileId, replaceNavigation: true }));
    }
  };
}
