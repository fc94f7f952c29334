/*
 * Draws the settings section on the additional parent: a heading, an intro with an info button,
 * and a place whose content follows the state of the invitations. That place shows a retry button,
 * a loader, the current invitation or the invitation form, chosen in this order. The components
 * only dispatch thunks and read selectors, so a change of content comes from the store.
 * FocusKeeper keeps the keyboard focus at the place when its content is swapped.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { IconButton } from '~/kit/buttons/IconButton';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { StyledHeader } from '~/kit/text/StyledHeader';
import { Text } from '~/kit/text/Text';
import { InviteAdditionalParentForm } from '~/shell/forms/InviteAdditionalParentForm';
import { ParLoader } from '~/shell/widgets/loading/ParLoader';
import {
  getShownInvitation,
  hasInvitationsFirstFetchFailed,
  isFetchingInvitationsFirstTime,
  isRemovingInvitation,
} from '~/state/account/invitations/invitationsSelectors';
import { createInvitation, fetchInvitations } from '~/state/account/invitations/invitationsThunks';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openModal } from '~/state/navigation/openers/modals';
import { FocusKeeper } from './FocusKeeper';
import { InvitationRow } from './InvitationRow';
import './AdditionalParentSection.css';

/**
 * Starts the fetch again and keeps no state of the request; Invitation replaces this button once
 * the selectors report something else.
 */
function Retry() {
  const dispatch = useAppDispatch();
  return (
    <div className="par-additional-parent__wait">
      <TransparentButton
        className="par-additional-parent__retry"
        testId="refetchInvitations"
        onClick={() => void dispatch(fetchInvitations())}
      >
        <Icon type={IconType.syncAlt} size={IconSize.lg} color={IconColor.neutral} />
        <Text variant="body-2-regular">{translate('Something went wrong. Click to retry.')}</Text>
      </TransparentButton>
    </div>
  );
}

/** Who shares the family with this parent, or the form that invites somebody. */
function Invitation() {
  const dispatch = useAppDispatch();
  const hasFailed = useSelector(hasInvitationsFirstFetchFailed);
  const isFetching = useSelector(isFetchingInvitationsFirstTime);
  const isRemoving = useSelector(isRemovingInvitation);
  const invitation = useSelector(getShownInvitation);

  if (hasFailed) {
    return (
      <FocusKeeper key="failure">
        <Retry />
      </FocusKeeper>
    );
  }
  // The loader needs no FocusKeeper, as it is not something a user works with. The content that it
  // replaces has already handed its focus to the surrounding place.
  if (isFetching || isRemoving) {
    return (
      <div className="par-additional-parent__wait">
        <ParLoader />
      </div>
    );
  }
  // The keys make React unmount one FocusKeeper and mount another when the content changes. Its
  // work is done in the cleanup on unmount, so with a shared key the form could turn into a row
  // without the focus being moved.
  return invitation ? (
    <FocusKeeper key={invitation.uid}>
      <InvitationRow invitation={invitation} />
    </FocusKeeper>
  ) : (
    <FocusKeeper key="form">
      <InviteAdditionalParentForm
        onSubmit={({ email }) => void dispatch(createInvitation(email))}
      />
    </FocusKeeper>
  );
}

/** The part of the account's settings about a second parent. The page loads the invitations. */
export function AdditionalParentSection() {
  const dispatch = useAppDispatch();
  // The element around Invitation has to stay the direct parent of what FocusKeeper renders, since
  // that is where the focus is sent. Its tabIndex of -1 lets a script focus it while it stays out
  // of the tab order.
  return (
    <section className="par-account-section par-additional-parent" data-testid="AdditionParent">
      <StyledHeader type="h4" renderAs="h2">
        {translate('Additional parent')}
      </StyledHeader>
      <div className="par-additional-parent__intro">
        <Text variant="body-2-regular">
          {translate('Invite  another parent to your {{shortName}} account.')}
        </Text>
        <IconButton
          aria-label={translate("What's this?")}
          testId="AdditionalParent__Button--info"
          onClick={() => dispatch(openModal('modal/AdditionalParentInformationModal'))}
        >
          <Icon type={IconType.infoCircle} size={IconSize.lg} color={IconColor.secondary} />
        </IconButton>
      </div>
      <div className="par-additional-parent__place" tabIndex={-1}>
        <Invitation />
      </div>
    </section>
  );
}
