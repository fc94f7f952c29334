/*
 * Translates the service's answers about verification codes into a partial state and, where a lock
 * begins, its length in seconds. It changes no state itself. Successful and refused sendings share
 * the reading of waits and locks, while refused sendings and checks share the reading of the error
 * body. A failure that is no APIError is reported, and whatever isn't recognised ends in the
 * general banner.
 */
import { APIError } from '~/api/errors';
import type { ThrottlePayload } from '~/api/payloads/account';
import { reportError } from '~/platform/report';
import type { VerificationMessage } from './verificationMessages';
import type { VerificationState, VerificationTarget } from './verificationSlice';

const DEFAULT_RESEND_SECONDS = 35;
const SEND_LOCK_SECONDS = 4 * 60 * 60;
const CHECK_LOCK_SECONDS = 60;

const SEND_REFUSALS: readonly unknown[] = [
  'sms_send_throttled',
  'verification_code_send_throttled',
];

/**
 * Compared as whole sentences, so any other wording leads to the general banner instead of a field
 * error.
 */
const CODE_MISTAKES = new Map<unknown, VerificationMessage>([
  ['Length must be 6.', 'codeFieldLength'],
  [
    'One or more of the choices you made was not in: 0, 1, 2, 3, 4, 5, 6, 7, 8, 9.',
    'codeFieldNumericOnly',
  ],
]);

/** What an answer of the service changes for the parent, and when the lock ends that it began. */
export interface VerificationOutcome {
  readonly change: Partial<VerificationState>;
  readonly lockSeconds?: number;
}

interface Refusal extends ThrottlePayload {
  readonly code?: unknown;
  readonly detail?: unknown;
  readonly error?: unknown;
  readonly details?: { readonly code?: unknown } | null;
}

interface Wait {
  readonly isLock: boolean;
  readonly seconds: number;
}

const UNAVAILABLE: VerificationOutcome = { change: { errorBanner: 'bannerGenericError' } };

function refuseCode(codeFieldError: VerificationMessage): VerificationOutcome {
  return { change: { codeFieldError } };
}

/**
 * Gives null when no usable wait is named. Seconds are rounded down, and anything but a finite
 * number counts as 0: a cooldown of 0.5 is therefore no wait, while a lock without seconds lasts
 * the full 14400.
 */
function parseWait({ step, retry_after_seconds }: ThrottlePayload): Wait | null {
  const seconds = Number.isFinite(retry_after_seconds)
    ? Math.floor(Number(retry_after_seconds))
    : 0;
  if (step === 'locked_4h')
    return { isLock: true, seconds: seconds > 0 ? seconds : SEND_LOCK_SECONDS };
  const isCooldown = step === 'cooldown_30s' || step === 'cooldown_60s';
  return isCooldown && seconds > 0 ? { isLock: false, seconds } : null;
}

/** Text messages stay locked for hours, whereas an e-mail may be tried again at any time. */
function lockSending(target: VerificationTarget, { seconds }: Wait): VerificationOutcome {
  const isSendLocked = target === 'recoveryPhone';
  // The countdown is cleared, since the lock takes its place. The length is returned for e-mails
  // too, although sending stays open there.
  return { change: { secondsLeft: 0, isSendLocked }, lockSeconds: seconds };
}

export function readSendAnswer(
  target: VerificationTarget,
  answer: ThrottlePayload | null,
): VerificationOutcome {
  // Spreading turns an empty answer, null, into an object without fields, which names no wait.
  const wait = parseWait({ ...answer });
  if (wait?.isLock && target === 'recoveryPhone') return lockSending(target, wait);
  // A lock that reaches this line concerns e-mails and is passed over: the code did go out, so the
  // usual 35 seconds apply.
  const secondsLeft = wait && !wait.isLock ? wait.seconds : DEFAULT_RESEND_SECONDS;
  return { change: { secondsLeft, isSendLocked: false } };
}

async function readRefusal(error: APIError): Promise<Refusal> {
  // A body that isn't JSON becomes an empty refusal, so the status alone decides.
  const body = await error.json().catch(() => null);
  return { ...(body as Refusal | null) };
}

function readMissingCode({ detail }: Refusal): VerificationOutcome {
  return refuseCode(detail === 'expired' ? 'codeExpired' : 'codeInvalid');
}

export async function readSendFailure(
  target: VerificationTarget,
  error: unknown,
): Promise<VerificationOutcome> {
  if (!APIError.is(error)) {
    reportError(error);
    return UNAVAILABLE;
  }
  const refusal = await readRefusal(error);
  if (error.status === 404) return readMissingCode(refusal);
  const isThrottled = error.status === 429 && SEND_REFUSALS.includes(refusal.code);
  // A throttled refusal without a usable wait is treated like an unknown one, as there is no time
  // to show.
  const wait = isThrottled ? parseWait(refusal) : null;
  if (!wait) return UNAVAILABLE;
  // Coming too early is no error for the parent: the countdown simply takes over the seconds
  // named, without a banner.
  if (!wait.isLock) return { change: { secondsLeft: wait.seconds, isSendLocked: false } };
  const { change, lockSeconds } = lockSending(target, wait);
  return { change: { ...change, errorBanner: 'bannerSendLocked' }, lockSeconds };
}

export async function readCheckFailure(error: unknown): Promise<VerificationOutcome> {
  if (!APIError.is(error)) {
    reportError(error);
    return UNAVAILABLE;
  }
  // Decided by the status alone, before the body is read. The lock lasts 60 seconds whatever the
  // service says.
  if (error.status === 429) {
    const change = { codeFieldError: 'codeInvalid', isCheckLocked: true } as const;
    return { change, lockSeconds: CHECK_LOCK_SECONDS };
  }
  const refusal = await readRefusal(error);
  if (error.status === 404) return readMissingCode(refusal);
  const isMistake = error.status === 400 && refusal.error === 'validation_error';
  // Without details, or with a list in their place, the lookup finds nothing and the general
  // banner follows.
  const mistake = isMistake && CODE_MISTAKES.get(refusal.details?.code);
  return mistake ? refuseCode(mistake) : UNAVAILABLE;
}
