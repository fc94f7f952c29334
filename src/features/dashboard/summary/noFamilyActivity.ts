import {
  getAppsAndWebActivity,
  getSelectedDateScreenTime,
  getRangeScreenTime,
  getSummaryActiveDateRange,
  getSummaryScreenTimeError,
  showsHours,
} from '~/state/activity/summary/summarySelectors';
import { isTimelineEmpty } from '~/state/activity/timeline/eventsSelectors';

import type { RootState } from '~/state/core/rootState';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';

/** Whether all that could tell of an activity has arrived. What is missing or failed says nothing. */
function isAllKnown(state: RootState, profileUid: string): boolean {
  const { events, summary } = state;
  const isAwaited =
    summary.isSelectedDateScreenTime ||
    summary.isFetchingRangeScreenTime ||
    summary.isFetchingAppsAndWebActivity ||
    events.isFetching;
  const hasFailed =
    getSummaryScreenTimeError(state) !== undefined || summary.summaryAppAndWebError !== undefined;
  const hasEvents = events.profileUid === profileUid && events.lastReceiveEventsAt !== null;
  return !isAwaited && !hasFailed && hasEvents && summary.profileUid === profileUid;
}

function hasScreenTime(state: RootState): boolean {
  const range = getSummaryActiveDateRange(state);
  return showsHours(range)
    ? getSelectedDateScreenTime(state).some(({ minutes }) => minutes > 0)
    : getRangeScreenTime(state)
        .slice(-range)
        .some(({ hours }) => hours > 0);
}

/** Whether the family's devices have told nothing of a child yet. */
export function hasNoFamilyActivity(state: RootState, profileId: number): boolean {
  return (
    isAllKnown(state, getProfileOrEmpty(state, profileId).uid) &&
    !hasScreenTime(state) &&
    isTimelineEmpty(state) &&
    getAppsAndWebActivity(state).length === 0
  );
}
