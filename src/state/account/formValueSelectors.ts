/*
 * Reads the values of two forms from the store. The verification code comes out as text whichever
 * type the field holds: 1234 gives '1234', a missing value gives ''.
 */
import { FORM_NAME } from '~/config/screens/sections';
import { getFormValueSelector, type FormValues } from '~/state/core/formSlice';
import type { RootState } from '~/state/core/rootState';

export function getEditPasswordFormValues(state: RootState): FormValues | undefined {
  return getFormValueSelector(FORM_NAME.editPassword)(state);
}

export function getRecoveryPhoneVerificationCode(state: RootState): string {
  const code = getFormValueSelector(FORM_NAME.recoveryPhoneVerification)(state, 'code');
  return typeof code === 'string' || typeof code === 'number' ? String(code) : '';
}
