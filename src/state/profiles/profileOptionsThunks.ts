/*
 * Loads the options of one profile or of all profiles in the store, and reports the course of each
 * load through the slice's status actions. A failed request or an unreadable answer ends in the
 * error status, not in a rejection.
 */
import { api } from '~/api/client';
import { readOptions } from '~/state/core/optionEntries';
import type { AppThunk } from '~/state/core/rootState';
import { startReading } from '~/state/core/saving/readingThunks';
import {
  profileOptionsError,
  receiveProfileOptions,
  requestProfileOptions,
} from './profileOptionsSlice';
import { getProfiles } from './profileSelectors';

export function fetchProfileOptions(profileUid: string): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(requestProfileOptions());
    // Begun before the request goes out. The function it returns wraps the received options before
    // they are dispatched.
    const keepChanges = startReading('profileOptions');
    try {
      const options = readOptions(await api.profileOptions.get({ profileUid }));
      dispatch(keepChanges(receiveProfileOptions(profileUid, options)));
    } catch {
      dispatch(profileOptionsError());
    }
  };
}

export function fetchAllProfileOptions(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    // The requests run side by side. As each one handles its own failure, one profile can't keep
    // the others from loading.
    await Promise.all(getProfiles(getState()).map(({ uid }) => dispatch(fetchProfileOptions(uid))));
  };
}
