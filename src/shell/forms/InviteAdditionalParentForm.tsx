/*
 * Collects one email address, checks it in the browser and hands it to the caller's onSubmit. The
 * progress and the refusal of an invitation are not kept here but read from the store, so whatever
 * onSubmit starts has to report there. While an invitation is being created the input is
 * read-only. A refusal for an existing account shows an alert, marks the input and disables the
 * button until the address is edited.
 */
import { type ReactNode, useEffect } from 'react';
import { useSelector } from 'react-redux';
import { MAX_EMAIL_LENGTH } from '~/config/codes/signOn';
import { FORM_NAME } from '~/config/screens/sections';
import { isValidEmail } from '~/config/text/urls';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { AlertBox } from '~/kit/cards/AlertBox';
import { IconType } from '~/kit/icons/iconType';
import { getAccountEmail } from '~/state/account/accountSelectors';
import {
  getInvitationErrorStatus,
  isCreatingInvitation,
} from '~/state/account/invitations/invitationsSelectors';
import { clearInvitationErrorStatus } from '~/state/account/invitations/invitationsSlice';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { useForm } from '~/state/core/form/useForm';
import { FormTextField } from './FormTextField';
import './InviteAdditionalParentForm.css';

interface InvitationValues {
  readonly email: string;
}

interface InviteAdditionalParentFormProps {
  readonly emailLabel?: string;
  readonly submitButtonLabel?: string;
  /** The address outlasts the form; then the page has to drop it. */
  readonly keepsValues?: boolean;
  readonly onSubmit: (values: InvitationValues) => void;
  /** Another way on, below the button. */
  readonly children?: ReactNode;
}

const NO_VALUES: InvitationValues = { email: '' };
/**
 * The input's id and the focus effect both use this, so it has to be unique on the page.
 */
const EMAIL_FIELD_ID = 'invitationEmailAddressField';

function findMistake(email: string, ownEmail: string): string | undefined {
  if (!email) return translate('Enter an email');
  if (!isValidEmail(email)) return translate('Invalid email address');
  return email.toLowerCase() === ownEmail.toLowerCase()
    ? translate("You can't use your own email address")
    : undefined;
}

function ExistingAccountInvitationAlert() {
  return (
    <div role="alert">
      <AlertBox icon={IconType.exclamationCircle} fullWidth>
        {translate(
          'An account with this email already exists. Use a different email to join as an additional parent.',
        )}
      </AlertBox>
    </div>
  );
}

/** Asks for the address of another parent. It stays while it is sent, and when it is refused. */
export function InviteAdditionalParentForm({
  emailLabel = translate('Email address'),
  submitButtonLabel = translate('Invite now'),
  keepsValues = false,
  onSubmit,
  children,
}: InviteAdditionalParentFormProps) {
  const dispatch = useAppDispatch();
  const ownEmail = useSelector(getAccountEmail);
  const isCreating = useSelector(isCreatingInvitation);
  // This is the one refusal handled here. With another status the button stays usable and the form
  // shows no alert.
  const isTaken = useSelector(getInvitationErrorStatus) === 'existingAccount';
  const form = useForm(FORM_NAME.inviteAdditionalParent, {
    initialValues: NO_VALUES,
    validate: ({ email }) => ({ email: findMistake(email, ownEmail) }),
    onSubmit,
    keepsValues,
  });
  const email = form.getField('email');

  // The refusal was about an address that goes with the form.
  useEffect(() => () => void dispatch(clearInvitationErrorStatus()), [dispatch]);
  // The button that had the focus waits for another address.
  useEffect(() => {
    if (isTaken) document.getElementById(EMAIL_FIELD_ID)?.focus();
  }, [isTaken]);

  return (
    <form
      id={FORM_NAME.inviteAdditionalParent}
      className="par-invite-parent"
      noValidate
      onSubmit={form.submit}
    >
      {isTaken && <ExistingAccountInvitationAlert />}
      <FormTextField
        field={{
          ...email,
          // Replaces the field's change alone; value, error and touch stay those of the form. The
          // new text is stored first, then the refusal of the old address is dropped, which
          // removes the alert and enables the button again if the text is not empty. Without that
          // step the button would stay disabled.
          change: (value) => {
            email.change(value);
            if (isTaken) dispatch(clearInvitationErrorStatus());
          },
        }}
        id={EMAIL_FIELD_ID}
        name="email"
        type="email"
        label={emailLabel}
        autoComplete="off"
        autoCorrect="off"
        spellCheck={false}
        maxlength={MAX_EMAIL_LENGTH}
        readOnly={isCreating}
        hasError={isTaken}
        testId="inviteAdditionalParent"
        // Passing by is no mistake: what is wrong is said once it is to be sent.
        onBlur={() => {}}
      />
      <div className="par-invite-parent__buttons">
        <Button
          htmlType="submit"
          size={ButtonSize.medium}
          block
          loading={isCreating}
          disabled={!email.value || isTaken}
          testId="inviteAdditionalParent"
        >
          {submitButtonLabel}
        </Button>
        {children}
      </div>
    </form>
  );
}
