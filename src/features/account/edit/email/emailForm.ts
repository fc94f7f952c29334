import { MAX_EMAIL_LENGTH } from '~/config/codes/signOn';
import { isValidEmail } from '~/config/text/urls';
import { translate } from '~/config/translate';
import { findLengthError } from '~/features/account/edit/passwordErrors';
import type { FormErrors } from '~/state/core/form/useForm';

export const EMAIL_FORM = 'editEmail';

export interface EmailValues {
  readonly email: string;
  readonly confirmEmail: string;
  readonly password: string;
}

function isSameAddress(one: string, other: string): boolean {
  return one.toLowerCase() === other.toLowerCase();
}

function findAddressError(email: string, currentEmail: string): string | undefined {
  if (!email) return translate('Field required');
  if (isSameAddress(email, currentEmail)) {
    return translate("That is your account's current email!");
  }
  if (!isValidEmail(email)) return translate('Invalid email address');
  if (email.length <= MAX_EMAIL_LENGTH) return undefined;
  return translate('Email should not be longer than {{MAX_EMAIL_LENGTH}} characters', {
    MAX_EMAIL_LENGTH,
  });
}

function findRepetitionError({ email, confirmEmail }: EmailValues): string | undefined {
  if (!confirmEmail) return translate('Field required');
  return isSameAddress(confirmEmail, email) ? undefined : translate('Emails must match');
}

export function findEmailErrors(
  values: EmailValues,
  currentEmail: string,
): FormErrors<EmailValues> {
  return {
    email: findAddressError(values.email, currentEmail),
    confirmEmail: findRepetitionError(values),
    password: findLengthError(values.password),
  };
}
