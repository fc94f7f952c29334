/*
 * Lets the parent change the password by giving the current one and the new one twice. The shared
 * drawer form checks the three values, runs the save thunk and reports while it is busy, which the
 * save button shows as loading. A feature flag decides whether a notice about being signed out
 * stands above the buttons.
 */
import { useSelector } from 'react-redux';
import { MIN_PASSWORD_LENGTH } from '~/config/codes/signOn';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { FORM_NAME } from '~/config/screens/sections';
import { translate } from '~/config/translate';
import { PasswordField } from '~/features/account/signIn/PasswordField';
import { AlertBox } from '~/kit/cards/AlertBox';
import { AlertBoxType } from '~/kit/cards/cardType';
import { useDrawerForm } from '~/shell/forms/useDrawerForm';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { getAccountEmail } from '~/state/account/accountSelectors';
import { changeAccountPassword } from './changePasswordThunks';
import { EditDrawer } from './EditDrawer';
import { findPasswordErrors, type PasswordValues } from './passwordErrors';
import './UpdateAccountPassword.css';

/**
 * Shared by the form state, the form element and the save button in the footer, which finds the
 * form through this id.
 */
const FORM = FORM_NAME.editPassword;
/**
 * All three start empty, so nothing of the stored account is shown but the e-mail in a hidden
 * field.
 */
const NO_VALUES: PasswordValues = { password: '', passwordNew: '', confirmPasswordNew: '' };

/**
 * Tells the parent before saving that every session ends, this one included.
 */
function SignOutNotice() {
  return (
    <AlertBox
      type={AlertBoxType.info}
      centered
      fullWidth
      className="par-edit-password__notice"
      testId="change-password-logout-alert"
    >
      {translate('Changing your password will sign you out of every session.')}
    </AlertBox>
  );
}

export function UpdateAccountPassword(props: DrawerProps) {
  // Goes into a hidden, read-only field and isn't part of the form's values, so it is neither
  // validated nor passed on as one of them.
  const email = useSelector(getAccountEmail);
  const { form, isSaving } = useDrawerForm(FORM, {
    initialValues: NO_VALUES,
    validate: findPasswordErrors,
    save: changeAccountPassword,
  });
  // Both new-password fields share these rules, while the current password gets no minimum length.
  // "new-password" keeps a password manager from filling in the old one. As the form is
  // `noValidate`, the browser doesn't block a submit over `minLength` or `required`;
  // `findPasswordErrors` has to refuse bad input.
  const getNewPasswordProps = (label: string) => ({
    label,
    placeholder: label,
    minLength: MIN_PASSWORD_LENGTH,
    autoComplete: 'new-password',
    required: true,
  });

  // The 8 in the description is part of the translated text and doesn't follow
  // `MIN_PASSWORD_LENGTH`. With the flag off, `notice` is false, which React renders as nothing.
  return (
    <EditDrawer
      {...props}
      title={translate('Change Password')}
      description={translate('Use at least 8 characters.')}
      save={{ form: FORM, loading: isSaving, testId: 'save-edit-name' }}
      notice={
        FEATURE_FLAG_REGISTRY.tmpLogoutOnPasswordResetMessage.isEnabled() && <SignOutNotice />
      }
    >
      <form id={FORM} className="par-edit-password__form" noValidate onSubmit={form.submit}>
        {/* Tells a password manager whose password changes. */}
        <input type="email" autoComplete="username" value={email} readOnly hidden />
        <PasswordField
          field={form.getField('password')}
          fieldName="password"
          label={translate('Current password')}
          placeholder={translate('Current password')}
          autoComplete="current-password"
          required
        />
        <PasswordField
          field={form.getField('passwordNew')}
          fieldName="passwordNew"
          {...getNewPasswordProps(translate('New password'))}
        />
        <PasswordField
          field={form.getField('confirmPasswordNew')}
          fieldName="confirmPasswordNew"
          {...getNewPasswordProps(translate('Repeat new password'))}
        />
        <input type="submit" hidden />
      </form>
    </EditDrawer>
  );
}
