import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import type { ProfilePayload } from '~/api/payloads/profiles';
import { addUnique } from '~/state/core/addUnique';
import { caseReducersOf } from '~/state/core/caseReducers';
import { ProfileRecord } from './profileRecord';

export interface ProfilesState {
  /** Ids of the account's profiles. */
  readonly result: readonly number[];
  readonly isFetching: boolean;
  /** The whole list has come at least once. */
  readonly hasBeenFetched: boolean;
}

function normalizeProfiles(profiles: readonly ProfilePayload[]) {
  return {
    result: profiles.map(({ id }) => id),
    records: {
      profiles: Object.fromEntries(
        profiles.map((profile) => [profile.id, ProfileRecord.fromPayload(profile)]),
      ),
    },
  };
}

export const requestProfiles = createAction('REQUEST_PROFILES');
export const requestProfilesError = createAction('REQUEST_PROFILES_ERROR');
export const receiveProfiles = createAction(
  'RECEIVE_PROFILES',
  (profiles: readonly ProfilePayload[]) => ({
    payload: normalizeProfiles(profiles),
  }),
);
export const receiveProfile = createAction('RECEIVE_PROFILE', (profile: ProfilePayload) => ({
  payload: { ...normalizeProfiles([profile]), result: profile.id },
}));
export const requestCreateProfile = createAction('REQUEST_CREATE_PROFILE');
export const requestModifyProfile = createAction('REQUEST_MODIFY_PROFILE');
/** A profile could not be created or changed. */
export const requestSaveProfileError = createAction('REQUEST_SAVE_PROFILE_ERROR');
export const requestRemoveProfile = createAction('REQUEST_REMOVE_PROFILE');
export const profileRemoved = createAction('REMOVE_PROFILE', (profileId: number) => ({
  payload: { result: profileId },
}));

const defaultState: ProfilesState = { result: [], isFetching: false, hasBeenFetched: false };
const { assign } = caseReducersOf<ProfilesState>();

export const profilesReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(requestProfiles, assign({ isFetching: true }))
    .addCase(requestCreateProfile, assign({ isFetching: true }))
    .addCase(requestModifyProfile, assign({ isFetching: true }))
    .addCase(requestProfilesError, assign({ isFetching: false }))
    .addCase(requestSaveProfileError, assign({ isFetching: false }))
    .addCase(receiveProfiles, (_state, { payload }) => ({
      result: addUnique([], payload.result),
      isFetching: false,
      hasBeenFetched: true,
    }))
    .addCase(receiveProfile, (state, { payload }) => ({
      ...state,
      result: addUnique(state.result, [payload.result]),
      isFetching: false,
    }))
    .addCase(profileRemoved, (state, { payload }) => ({
      ...state,
      result: state.result.filter((id) => id !== payload.result),
      isFetching: false,
    }));
});
