/*
 * Holds what happens when a parent acts in the inbox: opening one notification, marking the lot as
 * viewed, and asking schools about linked children. Each function returns a thunk that reads the
 * state when it is dispatched, not when it is created. The two that answer a click report it
 * first, before any check that might end them early.
 */
import { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames } from '~/observers/names/pages';
import { trackButtonClick } from '~/observers/track';
import { getAccountUid } from '~/state/account/accountSelectors';
import { markAllNotificationsViewed } from '~/state/alerts/notifications/notificationsSlice';
import { markNotificationRead } from '~/state/alerts/notifications/notificationsThunks';
import { getNotificationTarget } from '~/state/alerts/notifications/notificationTarget';
import type { AppThunk } from '~/state/core/rootState';
import { closeDrawer, openDrawer } from '~/state/navigation/drawerSlice';
import { goTo } from '~/state/navigation/navigate';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { isCombinedProfile } from '~/state/school/policies/policySelectors';
import { fetchLinkedProfileStudentPolicies } from '~/state/school/policies/linkedPoliciesThunks';
import type { InboxEntry } from './inboxSelectors';

const { NotificationCenter } = GenericPageNames;

/** Opens what the notification is about, which reads it: a drawer once it has something to show. */
export function openNotification({ item, profile }: InboxEntry): AppThunk {
  return (dispatch, getState) => {
    trackButtonClick(NotificationCenter, ButtonNames.NotificationItem, {
      notification_type: item.notificationType,
      notification_uuid: item.uid,
    });
    // The target depends on this as well as on the item, so it is read afresh for each click.
    const isCombined = isCombinedProfile(getState(), profile.id);
    const target = getNotificationTarget({ ...item, profile }, isCombined);
    // This branch returns before the notification is marked as read below, so that opening the
    // drawer doesn't count as reading.
    if (target?.type === 'drawer') {
      const { drawer, params } = target;
      dispatch(openDrawer({ drawer, params: { ...params, navigationScope: 'account' } }));
      return;
    }
    // Comes before the check for a target: a notification that leads nowhere is still marked as
    // read by a click.
    dispatch(markNotificationRead(item.uid));
    if (target) {
      // The modal opens the notifications anew once the child has its answer.
      dispatch(closeDrawer());
      dispatch(goTo(target.src));
    }
  };
}

export function markAllAsRead(): AppThunk {
  return (dispatch, getState) => {
    trackButtonClick(NotificationCenter, ButtonNames.MarkAllAsRead);
    const accountUid = getAccountUid(getState());
    // Without an account uid there is nobody to mark for, and the click is only tracked.
    if (accountUid) dispatch(markAllNotificationsViewed(accountUid));
  };
}

/** Whether the school lets this account protect a child. Only asked where no child has a device. */
export function loadDelegations(): AppThunk<Promise<unknown>> {
  // The requests run side by side. The promise rejects with the first failure while the others go
  // on, and resolves at once if no child is linked.
  return (dispatch, getState) =>
    Promise.all(
      getProfiles(getState())
        .filter(({ isCorvadelstudentLinked }) => isCorvadelstudentLinked)
        .map(({ id, uid }) => dispatch(fetchLinkedProfileStudentPolicies(id, uid))),
    );
}
