import type { UnknownAction } from '@reduxjs/toolkit';
import { api } from '~/api/client';
import type { ProfileBody, ProfilePayload } from '~/api/payloads/profiles';
import { translate } from '~/config/translate';
import { deleteProfileRecord } from '~/state/core/records/recordStore';
import { getAccountUid } from '~/state/account/accountSelectors';
import type { AppThunk } from '~/state/core/rootState';
import { changeSurely } from '~/state/core/saving/changeSurely';
import { createSurely, deleteSurely } from '~/state/core/saving/createSurely';
import { showConfirmed } from '~/state/core/saving/readingThunks';
import { showToast, TOAST_ICON_TICK } from '~/state/navigation/toasts/toastSlice';
import { fetchAllProfileOptions } from './profileOptionsThunks';
import { ProfileRecord } from './profileRecord';
import { getProfileById, getProfileIds } from './profileSelectors';
import {
  profileRemoved,
  receiveProfile,
  requestCreateProfile,
  requestModifyProfile,
  requestRemoveProfile,
  requestSaveProfileError,
} from './profilesSlice';

type ReceivedProfile = ReturnType<typeof receiveProfile>;

function saveProfile(
  started: UnknownAction,
  send: () => Promise<ProfilePayload>,
): AppThunk<Promise<ReceivedProfile>> {
  return async (dispatch) => {
    dispatch(started);
    try {
      const profile = await send();
      if (!profile?.id) throw new Error('The service did not confirm the profile');
      api.profiles.removeCache();
      const received = receiveProfile(profile);
      dispatch(showConfirmed('profiles', received));
      return received;
    } catch (error) {
      dispatch(requestSaveProfileError());
      throw error;
    }
  };
}

/** Takes what `ProfileRecord.serialize` gives. The answer's `result` is the new profile's id. */
export function createProfile(body: ProfileBody): AppThunk<Promise<ReceivedProfile>> {
  return async (dispatch, getState) => {
    const { id: _unsaved, ...newProfile } = body;
    const known = getProfileIds(getState());
    const isNew = ({ id, name }: ProfilePayload) => name === body.name && !known.includes(id);
    const create = () =>
      createSurely({
        subject: [getAccountUid(getState()), newProfile],
        post: () => api.profiles.post(newProfile),
        find: async () => (await api.profiles.get()).find(isNew),
      });
    const received = await dispatch(saveProfile(requestCreateProfile(), create));
    void dispatch(fetchAllProfileOptions());
    return received;
  };
}

export function removeProfile(profileId: number): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    dispatch(requestRemoveProfile());
    // Deleting all that is known of a child may take longer than the app waits for an answer.
    await deleteSurely(api.profiles.delete({ profileId }), async () =>
      (await api.profiles.get()).some(({ id }) => id === profileId),
    );
    api.profiles.removeCache();
    const profileName = getProfileById(getState(), profileId)?.name || 'Sample Kid';
    const text = translate("{{profileName}}'s profile was successfully removed", { profileName });
    dispatch(showToast(text, TOAST_ICON_TICK));
    dispatch(showConfirmed('profiles', profileRemoved(profileId), deleteProfileRecord(profileId)));
  };
}

function toBody(profile: ProfilePayload): ProfileBody {
  if (!profile?.id) throw new Error('The service did not tell the profile');
  return ProfileRecord.serialize(ProfileRecord.fromPayload(profile));
}

/** Saves what a parent changed of a child since `before`; rejects unless the service has it. */
export function updateProfile(
  profileId: number,
  before: ProfileBody,
  after: ProfileBody,
): AppThunk<Promise<unknown>> {
  const params = { profileId };
  return saveProfile(requestModifyProfile(), () =>
    changeSurely({
      before,
      after,
      read: () => api.profiles.get(params),
      toBody,
      put: (body) => api.profiles.put(params, body),
    }),
  );
}
