/*
 * Brings a parent back from the lock, directly through unlockApp or by way of the phone's
 * biometric prompt. checkBiometricLogin shows the prompt only where biometrics are available, and
 * a prompt that succeeds leads on to unlockApp. One that is dismissed changes nothing, while
 * another error locks the app and is reported.
 */
import { translate } from '~/config/translate';
import { reportError } from '~/platform/report';
import { getPlugin } from '~/platform/shell';
import type { AppThunk } from '~/state/core/rootState';
import { navigate } from '~/state/navigation/navigate';
import { getLoginRedirectLocation } from '~/state/navigation/routingSelectors';
import { showApiErrorToast } from '~/state/navigation/toasts/apiErrorToastThunks';
import { bootAfterLogin } from '~/state/session/boot/bootThunks';
import {
  finishLoadingInitialData,
  startLoadingInitialData,
} from '~/state/session/boot/loadingThunks';
import { lockApp, markAppUnlocked } from './appLockThunks';

/** Lets the parent back in, to where they were. */
export function unlockApp(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    // Without a remembered location, the spread gives an empty object, and the way leads to the
    // root without a query.
    const { pathname = '/', query = {} } = { ...getLoginRedirectLocation(getState()) };
    dispatch(startLoadingInitialData());
    // Has to come before the navigation below, since the lock guard drops moves away from the lock
    // screen while the app is locked.
    dispatch(markAppUnlocked());
    try {
      await dispatch(bootAfterLogin());
    } catch (error) {
      // Without a connection, the app still shows what it knew before it was locked.
      dispatch(finishLoadingInitialData());
      dispatch(showApiErrorToast(error));
      dispatch(navigate()({ type: 'inner:replace', src: { pathname, query } }));
    }
  };
}

async function isBiometricAvailable(): Promise<boolean> {
  // Without the plugin there is no promise to wait for, and the answer is false, just as when the
  // question fails.
  const isAvailable = getPlugin('Biometrics')?.isAvailable({ allowDeviceCode: false });
  return (await isAvailable?.catch(() => false)) ?? false;
}

function promptBiometricUnlock(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const biometrics = getPlugin('Biometrics');
    const reason = translate('Use Face ID or your fingerprint for faster access.');
    try {
      await biometrics?.prompt({
        title: reason,
        description: reason,
        fallbackButton: translate('Cancel'),
        cancelButton: translate('Cancel'),
        allowDeviceCode: false,
      });
    } catch (error) {
      // Anything can be thrown, even null; the spread turns that into an empty object, so reading
      // the code can't throw again.
      const { code, message } = { ...(error as { code?: unknown; message?: unknown } | null) };
      if (code === biometrics?.dismissedCode) return;
      dispatch(lockApp());
      reportError(new Error(`BiometricError (${String(code)}): ${String(message)}`));
      return;
    }
    await dispatch(unlockApp());
  };
}

/** Offers the phone's own way to know its owner, where there is one. */
export function checkBiometricLogin(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    if (await isBiometricAvailable()) await dispatch(promptBiometricUnlock());
  };
}
