/*
 * Keeps the list of notifications and the unread counts in one state and defines the actions that
 * change them. A request sets the loading state, and its answer is merged into the list or
 * replaced by an error. Counts arrive by their own action and outlast both a reset and a failed
 * page. Marking items as viewed changes list and counts in the same step, so the two stay in line
 * without a new answer.
 */
import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import type { NotificationQuery } from '~/api/endpoints/alerts';
import { readServiceTime } from '~/state/core/serviceTime';
import { getNotificationFilter, type UnreadCountByFilter } from './notificationFilters';
import type { NotificationCenterItemRecord } from './notificationRecord';

type Items = readonly NotificationCenterItemRecord[];
/**
 * A profile without unread alerts is missing here, so a lookup can give undefined.
 */
type CountByProfile = Readonly<Partial<Record<string, number>>>;

export interface NotificationCenterState {
  readonly state: 'idle' | 'loading' | 'success' | 'error';
  /**
   * Comes with each page and is compared with the number of items held to tell whether more can be
   * loaded.
   */
  readonly totalNotifications: number;
  /** Everything loaded so far, the newest first. */
  readonly notifications: Items;
  /**
   * Starts as true so that a first page can be asked for. An error sets it to false.
   */
  readonly hasMoreNotifications: boolean;
  /** Until the counts are known they say nothing. Known ones stay when newer can't be had. */
  readonly unreadCountStatus: 'awaited' | 'known' | 'failed';
  readonly unreadCountByFilter: UnreadCountByFilter;
  /** By profile uid; only counts above 0 have an entry. */
  readonly unreadAlertsByProfile: CountByProfile;
}

export const NOTIFICATION_CENTER_PAGE_SIZE = 15;

/**
 * Everything that a mark needs travels in the action, also the parts that the reducer doesn't
 * read.
 */
export interface MarkViewedRequest {
  readonly accountUid: string;
  readonly notificationItemUid: string;
  /** The service knows already. */
  readonly skipMarkAsViewedRequest: boolean;
  /** The event of a timeline from which the alert was opened. */
  readonly timelineAlertOrigin?:
    | { readonly timelineAlertKey: string; readonly profileUid: string }
    | undefined;
}

/**
 * Also turns failed counts back into awaited ones, as fetchUnreadCount does.
 */
export const requestNotifications = createAction<NotificationQuery & { accountUid: string }>(
  'NOTIFICATION_CENTER_ITEMS_REQUEST',
);
export const receiveNotifications = createAction<{
  totalNotifications: number;
  notificationList: Items;
}>('NOTIFICATION_CENTER_RECEIVE');
export const notificationsError = createAction('NOTIFICATION_CENTER_ERROR');
/**
 * Puts the list back to its start but keeps the counts and their status.
 */
export const resetNotifications = createAction('NOTIFICATION_CENTER_RESET');
export const receiveUnreadCount = createAction<
  Pick<NotificationCenterState, 'unreadCountByFilter' | 'unreadAlertsByProfile'>
>('NOTIFICATION_CENTER_UNREAD_COUNT_RECEIVE');
export const unreadCountError = createAction('NOTIFICATION_CENTER_UNREAD_COUNT_ERROR');
export const fetchUnreadCount = createAction<{ accountUid: string }>(
  'NOTIFICATION_CENTER_FETCH_UNREAD_COUNT',
);
/**
 * The prepare step sets the time, which keeps the reducer free of clocks: the same action gives
 * the same state.
 */
export const markNotificationViewed = createAction(
  'NOTIFICATION_CENTER_MARK_VIEWED',
  (request: MarkViewedRequest) => ({
    payload: request,
    meta: { viewedAt: new Date().toISOString() },
  }),
);
/**
 * Gives every listed item this time, also those viewed before, and sets the counts to zero whether
 * or not all items are loaded.
 */
export const markAllNotificationsViewed = createAction(
  'NOTIFICATION_CENTER_MARK_ALL_VIEWED',
  (accountUid: string) => ({
    payload: { accountUid },
    meta: { viewedAt: new Date().toISOString() },
  }),
);

/**
 * Serves both as the start and as the outcome of marking everything. Only unreadCountStatus tells
 * a zero that is known from one that is still awaited.
 */
const NOTHING_UNREAD = {
  unreadCountByFilter: { all: 0, alerts: 0, requests: 0, other: 0 },
  unreadAlertsByProfile: {},
};

const defaultState: NotificationCenterState = {
  state: 'idle',
  totalNotifications: 0,
  notifications: [],
  hasMoreNotifications: true,
  unreadCountStatus: 'awaited',
  ...NOTHING_UNREAD,
};

