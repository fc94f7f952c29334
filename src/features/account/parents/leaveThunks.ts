import { api } from '~/api/client';
import { untilGone } from '~/api/errors';
import { EventNames } from '~/observers/names/events';
import { trackEvent } from '~/observers/track';
import { getAccountUid, hasMasterAccount } from '~/state/account/accountSelectors';
import type { AppThunk } from '~/state/core/rootState';
import { logout } from '~/state/session/logoutThunks';

/** Gives back the access to another parent's family, and with it this account. */
export function leaveAdditionalParentAccount(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    if (!hasMasterAccount(getState())) return;
    await untilGone(api.accessProfile.delete({ uid: getAccountUid(getState()) }));
    trackEvent(EventNames.LeftAdditionalParentAccount);
    await dispatch(logout());
  };
}
