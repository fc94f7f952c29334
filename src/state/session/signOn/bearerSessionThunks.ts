import { api } from '~/api/client';
import { AUTHORIZATION_APPLICATION } from '~/config/codes/signOn';
import {
  authorizationCodeGrant,
  getLaunchText,
  type SessionStrategy,
} from '~/state/session/boot/sessionLaunch';
import {
  clearPersistedKeys,
  setItems,
  setItemsIfNotExist,
} from '~/state/session/storage/persistedKeysSlice';
import { configureApiSession, UNKNOWN_PARENT_DEVICE_ID } from './apiSessionThunks';

/** Both tokens are the app's to keep. */
export const bearerTokenSession: SessionStrategy = {
  fromAuthCode: (launch) => async (dispatch) => {
    const { application, grant } = authorizationCodeGrant(launch);
    const answer = await api.accessToken.post(grant);
    dispatch(clearPersistedKeys());
    const session = {
      authorizationApplication: application,
      accessToken: answer.access_token,
      refreshToken: answer.refresh_token ?? '',
      parentDeviceId: UNKNOWN_PARENT_DEVICE_ID,
    };
    dispatch(setItems(session));
    dispatch(configureApiSession(session));
  },

  fromAccessTokens: (launch) => async (dispatch) => {
    const session = {
      authorizationApplication: AUTHORIZATION_APPLICATION.WebOrLegacyMobile,
      accessToken: getLaunchText(launch, 'accessToken'),
      refreshToken: getLaunchText(launch, 'refreshToken'),
      parentDeviceId: getLaunchText(launch, 'parentDeviceId'),
    };
    dispatch(setItemsIfNotExist(session));
    dispatch(configureApiSession(session));
  },

  resumeSession: () => async (dispatch, getState) => {
    const { authorizationApplication, parentDeviceId, accessToken, refreshToken } =
      getState().persistentStorage;
    if (api.hasAccessToken()) {
      // The tokens in use may be about to be renewed: the kept ones would then be of no use.
      if (parentDeviceId) api.setParentDeviceId(parentDeviceId);
      return;
    }
    dispatch(
      configureApiSession({
        authorizationApplication:
          authorizationApplication || AUTHORIZATION_APPLICATION.WebOrLegacyMobile,
        accessToken,
        refreshToken,
        parentDeviceId,
      }),
    );
  },
};
