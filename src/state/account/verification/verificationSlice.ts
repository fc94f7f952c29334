import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import type { VerificationMessage } from './verificationMessages';

/** What a code proves: the parent's e-mail address or their phone. Neither knows of the other. */
export type VerificationTarget = 'security2FA' | 'recoveryPhone';

export interface VerificationState {
  readonly isSending: boolean;
  readonly isChecking: boolean;
  readonly errorBanner: VerificationMessage | null;
  readonly codeFieldError: VerificationMessage | null;
  /** Until another code can be asked for. */
  readonly secondsLeft: number;
  /**
   * Whether a code has gone to the address or number. It is owed where one was asked for or is needed,
   * and none has gone yet.
   */
  readonly code: 'unknown' | 'owed' | 'sent';
  /** The address or number takes the place of a proven one, and has yet to be proven itself. */
  readonly isReplacement: boolean;
  /** No more text messages for some hours. */
  readonly isSendLocked: boolean;
  /** No code is checked for a minute. */
  readonly isCheckLocked: boolean;
}

export type Security2FAState = Readonly<Record<VerificationTarget, VerificationState>>;

const NO_MESSAGES = { errorBanner: null, codeFieldError: null } as const;

const NEW_VERIFICATION: VerificationState = {
  ...NO_MESSAGES,
  isSending: false,
  isChecking: false,
  secondsLeft: 0,
  code: 'unknown',
  isReplacement: false,
  isSendLocked: false,
  isCheckLocked: false,
};

/** An action that changes some fields of one verification, these always in the same way. */
function verificationAction(type: string, fixed: Partial<VerificationState> = {}) {
  return createAction(
    type,
    (target: VerificationTarget, fields: Partial<VerificationState> = {}) => ({
      payload: { target, change: { ...fields, ...fixed } },
    }),
  );
}

export const requestCode = verificationAction('SECURITY_2FA_SEND_REQUEST', {
  ...NO_MESSAGES,
  isSending: true,
});
export const codeSent = verificationAction('SECURITY_2FA_SEND_SUCCESS', {
  isSending: false,
  code: 'sent',
});
export const codeNotSent = verificationAction('SECURITY_2FA_SEND_ERROR', { isSending: false });
export const requestCodeCheck = verificationAction('SECURITY_2FA_VALIDATE_REQUEST', {
  ...NO_MESSAGES,
  isChecking: true,
});
export const codeRefused = verificationAction('SECURITY_2FA_VALIDATE_ERROR', { isChecking: false });
/** Nothing is left of a code that was accepted. */
export const codeAccepted = verificationAction('SECURITY_2FA_VALIDATE_SUCCESS', {
  ...NEW_VERIFICATION,
  code: 'sent',
});
export const setSecondsLeft = verificationAction('SECURITY_2FA_SET_SECONDS_LEFT');
export const updateVerification = verificationAction('SECURITY_2FA_APPLY_UI_FEEDBACK');
/** For a screen that closes. What the service makes the parent wait for goes on. */
export const resetExceptTimer = verificationAction('SECURITY_2FA_RESET_EXCEPT_TIMER', {
  ...NO_MESSAGES,
  isChecking: false,
});

const defaultState: Security2FAState = {
  security2FA: NEW_VERIFICATION,
  recoveryPhone: NEW_VERIFICATION,
};

export const security2FAReducer = createReducer(defaultState, (builder) => {
  for (const action of [
    requestCode,
    codeSent,
    codeNotSent,
    requestCodeCheck,
    codeRefused,
    codeAccepted,
    setSecondsLeft,
    updateVerification,
    resetExceptTimer,
  ]) {
    builder.addCase(action, (state, { payload: { target, change } }) => ({
      ...state,
      [target]: { ...state[target], ...change },
    }));
  }
});
