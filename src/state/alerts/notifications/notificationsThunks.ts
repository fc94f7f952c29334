/*
 * Turns what a screen wants into actions of the notification centre, filling in the account and
 * the paging from the state. The loading thunks all end in loadPage, which only dispatches a
 * request, so none of them waits for the answer.
 */
import { getAccountUid } from '~/state/account/accountSelectors';
import type { AppThunk } from '~/state/core/rootState';
import { getNotificationCenterItems, isNotificationItemViewed } from './notificationsSelectors';
import {
  markNotificationViewed,
  NOTIFICATION_CENTER_PAGE_SIZE,
  requestNotifications,
  resetNotifications,
} from './notificationsSlice';

function loadPage(offset: number, limit = NOTIFICATION_CENTER_PAGE_SIZE): AppThunk {
  return (dispatch, getState) => {
    // Without an account nothing is requested.
    const accountUid = getAccountUid(getState());
    if (accountUid) dispatch(requestNotifications({ accountUid, offset, limit }));
  };
}

export function loadFirstNotificationPage(): AppThunk {
  return (dispatch) => {
    // The reset has to come first, or the page would be merged into the old list.
    dispatch(resetNotifications());
    dispatch(loadPage(0));
  };
}

export function loadMoreNotifications(): AppThunk {
  // The number of items loaded is the next offset: after 15 items it is 15.
  return (dispatch, getState) => dispatch(loadPage(getNotificationCenterItems(getState()).length));
}

/** Loads as many anew as there are. These stay until the answer. */
export function refreshNotifications(): AppThunk {
  return (dispatch, getState) => {
    const { length } = getNotificationCenterItems(getState());
    // With 40 items loaded it asks for 40, with none for 15.
    dispatch(loadPage(0, Math.max(length, NOTIFICATION_CENTER_PAGE_SIZE)));
  };
}

export function markNotificationRead(notificationItemUid: string): AppThunk {
  return (dispatch, getState) => {
    const accountUid = getAccountUid(getState());
    if (!accountUid) return;
    // Read before the dispatch, which itself makes the item viewed. An item that isn't listed
    // gives false, so the service is told.
    const skipMarkAsViewedRequest = isNotificationItemViewed(getState(), notificationItemUid);
    dispatch(markNotificationViewed({ accountUid, notificationItemUid, skipMarkAsViewedRequest }));
  };
}
