import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { translate } from '~/config/translate';
import { updatePassword } from '~/state/account/saveAccountThunks';
import type { AppThunk } from '~/state/core/rootState';
import { showRefusal } from '~/state/navigation/toasts/refusalToastThunks';
import { showToast, TOAST_ICON_TICK } from '~/state/navigation/toasts/toastSlice';
import { logout } from '~/state/session/logoutThunks';
import type { PasswordValues } from './passwordErrors';

/** Resolves true once the service has agreed. It may end every session then, also this one. */
export function changeAccountPassword({
  password,
  passwordNew,
}: PasswordValues): AppThunk<Promise<boolean>> {
  return async (dispatch) => {
    try {
      await dispatch(updatePassword({ old_password: password, new_password: passwordNew }));
    } catch (error) {
      await dispatch(showRefusal(error));
      return false;
    }
    dispatch(showToast(translate('Password changed successfully.'), TOAST_ICON_TICK));
    if (FEATURE_FLAG_REGISTRY.tmpLogoutOnPasswordResetMessage.isEnabled()) {
      void dispatch(logout());
    }
    return true;
  };
}
