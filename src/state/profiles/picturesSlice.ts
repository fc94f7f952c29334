/*
 * Holds the load status of the eligible pictures and the actions that move it from idle to loading
 * and then to settled or error. The pictures travel in the `records` of the receive action and
 * aren't kept in this state.
 */
import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import type { ReceivedRecords } from '~/state/core/records/recordStore';

export interface ProfilePicturesState {
  readonly status: 'idle' | 'loading' | 'settled' | 'error';
}

/**
 * Both the argument and its field may be left out, which leaves the cache in use.
 */
export const requestProfilePictures = createAction(
  'PROFILE_PICTURES_REQUEST',
  ({ purgeCache = false }: { purgeCache?: boolean } = {}) => ({ payload: { purgeCache } }),
);
export const receiveProfilePictures = createAction<{ records: ReceivedRecords }>(
  'PROFILE_PICTURE_RECEIVE',
);
export const profilePicturesError = createAction('PROFILE_PICTURE_ERROR');

const defaultState: ProfilePicturesState = { status: 'idle' };

export const profilePicturesReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(requestProfilePictures, () => ({ status: 'loading' }))
    .addCase(receiveProfilePictures, () => ({ status: 'settled' }))
    .addCase(profilePicturesError, () => ({ status: 'error' }));
});
