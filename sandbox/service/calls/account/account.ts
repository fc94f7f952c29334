/*
 * Serves the account calls with bodies checked against declared shapes before the family is
 * touched. An update copies a fixed list of fields, while password and address have calls of their
 * own that compare the current password first. Changing the address has the widest effect, as it
 * also undoes the family's ties to schools. Handlers work on the shared family object, so later
 * calls see what earlier ones changed.
 */
import { IANAZone } from 'luxon';
import type { AccountPayload, EmailBody, PasswordBody } from '~/api/payloads/account';
import { tenant } from '~/config/tenant';
import {
  anything,
  check,
  checkedBody,
  email,
  filledText,
  flag,
  matching,
  number,
  oneOf,
  refuseField,
  shape,
  text,
} from '../../checks';
import { makeAccount } from '../../family/makeAccount';
import type { Family } from '../../family/makeFamily';
import { settleProfileDevices } from '../../family/settleDevices';
import { json, noContent } from '../../http';
import { route, type Route } from '../../routes';
import { authorized } from '../authorized';
import { TAKEN_EMAIL } from './parents';

/** The rest changes by calls of its own, or never. */
const EDITABLE = [
  'name',
  'surname',
  'locale',
  'timezone',
  'country',
  'telephone',
  'is_daily_report',
  'is_weekly_report',
] as const satisfies readonly (keyof AccountPayload)[];

/** The account goes back whole, with what the app has made of it. */
const isAccount = shape<AccountPayload & { fullname: string; validated: boolean }>({
  id: number,
  uid: text,
  name: filledText,
  surname: text,
  email,
  locale: oneOf(...tenant.tenant.common.tenant.supported_locales),
  timezone: check(isTimezone, 'is no time zone'),
  country: text,
  telephone: matching(/^[\d\s()+/.-]*$/, '+49 30 1234567'),
  is_daily_report: flag,
  is_weekly_report: flag,
  devices_count: anything,
  profiles_count: anything,
  token_key: anything,
  created: anything,
  master_account_id: anything,
  master_account_uid: anything,
  school_linked_status: anything,
  telephone_validated: anything,
  email_auth_validated: anything,
  routines: anything,
  two_factor_auth_enabled: anything,
  two_factor_auth_enabled_at: anything,
  account_recovery_enabled_at: anything,
  account_status: anything,
  fullname: anything,
  validated: anything,
});

const isPasswordChange = shape<PasswordBody>({ old_password: text, new_password: filledText });
const isEmailChange = shape<EmailBody>({ password: text, new_email: email });

/**
 * The type test comes first because the value is unknown and isValidZone expects a string.
 */
function isTimezone(name: unknown): boolean {
  return typeof name === 'string' && IANAZone.isValidZone(name);
}

function describeAccount({ account, profiles, devices }: Family): AccountPayload {
  // Counted at each call and placed after the spread, so these win over counts stored on the
  // account.
  return { ...account, profiles_count: profiles.length, devices_count: devices.length };
}

/** Schools know a parent by the address. */
function leaveSchools(family: Family): void {
  family.account.school_linked_status = null;
  // Delegated devices have to be gone before settleProfileDevices runs, so that it works on the
  // remaining list.
  family.devices = family.devices.filter((device) => !device.is_delegated);
  settleProfileDevices(family);
  for (const profile of family.profiles) {
    Object.assign(profile, { is_corvadelstudent_linked: false, school_uid: null });
    // Schools are keyed by profile uid, so each profile's entry goes along with its link fields.
    family.schools.delete(profile.uid);
  }
}

export const accountRoutes: readonly Route[] = [
  route(
    'GET v1/accounts/me',
    authorized((_call, { family }) => json(describeAccount(family))),
  ),
  route(
    'GET v1/accounts/:accountId',
    authorized((_call, { now }) => {
      // Taken from makeAccount and not from family.account.
      const { name, email } = makeAccount(now());
      return json({ name, email });
    }),
  ),
  route(
    'PUT v1/accounts/:accountId',
    authorized((call, { family }) => {
      // The id is split off to be compared with the account's own; it is never copied.
      const { id, ...sent } = checkedBody<AccountPayload>(call, isAccount);
      const { account } = family;
      if (id !== account.id) refuseField('id', 'is another account');
      // Must run before the loop below, which stores the new number and would make both sides
      // equal. Sending the same number again leaves the validation as it was.
      if (sent.telephone !== account.telephone) account.telephone_validated = false;
      // Copies just the listed fields. An email or devices_count in the body passes the shape
      // check but changes nothing here.
      for (const field of EDITABLE) Object.assign(account, { [field]: sent[field] });
      return json(describeAccount(family));
    }),
  ),
  route(
    'PUT v1/accounts/:accountId/password',
    authorized((call, { family, flags, sessions }) => {
      const { old_password, new_password } = checkedBody<PasswordBody>(call, isPasswordChange);
      // A mismatch answers 400 under the field's name and leaves both password and sessions alone.
      if (old_password !== family.password) {
        return json({ old_password: ['old password does not match'] }, 400);
      }
      family.password = new_password;
      // Sessions end only when the flag is on; otherwise they outlive the new password.
      if (flags.tmpLogoutOnPasswordResetMessage) sessions.endAll();
      return noContent();
    }),
  ),
  route(
    'PUT v1/accounts/:accountId/email',
    authorized((call, { family }) => {
      const { password, new_email } = checkedBody<EmailBody>(call, isEmailChange);
      if (password !== family.password) {
        return json({ password: ['password does not match'] }, 400);
      }
      // Checked after the password, so a wrong password is reported first even for a taken
      // address.
      if (new_email === TAKEN_EMAIL) {
        return json({ error: 'Account email already exists.' }, 400);
      }
      family.account.email = new_email;
      // Runs after both refusals, so a rejected change keeps school links and delegated devices.
      leaveSchools(family);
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
];
