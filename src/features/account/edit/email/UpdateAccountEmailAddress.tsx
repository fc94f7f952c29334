import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { MAX_EMAIL_LENGTH } from '~/config/codes/signOn';
import { translate } from '~/config/translate';
import { EditDrawer } from '~/features/account/edit/EditDrawer';
import { EmailCodePage } from '~/features/account/security/codeEntry/EmailCodePage';
import { PasswordField } from '~/features/account/signIn/PasswordField';
import { FocusTrap } from '~/kit/overlay/FocusTrap';
import { FormTextField } from '~/shell/forms/FormTextField';
import { useOneAtATime } from '~/shell/forms/useOneAtATime';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { getAccountEmail } from '~/state/account/accountSelectors';
import { showEmailUpdatedToast } from '~/state/account/accountToastThunks';
import { refreshAccountIfIdle } from '~/state/account/verification/verificationThunks';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { useForm } from '~/state/core/form/useForm';
import { submitEmailChange, type EmailDrawerState } from './changeEmailThunks';
import { EMAIL_FORM, findEmailErrors, type EmailValues } from './emailForm';

const NO_VALUES: EmailValues = { email: '', confirmEmail: '', password: '' };

function EmailForm(drawer: Pick<DrawerProps, 'onDrawerClose' | 'onDrawerGoBack'>) {
  const dispatch = useAppDispatch();
  // Once saved, the new address is no mistake.
  const [currentEmail] = useState(useSelector(getAccountEmail));
  const { isBusy, start } = useOneAtATime((values: EmailValues) =>
    dispatch(submitEmailChange(values)),
  );
  const form = useForm(EMAIL_FORM, {
    initialValues: NO_VALUES,
    validate: (values) => findEmailErrors(values, currentEmail),
    onSubmit: start,
  });
  const getEmailProps = (label: string) => ({
    type: 'email',
    label,
    placeholder: label,
    maxlength: MAX_EMAIL_LENGTH,
    autoComplete: 'email',
    autoCorrect: 'off',
    autoCapitalize: 'none',
    spellCheck: false,
  });

  return (
    <EditDrawer
      {...drawer}
      title={translate('Change Email Address')}
      save={{ form: EMAIL_FORM, loading: isBusy, testId: 'save-edit-name' }}
    >
      <form id={EMAIL_FORM} noValidate onSubmit={form.submit}>
        <FormTextField
          field={form.getField('email')}
          name="email"
          {...getEmailProps(translate('New email'))}
          testId="newEmail"
        />
        <FormTextField
          field={form.getField('confirmEmail')}
          name="confirmEmail"
          {...getEmailProps(translate('Confirm new email'))}
          testId="confirmNewEmail"
        />
        <PasswordField
          field={form.getField('password')}
          fieldName="password"
          label={`${translate('Current password')} *`}
          placeholder={translate('Password')}
          autoComplete="current-password"
          testId="newEmailConfirmPassword"
        />
        <input type="submit" hidden />
      </form>
    </EditDrawer>
  );
}

/** Changes the address that the parent signs in with. */
export function UpdateAccountEmailAddress({
  drawerState,
  onDrawerClose,
  onDrawerGoBack,
  onDrawerUpdateState,
}: DrawerProps<object, EmailDrawerState>) {
  const dispatch = useAppDispatch();
  const isCodeStep = drawerState?.step === 'otp';
  const backToForm: EmailDrawerState = { step: 'form' };

  // The service has the last word on the address, also when the parent leaves without a code.
  useEffect(() => {
    const refresh = () => void dispatch(refreshAccountIfIdle());
    refresh();
    return refresh;
  }, [dispatch]);

  return (
    <FocusTrap key={String(isCodeStep)} contain={false} restoreFocus={false}>
      {isCodeStep ? (
        <EmailCodePage
          title={translate('Confirm your email change')}
          onAccepted={showEmailUpdatedToast}
          onDrawerClose={onDrawerClose}
          onDrawerGoBack={() => onDrawerUpdateState(backToForm)}
        />
      ) : (
        <EmailForm onDrawerClose={onDrawerClose} onDrawerGoBack={onDrawerGoBack} />
      )}
    </FocusTrap>
  );
}
