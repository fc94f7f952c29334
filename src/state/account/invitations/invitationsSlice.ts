/*
 * Holds the list of invitations and the progress of fetching, creating and removing. Each of these
 * has a started action that raises its flag and two outcomes that lower it. Creating and removing
 * change the list directly, without waiting for a fetch, and put a new array in place of the old
 * one, by which a running fetch notices the change.
 */
import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import { caseReducersOf } from '~/state/core/caseReducers';

export type InvitationErrorStatus = 'existingAccount' | 'genericError';

/** An invitation of another parent into the family's account. */
export interface AccessInvitation {
  readonly uid: string;
  /**
   * Also decides how an invitation is removed: an accepted one through the access profile, the
   * others by their own uid.
   */
  readonly status: 'pending' | 'expired' | 'accepted';
  readonly invitationEmail: string;
  /** Who has accepted it. */
  readonly invitedAccessProfile?: {
    /**
     * Identifies the access profile to delete, and is not the uid of the invitation.
     */
    readonly uid: string;
    readonly email: string;
    readonly name: string;
  } | null;
}

export interface InvitationsState {
  readonly isFetching: boolean;
  readonly isFetchingFailed: boolean;
  /**
   * Set by a successful fetch and left alone by a later failure, so a failed refresh does not look
   * like a list that never came.
   */
  readonly hasFetchedSuccessfullyAtleastOnce: boolean;
  readonly isCreating: boolean;
  readonly isRemoving: boolean;
  readonly invitationErrorStatus: InvitationErrorStatus | null;
  readonly invitations: readonly AccessInvitation[];
}

export const createInvitationStarted = createAction('CREATE_INVITATION_STARTED');
export const createInvitationSucceeded = createAction<AccessInvitation>(
  'CREATE_INVITATION_SUCCEED',
);
/**
 * Without a payload the error status becomes null, so the attempt ends with no error to show.
 */
export const createInvitationFailed = createAction<{ status: InvitationErrorStatus } | undefined>(
  'CREATE_INVITATION_FAILED',
);
export const clearInvitationErrorStatus = createAction('CLEAR_INVITATION_ERROR_STATUS');
export const removeInvitationStarted = createAction('REMOVE_INVITATION_STARTED');
/** Names the invitation by its uid. */
export const removeInvitationSucceeded = createAction<string>('REMOVE_INVITATION_SUCCEED');
export const removeInvitationFailed = createAction('REMOVE_INVITATION_FAILED');
export const fetchInvitationsStarted = createAction('FETCH_INVITATIONS_STARTED');
export const fetchInvitationsSucceeded = createAction<readonly AccessInvitation[]>(
  'FETCH_INVITATIONS_SUCCEED',
);
/**
 * The list that was there stays in the state.
 */
export const fetchInvitationsFailed = createAction('FETCH_INVITATIONS_FAILED');

/**
 * isFetching is true before any request, so until the first answer the empty list reads as loading
 * and not as nobody invited.
 */
const defaultState: InvitationsState = {
  isFetching: true,
  isFetchingFailed: false,
  hasFetchedSuccessfullyAtleastOnce: false,
  isCreating: false,
  isRemoving: false,
  invitationErrorStatus: null,
  invitations: [],
};
const { assign, keepIn } = caseReducersOf<InvitationsState>();

/**
 * A created invitation goes to the front and any entry with its uid is dropped, so adding b to [a,
 * b] gives [b, a] without a duplicate. The filter on removal makes a new array even when the uid
 * is not in the list, and a fetch under way then asks again.
 */
export const invitationsReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(createInvitationStarted, assign({ isCreating: true, invitationErrorStatus: null }))
    .addCase(createInvitationSucceeded, (state, { payload }) => ({
      ...state,
      isCreating: false,
      invitations: [payload, ...state.invitations.filter(({ uid }) => uid !== payload.uid)],
    }))
    .addCase(createInvitationFailed, (state, { payload }) => ({
      ...state,
      isCreating: false,
      invitationErrorStatus: payload?.status ?? null,
    }))
    .addCase(clearInvitationErrorStatus, assign({ invitationErrorStatus: null }))
    .addCase(removeInvitationStarted, assign({ isRemoving: true }))
    .addCase(removeInvitationSucceeded, (state, { payload }) => ({
      ...state,
      isRemoving: false,
      invitations: state.invitations.filter(({ uid }) => uid !== payload),
    }))
    .addCase(removeInvitationFailed, assign({ isRemoving: false }))
    .addCase(fetchInvitationsStarted, assign({ isFetching: true, isFetchingFailed: false }))
    .addCase(
      fetchInvitationsSucceeded,
      keepIn('invitations', { isFetching: false, hasFetchedSuccessfullyAtleastOnce: true }),
    )
    .addCase(fetchInvitationsFailed, assign({ isFetching: false, isFetchingFailed: true }));
});
