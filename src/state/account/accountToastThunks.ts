/*
 * Confirms a saved change of the account with a toast and records that the toast was opened. The
 * exported thunks share one text and icon and differ in the name, and in one case the page, that
 * tracking receives.
 */
import { translate } from '~/config/translate';
import { OpenToastNames, ToastPageNames } from '~/observers/names/options';
import { trackOpenToast } from '~/observers/track';
import type { AppThunk } from '~/state/core/rootState';
import { showToast, TOAST_ICON_TICK } from '~/state/navigation/toasts/toastSlice';

function showSuccess(
  name: OpenToastNames,
  page: ToastPageNames = ToastPageNames.AccountSettings,
): AppThunk {
  return (dispatch) => {
    dispatch(showToast(translate('Your account is updated'), TOAST_ICON_TICK));
    trackOpenToast(name, { page });
  };
}

export function showAccountUpdatedToast(): AppThunk {
  return showSuccess(OpenToastNames.AccountUpdated);
}

export function showEmailUpdatedToast(): AppThunk {
  return showSuccess(OpenToastNames.EmailUpdated);
}

export function showPhoneUpdatedToast(): AppThunk {
  return showSuccess(OpenToastNames.PhoneUpdated);
}

export function showRecoveryPhoneAddedToast(): AppThunk {
  // Names its page because the default is the general account settings.
  return showSuccess(OpenToastNames.Security2FASuccess, ToastPageNames.AccountSecuritySettings);
}
