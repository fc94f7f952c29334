import type { UnknownAction } from '@reduxjs/toolkit';
import { CACHE_TTL_3S } from '~/api/cache';
import { api } from '~/api/client';
import { withMinimumDelay } from '~/config/async/timers';
import { getAccountId } from '~/state/account/accountSelectors';
import { updateProfileRecord } from '~/state/core/records/recordStore';
import type { AppThunk } from '~/state/core/rootState';
import { readNewest, showConfirmed } from '~/state/core/saving/readingThunks';
import { getProfileById } from './profileSelectors';
import {
  receiveProfile,
  receiveProfiles,
  requestProfiles,
  requestProfilesError,
} from './profilesSlice';

/** A refresh shorter than this would only flicker. */
const LOCATION_REFRESH_MS = 600;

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
