/*
 * Loads, sends and takes back invitations at the service and writes each outcome into the store,
 * with a toast and a tracked event when one was sent or removed. The flags in the state let one
 * creation and one removal run at a time; a further call returns at once. A failure other than a
 * taken address leads to a new fetch, since the shown list may be out of date.
 */
import { api } from '~/api/client';
import { APIError } from '~/api/errors';
import type { InvitationPayload } from '~/api/payloads/account';
import { camelizeKeys } from '~/config/text/keyCase';
import { translate } from '~/config/translate';
import { EventNames } from '~/observers/names/events';
import { trackEvent } from '~/observers/track';
import type { AppThunk } from '~/state/core/rootState';
import { createSurely, deleteSurely } from '~/state/core/saving/createSurely';
import {
  showToast,
  TOAST_ICON_TICK,
  TOAST_ICON_WARNING,
} from '~/state/navigation/toasts/toastSlice';
import {
  getInvitations,
  getInvitedEmail,
  isCreatingInvitation,
  isRemovingInvitation,
} from './invitationsSelectors';
import {
  type AccessInvitation,
  createInvitationFailed,
  createInvitationStarted,
  createInvitationSucceeded,
  fetchInvitationsFailed,
  fetchInvitationsStarted,
  fetchInvitationsSucceeded,
  removeInvitationFailed,
  removeInvitationStarted,
  removeInvitationSucceeded,
} from './invitationsSlice';

const REMOVAL_EVENTS = {
  pending: EventNames.RemovedPendingInvitation,
  expired: EventNames.RemoveExpiredInvitation,
  accepted: EventNames.RemovedAdditionalParent,
} as const;

/**
 * Turns keys such as invitation_email into invitationEmail. The cast checks nothing, so the
 * payload type and AccessInvitation have to be kept in step by hand.
 */
function readInvitation(payload: InvitationPayload): AccessInvitation {
  return camelizeKeys({ ...payload }) as unknown as AccessInvitation;
}

/** Loads who was invited. Never rejects: the state says how it went. */
export function fetchInvitations(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    dispatch(fetchInvitationsStarted());
    // Kept by reference: creating, removing and another completed fetch each put a new array into
    // the state, so a different reference after the request means that the list has changed
    // meanwhile.
    const known = getInvitations(getState());
    try {
      const { items_list } = await api.invitations.get();
      // An answer from before a change would bring back who was removed since.
      if (getInvitations(getState()) !== known) return await dispatch(fetchInvitations());
      dispatch(fetchInvitationsSucceeded(items_list.map(readInvitation)));
    } catch {
      dispatch(fetchInvitationsFailed());
    }
  };
}

/**
 * After a refusal, or without an answer, the service may have another list than the one shown: the
 * invitation was accepted meanwhile, or the request has arrived after all.
 */
function tellFailure(): AppThunk {
  return (dispatch) => {
    dispatch(showToast(translate('Something went wrong. Please try again'), TOAST_ICON_WARNING));
    // Not awaited, so the caller settles while the list may still be loading. As fetchInvitations
    // never rejects, no rejection is left unhandled.
    void dispatch(fetchInvitations());
  };
}

/**
 * The address is compared exactly, so it must already be in lower case, as createInvitation passes
 * it.
 */
async function findPending(email: string): Promise<InvitationPayload | undefined> {
  const { items_list } = await api.invitations.get();
  return items_list.find(
    ({ status, invitation_email }) => status === 'pending' && invitation_email === email,
  );
}

/** Resolves true once the invitation is sent. */
export function createInvitation(address: string): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    // No await lies between this check and the started action, so two quick calls cannot both
    // pass.
    if (isCreatingInvitation(getState())) return false;
    const email = address.toLowerCase();
    dispatch(createInvitationStarted());
    try {
      const sent = await createSurely({
        subject: ['invitation', email],
        post: () => api.invitations.post({ email }),
        // Only a pending invitation counts as the one sent here; an expired or accepted one for
        // the same address does not.
        find: () => findPending(email),
      });
      const invitation = readInvitation(sent);
      trackEvent(EventNames.InvitationSent, { email });
      dispatch(createInvitationSucceeded(invitation));
      dispatch(showToast(translate('Invitation sent'), TOAST_ICON_TICK));
      return true;
    } catch (error) {
      // A 409 is a clear answer and needs neither toast nor fetch. Other errors, such as a 500 or
      // a lost connection, become genericError and go through tellFailure.
      const isTaken = APIError.is(error) && error.status === 409;
      dispatch(createInvitationFailed({ status: isTaken ? 'existingAccount' : 'genericError' }));
      if (!isTaken) dispatch(tellFailure());
      return false;
    }
  };
}

function deleteAtService({
  uid,
  status,
  invitedAccessProfile,
}: AccessInvitation): Promise<unknown> {
  return status === 'accepted'
    ? api.accessProfile.delete({ uid: invitedAccessProfile?.uid ?? '' })
    : api.invitation.delete({ uid });
}

/** Takes back an invitation, or the access of who has accepted it. */
export function removeInvitation(invitation: AccessInvitation): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    if (isRemovingInvitation(getState())) return;
    dispatch(removeInvitationStarted());
    try {
      // The check works for both ways of deleting: it asks whether the uid of the invitation is
      // still listed, whichever uid the deletion used.
      await deleteSurely(deleteAtService(invitation), async () =>
        (await api.invitations.get()).items_list.some(({ uid }) => uid === invitation.uid),
      );
    } catch {
      dispatch(removeInvitationFailed());
      dispatch(tellFailure());
      return;
    }
    // The event and the text below go by the invitation as it was passed in, so they match the
    // deletion that was made even if the state has changed since.
    trackEvent(REMOVAL_EVENTS[invitation.status], { email: getInvitedEmail(invitation) });
    dispatch(removeInvitationSucceeded(invitation.uid));
    const text =
      invitation.status === 'accepted'
        ? translate('Additional parent removed')
        : translate('Invitation canceled');
    dispatch(showToast(text, TOAST_ICON_TICK));
  };
}
