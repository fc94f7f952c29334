import { api } from '~/api/client';
import type { VerificationCodeBody } from '~/api/payloads/account';
import { serviceNow } from '~/config/dates/serviceClock';
import type { AccountRecord } from '~/state/account/accountRecord';
import { getAccount, isFetchingAccount } from '~/state/account/accountSelectors';
import { receiveAccount } from '~/state/account/accountSlice';
import { fetchAccount } from '~/state/account/accountThunks';
import type { AppThunk } from '~/state/core/rootState';
import { handleApiError } from '~/state/navigation/toasts/apiErrorToastThunks';
import { hasAuthTokens } from '~/state/session/appSelectors';
import {
  readCheckFailure,
  readSendAnswer,
  readSendFailure,
  type VerificationOutcome,
} from './verificationAnswers';
import { getVerification } from './verificationSelectors';
import {
  codeAccepted,
  codeNotSent,
  codeRefused,
  codeSent,
  requestCode,
  requestCodeCheck,
  setSecondsLeft,
  updateVerification,
  type VerificationTarget,
} from './verificationSlice';

const REQUESTS: Readonly<Record<VerificationTarget, VerificationCodeBody>> = {
  security2FA: { channel: 'email', purpose: 'enable_2fa' },
  recoveryPhone: { channel: 'sms', purpose: 'set_account_recovery' },
};

/** What an accepted code makes of the account. */
const PROVEN: Readonly<Record<VerificationTarget, Partial<AccountRecord>>> = {
  security2FA: { twoFactorAuthEnabled: true, validated: true },
  recoveryPhone: { telephoneValidated: true },
};

const timers = new Map<string, ReturnType<typeof setTimeout>>();

/** Takes the place of the timer that had this name before. */
function startTimer(name: string, seconds: number, run: () => void): void {
  clearTimeout(timers.get(name));
  timers.set(name, setTimeout(run, seconds * 1000));
}

/** Goes by the clock: a phone stops its timers while the parent reads the code in another app. */
function startCountdown(target: VerificationTarget): AppThunk {
  return (dispatch, getState) => {
    const readSeconds = () => getVerification(getState(), target).secondsLeft;
    const end = serviceNow() + readSeconds() * 1000;
    const tick = () => {
      const byClock = Math.ceil((end - serviceNow()) / 1000);
      const secondsLeft = Math.max(0, Math.min(byClock, readSeconds() - 1));
      dispatch(setSecondsLeft(target, { secondsLeft }));
      if (secondsLeft > 0) startTimer(`${target} countdown`, 1, tick);
    };
    startTimer(`${target} countdown`, 1, tick);
  };
}

/** Each lock, and the message that it ends with. */
const LOCK_MESSAGES = { isSendLocked: 'errorBanner', isCheckLocked: 'codeFieldError' } as const;

function endLockLater(
  target: VerificationTarget,
  lock: keyof typeof LOCK_MESSAGES,
  seconds: number,
): AppThunk {
  return (dispatch, getState) =>
    startTimer(`${target} ${lock}`, seconds, () => {
      if (!getVerification(getState(), target)[lock]) return;
      dispatch(updateVerification(target, { [lock]: false, [LOCK_MESSAGES[lock]]: null }));
    });
}

/** Asks the service for a code; one request at a time. */
export function sendVerificationCode(target: VerificationTarget): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { code, isSending } = getVerification(getState(), target);
    if (isSending) return;
    dispatch(requestCode(target, { code: code === 'sent' ? 'sent' : 'owed' }));
    let outcome: VerificationOutcome;
    try {
      outcome = readSendAnswer(target, await api.twoFactorAuthSend.post(REQUESTS[target]));
      dispatch(codeSent(target, outcome.change));
    } catch (error) {
      outcome = await readSendFailure(target, error);
      // Whoever has to wait got one just now, though it may have gone to an older address or number.
      const isJustSent = code === 'unknown' && outcome.change.secondsLeft;
      dispatch(codeNotSent(target, { ...outcome.change, ...(isJustSent && { code: 'sent' }) }));
    }
    const { change, lockSeconds = 0 } = outcome;
    if (change.secondsLeft) dispatch(startCountdown(target));
    if (change.isSendLocked) dispatch(endLockLater(target, 'isSendLocked', lockSeconds));
  };
}

/** For a screen that opens: sends a code, unless the last one was sent a moment ago. */
export function initializeVerification(target: VerificationTarget): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { secondsLeft, isSendLocked } = getVerification(getState(), target);
    if (secondsLeft === 0 && !isSendLocked) await dispatch(sendVerificationCode(target));
  };
}

/**
 * Resolves true once the service has accepted the code. That is final, since no code is taken twice:
 * the account shows it at once, whether or not it can be loaded anew.
 */
export function submitVerificationCode(
  target: VerificationTarget,
  code: string,
): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    if (getVerification(getState(), target).isChecking) return false;
    dispatch(requestCodeCheck(target));
    try {
      await api.twoFactorAuthValidate.post({ ...REQUESTS[target], code });
    } catch (error) {
      const { change, lockSeconds } = await readCheckFailure(error);
      // The screen may have closed meanwhile, and another code be asked for in the next one.
      if (!getVerification(getState(), target).isChecking) return false;
      dispatch(codeRefused(target, change));
      if (lockSeconds) dispatch(endLockLater(target, 'isCheckLocked', lockSeconds));
      return false;
    }
    dispatch(codeAccepted(target));
    dispatch(receiveAccount({ ...getAccount(getState()), ...PROVEN[target] }));
    dispatch(fetchAccount()).catch(() => undefined);
    return true;
  };
}

/** Does nothing once the parent is signed out: that closes the drawer, which asks for this, too. */
export function refreshAccountIfIdle(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    if (isFetchingAccount(getState()) || !hasAuthTokens(getState())) return;
    await dispatch(fetchAccount()).catch((error) => dispatch(handleApiError(error)));
  };
}
