/*
 * Puts together, from the account in the store, the details of the parent who invites a friend.
 */
import {
  getAccountEmail,
  getAccountFullname,
  getAccountLocale,
  getAccountUid,
} from '~/state/account/accountSelectors';
import { createSelector } from '~/state/core/selectorTools';

/** Who invites, under the names of the referral service. */
export interface ReferralAdvocate {
  readonly email: string;
  readonly first_name?: string | undefined;
  readonly last_name?: string | undefined;
  readonly partner_user_id?: string | undefined;
  readonly locale: string;
}

export const getReferralAdvocate = createSelector(
  [getAccountEmail, getAccountFullname, getAccountUid, getAccountLocale],
  (email, fullname, uid, locale): ReferralAdvocate => {
    // "Ana María López" gives "Ana" and "María López". A missing or blank name splits into one
    // empty text, which becomes undefined below, as does the absent last name.
    const [firstName, ...lastNames] = (fullname ?? '').trim().split(/\s+/);
    return {
      email,
      first_name: firstName || undefined,
      last_name: lastNames.join(' ') || undefined,
      partner_user_id: uid || undefined,
      locale,
    };
  },
);
