/*
 * Signs the parent in with an email and password, from the login form or from the lock screen,
 * which asks for the password alone. Both submit thunks end in loginWithPassword, which shows the
 * loading state, trades the password for tokens, configures the api with them and only then
 * unlocks or boots the app. Failed sign-ins are shown to the parent here and not thrown on, so
 * callers can't tell success from the promise.
 */
import { api } from '~/api/client';
import { APIError } from '~/api/errors';
import type { TokenErrorPayload } from '~/api/payloads/tokens';
import { getClientCredentials } from '~/config/authorization';
import { AUTHORIZATION_APPLICATION } from '~/config/codes/signOn';
import { FORM_NAME } from '~/config/screens/sections';
import { translate } from '~/config/translate';
import { showAlertDialog } from '~/platform/dialogs';
import { getAccountEmail } from '~/state/account/accountSelectors';
import { fetchAccount } from '~/state/account/accountThunks';
import { getFormValueSelector } from '~/state/core/form/formSlice';
import type { AppThunk } from '~/state/core/rootState';
import { showApiErrorToast } from '~/state/navigation/toasts/apiErrorToastThunks';
import { isAppLockEnabled } from '~/state/session/appSelectors';
import { initialDataLoadFinished, initialDataLoadStarted } from '~/state/session/appSlice';
import { bootAfterLogin } from '~/state/session/boot/bootThunks';
import { unlockApp } from '~/state/session/lock/unlockThunks';
import { removeItem, setItems } from '~/state/session/storage/persistedKeysSlice';
import { configureApiSession, UNKNOWN_PARENT_DEVICE_ID } from './apiSessionThunks';

function startPasswordSession(username: string, password: string): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const isCookieSession = api.isCookieAuthPlatform();
    const authorizationApplication = isCookieSession
      ? AUTHORIZATION_APPLICATION.web
      : AUTHORIZATION_APPLICATION.WebOrLegacyMobile;
    // Both endpoints take the same grant. With the cookie endpoint the app handles no refresh
    // token itself, so refreshToken is left empty below and stored copies of both tokens are
    // removed.
    const endpoint = isCookieSession ? api.accessCookieToken : api.accessToken;
    const answer = await endpoint.post({
      grant_type: 'password',
      username,
      password,
      ...getClientCredentials(authorizationApplication),
    });

    const accessToken = answer.access_token;
    const refreshToken = isCookieSession ? '' : (answer.refresh_token ?? '');
    if (isCookieSession) {
      dispatch(setItems({ authorizationApplication }));
      dispatch(removeItem('accessToken'));
      dispatch(removeItem('refreshToken'));
    } else {
      dispatch(setItems({ authorizationApplication, accessToken, refreshToken }));
    }
    dispatch(
      configureApiSession({
        authorizationApplication,
        accessToken,
        refreshToken,
        parentDeviceId: UNKNOWN_PARENT_DEVICE_ID,
      }),
    );
  };
}

async function isWrongPassword(error: unknown): Promise<boolean> {
  if (!APIError.isUnauthorizedAuthorization(error)) return false;
  // A body that isn't JSON counts as null and so as some other failure, which gets the toast
  // instead of the dialog.
  const body = (await error.json().catch(() => null)) as TokenErrorPayload | null;
  return body?.error === 'invalid_grant';
}

export function loginWithPassword(username: string, password: string): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    dispatch(initialDataLoadStarted());
    try {
      await dispatch(startPasswordSession(username, password));
      // The lock setting is read once the session stands; with the lock on, unlockApp runs in
      // place of bootAfterLogin.
      await dispatch(isAppLockEnabled(getState()) ? unlockApp() : bootAfterLogin());
    } catch (error) {
      // Ends the loading state before the dialog, which is awaited and would otherwise stand over
      // a loading app until it is dismissed.
      dispatch(initialDataLoadFinished());
      if (await isWrongPassword(error)) {
        await showAlertDialog(
          translate('Whoops!'),
          translate('Invalid email or password.'),
          translate('OK'),
        );
      } else {
        dispatch(showApiErrorToast(error));
      }
    }
  };
}

export function submitLoginForm(): AppThunk<Promise<void>> {
  return (dispatch, getState) => {
    // The form may give no values at all; both fields then go out as empty strings.
    const { username = '', password = '' } =
      getFormValueSelector(FORM_NAME.login)(getState()) ?? {};
    return dispatch(loginWithPassword(String(username), String(password)));
  };
}

export function submitLockScreenForm(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { password = '' } = getFormValueSelector(FORM_NAME.lockScreen)(getState()) ?? {};
    try {
      // After a start without a connection, the app has yet to hear whose password this is.
      if (!getAccountEmail(getState())) await dispatch(fetchAccount());
    } catch (error) {
      dispatch(showApiErrorToast(error));
      return;
    }
    // Reads the email again, as fetchAccount may just have put it in the store.
    await dispatch(loginWithPassword(getAccountEmail(getState()), String(password)));
  };
}
