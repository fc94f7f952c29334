/*
 * Drives the reducer, selectors and flows of the notification centre together, on a test store
 * that answers service calls from a table keyed by method and path. openStore supplies the account
 * and the usual counts, and openWithItems goes on from there to a loaded list. The tests dispatch
 * actions, wait with vi.waitFor for what the flows fetch, and read the outcome through the
 * selectors. An expectation right after a dispatch, without a wait, checks what the reducer does
 * at once, before the service can answer. The asked and callsMade values show which requests went
 * out and in which order.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import type { NotificationPayload } from '~/api/payloads/alerts';
import { json } from '~/api/testService';
import { NOTIFICATION_TYPE } from '~/config/codes/alerts';
import { installReporter } from '~/platform/report';
import { receiveAccount } from '~/state/account/accountSlice';
import { receiveFeatures } from '~/state/account/features/featuresSlice';
import { getTimelineHighlightedKeys } from '~/state/activity/unread/unreadSelectors';
import { receiveTimelineUnread } from '~/state/activity/unread/unreadSlice';
import { createTestStore } from '~/state/core/testStore';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { setOpenedFromBackground } from '~/state/session/appSlice';
import { notificationFlows } from './notificationFlows';
import { unreadCountFlows } from './unreadCountFlows';
import {
  getNotificationCenterItems,
  getNotificationCenterStatus,
  getUnreadAlertsCountByProfile,
  getUnreadCountByFilter,
  getUnreadCountStatus,
  hasMoreNotificationCenterItems,
  isNotificationItemViewed,
  shouldShowNotificationBadge,
} from './notificationsSelectors';
import {
  fetchUnreadCount,
  markAllNotificationsViewed,
  markNotificationViewed,
  requestNotifications,
  resetNotifications,
} from './notificationsSlice';

const CENTER = 'v2/accounts/own/notification_center';
const ITEMS = `GET ${CENTER}/items`;
const COUNT = `GET ${CENTER}/unread_count`;
const MARK = `POST ${CENTER}/mark_as_viewed`;
const { ExtraTimeRequest, MessageAlert } = NOTIFICATION_TYPE;

/**
 * An unread item, as viewed_at is null, and an alert of the profile ane unless another type is
 * given. All times lie in one hour, so the minute alone decides the order: 30 comes before 10. The
 * timeline key follows from the uid, so item a belongs to event-a.
 */
function makeItem(uid: string, minute: string, type: number = MessageAlert): NotificationPayload {
  return {
    uid,
    notification_type: type,
    created_at: `2026-05-04T10:${minute}:00Z`,
    viewed_at: null,
    profile_uid: 'ane',
    account_uid: 'own',
    device_uid: null,
    is_enabled: true,
    notification_data: { timeline_alert_key: `event-${uid}` },
    version: 1,
  };
}

/**
 * Six unread in all: two alerts and one request for ane, and three of type 1 for bob, which count
 * as other.
 */
const COUNTS = { profiles: { ane: { [MessageAlert]: 2, [ExtraTimeRequest]: 1 }, bob: { 1: 3 } } };

/**
 * The answers are spread after the usual counts, so a test can put its own answer for COUNT in
 * their place.
 */
function openStore(answers: Parameters<typeof createTestStore>[0]) {
  const opened = createTestStore({ [COUNT]: COUNTS, ...answers }, [
    ...notificationFlows,
    ...unreadCountFlows,
  ]);
  // The count trigger does nothing without an account uid, so the account has to be there before
  // features arrive.
  opened.store.dispatch(receiveAccount({ id: 7, uid: 'own' }));
  return opened;
}

function markViewed(notificationItemUid: string, skipMarkAsViewedRequest = false) {
  return markNotificationViewed({
    accountUid: 'own',
    notificationItemUid,
    skipMarkAsViewedRequest,
  });
}

