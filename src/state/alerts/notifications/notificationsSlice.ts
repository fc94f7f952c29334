/*
 * Holds the loaded notifications and the unread counts, and changes both at once when something is
 * read, before the service has heard of it. A mark that the service must be told of stands in
 * marksUnderWay until notificationMarkSettled takes it out. Pages that arrive meanwhile get the
 * mark laid over them, and the count flow waits until no mark is left. A refused mark moves to
 * refusedMarks and is undone with the next counts, so list and counts agree again.
 */
import { createAction } from '@reduxjs/toolkit';
import { serviceNow } from '~/config/dates/serviceClock';
import { createReducer } from '~/state/core/createReducer';
import type { NotificationQuery } from '~/api/endpoints/alerts';
import { readServiceTime } from '~/state/core/serviceTime';
import { getNotificationFilter, type UnreadCountByFilter } from './notificationFilters';
import type { NotificationCenterItemRecord } from './notificationRecord';

type Items = readonly NotificationCenterItemRecord[];
/**
 * Partial makes a lookup possibly undefined, so readers have to supply the 0 themselves.
 */
type CountByProfile = Readonly<Partial<Record<string, number>>>;

export interface NotificationCenterState {
  readonly state: 'idle' | 'loading' | 'success' | 'error';
  /**
   * The total that the service names, not the number of items loaded.
   */
  readonly totalNotifications: number;
  /** Everything loaded so far, the newest first. */
  readonly notifications: Items;
  /**
   * True before the first page, when nothing is known yet, and false after an error until a reset
   * or a page that leaves some out.
   */
  readonly hasMoreNotifications: boolean;
  /** Until the counts are known they say nothing. Known ones stay when newer can't be had. */
  readonly unreadCountStatus: 'awaited' | 'known' | 'failed';
  readonly unreadCountByFilter: UnreadCountByFilter;
  /** By profile uid; only counts above 0 have an entry. */
  readonly unreadAlertsByProfile: CountByProfile;
  /** When this parent read what the service still has to hear of, by uid or `ALL_ITEMS`. */
  readonly marksUnderWay: Readonly<Record<string, string>>;
  /** The times of marks that the service refused. They hold until it says what is unread. */
  readonly refusedMarks: readonly string[];
}

/** Stands for a mark on everything that there is. */
export const ALL_ITEMS = '*';

/**
 * Also the least that a refresh asks for.
 */
export const NOTIFICATION_CENTER_PAGE_SIZE = 15;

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

export const requestNotifications = createAction<NotificationQuery & { accountUid: string }>(
  'NOTIFICATION_CENTER_ITEMS_REQUEST',
);
export const receiveNotifications = createAction<{
  totalNotifications: number;
  notificationList: Items;
}>('NOTIFICATION_CENTER_RECEIVE');
export const notificationsError = createAction('NOTIFICATION_CENTER_ERROR');
/**
 * Clears the list but leaves counts and marks, which hold whether or not items are loaded.
 */
export const resetNotifications = createAction('NOTIFICATION_CENTER_RESET');
/**
 * Both counts travel together, so that they come from the same answer.
 */
export const receiveUnreadCount = createAction<
  Pick<NotificationCenterState, 'unreadCountByFilter' | 'unreadAlertsByProfile'>
>('NOTIFICATION_CENTER_UNREAD_COUNT_RECEIVE');
export const unreadCountError = createAction('NOTIFICATION_CENTER_UNREAD_COUNT_ERROR');
export const fetchUnreadCount = createAction<{ accountUid: string }>(
  'NOTIFICATION_CENTER_FETCH_UNREAD_COUNT',
);
/**
 * The time is set here, as a reducer must not read a clock. The same string goes on the item and
 * into marksUnderWay, and by that equality a refused mark is found again.
 */
export const markNotificationViewed = createAction(
  'NOTIFICATION_CENTER_MARK_VIEWED',
  (request: MarkViewedRequest) => ({
    payload: request,
    meta: { viewedAt: new Date(serviceNow()).toISOString() },
  }),
);
/**
 * One time for all items that were unread. Those read earlier keep their own, so a refusal takes
 * back only what this mark changed.
 */
export const markAllNotificationsViewed = createAction(
  'NOTIFICATION_CENTER_MARK_ALL_VIEWED',
  (accountUid: string) => ({
    payload: { accountUid },
    meta: { viewedAt: new Date(serviceNow()).toISOString() },
  }),
);

/** The service has heard of a mark, or can't be told. */
export const notificationMarkSettled = createAction<{
  /**
   * The key in marksUnderWay, so a uid or ALL_ITEMS. Every mark sent needs its settling, or the
   * counts wait on.
   */
  readonly notificationItemUid: string;
  readonly isRefused: boolean;
}>('NOTIFICATION_CENTER_MARK_SETTLED');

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
  marksUnderWay: {},
  refusedMarks: [],
};

/** What a page of items still calls unread may have been read since. */
function keepMarks(received: Items, marks: NotificationCenterState['marksUnderWay']): Items {
  return received.map((item) => {
    // The service's own time comes first, then a mark on this item, then one on everything. With a
    // mark on a alone, an unread a gets its time and an unread b stays unread.
    const viewedAt = item.viewedAt || marks[item.uid] || marks[ALL_ITEMS];
    return viewedAt && !item.viewedAt ? { ...item, viewedAt } : item;
  });
}

