/*
 * Handles inviting a second parent, from the emailed link through acceptance to the removal of
 * access. An invitation on the family records the state, and once accepted it holds the uid of the
 * guest who was added, which is how later calls find and remove that guest. Expiry is worked out
 * from the clock whenever an invitation is described.
 */
import type { InvitationPayload } from '~/api/payloads/account';
import { checkedBody, email, shape } from '../../checks';
import { DEMO_PARENT } from '../../family/makeAccount';
import type { Family } from '../../family/makeFamily';
import { uidOf } from '../../family/makeChildren';
import { takeId } from '../../family/takeId';
import { DAY } from '../../family/times';
import { addGuest } from '../../guests';
import { json, noContent } from '../../http';
import { deliver } from '../../messages';
import { route, type Route } from '../../routes';
import { authorized, notFound, refuse } from '../authorized';

const INVITATION_LIFE = 7 * DAY;
/** Somebody who has an account of their own, and so cannot join this one. */
export const TAKEN_EMAIL = 'taken@brevanta.example';

/** The page on which who was invited joins the family. */
export const JOIN_PATH = 'sign-on/join';

export interface Invitation extends InvitationPayload {
  /**
   * Needed to work out expiry; describe strips it before the invitation is sent to the app.
   */
  sentAt: number;
}

export function isOpen({ status, sentAt }: Invitation, now: number): boolean {
  // The end is exclusive: an invitation sent at time 0 is open until just before 7 * DAY and
  // closed at exactly that moment.
  return status === 'pending' && now < sentAt + INVITATION_LIFE;
}

function describe(invitation: Invitation, now: number): InvitationPayload {
  const { sentAt: _sentAt, ...payload } = invitation;
  // Only the answer says 'expired'; the stored status remains 'pending'. Accepted invitations
  // never turn into expired ones here, however old.
  const isOver = payload.status === 'pending' && !isOpen(invitation, now);
  return isOver ? { ...payload, status: 'expired' } : payload;
}

export function invite(family: Family, address: string, now: number): Invitation {
  const invitation: Invitation = {
    uid: uidOf(19, takeId(family)),
    status: 'pending',
    invitation_email: address,
    invited_access_profile: null,
    sentAt: now,
  };
  // Puts the newest invitation first, the order in which the list call returns them.
  family.invitations.unshift(invitation);
  deliver(family, {
    channel: 'email',
    to: address,
    subject: `${family.account.name} invites you`,
    text: `${family.account.name} would like to look after the family together with you.`,
    link: { text: 'Join the family', address: `/${JOIN_PATH}/${invitation.uid}` },
    sentAt: now,
  });
  return invitation;
}

export function acceptInvitation(
  family: Family,
  invitation: Invitation,
  chosen: { name: string; password: string },
  now: () => number,
): void {
  const email = invitation.invitation_email;
  // The address comes last in the spread and is the invited one. The uid of the new guest is kept
  // on the invitation, because closeAccess matches guests by it.
  const { uid, name } = addGuest(family, { ...chosen, email }, now).account;
  invitation.status = 'accepted';
  invitation.invited_access_profile = { uid, email, name };
}

/** What the invited parent does, or doesn't for too long. */
export function settleInvitation(
  family: Family,
  invitation: Invitation,
  status: InvitationPayload['status'],
  now: () => number,
): void {
  // Removes the guest of an earlier acceptance first, so that accepting again doesn't leave two
  // guests for one invitation.
  closeAccess(family, invitation.invited_access_profile?.uid);
  if (status === 'accepted') {
    const { password } = DEMO_PARENT;
    acceptInvitation(family, invitation, { name: 'Matthias', password }, now);
  } else {
    Object.assign(invitation, { status, invited_access_profile: null });
  }
}

function closeAccess(family: Family, uid: string | undefined): void {
  family.guests = family.guests.filter(({ account }) => account.uid !== uid);
}

const INVITATIONS = 'v2/accounts/:accountUid/access-invitations';

export const parentRoutes: readonly Route[] = [
  route(
    `GET ${INVITATIONS}`,
    authorized((_call, { family, now }) => {
      // An account with a master account gets an empty list, as the invitations belong to the
      // master.
      const own = family.account.master_account_uid ? [] : family.invitations;
      return json({ items_list: own.map((invitation) => describe(invitation, now())) });
    }),
  ),
  route(
    `POST ${INVITATIONS}`,
    authorized((call, { family, now }) => {
      const body = checkedBody<{ email: string }>(call, shape<{ email: string }>({ email }));
      // Lower case is used for both the comparison and the stored address, so 'Anna@x' and
      // 'anna@x' count as one.
      const address = body.email.toLowerCase();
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
      // Once accepted, access is ended through the access-profiles call, which removes the guest
      // as well as the invitation.
      if (found.status === 'accepted') return refuse('The invitation has been accepted');
      family.invitations = family.invitations.filter((other) => other !== found);
      return noContent();
    }),
  ),
  route(
    'DELETE v2/accounts/:accountUid/access-profiles/:accessUid',
    authorized((call, { family, sessions }) => {
      const { accessUid } = call.params;
      // True when a parent with a master account removes their own access; otherwise the uid must
      // belong to an accepted invitation.
      const isLeaving = family.account.master_account_uid && accessUid === family.account.uid;
      const invitation = family.invitations.find(
        ({ invited_access_profile }) => invited_access_profile?.uid === accessUid,
      );
      if (!isLeaving && !invitation) return notFound('The access profile');
      if (isLeaving) {
        family.password = '';
        // Whoever leaves is signed out everywhere, while removing another parent leaves these
        // sessions running.
        sessions.endAll();
      }
      closeAccess(family, accessUid);
      // When a leaving parent has no invitation here, nothing equals undefined and the list keeps
      // all its entries.
      family.invitations = family.invitations.filter((other) => other !== invitation);
      return noContent();
    }),
  ),
];
