/*
 * Shows one invitation as a list item with its state or the parent's name, the invited email and a
 * button to remove it. An expired one is removed at once, while the others open
 * RemoveInvitationModal. That dialog gets no invitation from here but reads the shown one from the
 * store.
 */
import { translate } from '~/config/translate';
import { IconButton } from '~/kit/buttons/IconButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { RegularStyleListItem } from '~/kit/lists/items/RegularStyleListItem';
import { List } from '~/kit/lists/List';
import { getInvitedEmail } from '~/state/account/invitations/invitationsSelectors';
import type { AccessInvitation } from '~/state/account/invitations/invitationsSlice';
import { removeInvitation } from '~/state/account/invitations/invitationsThunks';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openModal } from '~/state/navigation/openers/modals';

/**
 * Statuses other than pending and expired give the name from the access profile. Without a profile
 * the title is empty, and the email below still tells who it is.
 */
function getTitle({ status, invitedAccessProfile }: AccessInvitation): string {
  if (status === 'pending') return translate('Pending...');
  if (status === 'expired') return translate('Invitation expired');
  return invitedAccessProfile?.name ?? '';
}

export function InvitationRow({ invitation }: { readonly invitation: AccessInvitation }) {
  const dispatch = useAppDispatch();
  // The status decides both label and action: pending reads "Cancel invitation" and asks first,
  // expired reads "Remove" and does not ask, and anything else reads "Remove" and asks.
  const { status } = invitation;
  return (
    <List>
      <RegularStyleListItem
        title={getTitle(invitation)}
        upperSubtitle={getInvitedEmail(invitation)}
        actionElement={
          <IconButton
            aria-label={status === 'pending' ? translate('Cancel invitation') : translate('Remove')}
            testId="removeInvitation"
            onClick={() =>
              // Nobody loses anything by an invitation that is over.
              dispatch(
                status === 'expired'
                  ? removeInvitation(invitation)
                  : openModal('modal/RemoveInvitationModal'),
              )
            }
          >
            <Icon type={IconType.trashAlt} size={IconSize.lg} color={IconColor.error} />
          </IconButton>
        }
      />
    </List>
  );
}
