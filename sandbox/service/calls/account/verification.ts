import { randomInt } from 'node:crypto';
import type {
  ThrottlePayload,
  VerificationBody,
  VerificationCodeBody,
} from '~/api/payloads/account';
import { checkedBody, oneOf, refuseField, shape, text } from '../../checks';
import type { Family } from '../../family/makeFamily';
import { HOUR, MINUTE, serviceTime } from '../../family/times';
import { json, noContent } from '../../http';
import { deliver, type SentMessage } from '../../messages';
import { route, type Route } from '../../routes';
import { authorized } from '../authorized';

const CODE_LENGTH = 6;
const CODE_LIFE = 10 * MINUTE;
const LOCK = 4 * HOUR;
const MAX_SENT = 4;
const MAX_WRONG = 5;

/** What has happened on one channel. */
export interface Verification {
  /** When codes were sent, within the time that counts. */
  sent: number[];
  /** When wrong codes came, within the last minute. */
  wrong: number[];
  /** The last code and whom it was sent to, until it is used. */
  code?: { digits: string; to: string };
}

function verificationOf({ verifications }: Family, channel: string): Verification {
  const known = verifications.get(channel) ?? { sent: [], wrong: [] };
  verifications.set(channel, known);
  return known;
}

function addressOf({ account }: Family, channel: string): string {
  return channel === 'sms' ? account.telephone : account.email;
}

function sendCode(family: Family, channel: SentMessage['channel'], now: number): void {
  const verification = verificationOf(family, channel);
  const digits = String(randomInt(10 ** CODE_LENGTH)).padStart(CODE_LENGTH, '0');
  const to = addressOf(family, channel);
  verification.sent = [...verification.sent.filter((time) => now - time < LOCK), now];
  verification.code = { digits, to };
  deliver(family, {
    channel,
    to,
    subject: 'Your verification code',
    text: `${digits} is your Brevanta code. It is valid for ${CODE_LIFE / MINUTE} minutes.`,
    sentAt: now,
  });
}

/** How long nobody can ask for another code. It grows with each one. */
function getWait({ sent }: Verification, now: number): Required<ThrottlePayload> | null {
  const last = sent.at(-1);
  if (last === undefined) return null;
  const [step, length] =
    sent.length >= MAX_SENT
      ? (['locked_4h', LOCK] as const)
      : sent.length === 1
        ? (['cooldown_30s', MINUTE / 2] as const)
        : (['cooldown_60s', MINUTE] as const);
  const left = last + length - now;
  return left > 0 ? { step, retry_after_seconds: Math.ceil(left / 1000) } : null;
}

/** What a right code proves, by what it was asked for. */
function confirm({ account }: Family, purpose: string, now: number): void {
  const time = serviceTime(now).replace('T', ' ');
  if (purpose === 'enable_2fa') {
    account.email_auth_validated = true;
    account.two_factor_auth_enabled = true;
    account.two_factor_auth_enabled_at ??= time;
  } else {
    account.telephone_validated = true;
    account.account_recovery_enabled_at = time;
  }
}

const channel = oneOf('email', 'sms');
const purpose = oneOf('enable_2fa', 'set_account_recovery');

const CODE = 'v2/accounts/:accountUid/verification-code';

export const verificationRoutes: readonly Route[] = [
  route(
    `POST ${CODE}/send`,
    authorized((call, { family, now }) => {
      const body = checkedBody<VerificationCodeBody>(
        call,
        shape<VerificationCodeBody>({ channel, purpose }),
      );
      const isSms = body.channel === 'sms';
      if (isSms && !family.account.telephone) refuseField('channel', 'the account has no phone');
      const verification = verificationOf(family, body.channel);
      const wait = getWait(verification, now());
      if (wait) {
        const code = isSms ? 'sms_send_throttled' : 'verification_code_send_throttled';
        return json({ code, ...wait }, 429);
      }
      sendCode(family, isSms ? 'sms' : 'email', now());
      return json(getWait(verification, now()));
    }),
  ),
  route(
    `POST ${CODE}/validate`,
    authorized((call, { family, now }) => {
      const body = checkedBody<VerificationBody>(
        call,
        shape<VerificationBody>({ channel, purpose, code: text }),
      );
      const refuseCode = (reason: string) =>
        json({ error: 'validation_error', details: { code: reason } }, 400);
      if (body.code.length !== CODE_LENGTH) return refuseCode('Length must be 6.');
      if (/\D/.test(body.code)) {
        const digits = Array.from({ length: 10 }, (_, digit) => digit).join(', ');
        return refuseCode(`One or more of the choices you made was not in: ${digits}.`);
      }

      const verification = verificationOf(family, body.channel);
      verification.wrong = verification.wrong.filter((time) => now() - time < MINUTE);
      if (verification.wrong.length >= MAX_WRONG) {
        return json({ code: 'verification_code_validate_throttled' }, 429);
      }
      const sentAt = verification.sent.at(-1);
      if (sentAt !== undefined && now() - sentAt >= CODE_LIFE) {
        return json({ detail: 'expired' }, 404);
      }
      // A code proves only the address or number that it went to.
      const { digits, to } = { ...verification.code };
      if (digits !== body.code || to !== addressOf(family, body.channel)) {
        verification.wrong.push(now());
        return json({ detail: 'not_found' }, 404);
      }
      family.verifications.set(body.channel, { sent: verification.sent, wrong: [] });
      confirm(family, body.purpose, now());
      return noContent();
    }),
  ),
];
