import { api } from '~/api/client';
import type { AppThunk } from '~/state/core/rootState';
import { ProfileStatusRecord } from './profileStatusRecord';
import { getProfileStatuses } from './profileStatusSelectors';
import {
  profileStatusError,
  receiveProfileStatus,
  requestProfileStatus,
} from './profileStatusSlice';

/**
 * The family's side, asked for together with the children: who is paused must not show as active
 * first. The whole load follows once the home shows, and tells when it fails.
 */
export function fetchFirstStatuses(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    dispatch(requestProfileStatus());
    try {
      const first = (await api.profileStatuses.get()).map(
        (family) => [family.id, ProfileStatusRecord.fromPayload({ family })] as const,
      );
      const profileStatus = { ...Object.fromEntries(first), ...getProfileStatuses(getState()) };
      dispatch(receiveProfileStatus({ records: { profileStatus } }));
    } catch {
      dispatch(profileStatusError());
    }
  };
}
