import { NO_OLDER_EVENTS } from '~/state/activity/eventsThunks';
import { getTimelinePage, getVisibleTimelineEvents } from '~/state/activity/eventsSelectors';
import type { RootState } from '~/state/core/rootState';
import { createSelector } from '~/state/core/selectorTools';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { getAppKey } from '~/state/rules/appRulesRecord';
import { getApplicationList } from '~/state/rules/appRuleSelectors';

export interface TimelineStatus {
  readonly hasEvents: boolean;
  /** The service was asked for this very list, and answered. */
  readonly isLoaded: boolean;
  readonly isFetching: boolean;
  /** Older events may follow. */
  readonly hasMore: boolean;
  /** Loading on has failed, and is not tried again by itself. */
  readonly hasFailed: boolean;
}

/** How the list on screen fares. Nothing to show means no activity only when all of it has come. */
export function getTimelineStatus(state: RootState, profileId: number): TimelineStatus {
  const { uid } = getProfileOrEmpty(state, profileId);
  const { isFetching, isFetchingMore, fetchMoreError } = state.events;
  const { isLoaded, hasMore } = getTimelinePage(state, uid);
  return {
    hasEvents: getVisibleTimelineEvents(state, uid).length > 0,
    isLoaded,
    isFetching: isFetching || isFetchingMore,
    hasMore: hasMore && fetchMoreError !== NO_OLDER_EVENTS,
    hasFailed: Boolean(fetchMoreError) && fetchMoreError !== NO_OLDER_EVENTS,
  };
}

/** Apps that no rule can block. One that has no rule yet gets one when it is blocked. */
export const getUnblockableAppKeys = createSelector(
  [getApplicationList],
  (apps = []): ReadonlySet<string> =>
    new Set(apps.filter(({ blockable }) => !blockable).map(getAppKey)),
);
