/*
 * Asks for confirmation before a pending invitation is cancelled or a parent's access is removed.
 * The invitation comes from the store, is copied into local state once found, and from then on
 * supplies the texts and the target of the removal. As long as the first fetch runs nothing is
 * drawn; if it ends without an invitation to ask about, the dialog is left.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { ButtonColor, ButtonType } from '~/kit/buttons/buttonType';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { ModalText } from '~/kit/overlay/modal/ModalText';
import { useLeaveEmptyModal } from '~/shell/hosts/useLeaveEmptyModal';
import { ConfirmModal } from '~/shell/dialogs/ConfirmModal';
import { renderStrong } from '~/shell/widgets/renderStrong';
import {
  getInvitedEmail,
  getShownInvitation,
  isFetchingInvitationsFirstTime,
} from '~/state/account/invitations/invitationsSelectors';
import type { AccessInvitation } from '~/state/account/invitations/invitationsSlice';
import { removeInvitation } from '~/state/account/invitations/invitationsThunks';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';

/** An invitation that is over goes without a question. */
function getQuestioned(state: RootState): AccessInvitation | undefined {
  // An expired invitation looks to the dialog just like none at all, so opening the dialog for one
  // leaves it again.
  const invitation = getShownInvitation(state);
  return invitation?.status === 'expired' ? undefined : invitation;
}

/**
 * Picks all four texts together so that they fit each other. For a pending invitation the way out
 * is called "Close", since a "Cancel" next to "Cancel invitation" could be taken for either.
 */
function describe(invitation: AccessInvitation) {
  const invitedEmail = getInvitedEmail(invitation);
  return invitation.status === 'pending'
    ? {
        title: translate('Cancel invitation?'),
        text: translate(
          "{1}{{invitedEmail}}{/1} won't be able to join your {{shortName}} account.",
          {
            1: renderStrong,
            invitedEmail,
          },
        ),
        confirm: translate('Cancel invitation'),
        cancel: translate('Close'),
      }
    : {
        title: translate('Remove access?'),
        text: translate(
          '{1}{{invitedEmail}}{/1} will no longer have access to your {{shortName}} account.',
          { 1: renderStrong, invitedEmail },
        ),
        confirm: translate('Remove'),
        cancel: translate('Cancel'),
      };
}

/**
 * Asks before another parent loses access. After a reload it waits for the list. What it has asked
 * stays, whatever comes later, so that nothing else is ever removed.
 */
export function RemoveInvitationModal() {
  const dispatch = useAppDispatch();
  const found = useSelector(getQuestioned);
  const isWaiting = useSelector(isFetchingInvitationsFirstTime);
  const [invitation, setInvitation] = useState(found);
  // Setting state while rendering makes React render again at once, and the check for a missing
  // invitation keeps this from looping. Once A is held, a later B in the store is ignored.
  if (!invitation && found) setInvitation(found);
  // Being without an invitation is no reason to leave while the first fetch may still bring one.
  useLeaveEmptyModal(!invitation && !isWaiting);
  if (!invitation) return null;

  const { title, text, confirm, cancel } = describe(invitation);
  return (
    <ConfirmModal
      title={title}
      icon={IconType.trashAlt}
      iconColor={IconColor.error}
      testId="removeInvitation"
      confirm={{
        label: confirm,
        color: ButtonColor.error,
        testId: 'removeInvitation',
        // Passes on the invitation that the texts described, not the store's latest. The removal
        // is started but not awaited, so the dialog goes back right away and doesn't show how it
        // ended.
        onClick: () => {
          void dispatch(removeInvitation(invitation));
          dispatch(goBack());
        },
      }}
      cancel={{ label: cancel, buttonType: ButtonType.secondary, testId: 'closeModal' }}
    >
      <ModalText>{text}</ModalText>
    </ConfirmModal>
  );
}
