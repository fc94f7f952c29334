/*
 * Checks how the sandbox service treats a parent's requests: two-factor codes, invitations to the
 * family, rules and pauses. Before each test a new client is made with 16:10 on 18 March 2026 as
 * its time, and the first profile it lists becomes `child`. Time passes only by `setClock`, so the
 * moments within a test build on one another and their order matters. Requests whose refusal is of
 * interest go through `answerOf`, and paths under `sandbox/` set up what a parent could not do by
 * request.
 */
import { beforeEach, expect, it } from 'vitest';
import type { AccountPayload, InvitationPayload } from '~/api/payloads/account';
import type { ItemsPayload } from '~/api/payloads/lists';
import type { ProfilePayload } from '~/api/payloads/profiles';
import type { SentMessage } from '../messages';
import { createTestClient } from '../testClient';

let client: Awaited<ReturnType<typeof createTestClient>>;
let child: ProfilePayload;

beforeEach(async () => {
  client = await createTestClient('2026-03-18T16:10:00Z');
  [child] = await client.get<[ProfilePayload]>('v1/~/profiles');
});

/**
 * The body is read as text first because an answer such as the 204 for a right code has none, and
 * parsing an empty text as JSON would throw. Such an answer gives a null body.
 */
async function answerOf(method: string, path: string, body?: object) {
  const answer = await client.send(method, path, body);
  const text = await answer.text();
  return { status: answer.status, body: text ? (JSON.parse(text) as unknown) : null };
}

const ENABLE = { channel: 'email', purpose: 'enable_2fa' };
const sendCode = () => answerOf('POST', 'v2/~/verification-code/send', ENABLE);
const checkCode = (code: string) =>
  answerOf('POST', 'v2/~/verification-code/validate', { ...ENABLE, code });

/**
 * Relies on the list having the newest message first and on the message text opening with the six
 * characters of the code. Without a message it gives an empty text instead of throwing.
 */
async function readCode(): Promise<string> {
  const [newest] = await client.get<SentMessage[]>('sandbox/messages');
  return newest?.text.slice(0, 6) ?? '';
}

it('makes the parent wait longer for each code, and locks in the end', async () => {
  expect(await sendCode()).toMatchObject({ status: 200, body: { retry_after_seconds: 30 } });
  // Only 10 of the 30 seconds have passed. The refusal names the step that is still running, not
  // the next one.
  await client.setClock('2026-03-18T16:10:10Z');
  expect(await sendCode()).toMatchObject({
    status: 429,
    body: { code: 'verification_code_send_throttled', step: 'cooldown_30s' },
  });
  // Two minutes after the first code its wait is over, so a second code goes out and the step
  // rises to 60 seconds.
  await client.setClock('2026-03-18T16:12:00Z');
  expect(await sendCode()).toMatchObject({ status: 200, body: { step: 'cooldown_60s' } });
  await client.setClock('2026-03-18T16:14:00Z');
  // The answer isn't looked at, but this third code is needed: it moves the steps on, so that the
  // fourth one brings the lock.
  await sendCode();
  await client.setClock('2026-03-18T16:16:00Z');
  expect(await sendCode()).toMatchObject({ status: 200, body: { step: 'locked_4h' } });
  // Three of the four hours since 16:16 are over. Signing in anew does not lift the lock.
  await client.setClock('2026-03-18T19:16:00Z');
  await client.signIn();
  expect(await sendCode()).toMatchObject({ status: 429, body: { step: 'locked_4h' } });
  // One minute past the four hours the steps start again at 30 seconds. The refused request at
  // 19:16 has not made the lock longer.
  await client.setClock('2026-03-18T20:17:00Z');
  await client.signIn();
  expect(await sendCode()).toMatchObject({ status: 200, body: { step: 'cooldown_30s' } });
});

it('takes a right code once and in time, and after five wrong ones none', async () => {
  await sendCode();
  const code = await readCode();
  // A code of five characters is refused for its form, with 400 and the field at fault, unlike a
  // wrong code of the right length, which gets 404.
  expect(await checkCode('12345')).toMatchObject({
    status: 400,
    body: { details: { code: 'Length must be 6.' } },
  });
  // The code differs from run to run, so the wrong one is picked to be unlike it.
  const wrong = code === '654321' ? '123456' : '654321';
  expect(await checkCode(wrong)).toMatchObject({ status: 404 });
  expect(await checkCode(code)).toMatchObject({ status: 204 });
  const account = await client.get<AccountPayload>('v1/accounts/me');
  expect(account).toMatchObject({ two_factor_auth_enabled: true, email_auth_validated: true });
  // The same code worked a moment ago; success has used it up.
  expect(await checkCode(code)).toMatchObject({ status: 404 });

  // Sent at 16:20 and tried at 16:31, the code is eleven minutes old. The status is that of a
  // wrong code, so only the detail tells that it came too late.
  await client.setClock('2026-03-18T16:20:00Z');
  await sendCode();
  await client.setClock('2026-03-18T16:31:00Z');
  const expired = await checkCode(await readCode());
  expect(expired).toMatchObject({ status: 404, body: { detail: 'expired' } });
  await client.setClock('2026-03-18T16:40:00Z');
  await sendCode();
  for (let count = 0; count < 5; count += 1) await checkCode(wrong);
  // The code is the right one here; the five wrong tries before it are why it gets 429.
  expect(await checkCode(await readCode())).toMatchObject({ status: 429 });
});