/** Pages overlap when something new came in between. */
function mergeNotifications(known: Items, received: Items): Items {
  // The known copy of an item stays, together with its mark, and the received one is dropped. With
  // items of 9:00 and 8:00 known, a page with the 8:00 one and a new one of 8:30 gives 9:00, 8:30,
  // 8:00.
  const uids = new Set(known.map(({ uid }) => uid));
  const others = received.filter(({ uid }) => !uids.has(uid));
  // The same array goes back when nothing is new, so selectors see no change.
  if (others.length === 0) return known;
  return [...known, ...others]
    .map((item) => ({ item, time: readServiceTime(item.createdAt) }))
    .sort((a, b) => b.time - a.time)
    .map(({ item }) => item);
}

/**
 * Returns just the fields to change, and must be spread after the state to take effect. An item
 * becomes unread when its viewedAt equals a refused time; times that the service gave or that
 * other marks set are left alone.
 */
function takeBackMarks({ notifications, refusedMarks }: NotificationCenterState) {
  if (refusedMarks.length === 0) return {};
  return {
    notifications: notifications.map((item) =>
      refusedMarks.includes(item.viewedAt) ? { ...item, viewedAt: '' } : item,
    ),
    refusedMarks: [],
  };
}

/**
 * Only a failure turns back into waiting. Known counts stay known while newer ones are fetched.
 */
function awaitUnreadCount(state: NotificationCenterState): NotificationCenterState {
  return state.unreadCountStatus === 'failed' ? { ...state, unreadCountStatus: 'awaited' } : state;
}

/**
 * A missing count is taken as 0, and 0 stays 0.
 */
function lower(count = 0): number {
  return Math.max(0, count - 1);
}

/** The unread counts without one item that was unread until now. */
function withoutUnread(
  { unreadCountByFilter, unreadAlertsByProfile }: NotificationCenterState,
  { notificationType, profileUid }: NotificationCenterItemRecord,
): Pick<NotificationCenterState, 'unreadCountByFilter' | 'unreadAlertsByProfile'> {
  const filter = getNotificationFilter(notificationType);
  // Takes the profile's entry out, so that it can be left out for good when nothing remains. With
  // 2 alerts the entry becomes 1, and with 1 it disappears.
  const { [profileUid]: alerts, ...otherProfiles } = unreadAlertsByProfile;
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
      // Marks go on before the merge, as an item that is new to the list carries none yet.
      const received = keepMarks(notificationList, state.marksUnderWay);
      // The merged length decides whether there is more: 15 known and 15 received with one repeat
      // make 29, so a total of 30 leaves one to load.
      const notifications = mergeNotifications(state.notifications, received);
      return {
        ...state,
        state: 'success',
        totalNotifications,
        notifications,
        hasMoreNotifications: notifications.length < totalNotifications,
      };
    })
    // What was loaded before stays, for who reads on.
    .addCase(notificationsError, (state) => ({
      ...state,
      state: 'error',
      hasMoreNotifications: false,
    }))
    .addCase(resetNotifications, (state) => ({
      ...state,
      state: 'idle',
      totalNotifications: 0,
      notifications: [],
      hasMoreNotifications: true,
    }))
    .addCase(fetchUnreadCount, awaitUnreadCount)
    .addCase(unreadCountError, (state) =>
      state.unreadCountStatus === 'known' ? state : { ...state, unreadCountStatus: 'failed' },
    )
    .addCase(receiveUnreadCount, (state, { payload }) => ({
      ...state,
      ...payload,
      unreadCountStatus: 'known',
      ...takeBackMarks(state),
    }))
    .addCase(markNotificationViewed, (state, { payload, meta: { viewedAt } }) => {
      const { notificationItemUid, skipMarkAsViewedRequest } = payload;
      const marked = state.notifications.find(({ uid }) => uid === notificationItemUid);
      // Without a request nothing would settle the mark, so it isn't entered.
      const marksUnderWay = skipMarkAsViewedRequest
        ? state.marksUnderWay
        : { ...state.marksUnderWay, [notificationItemUid]: viewedAt };
      // The type and profile of an unlisted item are unknown, so the counts stay. The mark is kept
      // for a page that may bring the item.
      if (!marked) return { ...state, marksUnderWay };
      // An item read before gets the new time but doesn't lower the counts a second time.
      return {
        ...state,
        marksUnderWay,
        notifications: state.notifications.map((item) =>
          item === marked ? { ...item, viewedAt } : item,
        ),
        ...(marked.viewedAt ? {} : withoutUnread(state, marked)),
      };
    })
    .addCase(markAllNotificationsViewed, (state, { meta: { viewedAt } }) => ({
      ...state,
      notifications: state.notifications.map((item) =>
        item.viewedAt ? item : { ...item, viewedAt },
      ),
      ...NOTHING_UNREAD,
      marksUnderWay: { ...state.marksUnderWay, [ALL_ITEMS]: viewedAt },
    }))
    .addCase(notificationMarkSettled, (state, { payload }) => {
      // Takes the mark out whatever the answer was. Its time is kept aside only for a refusal.
      const { [payload.notificationItemUid]: viewedAt, ...marksUnderWay } = state.marksUnderWay;
      // Without an entry there is no time by which items could be found, so nothing is noted as
      // refused.
      const isRefused = payload.isRefused && viewedAt !== undefined;
      return {
        ...state,
        marksUnderWay,
        refusedMarks: isRefused ? [...state.refusedMarks, viewedAt] : state.refusedMarks,
      };
    });
});
