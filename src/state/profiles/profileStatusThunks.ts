import { api } from '~/api/client';
import type { ProfileStatusPayload, SchoolProfileStatusPayload } from '~/api/payloads/profiles';
import { getAccountToday } from '~/state/account/accountTimeSelectors';
import { resetProfileStatusRecords, type Table } from '~/state/core/records/recordStore';
import type { AppThunk } from '~/state/core/rootState';
import { showApiErrorToast } from '~/state/navigation/toasts/apiErrorToastThunks';
import { getProfiles } from './profileSelectors';
import { ProfileStatusRecord } from './profileStatusRecord';
import { getProfileStatuses } from './profileStatusSelectors';
import {
  profileStatusError,
  receiveProfileStatus,
  requestProfileStatus,
} from './profileStatusSlice';

/** What one side says of each child, by profile id. */
type Side<Status> = ReadonlyMap<string, Status>;

/** An answer that is no list of statuses fails like a request that failed. */
async function askSide<Status extends { id: number }>(
  answer: Promise<readonly Status[]>,
): Promise<Side<Status>> {
  return new Map((await answer).map((status) => [String(status.id), status]));
}

/** Of a side that failed, what is known holds on. */
function joinSides(
  family: Side<ProfileStatusPayload> | null,
  school: Side<SchoolProfileStatusPayload> | null,
  known: Table<ProfileStatusRecord>,
  today: string,
): Table<ProfileStatusRecord> {
  const ids = new Set([
    ...(family?.keys() ?? []),
    ...(school?.keys() ?? []),
    ...Object.keys(known),
  ]);
  return Object.fromEntries(
    [...ids].flatMap((id) => {
      const sides = {
        family: family ? family.get(id) : known[id]?.received?.family,
        familyDate: family ? today : known[id]?.received?.familyDate,
        school: school ? school.get(id) : known[id]?.received?.school,
      };
      return sides.family || sides.school ? [[id, ProfileStatusRecord.fromPayload(sides)]] : [];
    }),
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

/** Loads what holds now for every child. A side that fails doesn't hide what the other tells. */
export function fetchProfileStatuses({ isRepeated = false } = {}): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const hasSchool = getProfiles(getState()).some((profile) => profile.isCorvadelstudentLinked);
    const isTold = isRepeated && getState().profileStatus.isError;
    dispatch(requestProfileStatus());
    const [family, school] = await Promise.allSettled([
      askSide(api.profileStatuses.get()),
      hasSchool ? askSide(api.schoolProfileStatuses.get()) : new Map<string, never>(),
    ]);
    const ofFamily = family.status === 'fulfilled' ? family.value : null;
    const ofSchool = school.status === 'fulfilled' ? school.value : null;
    if (ofFamily || (hasSchool && ofSchool)) {
      const known = getProfileStatuses(getState());
      const today = getAccountToday(getState());
      dispatch(replaceStatuses(joinSides(ofFamily, ofSchool, known, today)));
    }
    const failure = [family, school].find(({ status }) => status === 'rejected');
    if (!failure) return;
    dispatch(profileStatusError());
    if (!isTold) dispatch(showApiErrorToast((failure as PromiseRejectedResult).reason));
  };
}