// The count flow reports its failures. Fresh mocks for each test take these reports in.
beforeEach(() => installReporter({ reportError: vi.fn(), addBreadcrumb: vi.fn() }));

describe('the notification centre', () => {
  it('counts what is unread once the service’s features are known', async () => {
    const { store } = openStore({});
    // Nobody asks for counts here: the arrival of the features alone makes the trigger flow
    // dispatch fetchUnreadCount.
    store.dispatch(receiveFeatures([]));
    await vi.waitFor(() =>
      expect(getUnreadCountByFilter(store.getState())).toEqual({
        all: 6,
        alerts: 2,
        requests: 1,
        other: 3,
      }),
    );
    const state = store.getState();
    // Bob has three unread items but no alert among them, so he gets 0 like the empty uid, which
    // has no entry.
    expect(['ane', 'bob', ''].map((uid) => getUnreadAlertsCountByProfile(state, uid))).toEqual([
      2, 0, 0,
    ]);
    expect(shouldShowNotificationBadge(state)).toBe(true);
  });

  it('lists pages that overlap without repeats, the newest first, until all are there', async () => {
    // The answer is a function that reads this variable at each call, so a new value changes what
    // the next request gets.
    let page = [makeItem('b', '30'), makeItem('a', '10')];
    const { store } = openStore({ [ITEMS]: () => json({ items_list: page, total_count: 3 }) });
    const listed = () => getNotificationCenterItems(store.getState()).map(({ uid }) => uid);
    store.dispatch(requestNotifications({ accountUid: 'own', offset: 0 }));
    await vi.waitFor(() => expect(listed()).toEqual(['b', 'a']));
    // Two are listed of a total of three.
    expect(hasMoreNotificationCenterItems(store.getState())).toBe(true);

    // Item a comes a second time, as it does when pages overlap. It is dropped, and c with minute
    // 20 goes between 30 and 10, which makes three of three.
    page = [makeItem('a', '10'), makeItem('c', '20')];
    store.dispatch(requestNotifications({ accountUid: 'own', offset: 2 }));
    await vi.waitFor(() => expect(listed()).toEqual(['b', 'c', 'a']));
    expect(hasMoreNotificationCenterItems(store.getState())).toBe(false);
  });

  // A failed call and an item without any of its fields must both end in the error state.
  it.each([
    ['can’t be had', () => json({}, 500)],
    ['tells nothing', () => json({ items_list: [{}], total_count: 1 })],
  ])('says so when a page %s, and keeps the counts', async (_what, answer) => {
    const { store } = openStore({ [ITEMS]: answer });
    store.dispatch(requestNotifications({ accountUid: 'own' }));
    await vi.waitFor(() => expect(getNotificationCenterStatus(store.getState())).toBe('error'));
    // A reset empties the list only. The six unread were counted along with the request for the
    // page and have to outlast it.
    store.dispatch(resetNotifications());
    expect(getUnreadCountByFilter(store.getState()).all).toBe(6);
  });

  it.each([
    ['a failure', () => json({}, 500)],
    ['nonsense', () => json({ profiles: null })],
  ])('says that it can’t count after %s, until it can', async (_what, answer) => {
    let isDown = true;
    const { store } = openStore({ [COUNT]: () => (isDown ? answer() : json(COUNTS)) });
    const expectStatus = (status: string) =>
      vi.waitFor(() => expect(getUnreadCountStatus(store.getState())).toBe(status));
    const count = () => store.dispatch(fetchUnreadCount({ accountUid: 'own' }));
    count();
    await expectStatus('failed');
    isDown = false;
    // The failed answer must not be kept for this second try: the flow removes it from the cache
    // on an error.
    count();
    // The reducer turns failed into awaited within the dispatch, so no wait is needed here.
    expect(getUnreadCountStatus(store.getState())).toBe('awaited');
    await expectStatus('known');
    isDown = true;
    // A request for items has the kept counts removed, so the service is asked again and fails.
    // Counts that are known must then stay known, unlike those that failed at the first try.
    store.dispatch(requestNotifications({ accountUid: 'own' }));
    await vi.waitFor(() => expect(getNotificationCenterStatus(store.getState())).toBe('error'));
    expect(getUnreadCountStatus(store.getState())).toBe('known');
  });
});

