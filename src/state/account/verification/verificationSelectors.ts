import {
  isAccountValidated,
  isTelephoneValidated,
  isTwoFactorAuthEnabled,
} from '~/state/account/accountSelectors';
import type { RootState } from '~/state/core/rootState';
import type { VerificationMessage } from './verificationMessages';
import type { VerificationState, VerificationTarget } from './verificationSlice';

export function getVerification(state: RootState, target: VerificationTarget): VerificationState {
  return state.security2FA[target];
}

/** While no code is checked, or none can come, that explains why; whatever else happens meanwhile. */
export function getVerificationBanner(
  state: RootState,
  target: VerificationTarget,
): VerificationMessage | null {
  const { errorBanner, isCheckLocked, isSendLocked, code } = getVerification(state, target);
  if (errorBanner) return errorBanner;
  if (isCheckLocked) return 'bannerValidateThrottle';
  return isSendLocked && code === 'owed' ? 'bannerSendLocked' : null;
}

/** Signing in asks for a code that is sent to the parent's e-mail address. */
export function isTwoFactorReady(state: RootState): boolean {
  return isTwoFactorAuthEnabled(state) && isAccountValidated(state);
}

/** Only a parent with a verified e-mail address can add a phone. */
export function getPhoneRowPresentation(state: RootState): 'complete' | 'openable' | 'blocked' {
  if (isTelephoneValidated(state)) return 'complete';
  return isAccountValidated(state) ? 'openable' : 'blocked';
}
