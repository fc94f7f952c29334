/*
 * Joins an email field and a password field to one form state and submits them through a thunk.
 * The form hook supplies each field's state and checks the values with the validator here.
 */
import { FORM_NAME } from '~/config/screens/sections';
import { translate } from '~/config/translate';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { useForm, type FormErrors } from '~/state/core/form/useForm';
import { submitLoginForm } from '~/state/session/signOn/passwordLoginThunks';
import { LoginFormField } from './LoginFormField';
import { PasswordField } from './PasswordField';

interface LoginValues {
  readonly username: string;
  readonly password: string;
}

/**
 * Kept outside the component, so each render passes the same object to the hook.
 */
const NO_VALUES: LoginValues = { username: '', password: '' };

/**
 * Only an empty field gets an error. The form of the address is not checked here, and noValidate
 * below keeps the browser from checking it either. An undefined entry means that the field is
 * fine.
 */
function validate({ username, password }: LoginValues): FormErrors<LoginValues> {
  return {
    username: username ? undefined : translate('Please enter a valid email address'),
    password: password ? undefined : translate('Please enter a valid password'),
  };
}

/**
 * The form has no button of its own. Its id lets a submit button elsewhere on the page refer to
 * it, so both must use the same FORM_NAME.login.
 */
export function LoginForm() {
  const dispatch = useAppDispatch();
  const form = useForm(FORM_NAME.login, {
    initialValues: NO_VALUES,
    validate,
    // No values are handed over, so the thunk has to obtain them by itself.
    onSubmit: () => dispatch(submitLoginForm()),
  });

  return (
    <form id={FORM_NAME.login} className="par-login__form" noValidate onSubmit={form.submit}>
      <LoginFormField
        field={form.getField('username')}
        fieldName="username"
        type="email"
        label={translate('Email address')}
        autoComplete="username"
      />
      <PasswordField
        field={form.getField('password')}
        fieldName="password"
        label={translate('Password')}
        autoComplete="current-password"
      />
    </form>
  );
}