/** Pages overlap when something new came in between. */
function mergeNotifications(known: Items, received: Items): Items {
  // For a uid that is already listed the known copy wins. With p of 12:40 and q of 12:05 known, a
  // page with q and r of 12:20 gives p, r, q.
  const uids = new Set(known.map(({ uid }) => uid));
  return [...known, ...received.filter(({ uid }) => !uids.has(uid))]
    .map((item) => ({ item, time: readServiceTime(item.createdAt) }))
    .sort((a, b) => b.time - a.time)
    .map(({ item }) => item);
}

/**
 * Known counts keep their status during a new request, and the same object is returned then, so
 * nothing counts as changed.
 */
function awaitUnreadCount(state: NotificationCenterState): NotificationCenterState {
  return state.unreadCountStatus === 'failed' ? { ...state, unreadCountStatus: 'awaited' } : state;
}

/**
 * Keeps counts from going below zero when they lag behind the list: 3 gives 2, while 0 and a
 * missing count give 0.
 */
function lower(count = 0): number {
  return Math.max(0, count - 1);
}

/** The unread counts without one item that was unread until now. */
function withoutUnread(
  { unreadCountByFilter, unreadAlertsByProfile }: NotificationCenterState,
  { notificationType, profileUid }: NotificationCenterItemRecord,
): Pick<NotificationCenterState, 'unreadCountByFilter' | 'unreadAlertsByProfile'> {
  // The filter names the one count to lower besides all. For a request with all at 4 and requests
  // at 1, they become 3 and 0, and the alerts by profile stay as they are.
  const filter = getNotificationFilter(notificationType);
  const { [profileUid]: alerts, ...otherProfiles } = unreadAlertsByProfile;
  // Used only for alerts. At 0 the profile's entry is left out, which keeps the rule that entries
  // are above 0.
  const left = lower(alerts);
  return {
    unreadCountByFilter: {
      ...unreadCountByFilter,
      all: lower(unreadCountByFilter.all),
      [filter]: lower(unreadCountByFilter[filter]),
    },
    unreadAlertsByProfile:
      filter === 'alerts'
        ? { ...otherProfiles, ...(left > 0 ? { [profileUid]: left } : {}) }
        : unreadAlertsByProfile,
  };
}

export const notificationCenterReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(requestNotifications, (state) => ({ ...awaitUnreadCount(state), state: 'loading' }))
    .addCase(receiveNotifications, (state, { payload }) => {
      const { notificationList, totalNotifications } = payload;
      // The comparison below uses the merged length, so repeats aren't counted twice: 15 known and
      // 10 received with 2 repeats make 23, and a total of 23 means that all are there.
      const notifications = mergeNotifications(state.notifications, notificationList);
      return {
        ...state,
        state: 'success',
        totalNotifications,
        notifications,
        hasMoreNotifications: notifications.length < totalNotifications,
      };
    })
    .addCase(notificationsError, (state) => ({
      ...state,
      state: 'error',
      notifications: [],
      hasMoreNotifications: false,
    }))
    .addCase(resetNotifications, (state) => ({
      ...defaultState,
      unreadCountStatus: state.unreadCountStatus,
      unreadCountByFilter: state.unreadCountByFilter,
      unreadAlertsByProfile: state.unreadAlertsByProfile,
    }))
    .addCase(fetchUnreadCount, awaitUnreadCount)
    .addCase(unreadCountError, (state) =>
      state.unreadCountStatus === 'known' ? state : { ...state, unreadCountStatus: 'failed' },
    )
    .addCase(receiveUnreadCount, (state, { payload }) => ({
      ...state,
      ...payload,
      unreadCountStatus: 'known',
    }))
    .addCase(markNotificationViewed, (state, { payload, meta: { viewedAt } }) => {
      const { notificationItemUid } = payload;
      // The item itself is needed, as its type and profile decide which counts go down.
      const marked = state.notifications.find(({ uid }) => uid === notificationItemUid);
      // For an item that isn't listed the state stays the same object, counts included.
      if (!marked) return state;
      // The counts go down only if the item had no viewedAt before, so marking it twice lowers
      // them once.
      return {
        ...state,
        notifications: state.notifications.map((item) =>
          item === marked ? { ...item, viewedAt } : item,
        ),
        ...(marked.viewedAt ? {} : withoutUnread(state, marked)),
      };
    })
    .addCase(markAllNotificationsViewed, (state, { meta: { viewedAt } }) => ({
      ...state,
      notifications: state.notifications.map((item) => ({ ...item, viewedAt })),
      ...NOTHING_UNREAD,
    }));
});
