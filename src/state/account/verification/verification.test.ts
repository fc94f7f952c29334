/*
 * Runs the verification thunks against a test service whose answers each case can set, and
 * compares what the parent would see: banner, field error, seconds left and locks. Two tables go
 * through the answers to sending a code and to checking one. The cases after them follow the
 * countdown, the end of the locks, the state of the code and its acceptance. Fake timers move the
 * clock as well as the countdown, so hours pass at once.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { json } from '~/api/testService';
import { getAccount } from '~/state/account/accountSelectors';
import { createTestStore } from '~/state/core/testStore';
import { describeVerification } from './verificationMessages';
import { getVerification, getVerificationBanner } from './verificationSelectors';
import { updateVerification, type VerificationTarget } from './verificationSlice';
import {
  initializeVerification,
  sendVerificationCode,
  submitVerificationCode,
} from './verificationThunks';

const SEND = 'POST v2/accounts/own/verification-code/send';
const CHECK = 'POST v2/accounts/own/verification-code/validate';
const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

const LOCKED = "You've reached the maximum number of attempts. Try again later.";
const TOO_MANY_CHECKS =
  "You've reached the maximum number of attempts. Try again in 1 minute or choose another method.";
const UNAVAILABLE = 'Verification code is temporarily unavailable. Try again later.';
const INVALID = 'Invalid code. Try again';
const EXPIRED = 'Code expired. Try again';

let send: () => Response;
let check: () => Response;

function createStore() {
  // The routes call send and check anew for each request, so a case can change the answer after
  // the store has been made.
  const { store, callsMade } = createTestStore({ [SEND]: () => send(), [CHECK]: () => check() });
  /** What the parent sees. */
  const read = (target: VerificationTarget) => {
    const banner = getVerificationBanner(store.getState(), target);
    // The fields that aren't named here, such as code, land in locks and go no further, so toEqual
    // compares exactly the five below.
    const { codeFieldError, secondsLeft, ...locks } = getVerification(store.getState(), target);
    return {
      banner: banner && describeVerification(banner),
      field: codeFieldError && describeVerification(codeFieldError),
      seconds: secondsLeft,
      isSendLocked: locks.isSendLocked,
      isCheckLocked: locks.isCheckLocked,
    };
  };
  return { ...store, callsMade, read };
}

/**
 * Nothing is told and nothing is locked. Cases spread their expectation over this, so a field they
 * don't name has to stay quiet too.
 */
const QUIET = { banner: null, field: null, seconds: 0, isSendLocked: false, isCheckLocked: false };

beforeEach(() => {
  vi.useFakeTimers();
  send = () => json({});
  check = () => new Response(null, { status: 204 });
});

afterEach(async () => {
  // Plays out a countdown or lock that a case has left running, while the timers are still the
  // fake ones.
  await vi.runAllTimersAsync();
  vi.useRealTimers();
});

const cooldown = (seconds: number) => ({ step: 'cooldown_60s', retry_after_seconds: seconds });
const lock = { step: 'locked_4h' };
/**
 * The code is what makes a 429 count as throttling. The row with another refusal sends the same
 * lock without it and gets the general banner.
 */
const throttled = (body: object) =>
  json({ code: 'verification_code_send_throttled', ...body }, 429);
const throttledSms = (body: object) => json({ code: 'sms_send_throttled', ...body }, 429);

