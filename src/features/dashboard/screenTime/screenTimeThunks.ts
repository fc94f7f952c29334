import {
  getSummaryEffectiveDateRange,
  showsHours,
} from '~/state/activity/summary/summarySelectors';
import {
  fetchRangeScreenTime,
  fetchSelectedDateScreenTime,
} from '~/state/activity/summary/summaryThunks';
import type { AppThunk } from '~/state/core/rootState';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';

/**
 * For a card that comes into view long after the child's data has come. What is on its way, or came
 * within the last minute, isn't asked for again.
 */
export function bringScreenTimeUpToDate(profileId: number): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { uid } = getProfileOrEmpty(getState(), profileId);
    const { summary } = getState();
    const isBusy = summary.isSelectedDateScreenTime || summary.isFetchingRangeScreenTime;
    if (isBusy || summary.profileUid !== uid) return;
    const options = { isRefresh: true, isForced: false };
    await Promise.allSettled([
      showsHours(summary.activeDateRange) && dispatch(fetchSelectedDateScreenTime(uid, options)),
      dispatch(fetchRangeScreenTime(uid, profileId, options)),
    ]);
  };
}

/** Asks again for what a card could not show. The cards tell by themselves how that ends. */
export function retryScreenTime(profileId: number): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { uid } = getProfileOrEmpty(getState(), profileId);
    const load = showsHours(getSummaryEffectiveDateRange(getState()))
      ? fetchSelectedDateScreenTime(uid, { isForced: true })
      : fetchRangeScreenTime(uid, profileId, { isForced: true });
    await dispatch(load).catch(() => undefined);
  };
}
