/*
 * Holds the password form of the lock screen, without its submit button. The button stands
 * elsewhere on the page and reaches this form through the id, which is also the name its state is
 * registered under.
 */
import { useSelector } from 'react-redux';
import { FORM_NAME } from '~/config/screens/sections';
import { translate } from '~/config/translate';
import { FormTextField } from '~/shell/forms/FormTextField';
import { getAccountEmail } from '~/state/account/accountSelectors';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { useForm, type FormErrors } from '~/state/core/form/useForm';
import { submitLockScreenForm } from '~/state/session/signOn/passwordLoginThunks';

interface LockScreenValues {
  readonly password: string;
}

/**
 * Kept outside the component so that each render passes the same object.
 */
const NO_VALUES: LockScreenValues = { password: '' };

/**
 * Refuses an empty password and nothing else: a single space passes here, and whether the password
 * is right is left to the submit.
 */
function validate({ password }: LockScreenValues): FormErrors<LockScreenValues> {
  return { password: password ? undefined : translate('Please enter a valid password') };
}

export function LockScreenForm() {
  const dispatch = useAppDispatch();
  const email = useSelector(getAccountEmail);
  const form = useForm(FORM_NAME.lockScreen, {
    initialValues: NO_VALUES,
    validate,
    // The thunk is handed no values, so it depends on the form state kept under
    // `FORM_NAME.lockScreen`.
    onSubmit: () => dispatch(submitLockScreenForm()),
  });

  return (
    <form id={FORM_NAME.lockScreen} noValidate onSubmit={form.submit}>
      {/* Tells a password manager whose password is asked for. */}
      <input type="email" autoComplete="username" value={email} readOnly hidden />
      <FormTextField
        field={form.getField('password')}
        id="password"
        type="password"
        label={translate('Password')}
        autoComplete="current-password"
      />
    </form>
  );
}
