import type { UnknownAction } from '@reduxjs/toolkit';
import { CACHE_TTL_3S } from '~/api/cache';
import { api } from '~/api/client';
import type { ProfileBody, ProfilePayload } from '~/api/payloads/profiles';
import { withMinimumDelay } from '~/config/async/timers';
import { translate } from '~/config/translate';
import { getAccountId } from '~/state/account/accountSelectors';
import { deleteProfileRecord, updateProfileRecord } from '~/state/core/records/recordStore';
import type { AppThunk } from '~/state/core/rootState';
import { createSurely, deleteSurely } from '~/state/core/saving/createSurely';
import { readNewest, showConfirmed } from '~/state/core/saving/readingThunks';
import { showToast, TOAST_ICON_TICK } from '~/state/navigation/toasts/toastSlice';
import { fetchAllProfileOptions } from './profileOptionsThunks';
import { getProfileById, getProfileIds } from './profileSelectors';
import {
  profileRemoved,
  receiveProfile,
  receiveProfiles,
  requestCreateProfile,
  requestProfiles,
  requestProfilesError,
  requestRemoveProfile,
  requestSaveProfileError,
} from './profilesSlice';

/** A refresh shorter than this would only flicker. */
const LOCATION_REFRESH_MS = 600;

type ReceivedProfile = ReturnType<typeof receiveProfile>;

function loadProfiles(ask: () => Promise<UnknownAction>): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(requestProfiles());
    try {
      await dispatch(readNewest('profiles', ask));
    } catch (error) {
      dispatch(requestProfilesError());
      throw error;
    }
  };
}

/** With `isShared`, all who ask as a child's page opens get one answer. */
export function fetchProfiles({ isShared = false } = {}): AppThunk<Promise<void>> {
  return loadProfiles(async () => {
    // What was kept would be older than this answer.
    const profiles = isShared ? api.profiles.withCache(CACHE_TTL_3S) : api.profiles.removeCache();
    return receiveProfiles(await profiles.get());
  });
}

/** Before the account is there, the service could not tell whose profiles to send. */
export function fetchProfilesIfAccountKnown(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    if (getAccountId(getState())) await dispatch(fetchProfiles());
  };
}

export function fetchProfile(profileId: string | number): AppThunk<Promise<void>> {
  return loadProfiles(async () =>
    receiveProfile(await api.profiles.withCache(CACHE_TTL_3S).get({ profileId })),
  );
}

export function refreshProfileLocation(profileId: string | number): AppThunk<Promise<void>> {
  return loadProfiles(async () => {
    const whenSeen = withMinimumDelay(LOCATION_REFRESH_MS);
    return receiveProfile(await whenSeen(await api.profiles.get({ profileId })));
  });
}

export function saveProfile(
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
        subject: ['profile', newProfile],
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

/** Marks in the store which routine runs for a child now; null ends it. */
export function setProfileActiveRoutine(
  profileId: string | number,
  routineUid: string | null,
): AppThunk {
  return showConfirmed('profiles', (dispatch, getState) => {
    const profile = getProfileById(getState(), profileId);
    if (profile) dispatch(updateProfileRecord({ ...profile, activeRoutine: routineUid }));
  });
}
