/*
 * Reads the notification centre's part of the state for the screens, the bell and the thunks. Most
 * selectors hand out one stored field unchanged, and the others derive lists, a count or a yes or
 * no from those. Nothing here changes state or asks the service.
 */
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { isTwoFactorAuthEnabled } from '~/state/account/accountSelectors';
import type { RootState } from '~/state/core/rootState';
import { createSelector } from '~/state/core/selectorTools';
import { getNotificationFilter, NotificationFilter } from './notificationFilters';

/**
 * The key sets the result type, and the stored value is returned as it is, so its reference
 * changes only when the reducer replaces it.
 */
function field<Field extends keyof RootState['notificationCenter']>(name: Field) {
  return (state: RootState): RootState['notificationCenter'][Field] =>
    state.notificationCenter[name];
}

export const getNotificationCenterItems = field('notifications');
export const getNotificationCenterStatus = field('state');
export const hasMoreNotificationCenterItems = field('hasMoreNotifications');
export const getUnreadCountStatus = field('unreadCountStatus');
export const getUnreadCountByFilter = field('unreadCountByFilter');
export const getUnreadAlertsByProfile = field('unreadAlertsByProfile');

/**
 * Counts of 0 have no entry, so a missing profile means 0.
 */
export function getUnreadAlertsCountByProfile(state: RootState, profileUid: string): number {
  return getUnreadAlertsByProfile(state)[profileUid] ?? 0;
}

export const getAlertNotifications = createSelector([getNotificationCenterItems], (items) =>
  items.filter(
    ({ notificationType }) => getNotificationFilter(notificationType) === NotificationFilter.Alerts,
  ),
);

/**
 * The second input passes the uid on, so the result depends on the profile as well as on the
 * alerts.
 */
export const getProfileAlertNotifications = createSelector(
  [getAlertNotifications, (_state: RootState, profileUid: string) => profileUid],
  (alerts, uid) => alerts.filter(({ profileUid }) => profileUid === uid),
);

/**
 * False for an item that isn't listed as well as for an empty viewedAt, so false doesn't prove
 * that the item is unread.
 */
export function isNotificationItemViewed(state: RootState, uid: string): boolean {
  return Boolean(getNotificationCenterItems(state).find((item) => item.uid === uid)?.viewedAt);
}

/**
 * Needs the flag to be on and the account to be without two-factor login.
 */
export function isTwoStepVerificationOffered(state: RootState): boolean {
  return FEATURE_FLAG_REGISTRY.tmp2FactorAuthSettings.isEnabled() && !isTwoFactorAuthEnabled(state);
}

/** The bell also asks for two-step verification where that can be set up. */
export function shouldShowNotificationBadge(state: RootState): boolean {
  return getUnreadCountByFilter(state).all > 0 || isTwoStepVerificationOffered(state);
}
