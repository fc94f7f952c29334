import { api } from '~/api/client';
import { wait } from '~/config/async/timers';
import { tenant } from '~/config/tenant';
import { encodeForm } from '~/config/text/formEncoding';
import { trackGaEvent } from '~/observers/webAnalytics';
import { isBrowser } from '~/platform/platformId';
import { getAccountId } from '~/state/account/accountSelectors';
import type { AppThunk } from '~/state/core/rootState';
import { navigate } from '~/state/navigation/navigate';
import { handleApiError } from '~/state/navigation/toasts/apiErrorToastThunks';
import { autologinFailed, autologinReceived, autologinRequested } from './autologinSlice';

/** Long enough to read where the app is about to lead. */
const APP_NOTICE_MS = 700;

/** Opens the web dashboard with the parent signed in there, too. */
export function autologinToDashboard(returnUrl?: string): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    trackGaEvent('spinner-to-portal', returnUrl ?? '/');
    dispatch(autologinRequested());
    try {
      const { token } = await api.autologin.post({});
      if (!isBrowser()) await wait(APP_NOTICE_MS);
      dispatch(autologinReceived());
      const query = encodeForm({
        account_id: getAccountId(getState()),
        return_url: returnUrl,
        sso_token: token,
      });
      const src = `${tenant.tenant.common.dashboard.home_link}/login/sso?${query}`;
      dispatch(navigate()({ type: isBrowser() ? 'location:href' : 'external', src }));
    } catch (error) {
      dispatch(autologinFailed());
      dispatch(handleApiError(error));
    }
  };
}
