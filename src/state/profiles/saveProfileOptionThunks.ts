import { api } from '~/api/client';
import type { AppThunk } from '~/state/core/rootState';
import { createSaving } from '~/state/core/saving/savingThunks';
import {
  getProfileOption,
  getProfileOptions,
  profileOptionsError,
  profileOptionsUpdating,
  receiveProfileOptions,
} from './profileOptionsSlice';
import { fetchProfileOptions } from './profileOptionsThunks';

/** Null stands for an option that is not set. */
const optionSaving = createSaving<unknown, readonly [profileUid: string, optionKey: string]>({
  name: 'PROFILE_OPTION',
  answer: 'profileOptions',
  read: (state, key) => getProfileOption(state, ...key),
  show:
    (value, [profileUid, optionKey]) =>
    (dispatch, getState) => {
      const { [optionKey]: _earlier, ...others } = getProfileOptions(getState(), profileUid) ?? {};
      const options = value === null ? others : { ...others, [optionKey]: value };
      dispatch(receiveProfileOptions(profileUid, options));
    },
  send:
    (value, [profileUid, optionKey]) =>
    async () => {
      await api.profileOption.put({ profileUid, optionKey }, { value: JSON.stringify(value) });
    },
  tellFailure: () => (dispatch) => dispatch(profileOptionsError()),
});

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
  return async (dispatch) => {
    dispatch(profileOptionsUpdating());
    try {
      await dispatch(optionSaving.save([profileUid, optionKey], () => optionValue));
    } catch {
      return;
    }
    if (refetch) await dispatch(fetchProfileOptions(profileUid));
  };
}
