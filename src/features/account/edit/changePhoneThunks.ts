import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { savePhoneAndSendCode } from '~/features/account/security/savePhoneThunks';
import { getAccount } from '~/state/account/accountSelectors';
import { fetchAccount } from '~/state/account/accountThunks';
import { showPhoneUpdatedToast } from '~/state/account/accountToastThunks';
import { getVerification } from '~/state/account/verification/verificationSelectors';
import { updateVerification } from '~/state/account/verification/verificationSlice';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { saveAccountChange } from './changeAndCloseThunks';

/** Who can regain the account by phone must not lose that by a slip of the finger, nor by mending it. */
function needsPhoneCode(state: RootState, telephone: string): boolean {
  const account = getAccount(state);
  const needsCode = account.telephoneValidated
    ? account.telephone.trim() !== telephone
    : getVerification(state, 'recoveryPhone').isReplacement;
  return FEATURE_FLAG_REGISTRY.tmp2FactorAuthSettings.isEnabled() && account.validated && needsCode;
}

/** Resolves true when the parent has to confirm the number with a code. Else the drawer closes. */
export function changePhone(telephone: string): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    if (needsPhoneCode(getState(), telephone)) return dispatch(savePhoneAndSendCode(telephone));
    const isNew = getAccount(getState()).telephone !== telephone;
    if (!(await dispatch(saveAccountChange({ telephone }, showPhoneUpdatedToast)))) return false;
    if (isNew) dispatch(updateVerification('recoveryPhone', { code: 'owed' }));
    dispatch(fetchAccount()).catch(() => undefined);
    return false;
  };
}
