/*
 * Works out where a notification leads: a drawer with details, a route, or nowhere. Items of the
 * centre go through getNotificationTarget, while stepping between alerts goes through
 * getAlertDetailsTarget; both build alert drawers with the same function. Nothing is opened here:
 * the caller gets a plain description, or null.
 */
import { NOTIFICATION_TYPE, type NotificationType } from '~/config/codes/alerts';
import { isNonEmptyString } from '~/config/text/texts';
import { reportError } from '~/platform/report';
import type { DrawerName } from '~/state/navigation/drawerNames';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import { getNotificationFilter, NotificationFilter } from './notificationFilters';
import type { NotificationCenterItemRecord } from './notificationRecord';

/** Whose alerts one steps through: the family's from the inbox, one child's from its timeline. */
export type NavigationScope = 'account' | 'profile';

interface DrawerTarget {
  readonly type: 'drawer';
  readonly drawer: DrawerName;
  readonly params: Readonly<Record<string, unknown>>;
}

export type NotificationTarget = DrawerTarget | { readonly type: 'route'; readonly src: string };

type Item = NotificationCenterItemRecord;
/**
 * The route needs the id of the profile, which the item itself lacks; it has just the profileUid.
 */
type ItemWithProfile = Item & { readonly profile: Pick<ProfileRecord, 'id'> };

/**
 * Search alerts are missing here because they open another drawer, by a key of their own.
 */
const MESSAGE_ALERTS: readonly NotificationType[] = [
  NOTIFICATION_TYPE.MessageAlert,
  NOTIFICATION_TYPE.SocialAlert,
  NOTIFICATION_TYPE.GamingVoiceAlert,
  NOTIFICATION_TYPE.SmsAlert,
  NOTIFICATION_TYPE.AiChatbotAlert,
];

/** What the details need whatever the alert is about. */
function getSharedParams({ uid, profileUid, notificationData }: Item) {
  // A missing or empty key adds no timelineAlertOrigin at all, since spreading undefined or an
  // empty string adds nothing.
  const timelineAlertKey = notificationData?.timelineAlertKey;
  return {
    profileUid,
    currentNotificationUid: uid,
    ...(timelineAlertKey && { timelineAlertOrigin: { timelineAlertKey, profileUid } }),
  };
}

/** The drawer with the details of an alert; null for other items and for alerts without a key. */
export function getNotificationDetailsDrawer(item: Item): DrawerTarget | null {
  const { notificationType, notificationData } = item;
  const conversationMessageId = notificationData?.conversationMessageUid;
  // A message alert without an id falls through to the end and gives null, as its type can't match
  // the search branch either.
  if (MESSAGE_ALERTS.includes(notificationType) && isNonEmptyString(conversationMessageId)) {
    const params = { conversationMessageId, ...getSharedParams(item) };
    return { type: 'drawer', drawer: 'MessageAlertDetails', params };
  }
  const searchAlertKey = notificationData?.searchAlertKey;
  if (notificationType === NOTIFICATION_TYPE.SearchAlert && isNonEmptyString(searchAlertKey)) {
    const params = { searchAlertKey, ...getSharedParams(item) };
    return { type: 'drawer', drawer: 'SearchAlertDetails', params };
  }
  return null;
}

/** Where the next or previous alert opens. */
export function getAlertDetailsTarget(
  item: Item,
  navigationScope: NavigationScope = 'account',
): DrawerTarget | null {
  if (getNotificationFilter(item.notificationType) !== NotificationFilter.Alerts) return null;
  const target = getNotificationDetailsDrawer(item);
  // A null target stays null. Otherwise the params are copied with the scope added, and the first
  // object is left unchanged.
  return target && { ...target, params: { ...target.params, navigationScope } };
}

/** Where an item of the notification centre leads; null when there is nothing to open. */
export function getNotificationTarget(
  item: ItemWithProfile,
  shouldRedirectToCombinedProfileDashboard = false,
): NotificationTarget | null {
  const { notificationType, profileUid, uid } = item;
  if (notificationType === NOTIFICATION_TYPE.ExtraTimeRequest) {
    // For a profile with id 12 the path is /profiles/12/modal/ExtraTimeModal, or
    // /profiles/12/family-and-school/modal/ExtraTimeModal with the redirect, each followed by the
    // origin query.
    const side = shouldRedirectToCombinedProfileDashboard ? '/family-and-school' : '';
    const modal = '/modal/ExtraTimeModal?origin=notificationCenter';
    return { type: 'route', src: `/profiles/${item.profile.id}${side}${modal}` };
  }
  if (notificationType === NOTIFICATION_TYPE.KeyboardMonitoringOff) {
    const params = { profileUid, notificationItemUid: uid };
    return { type: 'drawer', drawer: 'KeyboardSetupInstructions', params };
  }
  // Reports the type and then goes on: it is neither a message nor a search alert, so the last
  // line returns null.
  if (notificationType === NOTIFICATION_TYPE.ApplicationUsageIncreased) {
    reportError(
      new Error('[NotificationCenter] Unsupported notification type: ApplicationUsageIncreased'),
    );
  }
  return getNotificationDetailsDrawer(item);
}

interface Neighbours {
  readonly previousUid: string | null;
  readonly nextUid: string | null;
}

export function getAdjacentNotificationUids(items: readonly Item[], uid: string): Neighbours {
  const position = items.findIndex((item) => item.uid === uid);
  // This check has to come first: with -1, position + 1 would be 0, and the first item would pass
  // for the next one.
  if (position === -1) return { previousUid: null, nextUid: null };
  // Past either end the index finds nothing, which becomes null. In a list of a, b, c, the uid a
  // has no previous item and b as the next.
  return {
    previousUid: items[position - 1]?.uid ?? null,
    nextUid: items[position + 1]?.uid ?? null,
  };
}
