import { api } from '~/api/client';
import { APIError } from '~/api/errors';
import { createInOrder } from '~/api/inOrder';
import { type DateValue, toIsoString } from '~/config/dates/zones';
import { reportError } from '~/platform/report';
import { getAccountUid } from '~/state/account/accountSelectors';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { getProfileById } from '~/state/profiles/profileSelectors';
import {
  getStudentPolicyForProfile,
  isProfileStudentPauseActive,
} from '~/state/school/policySelectors';
import type { StudentPolicyPauseRecord } from '~/state/school/studentPolicyRecord';
import { canPauseSchoolDevices } from './internetPauseSelectors';
import { CalendarRestrictionPauseRecord } from './pauseRecord';
import { toPauseRule } from './pauseRule';
import { getCalendarRestrictionPause } from './pauseSelectors';
import {
  calendarRestrictionPauseCreated,
  calendarRestrictionPauseDeleted,
  keepStudentPolicy,
  unpauseEnded,
  unpauseStarted,
} from './pauseSlice';
import { startPauseRequest } from './pauseThunks';

type ProfileId = string | number;

/** Changes of one child's pause each build on the one before. */
const inOrder = createInOrder();

export function changePauseInOrder<Result>(
  profileId: ProfileId,
  change: () => Promise<Result>,
): Promise<Result> {
  return inOrder(String(profileId), change);
}

export function findProfileUid(state: RootState, profileId: ProfileId): string {
  const uid = getProfileById(state, profileId)?.uid;
  if (!uid) throw new Error(`Could not find profileUid for profileId: ${profileId}`);
  return uid;
}

/** A pause that somebody else took back, or that has run out, is gone as well. */
async function untilGone(deletion: Promise<unknown>): Promise<void> {
  try {
    await deletion;
  } catch (error) {
    if (!APIError.is(error) || error.status !== 404) throw error;
  }
}

function keepSchoolPause(
  profileId: ProfileId,
  pause: Pick<StudentPolicyPauseRecord, 'active' | 'endDatetime'>,
): AppThunk {
  return (dispatch, getState) => {
    const policy = getStudentPolicyForProfile(getState(), profileId);
    if (!policy) return;
    dispatch(keepStudentPolicy(profileId, { ...policy, pause: { ...policy.pause, ...pause } }));
  };
}

/** Forgets what was read before a change, also what is still on its way. */
function forgetFamilyReads(profileId: ProfileId): void {
  startPauseRequest(profileId);
  api.calendarRestrictions.removeCache();
}

function createFamilyPause(
  profileId: ProfileId,
  start: DateValue,
  end: DateValue,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const profileUid = findProfileUid(getState(), profileId);
    const pause = CalendarRestrictionPauseRecord.create({
      accountUid: getAccountUid(getState()),
      profileUid,
      rrule: toPauseRule(start, end),
    });
    const body = CalendarRestrictionPauseRecord.serialize(pause);
    const created = await api.calendarRestrictions.post(body, null, { profileUid });
    forgetFamilyReads(profileId);
    const items = [CalendarRestrictionPauseRecord.fromPayload(created)];
    dispatch(calendarRestrictionPauseCreated({ items, profileId }));
  };
}

function createSchoolPause(profileId: ProfileId, end: DateValue): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const profileUid = findProfileUid(getState(), profileId);
    const body = { end_timestamp: Math.floor(end.toSeconds()) };
    await api.studentPoliciesPause.post(body, null, { profileUid });
    api.studentPolicies.removeCache();
    dispatch(keepSchoolPause(profileId, { active: true, endDatetime: toIsoString(end) }));
  };
}

export function deleteFamilyPause(profileId: ProfileId): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const uid = getCalendarRestrictionPause(getState(), profileId)?.uid;
    if (!uid) return;
    const profileUid = findProfileUid(getState(), profileId);
    await untilGone(api.calendarRestrictions.delete({ profileUid, calendarRestrictionUid: uid }));
    forgetFamilyReads(profileId);
    dispatch(calendarRestrictionPauseDeleted({ calendarRestrictionUid: uid, profileId }));
  };
}

export function deleteSchoolPause(profileId: ProfileId): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const profileUid = findProfileUid(getState(), profileId);
    await untilGone(api.studentPoliciesPause.delete({ profileUid }));
    api.studentPolicies.removeCache();
    dispatch(keepSchoolPause(profileId, { active: false, endDatetime: null }));
  };
}

/** Whose devices a pause holds on. */
export interface PausedSides {
  readonly family: boolean;
  readonly school: boolean;
}

function deletePause(profileId: ProfileId, sides: PausedSides): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const deletions = await Promise.allSettled([
      sides.family && dispatch(deleteFamilyPause(profileId)),
      sides.school && dispatch(deleteSchoolPause(profileId)),
    ]);
    throwFailure(deletions);
  };
}

function throwFailure(requests: readonly PromiseSettledResult<unknown>[]): void {
  const failure = requests.find((request) => request.status === 'rejected');
  if (failure) throw failure.reason;
}

/** Pauses all the sides, or none: what one of them refuses is taken back on the other. */
export function createPause(
  profileId: ProfileId,
  sides: PausedSides,
  { start, end }: { readonly start: DateValue; readonly end: DateValue },
): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const [family, school] = await Promise.allSettled([
      sides.family && dispatch(createFamilyPause(profileId, start, end)),
      sides.school && dispatch(createSchoolPause(profileId, end)),
    ]);
    if (family.status === school.status) return throwFailure([family, school]);
    const made = {
      family: sides.family && family.status === 'fulfilled',
      school: sides.school && school.status === 'fulfilled',
    };
    // What can't be taken back stays in the store, and so on screen.
    await dispatch(deletePause(profileId, made)).catch(reportError);
    return throwFailure([family, school]);
  };
}

export function canResumeSchoolDevices(state: RootState, profileId: ProfileId): boolean {
  return canPauseSchoolDevices(state, profileId) && isProfileStudentPauseActive(state, profileId);
}

/** Takes back what is known to pause a child. */
export function removePause(profileId: ProfileId): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const school = canResumeSchoolDevices(getState(), profileId);
    dispatch(unpauseStarted({ profileId }));
    try {
      await dispatch(deletePause(profileId, { family: true, school }));
    } finally {
      dispatch(unpauseEnded({ profileId }));
    }
  };
}