// Each row names the target, the answer and what differs from QUIET. A wait of 42.9 is cut to 42,
// whereas 0.5 becomes 0, which is no wait, so the usual 35 applies. A lock in a successful answer
// leaves e-mails at 35 seconds but locks text messages; in a refusal it brings the banner for
// both.
it.each<[string, VerificationTarget, () => Response, object]>([
  ['no wait is named', 'security2FA', () => json({}), { seconds: 35 }],
  [
    'the answer is empty',
    'security2FA',
    () => new Response(null, { status: 204 }),
    { seconds: 35 },
  ],
  ['a wait is named', 'security2FA', () => json(cooldown(42.9)), { seconds: 42 }],
  ['the wait is too short', 'security2FA', () => json(cooldown(0.5)), { seconds: 35 }],
  ['it was the last e-mail', 'security2FA', () => json(lock), { seconds: 35 }],
  ['it was the last text message', 'recoveryPhone', () => json(lock), { isSendLocked: true }],
  ['it comes too early', 'security2FA', () => throttled(cooldown(12)), { seconds: 12 }],
  ['e-mails are locked', 'security2FA', () => throttled(lock), { banner: LOCKED }],
  [
    'text messages are locked',
    'recoveryPhone',
    () => throttledSms(lock),
    { banner: LOCKED, isSendLocked: true },
  ],
  ['no wait is told', 'recoveryPhone', () => throttledSms({}), { banner: UNAVAILABLE }],
  ['the refusal is another one', 'security2FA', () => json(lock, 429), { banner: UNAVAILABLE }],
  ['the code expired', 'security2FA', () => json({ detail: 'expired' }, 404), { field: EXPIRED }],
  ['there is no code', 'security2FA', () => json({}, 404), { field: INVALID }],
  ['the request is wrong', 'security2FA', () => json({}, 400), { banner: UNAVAILABLE }],
  [
    'the service fails',
    'recoveryPhone',
    () => new Response('Oh', { status: 500 }),
    { banner: UNAVAILABLE },
  ],
  ['there is no connection', 'security2FA', () => Response.error(), { banner: UNAVAILABLE }],
])('a code is asked for: %s', async (_case, target, answer, told) => {
  const { dispatch, read } = createStore();
  send = answer;
  await dispatch(sendVerificationCode(target));
  expect(read(target)).toEqual({ ...QUIET, ...told });
});

/**
 * Both the error and the place of the sentence, details.code, must fit for a mistake to be
 * recognised.
 */
const mistake = (code: string) => json({ error: 'validation_error', details: { code } }, 400);
/**
 * Has to equal the key in verificationAnswers letter for letter.
 */
const NOT_DIGITS = 'One or more of the choices you made was not in: 0, 1, 2, 3, 4, 5, 6, 7, 8, 9.';

// Each of these answers makes the thunk resolve to false instead of rejecting. The row with a list
// in details holds a known sentence in the wrong place, so it ends in the general banner. Too many
// attempts are the one case that shows a banner and a field error together.
it.each<[string, () => Response, object]>([
  ['wrong', () => json({ detail: 'not_found' }, 404), { field: INVALID }],
  ['too old', () => json({ detail: 'expired' }, 404), { field: EXPIRED }],
  ['too short', () => mistake('Length must be 6.'), { field: 'The code must be 6 digits.' }],
  ['no number', () => mistake(NOT_DIGITS), { field: 'The code must contain only numbers.' }],
  ['refused without a reason', () => mistake('?'), { banner: UNAVAILABLE }],
  [
    'refused in another way',
    () => json({ details: ['Length must be 6.'] }, 400),
    { banner: UNAVAILABLE },
  ],
  [
    'one of too many',
    () => json({}, 429),
    { banner: TOO_MANY_CHECKS, field: INVALID, isCheckLocked: true },
  ],
  ['not checked', () => json({}, 503), { banner: UNAVAILABLE }],
])('a code is %s', async (_case, answer, told) => {
  const { dispatch, read } = createStore();
  check = answer;
  expect(await dispatch(submitVerificationCode('security2FA', '123456'))).toBe(false);
  expect(read('security2FA')).toEqual({ ...QUIET, ...told });
});

