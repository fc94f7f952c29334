import { api } from '~/api/client';
import type { ProfileStatusPayload, SchoolProfileStatusPayload } from '~/api/payloads/profiles';
import { resetProfileStatusRecords, type Table } from '~/state/core/recordStore';
import type { AppThunk } from '~/state/core/rootState';
import { showApiErrorToast } from '~/state/navigation/apiErrorToastThunks';
import { getProfiles } from './profileSelectors';
import { type JoinedStatusPayload, ProfileStatusRecord } from './profileStatusRecord';
import { getProfileStatuses } from './profileStatusSelectors';
import {
  profileStatusError,
  receiveProfileStatus,
  requestProfileStatus,
} from './profileStatusSlice';

function joinStatuses(
  family: readonly ProfileStatusPayload[],
  school: readonly SchoolProfileStatusPayload[],
): Table<ProfileStatusRecord> {
  const joined = new Map<number, JoinedStatusPayload>(
    family.map((status) => [status.id, { family: status }]),
  );
  for (const status of school) {
    joined.set(status.id, { ...joined.get(status.id), school: status });
  }
  return Object.fromEntries(
    [...joined].map(([id, payload]) => [id, ProfileStatusRecord.fromPayload(payload)]),
  );
}

/** Children that are gone take their statuses with them; the others' stay in place meanwhile. */
function replaceStatuses(profileStatus: Table<ProfileStatusRecord>): AppThunk {
  return (dispatch, getState) => {
    const known = Object.keys(getProfileStatuses(getState()));
    if (known.some((id) => !Object.hasOwn(profileStatus, id))) {
      dispatch(resetProfileStatusRecords());
    }
    dispatch(receiveProfileStatus({ records: { profileStatus } }));
  };
}

/**
 * Loads what holds now for every child. What one side of a child's devices can't tell doesn't hide
 * what the other does, and without any answer the known statuses stay.
 */
export function fetchProfileStatuses(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const hasSchool = getProfiles(getState()).some((profile) => profile.isCorvadelstudentLinked);
    dispatch(requestProfileStatus());
    const [family, school] = await Promise.allSettled([
      api.profileStatuses.get(),
      hasSchool ? api.schoolProfileStatuses.get() : null,
    ]);
    const ofFamily = family.status === 'fulfilled' ? family.value : null;
    const ofSchool = school.status === 'fulfilled' ? school.value : null;
    if (ofFamily || ofSchool) {
      dispatch(replaceStatuses(joinStatuses(ofFamily ?? [], ofSchool ?? [])));
    }
    const failure = [family, school].find(({ status }) => status === 'rejected');
    if (!failure) return;
    dispatch(profileStatusError());
    dispatch(showApiErrorToast((failure as PromiseRejectedResult).reason));
  };
}
