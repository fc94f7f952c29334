import type { RootState } from '~/state/core/rootState';
import { createSelector, NO_ENTRIES } from '~/state/core/selectorTools';

/** Unread notifications whose events the timeline has not met yet. */
export function getTimelineUnreadKeys(
  { timelineUnread }: RootState,
  profileUid: string,
): readonly string[] {
  return timelineUnread.unreadKeysByProfile[profileUid] ?? NO_ENTRIES;
}

export const getTimelineHighlightedKeys = createSelector(
  [
    ({ timelineUnread }: RootState, profileUid: string) =>
      timelineUnread.highlightedKeysByProfile[profileUid],
  ],
  (keys): ReadonlySet<string> => new Set(keys),
);

export function isTimelineUnreadStopped(
  { timelineUnread }: RootState,
  profileUid: string,
): boolean {
  return timelineUnread.stoppedProfiles.includes(profileUid);
}

/** The oldest unread notification fetched so far: the next page starts there. */
export function getTimelineUnreadCursor(
  { timelineUnread }: RootState,
  profileUid: string,
): string | undefined {
  return timelineUnread.oldestFetchedCreatedAtByProfile[profileUid];
}
