import { CACHE_TTL_3S } from '~/api/cache';
import { api } from '~/api/client';
import type { AppThunk } from '~/state/core/rootState';
import { createLatestRequest } from '~/state/now/latestRequest';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { getProfileStatusRecord } from '~/state/profiles/profileStatusSelectors';
import type { PoliciesTrigger } from '~/state/school/policies/policiesSlice';
import { fetchLinkedProfileStudentPolicies } from '~/state/school/policies/linkedPoliciesThunks';
import { fetchStudentPolicies } from '~/state/school/policies/policiesThunks';
import { canPauseSchoolDevices } from './internetPauseSelectors';
import { CalendarRestrictionPauseRecord } from './pauseRecord';
import {
  calendarRestrictionPauseError,
  receiveCalendarRestrictionPause,
  requestCalendarRestrictionPause,
} from './pauseSlice';

type ProfileId = string | number;

/** Reads and changes of a child's pause: what was read before a change no longer holds. */
export const startPauseRequest = createLatestRequest();

export const NEWEST_PAUSE = 'newest_today_pause_internet';

/** Loads the newest pause of today. */
export function fetchCalendarRestrictionPause(
  profileUid: string,
  profileId: ProfileId,
): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const isLatest = startPauseRequest(profileId);
    dispatch(requestCalendarRestrictionPause());
    try {
      const { items_list } = await api.calendarRestrictions
        .withCache(CACHE_TTL_3S)
        .get({ profileUid, filter: NEWEST_PAUSE });
      if (!isLatest()) return;
      const items = items_list.map((item) => CalendarRestrictionPauseRecord.fromPayload(item));
      dispatch(receiveCalendarRestrictionPause({ items, profileId }));
    } catch (error) {
      dispatch(calendarRestrictionPauseError());
      throw error;
    }
  };
}

/** Reads anew whether a child is paused, and gives whether all was told. A failure leaves what is known. */
export function fetchPauseStatus(
  profileId: ProfileId,
  invokedBy: PoliciesTrigger = 'fetch_pause',
): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    const { uid } = getProfileOrEmpty(getState(), profileId);
    api.calendarRestrictions.removeCache();
    const readings = await Promise.allSettled([
      dispatch(fetchCalendarRestrictionPause(uid, profileId)),
      canPauseSchoolDevices(getState(), profileId) &&
        dispatch(fetchStudentPolicies(profileId, true, { invokedBy })),
    ]);
    return readings.every(({ status }) => status === 'fulfilled');
  };
}

/** Reads until when a child is paused of whom no page need be open. A failure leaves what is known. */
export function fetchPauseEnd(profileId: number): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { uid } = getProfileOrEmpty(getState(), profileId);
    const status = getProfileStatusRecord(getState(), profileId);
    api.studentPolicies.removeCache();
    await Promise.allSettled([
      status?.isFamilyPaused && dispatch(fetchCalendarRestrictionPause(uid, profileId)),
      status?.isCorvadelPaused && dispatch(fetchLinkedProfileStudentPolicies(profileId, uid)),
    ]);
  };
}
