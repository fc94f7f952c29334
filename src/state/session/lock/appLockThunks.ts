import { serviceNow } from '~/config/dates/serviceClock';
import { BASE_ROUTE } from '~/config/screens/paths';
import { LOCK_SCREEN_INACTIVITY_SECONDS } from '~/config/screens/timings';
import type { AppThunk } from '~/state/core/rootState';
import { navigate } from '~/state/navigation/navigate';
import { setLoginRedirectLocation } from '~/state/navigation/routingSlice';
import {
  getLockStateValue,
  isAppLocked,
  isAppLockEnabled,
  type LockStateValue,
} from '~/state/session/appSelectors';
import { setItem } from '~/state/session/storage/persistedKeysSlice';

function persistLockState(state: LockStateValue) {
  return setItem('lockState', JSON.stringify({ state, timestamp: serviceNow() }));
}

export function setAppLockEnabled(isEnabled: boolean) {
  return persistLockState(isEnabled ? 'unlocked' : 'disabled');
}

export function markAppLocked() {
  return persistLockState('locked');
}

export function markAppUnlocked() {
  return persistLockState('unlocked');
}

/** The state stays; from now on the time away counts from this moment. */
export function refreshLockState(): AppThunk {
  return (dispatch, getState) => void dispatch(persistLockState(getLockStateValue(getState())));
}

/** Asks for the parent's password, and then returns to where they were. */
export function lockApp(): AppThunk {
  return (dispatch, getState) => {
    dispatch(markAppLocked());
    const location = getState().routing.locationBeforeTransitions;
    if (location && !location.pathname.includes(BASE_ROUTE.lockScreen)) {
      dispatch(setLoginRedirectLocation(location));
    }
    dispatch(navigate()({ type: 'inner:replace', src: BASE_ROUTE.lockScreen }));
  };
}

/**
 * A phone that slept and whose clock was then set back seems not to have been away. The service's next
 * answers show how much time is missing.
 */
export function lockAfterHiddenTime(missingMs: number): AppThunk {
  return (dispatch, getState) => {
    const isOpen = isAppLockEnabled(getState()) && !isAppLocked(getState());
    if (isOpen && missingMs > LOCK_SCREEN_INACTIVITY_SECONDS * 1000) dispatch(lockApp());
  };
}
