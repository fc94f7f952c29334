import { api } from '~/api/client';
import { readOptions } from '~/state/core/optionEntries';
import type { AppThunk } from '~/state/core/rootState';
import {
  getProfileOptions,
  profileOptionsError,
  profileOptionsUpdating,
  receiveProfileOptions,
  requestProfileOptions,
} from './profileOptionsSlice';
import { getProfiles } from './profileSelectors';

export function fetchProfileOptions(profileUid: string): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(requestProfileOptions());
    try {
      const options = readOptions(await api.profileOptions.get({ profileUid }));
      dispatch(receiveProfileOptions(profileUid, options));
    } catch {
      dispatch(profileOptionsError());
    }
  };
}

export function fetchAllProfileOptions(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    await Promise.all(getProfiles(getState()).map(({ uid }) => dispatch(fetchProfileOptions(uid))));
  };
}

/** Puts one option into the store, or takes it out when there is no value. */
function setLocally(profileUid: string, key: string, value: unknown): AppThunk {
  return (dispatch, getState) => {
    const { [key]: _earlier, ...others } = getProfileOptions(getState(), profileUid) ?? {};
    const options = value === undefined ? others : { ...others, [key]: value };
    dispatch(receiveProfileOptions(profileUid, options));
  };
}

interface ProfileOptionUpdate {
  readonly profileUid: string;
  readonly optionKey: string;
  readonly optionValue: unknown;
  readonly refetch?: boolean;
}

/** Shows the new value at once. A failure brings back the old one, and touches no other option. */
export function updateProfileOption({
  profileUid,
  optionKey,
  optionValue,
  refetch = true,
}: ProfileOptionUpdate): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const earlier = getProfileOptions(getState(), profileUid)?.[optionKey];
    dispatch(profileOptionsUpdating());
    dispatch(setLocally(profileUid, optionKey, optionValue));
    try {
      await api.profileOption.put(
        { profileUid, optionKey },
        { value: JSON.stringify(optionValue) },
      );
    } catch {
      dispatch(setLocally(profileUid, optionKey, earlier));
      dispatch(profileOptionsError());
      return;
    }
    if (refetch) await dispatch(fetchProfileOptions(profileUid));
  };
}