it('is up to date for who comes back to the open list', async () => {
  let page = [makeItem('a', '10')];
  const { store } = openStore({ [ITEMS]: () => json({ items_list: page, total_count: 9 }) });
  const listed = () => getNotificationCenterItems(store.getState()).map(({ uid }) => uid);
  // Only with this drawer open does a return from the background load the list again. Otherwise
  // just the counts are fetched.
  store.dispatch(openDrawer({ drawer: 'NotificationsCenter' }));
  store.dispatch(requestNotifications({ accountUid: 'own', offset: 0, limit: 15 }));
  await vi.waitFor(() => expect(listed()).toEqual(['a']));

  page = [makeItem('b', '20')];
  store.dispatch(setOpenedFromBackground(true));
  // Merging alone would give b and a. The expected list holds only if the old items are cleared
  // before the new page is merged.
  await vi.waitFor(() => expect(listed()).toEqual(['b']));
});

describe('a notification that a parent has seen', () => {
  async function openWithItems(answers: Parameters<typeof createTestStore>[0]) {
    const items_list = [makeItem('a', '30'), makeItem('b', '20'), makeItem('c', '10')];
    const opened = openStore({ [ITEMS]: { items_list, total_count: 3 }, ...answers });
    opened.store.dispatch(requestNotifications({ accountUid: 'own' }));
    // Both answers must be in before a test marks something, or a late count would overwrite the
    // lowered one.
    await vi.waitFor(() => {
      expect(getNotificationCenterItems(opened.store.getState())).toHaveLength(3);
      expect(getUnreadCountByFilter(opened.store.getState()).all).toBe(6);
    });
    // Drops the calls made for loading, so that a test sees only the requests that it caused
    // itself.
    opened.asked.length = 0;
    return opened;
  }

  it('counts as read at once, and no count falls below zero', async () => {
    const { store } = await openWithItems({});
    // The first a lowers all from 6 to 5 and alerts from 2 to 1, the second changes no count as a
    // is viewed by then, b leads to 4 and 0, and c to 3 while alerts stay at 0. The unknown uid
    // isn't listed and changes nothing.
    for (const uid of ['a', 'a', 'b', 'c', 'unknown']) store.dispatch(markViewed(uid, true));
    const state = store.getState();
    expect(isNotificationItemViewed(state, 'a')).toBe(true);
    expect(getUnreadCountByFilter(state)).toEqual({ all: 3, alerts: 0, requests: 1, other: 3 });
    // The entry of ane is gone rather than 0, as only counts above 0 are kept.
    expect(state.notificationCenter.unreadAlertsByProfile).toEqual({});
  });

  it('is told to the service one by one, though a call fails', async () => {
    // Each request waits here until the test lets it go. The length is read at the release, so the
    // first one, alone in the list, gets a 500 and the second a 200.
    const releases: (() => void)[] = [];
    const { store, asked } = await openWithItems({
      [MARK]: () =>
        new Promise((resolve) =>
          releases.push(() => resolve(json({}, releases.length === 1 ? 500 : 200))),
        ),
    });
    store.dispatch(markViewed('a'));
    store.dispatch(markViewed('b'));
    // With the skip flag set, c is marked in the store but must not show up among the requests.
    store.dispatch(markViewed('c', true));
    await vi.waitFor(() => expect(releases).toHaveLength(1));
    releases[0]?.();
    // The second request may start only after the first is answered, and the 500 must not end the
    // queue.
    await vi.waitFor(() => expect(releases).toHaveLength(2));
    releases[1]?.();
    expect(asked.map(({ body }) => body)).toEqual([
      { notification_item_uid: 'a' },
      { notification_item_uid: 'b' },
    ]);
  });

  it('is counted anew by the service when it was never listed', async () => {
    let unread = 2;
    const { store, callsMade } = openStore({
      [COUNT]: () => json({ profiles: { ane: { [MessageAlert]: unread } } }),
      [MARK]: {},
    });
    const expectAlerts = (count: number) =>
      vi.waitFor(() => expect(getUnreadCountByFilter(store.getState()).alerts).toBe(count));
    store.dispatch(fetchUnreadCount({ accountUid: 'own' }));
    await expectAlerts(2);
    unread = 1;
    // An item that isn't listed has no known type or profile, so the reducer can't lower a count.
    // The service has to count again after the mark, and kept counts won't do.
    store.dispatch(markViewed('opened-from-the-timeline'));
    await expectAlerts(1);
    expect(callsMade()).toEqual([COUNT, MARK, COUNT]);
  });

  it('stays read when answers come that the service gave before it knew', async () => {
    let tellService = () => {};
    let unread = 6;
    const { store, callsMade } = await openWithItems({
      [COUNT]: () => json({ profiles: { ane: { [MessageAlert]: unread } } }),
      // Holds the answer to the mark back until the test calls tellService, which keeps the mark
      // under way in the meantime.
      [MARK]: () => new Promise((resolve) => (tellService = () => resolve(json({})))),
    });
    store.dispatch(markViewed('a'));
    store.dispatch(resetNotifications());
    store.dispatch(requestNotifications({ accountUid: 'own', offset: 0 }));
    await vi.waitFor(() => expect(getNotificationCenterItems(store.getState())).toHaveLength(3));
    // The new page still has viewed_at null for a. The mark under way is laid over it.
    expect(isNotificationItemViewed(store.getState(), 'a')).toBe(true);
    // The counts wait although a page was requested: made now, they would still include a.
    expect(callsMade()).toEqual([MARK, ITEMS]);

    unread = 5;
    tellService();
    await vi.waitFor(() => expect(callsMade()).toEqual([MARK, ITEMS, COUNT]));
    expect(getUnreadCountByFilter(store.getState()).all).toBe(5);
  });

  it.each([
    ['one', () => markViewed('a')],
    ['all', () => markAllNotificationsViewed('own')],
  ])('is unread again with the next counts when the service refused: %s', async (_what, mark) => {
    const { store } = await openWithItems({ [MARK]: () => json({}, 500) });
    // Uids in list order of what has no viewedAt. A mark that is taken back leaves an empty one.
    const unreadUids = () =>
      getNotificationCenterItems(store.getState()).flatMap((item) =>
        item.viewedAt ? [] : [item.uid],
      );
    store.dispatch(mark());
    expect(unreadUids()).not.toContain('a');
    // The refusal alone doesn't undo the mark. That happens when the next counts arrive, so list
    // and counts change together.
    await vi.waitFor(() => expect(unreadUids()).toEqual(['a', 'b', 'c']));
    expect(getUnreadCountByFilter(store.getState()).all).toBe(6);
  });

  it('like all others at once, leaves nothing unread, on the timeline either', async () => {
    const { store, callsMade } = await openWithItems({ [MARK]: {} });
    store.dispatch(receiveTimelineUnread({ profileUid: 'ane', unreadKeys: ['event-a'] }));
    store.dispatch(markAllNotificationsViewed('own'));
    // A second mark on everything while the first is under way must not lead to another request,
    // as the single MARK below shows.
    store.dispatch(markAllNotificationsViewed('own'));
    expect(getUnreadCountByFilter(store.getState()).all).toBe(0);
    await vi.waitFor(() =>
      expect(getTimelineHighlightedKeys(store.getState(), 'ane').size).toBe(0),
    );
    expect(callsMade()).toEqual([MARK]);
  });
});
