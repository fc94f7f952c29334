import { fetchYoutubeSummary } from '~/state/activity/videos/videoSummaryThunks';
import type { AppThunk } from '~/state/core/rootState';
import { getDevicesUsedByProfile } from '~/state/devices/deviceSelectors';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import { getCurrentProfile } from '~/state/profiles/profileSelectors';
import { fetchStudentSummary } from '~/state/school/summary/summaryThunks';
import { fetchCallsAndSms, fetchSearches } from './contactsAndSearchesThunks';
import { getSummaryActiveDateRange, showsHours } from './summarySelectors';
import {
  fetchAppsAndWebActivity,
  fetchBlockedWebActivity,
  fetchRangeScreenTime,
  fetchSelectedDateScreenTime,
  fetchSummary,
  type LoadOptions,
} from './summaryThunks';

/** The parts that are about exactly the days on screen. */
export const SUMMARY_LIST_LOADS = [
  fetchAppsAndWebActivity,
  fetchBlockedWebActivity,
  fetchYoutubeSummary,
  fetchCallsAndSms,
  fetchSearches,
] as const;

/** All parts of the summary. Rejects once all have ended, with the first that failed. */
export function fetchWholeSummary(
  { uid, id }: Pick<ProfileRecord, 'uid' | 'id'>,
  options?: LoadOptions,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const isHourly = showsHours(getSummaryActiveDateRange(getState()));
    const loads = [
      ...(isHourly ? [dispatch(fetchSelectedDateScreenTime(uid, options))] : []),
      dispatch(fetchSummary(uid, id, options)),
      dispatch(fetchRangeScreenTime(uid, id, options)),
      ...SUMMARY_LIST_LOADS.map((load) => dispatch(load(uid, options))),
    ];
    await Promise.allSettled(loads);
    await Promise.all(loads);
  };
}

/** The same for the child whose page is open, at school too. The cards tell by themselves what failed. */
export function fetchShownSummary(options?: LoadOptions): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const profile = getCurrentProfile(getState());
    if (!profile || profile.uid !== getState().summary.profileUid) return;
    const hasDevices = getDevicesUsedByProfile(getState(), profile.id).length > 0;
    await Promise.allSettled([
      hasDevices && dispatch(fetchWholeSummary(profile, options)),
      dispatch(fetchStudentSummary(profile, options)),
    ]);
  };
}
