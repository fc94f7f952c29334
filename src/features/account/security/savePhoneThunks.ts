import { getAccount } from '~/state/account/accountSelectors';
import { receiveAccount } from '~/state/account/accountSlice';
import { fetchAccount } from '~/state/account/accountThunks';
import { updateAccount } from '~/state/account/saveAccountThunks';
import { updateVerification } from '~/state/account/verification/verificationSlice';
import { sendVerificationCode } from '~/state/account/verification/verificationThunks';
import type { AppThunk } from '~/state/core/rootState';

/**
 * Resolves true once the number is the account's. Then a code is on its way to it; where none can be
 * sent, the page that asks for the code says why.
 */
export function savePhoneAndSendCode(
  telephone: string,
  options?: Parameters<typeof updateAccount>[1],
): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    const before = getAccount(getState());
    if (telephone !== before.telephone) {
      try {
        await dispatch(updateAccount({ telephone }, options));
      } catch {
        return false;
      }
      // A new number is not verified any more, also while the service doesn't tell.
      dispatch(receiveAccount({ ...getAccount(getState()), telephoneValidated: false }));
      dispatch(fetchAccount()).catch(() => undefined);
      dispatch(updateVerification('recoveryPhone', { code: 'owed' }));
      if (before.telephoneValidated) {
        dispatch(updateVerification('recoveryPhone', { isReplacement: true }));
      }
    }
    void dispatch(sendVerificationCode('recoveryPhone'));
    return true;
  };
}
