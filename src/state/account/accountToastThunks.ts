import { APIError } from '~/api/errors';
import { translate } from '~/config/translate';
import { OpenToastNames, ToastPageNames } from '~/observers/names/options';
import { trackOpenToast } from '~/observers/track';
import type { AppThunk } from '~/state/core/rootState';
import { showToast, TOAST_ICON_TICK, TOAST_ICON_WARNING } from '~/state/navigation/toastSlice';

interface RefusalBody {
  readonly old_password?: readonly string[];
  readonly password?: readonly string[];
  readonly error?: string;
  readonly error_description?: string;
}

async function readRefusal(error: unknown): Promise<RefusalBody> {
  if (!APIError.is(error)) return {};
  const body = await error.json().catch(() => null);
  return (body ?? {}) as RefusalBody;
}

function describeRefusal(refusal: RefusalBody): readonly string[] {
  if (refusal.old_password?.[0] === 'old password does not match') {
    return [translate('Invalid current password.'), translate('Please try again.')];
  }
  if (
    refusal.password?.[0] === 'password does not match' ||
    refusal.error_description === 'Invalid credentials given.'
  ) {
    return [translate('Invalid password.'), translate('Please try again.')];
  }
  if (refusal.error === 'Account email already exists.') {
    return [translate('This email address is already in use.')];
  }
  return [translate('Something went wrong.'), translate('Please try again.')];
}

/** Tells why a change of the account was refused. A title can say whom it was about. */
export function showAccountUpdateError(error: unknown, title = ''): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(showToast(describeRefusal(await readRefusal(error)), TOAST_ICON_WARNING, title));
  };
}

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
  return showSuccess(OpenToastNames.Security2FASuccess, ToastPageNames.AccountSecuritySettings);
}
