/*
 * Answers account calls by reading and changing the family object that authorized hands to each
 * handler. Changes to the password or address first compare the current password, and a refusal
 * returns before anything is written. Later calls see the changes, because they are made on the
 * family itself.
 */
import type { AccountPayload, EmailBody, PasswordBody } from '~/api/payloads/account';
import { makeAccount } from '../family/makeAccount';
import type { Family } from '../family/makeFamily';
import { bodyOf, json, noContent } from '../http';
import { route, type Route } from '../routes';
import { authorized } from './authorized';

function describeAccount({ account, profiles, devices }: Family): AccountPayload {
  // The counts follow the spread, so they replace any stored on the account and match the lists at
  // the time of the call.
  return { ...account, profiles_count: profiles.length, devices_count: devices.length };
}

export const accountRoutes: readonly Route[] = [
  route(
    'GET v1/accounts/me',
    authorized((_call, { family }) => json(describeAccount(family))),
  ),
  route(
    'GET v1/accounts/:accountId',
    authorized((_call, { now }) => {
      // Name and email come from makeAccount and not from family.account.
      const { name, email } = makeAccount(now());
      return json({ name, email });
    }),
  ),
  route(
    'PUT v1/accounts/:accountId',
    authorized((call, { family }) => {
      // Read before the merge and put last in it, so values sent for these three fields have no
      // effect.
      const { id, uid, email } = family.account;
      // The address changes only by its own call, which asks for the password.
      Object.assign(family.account, bodyOf<Partial<AccountPayload>>(call), { id, uid, email });
      return json(describeAccount(family));
    }),
  ),
  route(
    'PUT v1/accounts/:accountId/password',
    authorized((call, { family }) => {
      const { old_password, new_password } = bodyOf<PasswordBody>(call);
      if (old_password !== family.password) {
        return json({ old_password: ['old password does not match'] }, 400);
      }
      family.password = new_password;
      return noContent();
    }),
  ),
  route(
    'PUT v1/accounts/:accountId/email',
    authorized((call, { family }) => {
      const { password, new_email } = bodyOf<EmailBody>(call);
      if (password !== family.password) {
        return json({ password: ['password does not match'] }, 400);
      }
      // Reached only once the password has matched, so a wrong password is reported before a taken
      // address.
      if (new_email === 'taken@brevanta.example') {
        return json({ error: 'Account email already exists.' }, 400);
      }
      family.account.email = new_email;
      return noContent();
    }),
  ),
  route(
    'GET v2/accounts/:accountUid/features',
    authorized((_call, { family }) => json({ features: family.features })),
  ),
  route(
    'GET v2/accounts/:accountUid/feature-flags/multiparent',
    authorized(() => json({ enabled: true })),
  ),
  route('GET v2/visit', () => json({})),
  route(
    'POST v2/accounts/:accountUid/attribution',
    authorized(() => noContent()),
  ),
];
