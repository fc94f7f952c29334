/*
 * Supplies what a settings row needs to show and change the app lock. The state is read from the
 * store, and a change goes back through one thunk that tracks it, stores it and reports it to the
 * service.
 */
import { useSelector } from 'react-redux';
import { LOCK_SCREEN_INACTIVITY_SECONDS } from '~/config/screens/timings';
import { translate } from '~/config/translate';
import { trackAccountSettingChange } from '~/observers/helpers/settings';
import type { AppThunk } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { sendLockScreenOption } from '~/state/devices/parentDevice/thisPhoneThunks';
import { isAppLockEnabled } from '~/state/session/appSelectors';
import { setAppLockEnabled } from '~/state/session/lock/appLockThunks';

function switchAppLock(isEnabled: boolean): AppThunk {
  // The lock is set before the service is told, and a failed report is swallowed, so being offline
  // neither undoes the change nor leaves an unhandled rejection.
  return (dispatch) => {
    trackAccountSettingChange('isLockScreenEnabled', isEnabled);
    dispatch(setAppLockEnabled(isEnabled));
    // The lock is this phone's own; the service only keeps count.
    dispatch(sendLockScreenOption(isEnabled)).catch(() => undefined);
  };
}

/** The lock of the phone apps as a `SettingRow` shows it. A browser has none. */
export function useAppLockSetting() {
  const dispatch = useAppDispatch();
  return {
    title: translate('Protect the Parents App'),
    subtitle: translate('Require authentication after {{seconds}} seconds of inactivity.', {
      seconds: LOCK_SCREEN_INACTIVITY_SECONDS,
    }),
    isOn: useSelector(isAppLockEnabled),
    // Takes the wanted state rather than flipping the stored one, so repeating a call with the
    // same value leaves the setting as it is.
    onChange: (isOn: boolean) => dispatch(switchAppLock(isOn)),
    switchId: 'isLockScreenEnabled',
    switchTestId: 'settings-biometric-switch',
  };
}
