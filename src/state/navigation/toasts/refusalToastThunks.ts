import { APIError } from '~/api/errors';
import { translate } from '~/config/translate';
import type { AppThunk } from '~/state/core/rootState';
import { showToast, TOAST_ICON_WARNING } from './toastSlice';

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

/** Tells why the service refused a change. A title can say whom it was about. */
export function showRefusal(error: unknown, title = ''): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(showToast(describeRefusal(await readRefusal(error)), TOAST_ICON_WARNING, title));
  };
}
