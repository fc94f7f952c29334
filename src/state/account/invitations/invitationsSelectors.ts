/*
 * Reads the invitations slice for the thunks and for whoever shows the list. The two first-time
 * checks tell a list that has never come from one that is merely being refreshed.
 */
import type { RootState } from '~/state/core/rootState';
import type { AccessInvitation, InvitationErrorStatus } from './invitationsSlice';

/**
 * Gives the array itself and not a copy; fetchInvitations compares it by identity to notice a
 * change.
 */
export function getInvitations(state: RootState): readonly AccessInvitation[] {
  return state.invitations.invitations;
}

/**
 * Already true in the default state, before a request has been made.
 */
export function isFetchingInvitationsFirstTime({ invitations }: RootState): boolean {
  return invitations.isFetching && !invitations.hasFetchedSuccessfullyAtleastOnce;
}

export function hasInvitationsFirstFetchFailed({ invitations }: RootState): boolean {
  return invitations.isFetchingFailed && !invitations.hasFetchedSuccessfullyAtleastOnce;
}

export function isCreatingInvitation(state: RootState): boolean {
  return state.invitations.isCreating;
}

export function isRemovingInvitation(state: RootState): boolean {
  return state.invitations.isRemoving;
}

export function getInvitationErrorStatus(state: RootState): InvitationErrorStatus | null {
  return state.invitations.invitationErrorStatus;
}

/** A family has one additional parent: who has joined counts before who was only invited. */
export function getShownInvitation(state: RootState): AccessInvitation | undefined {
  const invitations = getInvitations(state);
  // Statuses pending, accepted give the second invitation; pending, expired give the first; an
  // empty list gives undefined.
  return invitations.find(({ status }) => status === 'accepted') ?? invitations[0];
}

/** Who has joined may have changed their address since. */
export function getInvitedEmail({
  invitationEmail,
  invitedAccessProfile,
}: AccessInvitation): string {
  return invitedAccessProfile?.email ?? invitationEmail;
}