it('counts down by the clock, and offers a new code only at the end', async () => {
  const { dispatch, read, callsMade } = createStore();
  // Sends the first code. The empty answer names no wait, so the countdown begins at 35.
  await dispatch(initializeVerification('security2FA'));
  await vi.advanceTimersByTimeAsync(5000);
  expect(read('security2FA').seconds).toBe(30);
  // The parent was in their mail program, and the phone had stopped this app.
  vi.setSystemTime(Date.now() + 20_000);
  // Now 26 of the 35 seconds are over: 5 run, 20 jumped and 1 run. Counting ticks instead of
  // reading the clock would give 29.
  await vi.advanceTimersByTimeAsync(1000);
  expect(read('security2FA').seconds).toBe(9);
  // With 9 seconds left, this must not send another code.
  await dispatch(initializeVerification('security2FA'));
  expect(callsMade()).toEqual([SEND]);

  await vi.advanceTimersByTimeAsync(9000);
  expect(read('security2FA').seconds).toBe(0);
  await dispatch(initializeVerification('security2FA'));
  expect(callsMade()).toEqual([SEND, SEND]);
});

it('keeps each lock to its own way of sending, until it ends', async () => {
  const { dispatch, read } = createStore();
  // Locks text messages for four hours, whereas the 429 below locks the checking of the e-mailed
  // code for a minute.
  send = () => throttledSms(lock);
  await dispatch(sendVerificationCode('recoveryPhone'));
  check = () => json({}, 429);
  await dispatch(submitVerificationCode('security2FA', '123456'));
  send = () => json({});
  await dispatch(sendVerificationCode('security2FA'));
  expect(read('recoveryPhone')).toMatchObject({ isSendLocked: true, isCheckLocked: false });
  // A new code doesn't help while none is checked.
  expect(read('security2FA')).toMatchObject({ banner: TOO_MANY_CHECKS, isCheckLocked: true });

  // Ends the check lock of 60 seconds. The 35 seconds after the last sending are over by then as
  // well, so nothing remains.
  await vi.advanceTimersByTimeAsync(MINUTE);
  expect(read('security2FA')).toEqual(QUIET);
  // The lock on text messages lasts 14400 seconds, of which 60 have passed, so four more hours go
  // beyond its end.
  await vi.advanceTimersByTimeAsync(4 * HOUR);
  expect(read('recoveryPhone')).toEqual(QUIET);
});

it('knows whether a code is on its way to the parent', async () => {
  const { dispatch, getState } = createStore();
  const ask = async (answer: Response) => {
    send = () => answer;
    await dispatch(sendVerificationCode('recoveryPhone'));
    return getVerification(getState(), 'recoveryPhone').code;
  };
  // Being asked to wait means that an earlier code is under way, unless the state says that one is
  // still owed.
  expect(await ask(throttledSms(cooldown(12)))).toBe('sent');
  dispatch(updateVerification('recoveryPhone', { code: 'owed' }));
  expect(await ask(throttledSms(cooldown(12)))).toBe('owed');
  // Neither a wait nor a failure settles an owed code; the successful sending below does.
  expect(await ask(json({}, 500))).toBe('owed');
  expect(await ask(json({}))).toBe('sent');
  // A later failure doesn't undo that a code was sent before.
  expect(await ask(json({}, 500))).toBe('sent');
});

it('takes an accepted code as final, even when the account cannot be loaded anew', async () => {
  const { dispatch, read, getState, callsMade } = createStore();
  await dispatch(sendVerificationCode('security2FA'));
  expect(await dispatch(submitVerificationCode('security2FA', '123456'))).toBe(true);
  await vi.advanceTimersByTimeAsync(1000);
  // createStore names answers for sending and checking alone, so the flags below have to hold
  // without a loaded account.
  expect(callsMade()).toContain('GET v1/accounts/me');
  expect(getAccount(getState())).toMatchObject({ twoFactorAuthEnabled: true, validated: true });
  // Only one of the 35 seconds since the sending has passed, so the accepted code has cleared the
  // countdown too.
  expect(read('security2FA')).toEqual(QUIET);
});
