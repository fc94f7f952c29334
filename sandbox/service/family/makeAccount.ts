/*
 * Builds the account payloads of the family's parent and of an invited one. The guest's account is
 * the parent's with its identity replaced and its master fields pointing to the family account.
 * Ids are fixed, and only the creation time depends on now.
 */
import type { AccountPayload } from '~/api/payloads/account';
import { DAY, serviceTime } from './times';

/**
 * makeAccount takes the email from here, so the two can't drift apart; the password stays out of
 * the payload.
 */
export const DEMO_PARENT = { email: 'katharina@brevanta.example', password: 'family-demo' };

export const FAMILY_ACCOUNT = { id: 4711, uid: '6f1c7a52-0b5e-4a8e-9d3c-51f2b7a94e10' };
const GUEST_ACCOUNT = { id: 5822, uid: 'a92e40d7-38c1-4f6b-8e57-0c4d19b3f6a8' };

/**
 * The counts are zero because nothing about the household is known here.
 */
export function makeAccount(now: number): AccountPayload {
  return {
    ...FAMILY_ACCOUNT,
    name: 'Katharina',
    surname: 'Hohenstein',
    email: DEMO_PARENT.email,
    locale: 'en',
    timezone: 'Europe/Berlin',
    country: 'DE',
    devices_count: 0,
    profiles_count: 0,
    is_daily_report: true,
    is_weekly_report: true,
    token_key: {
      key: '00112233445566778899aabbccddeeff',
      init_vector: 'ffeeddccbbaa99887766554433221100',
    },
    created: serviceTime(now - 400 * DAY),
    master_account_id: null,
    master_account_uid: null,
    school_linked_status: 'linked',
    telephone: '',
    telephone_validated: false,
    email_auth_validated: false,
    routines: true,
    two_factor_auth_enabled: false,
    two_factor_auth_enabled_at: null,
    account_recovery_enabled_at: null,
    account_status: 'enabled',
  };
}

/** A parent who was invited into the family: sees its children under an account of their own. */
export function makeGuestAccount(now: number): AccountPayload {
  // The order matters: spread before makeAccount, the guest's id and uid would be overwritten by
  // the family's. Surname, timezone and settings are kept.
  return {
    ...makeAccount(now),
    ...GUEST_ACCOUNT,
    name: 'Matthias',
    email: 'matthias@brevanta.example',
    master_account_id: FAMILY_ACCOUNT.id,
    master_account_uid: FAMILY_ACCOUNT.uid,
  };
}
