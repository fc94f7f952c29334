import type { AccountPayload, EmailBody, PasswordBody } from '~/api/payloads/account';
import { bodyOf, json, noContent } from '../http';
import { route, type Route } from '../routes';
import { authorized } from './authorized';

export const accountRoutes: readonly Route[] = [
  route(
    'GET v1/accounts/me',
    authorized((_call, { family }) => json(family.account)),
  ),
  route(
    'GET v1/accounts/:accountId',
    authorized(() => json({ name: 'Katharina', email: 'katharina@brevanta.example' })),
  ),
  route(
    'PUT v1/accounts/:accountId',
    authorized((call, { family }) => {
      const { id, uid, email } = family.account;
      // The address changes only by its own call, which asks for the password.
      Object.assign(family.account, bodyOf<Partial<AccountPayload>>(call), { id, uid, email });
      return json(family.account);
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
