/*
 * Ends an additional parent's access by deleting the access profile under the account's uid, then
 * tracks the event and logs out. The promise gives true only after the logout, and false if the
 * account has no master account or the deletion failed.
 */
import { api } from '~/api/client';
import { untilGone } from '~/api/errors';
import { translate } from '~/config/translate';
import { EventNames } from '~/observers/names/events';
import { trackEvent } from '~/observers/track';
import { getAccountUid, hasMasterAccount } from '~/state/account/accountSelectors';
import type { AppThunk } from '~/state/core/rootState';
import { showToast, TOAST_ICON_WARNING } from '~/state/navigation/toasts/toastSlice';
import { logout } from '~/state/session/logoutThunks';

/** Gives back the access to another parent's family, and with it this account, or tells the failure. */
export function leaveAdditionalParentAccount(): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    if (!hasMasterAccount(getState())) return false;
    try {
      // The deletion comes first: if it fails, the session stays as it is and the user can try
      // again.
      await untilGone(api.accessProfile.delete({ uid: getAccountUid(getState()) }));
    } catch {
      dispatch(showToast(translate('Something went wrong. Please try again'), TOAST_ICON_WARNING));
      return false;
    }
    trackEvent(EventNames.LeftAdditionalParentAccount);
    await dispatch(logout());
    return true;
  };
}
