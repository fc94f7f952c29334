/*
 * Lets a family list, send and withdraw invitations to a second parent, and take away the access
 * that came of one. The invitations are kept in family.invitations with the newest first, and what
 * goes out passes through describe, which works out whether one has expired. An invitation starts
 * with invite and is changed in place by settleInvitation; once accepted it carries an access
 * profile, and from then on it is removed by the profile's uid and no longer by its own.
 */
import { randomUUID } from 'node:crypto';
import type { InvitationPayload } from '~/api/payloads/account';
import { checkedBody, email, shape } from '../checks';
import type { Family } from '../family/makeFamily';
import { uidOf } from '../family/makeChildren';
import { DAY } from '../family/times';
import { json, noContent } from '../http';
import { route, type Route } from '../routes';
import { authorized, notFound, refuse } from './authorized';

const INVITATION_LIFE = 7 * DAY;
/** Somebody who has an account of their own, and so cannot join this one. */
export const TAKEN_EMAIL = 'taken@brevanta.example';

export interface Invitation extends InvitationPayload {
  /**
   * Needed to work out the expiry; describe takes it out of what is sent.
   */
  sentAt: number;
}

function describe({ sentAt, ...invitation }: Invitation, now: number): InvitationPayload {
  // Expiry is never written back: the stored status stays "pending". With a life of 7 days, an
  // invitation is over from the very moment that 7 * DAY have passed since sentAt.
  const isOver = invitation.status === 'pending' && now >= sentAt + INVITATION_LIFE;
  return isOver ? { ...invitation, status: 'expired' } : invitation;
}

export function invite(family: Family, address: string, now: number): Invitation {
  // The counter moves on before it is used and does not go back on removal, so a removed
  // invitation's number is not given out again here.
  family.nextId += 1;
  const invitation: Invitation = {
    uid: uidOf(19, family.nextId),
    status: 'pending',
    invitation_email: address,
    invited_access_profile: null,
    sentAt: now,
  };
  // The list and the caller share this object, so settling it later shows in the family's list.
  family.invitations.unshift(invitation);
  return invitation;
}

/** What the invited parent does, or doesn't for too long. */
export function settleInvitation(invitation: Invitation, status: InvitationPayload['status']) {
  const { uid, invitation_email } = invitation;
  invitation.status = status;
  // The profile exists only while the status is "accepted"; any other status clears it again. Its
  // uid comes from the invitation's, so "x" gives "access-x".
  invitation.invited_access_profile =
    status === 'accepted'
      ? { uid: `access-${uid}`, email: invitation_email, name: 'Matthias' }
      : null;
}

const INVITATIONS = 'v2/accounts/:accountUid/access-invitations';

export const parentRoutes: readonly Route[] = [
  route(
    `GET ${INVITATIONS}`,
    authorized((_call, { family, now }) =>
      json({ items_list: family.invitations.map((invitation) => describe(invitation, now())) }),
    ),
  ),
  route(
    `POST ${INVITATIONS}`,
    authorized((call, { family, now }) => {
      const body = checkedBody<{ email: string }>(call, shape<{ email: string }>({ email }));
      // Stored and compared in lower case, so another spelling of the same address counts as
      // known.
      const address = body.email.toLowerCase();
      // An expired invitation does not block its address, which can then be invited again. That is
      // why describe is asked and not the stored status, which would still say "pending".
      const isKnown =
        [TAKEN_EMAIL, family.account.email].includes(address) ||
        family.invitations.some(
          (other) =>
            other.invitation_email === address && describe(other, now()).status !== 'expired',
        );
      return isKnown
        ? refuse('An account or an invitation has this address')
        : json(describe(invite(family, address, now()), now()), 201);
    }),
  ),
  route(
    `DELETE ${INVITATIONS}/:invitationUid`,
    authorized((call, { family }) => {
      const found = family.invitations.find(({ uid }) => uid === call.params['invitationUid']);
      if (!found) return notFound('The invitation');
      // Once accepted, the way out is the access-profiles route below.
      if (found.status === 'accepted') return refuse('The invitation has been accepted');
      family.invitations = family.invitations.filter((other) => other !== found);
      return noContent();
    }),
  ),
  route(
    'DELETE v2/accounts/:accountUid/access-profiles/:accessUid',
    authorized((call, { family }) => {
      const { accessUid } = call.params;
      // An account below a master account that names its own uid is leaving. Any other uid is
      // looked for among the profiles of the invitations.
      if (family.account.master_account_uid && accessUid === family.account.uid) {
        // Who leaves the family has no account any more: nobody can sign in to it.
        family.password = randomUUID();
        return noContent();
      }
      const found = family.invitations.find(
        ({ invited_access_profile }) => invited_access_profile?.uid === accessUid,
      );
      family.invitations = family.invitations.filter((other) => other !== found);
      return found ? noContent() : notFound('The access profile');
    }),
  ),
];
