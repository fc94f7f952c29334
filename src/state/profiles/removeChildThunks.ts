import { api } from '~/api/client';
import { translate } from '~/config/translate';
import { getAccountUid } from '~/state/account/accountSelectors';
import { fetchAccount } from '~/state/account/accountThunks';
import { removeNotificationCaches } from '~/state/alerts/notifications/notificationCalls';
import { fetchUnreadCount } from '~/state/alerts/notifications/notificationsSlice';
import type { AppThunk } from '~/state/core/rootState';
import { goTo } from '~/state/navigation/navigate';
import { handleApiError } from '~/state/navigation/toasts/apiErrorToastThunks';
import { confirmWithParent } from '~/state/session/lock/confirmThunks';
import { removeProfile } from './saveProfileThunks';

export function deleteChildProfile(profileId: number): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    dispatch(goTo('/', true));
    try {
      await dispatch(removeProfile(profileId));
      // Only counts the children anew: the child is gone whether this succeeds or not.
      dispatch(fetchAccount()).catch(() => undefined);
      // Home, where the parent is by now, has counted what is unread of this child as well.
      removeNotificationCaches(api);
      const accountUid = getAccountUid(getState());
      if (accountUid) dispatch(fetchUnreadCount({ accountUid }));
    } catch (error) {
      dispatch(handleApiError(error));
    }
  };
}

export function removeChildProfile(profileId: number): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const question = confirmWithParent(
      translate('Remove child profile?'),
      translate(
        'This user will no longer be supervised and all their activity data will be deleted.',
      ),
      [translate('Remove'), translate('Cancel')],
    );
    if (await dispatch(question)) await dispatch(deleteChildProfile(profileId));
  };
}
