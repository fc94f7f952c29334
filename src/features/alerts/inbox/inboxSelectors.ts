/*
 * Joins the stored notifications with the children they are about, then narrows the result to the
 * filter the reader picked. The join comes first and the filter works on its outcome, so an entry
 * that the join drops is missing under each filter. A separate check tells from the whole state
 * whether anything protects a child.
 */
import { getNotificationCenterItems } from '~/state/alerts/notifications/notificationsSelectors';
import {
  getNotificationFilter,
  NotificationFilter,
} from '~/state/alerts/notifications/notificationFilters';
import type { NotificationCenterItemRecord } from '~/state/alerts/notifications/notificationRecord';
import type { RootState } from '~/state/core/rootState';
import { createSelector } from '~/state/core/selectorTools';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import { getProfiles, hasAnyProfileWithDevice } from '~/state/profiles/profileSelectors';
import { hasSchoolProfileDelegatedToThisAccount } from '~/state/school/policies/policySelectors';
import { getNotificationKind } from './notificationKinds';

export interface InboxEntry {
  readonly item: NotificationCenterItemRecord;
  readonly profile: ProfileRecord;
}

/** What there is to show: neither of children who are gone, nor of a kind that can't be told. */
const getInboxEntries = createSelector(
  [getNotificationCenterItems, getProfiles],
  (items, profiles): readonly InboxEntry[] => {
    // Indexed by uid, so that each notification finds its child without a search through the
    // profiles.
    const byUid = new Map(profiles.map((profile) => [profile.uid, profile]));
    // A list of one or none per item lets flatMap join and drop in one pass, and keeps the order
    // of the stored items.
    return items.flatMap((item) => {
      const profile = byUid.get(item.profileUid);
      return profile && getNotificationKind(item.notificationType) ? [{ item, profile }] : [];
    });
  },
);

/**
 * The filter passes through as a second input, next to the state. All hands on the joined list
 * itself instead of a copy.
 */
export const getInboxEntriesOf = createSelector(
  [getInboxEntries, (_state: RootState, filter: NotificationFilter) => filter],
  (entries, filter) =>
    filter === NotificationFilter.All
      ? entries
      : entries.filter(({ item }) => getNotificationFilter(item.notificationType) === filter),
);

/**
 * One protected child is enough to make this false, be it by a device or by a school that has
 * delegated it to this account.
 */
export function isNobodyProtected(state: RootState): boolean {
  return !hasAnyProfileWithDevice(state) && !hasSchoolProfileDelegatedToThisAccount(state);
}
