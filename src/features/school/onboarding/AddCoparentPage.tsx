/*
 * Lets the parent invite a second parent during school onboarding, or put it off. Sending the form
 * dispatches inviteCoparent with the typed address, while the plain button completes the
 * onboarding directly. The form's state lives in the store under a name, and the effect does
 * nothing on mount but destroys that state on unmount. Both choices are tracked before they are
 * carried out.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { FORM_NAME } from '~/config/screens/sections';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonType } from '~/kit/buttons/buttonType';
import { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames, PageNames } from '~/observers/names/pages';
import { trackButtonClick } from '~/observers/track';
import { InviteAdditionalParentForm } from '~/shell/forms/InviteAdditionalParentForm';
import { TrackablePage } from '~/shell/router/TrackablePage';
import { isCreatingInvitation } from '~/state/account/invitations/invitationsSelectors';
import { destroyForm } from '~/state/core/form/formSlice';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { completeSchoolOnboarding } from './onboardingNavigation';
import { OnboardingStep } from './OnboardingStep';
import { inviteCoparent } from './onboardingThunks';

function AddCoparentPage() {
  const dispatch = useAppDispatch();
  // Disables "invite later" while an invitation is being created, so that the onboarding is not
  // completed in the middle of the request.
  const isInviting = useSelector(isCreatingInvitation);
  // A desktop has another frame around the form: the address lasts as long as the page.
  useEffect(
    () => () => void dispatch(destroyForm({ form: FORM_NAME.inviteAdditionalParent })),
    [dispatch],
  );

  // The page does not navigate or handle the outcome after sending; what follows is up to
  // inviteCoparent.
  const invite = (email: string) => {
    trackButtonClick(GenericPageNames.SchoolOnboardingAddParent, ButtonNames.Invite);
    void dispatch(inviteCoparent(email));
  };
  const inviteLater = () => {
    trackButtonClick(GenericPageNames.SchoolOnboardingAddParent, ButtonNames.InviteLater);
    dispatch(completeSchoolOnboarding());
  };

  return (
    <OnboardingStep
      title={translate('Add another parent or guardian')}
      text={translate(
        "Invite another parent or guardian. They'll have their own login and full access to settings.",
      )}
    >
      <InviteAdditionalParentForm
        emailLabel={translate('Email')}
        submitButtonLabel={translate('Invite')}
        keepsValues
        onSubmit={({ email }) => invite(email)}
      >
        <Button
          block
          buttonType={ButtonType.plain}
          disabled={isInviting}
          testId="invite-later"
          onClick={inviteLater}
        >
          {translate('No, invite later')}
        </Button>
      </InviteAdditionalParentForm>
    </OnboardingStep>
  );
}

/**
 * The wrapped component is what gets exported, since it ties the page to the name under which it
 * is tracked.
 */
export const Page = TrackablePage(AddCoparentPage, PageNames.SchoolOnboardingAddParent);
