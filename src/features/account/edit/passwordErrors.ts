import { MAX_PASSWORD_LENGTH, MIN_PASSWORD_LENGTH } from '~/config/codes/signOn';
import { translate } from '~/config/translate';
import type { FormErrors } from '~/state/core/form/useForm';

export interface PasswordValues {
  readonly password: string;
  readonly passwordNew: string;
  readonly confirmPasswordNew: string;
}

export function findLengthError(password: string): string | undefined {
  if (!password) return translate('Field required');
  if (password.length <= MAX_PASSWORD_LENGTH) return undefined;
  return translate('Password should not be longer than {{length}} characters', {
    length: MAX_PASSWORD_LENGTH,
  });
}

function findNewPasswordError(password: string): string | undefined {
  const error = findLengthError(password);
  if (error || password.length >= MIN_PASSWORD_LENGTH) return error;
  return translate('Password should be longer than {{length}} characters', {
    length: MIN_PASSWORD_LENGTH,
  });
}

function findRepetitionError({ passwordNew, confirmPasswordNew }: PasswordValues) {
  if (!confirmPasswordNew) return translate('Field required');
  return confirmPasswordNew === passwordNew ? undefined : translate('Passwords must match');
}

export function findPasswordErrors(values: PasswordValues): FormErrors<PasswordValues> {
  return {
    password: findLengthError(values.password),
    passwordNew: findNewPasswordError(values.passwordNew),
    confirmPasswordNew: findRepetitionError(values),
  };
}
