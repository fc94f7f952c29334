import { api } from '~/api/client';
import { getClientCredentials } from '~/config/authorization';
import { isHostEmbedded } from '~/config/build';
import type { AppThunk } from '~/state/core/rootState';
import { sessionRefreshDenied } from '~/state/session/appSlice';
import { removeItem, setItems } from '~/state/session/storage/persistedKeysSlice';
import { forgetSignOut } from '~/state/session/storage/signOutMark';

/** Until the phone has registered with the service. */
export const UNKNOWN_PARENT_DEVICE_ID = 'unknown';

export interface SessionCredentials {
  readonly authorizationApplication: string;
  readonly accessToken?: string;
  readonly refreshToken?: string;
  readonly parentDeviceId?: string;
}

/** Renewed tokens are kept only where the app may hold them. */
function saveTokens(accessToken: string, refreshToken: string): AppThunk {
  return (dispatch) => {
    if (api.isCookieAuthPlatform() || isHostEmbedded()) {
      dispatch(removeItem('accessToken'));
      dispatch(removeItem('refreshToken'));
    } else {
      dispatch(setItems({ accessToken, refreshToken }));
    }
  };
}

/** Hands a session to the API client, whichever way it was obtained. */
export function configureApiSession(credentials: SessionCredentials): AppThunk {
  return (dispatch) => {
    const { authorizationApplication, accessToken, refreshToken, parentDeviceId } = credentials;
    api.setGlobals({
      tokens: { accessToken: accessToken ?? '', refreshToken: refreshToken ?? '' },
      clientCredentials: getClientCredentials(authorizationApplication),
      saveTokensCallback: (access, refresh) => dispatch(saveTokens(access, refresh)),
      sessionRefreshDeniedCallback: () => void dispatch(sessionRefreshDenied()),
    });
    if (parentDeviceId) api.setParentDeviceId(parentDeviceId);
    if (accessToken) forgetSignOut();
  };
}