it('takes no code for a phone that was sent to another one', async () => {
  const phone = { channel: 'sms', purpose: 'set_account_recovery' };
  await client.post('sandbox/account', { telephone: '+49 30 1' });
  await client.post('v2/~/verification-code/send', phone);
  // The number changes between sending and checking. The code itself is right, so the 404 can only
  // come from the other number.
  await client.post('sandbox/account', { telephone: '+49 30 2' });
  const check = { ...phone, code: await readCode() };
  expect(await answerOf('POST', 'v2/~/verification-code/validate', check)).toMatchObject({
    status: 404,
  });
});

it('keeps an invitation until it is taken back, too old or accepted', async () => {
  const invitations = 'v2/~/access-invitations';
  const invite = (email: string) => answerOf('POST', invitations, { email });
  const list = async () => {
    const { items_list } = await client.get<ItemsPayload<InvitationPayload>>(invitations);
    return items_list;
  };
  expect(await invite('taken@brevanta.example')).toMatchObject({ status: 409 });
  expect(await invite('no address')).toMatchObject({ status: 400 });
  expect(await invite('papa@brevanta.example')).toMatchObject({ status: 201 });
  expect(await invite('papa@brevanta.example')).toMatchObject({ status: 409 });

  // Eight days later the invitation is still listed, now as expired, and stays so until it is
  // removed.
  await client.setClock('2026-03-26T16:10:00Z');
  await client.signIn();
  const [old] = await list();
  expect(old?.status).toBe('expired');
  await client.remove(`${invitations}/${old?.uid}`);
  expect(await list()).toEqual([]);

  // The address that got 409 above can be invited again, as its old invitation is gone.
  await invite('papa@brevanta.example');
  await client.post('sandbox/invitation', { status: 'accepted' });
  const [accepted] = await list();
  // An accepted invitation can't be taken back as such. It leaves the list when the access profile
  // that came of it is removed.
  expect(await answerOf('DELETE', `${invitations}/${accepted?.uid}`)).toMatchObject({
    status: 409,
  });
  await client.remove(`v2/~/access-profiles/${accepted?.invited_access_profile?.uid}`);
  expect(await list()).toEqual([]);
});

// Each row holds the words for the test's name, the one key the refusal must have, and the fields
// to spoil.
it.each([
  ['a value out of range', 'time_restrictions.quotas.mon', { quotas: { mon: 1500 } }],
  ['a field in camelCase', 'time_restrictions.isDailyLimit', { isDailyLimit: true }],
  ['a switch that is text', 'time_restrictions.is_lock_computer', { is_lock_computer: 'true' }],
])('refuses rules with %s and says where it is', async (_what, place, mistake) => {
  const path = `v1/~/profiles/${child.id}/rules`;
  const rules = await client.get<{ time_restrictions: object }>(path);
  // Starts from rules the service itself gave, so that the mistake is the only thing to refuse.
  // The spread is shallow: `quotas` is replaced as a whole and then holds only `mon`.
  const time_restrictions = { ...rules.time_restrictions, ...mistake };
  const answer = await answerOf('PUT', path, { ...rules, time_restrictions });
  expect(answer.status).toBe(400);
  expect(Object.keys(answer.body as object)).toEqual([place]);
});

it('keeps a child whose devices refuse it from being paused, and no other', async () => {
  const pause = async ({ uid }: ProfilePayload) =>
    answerOf('POST', `v2/~/profiles/${uid}/rules/calendar_restrictions`, {
      account_uid: (await client.get<AccountPayload>('v1/accounts/me')).uid,
      profile_uid: uid,
      restriction_type: 3,
      usage_type: 0,
      duration: 0,
      rrule: 'DTSTART:20260318T171000\nRRULE:FREQ=DAILY;COUNT=1;UNTIL=20260318T174000',
    });
  const [, other] = await client.get<ProfilePayload[]>('v1/~/profiles');
  await client.post('sandbox/child', { name: child.name, refusesPause: true });
  expect(await pause(child)).toMatchObject({ status: 409 });
  // The fallback only satisfies the type. Without a second child the test would still fail, since
  // `child` has just been refused with 409.
  expect(await pause(other ?? child)).toMatchObject({ status: 201 });
});
