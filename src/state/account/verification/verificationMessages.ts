import { translate } from '~/config/translate';

/** What a parent is told about a code. The store keeps the keys, so that the language may change. */
const MESSAGES = {
  codeInvalid: () => translate('Invalid code. Try again'),
  codeExpired: () => translate('Code expired. Try again'),
  codeFieldLength: () => translate('The code must be 6 digits.'),
  codeFieldNumericOnly: () => translate('The code must contain only numbers.'),
  bannerValidateThrottle: () =>
    translate(
      "You've reached the maximum number of attempts. Try again in 1 minute or choose another method.",
    ),
  bannerSendLocked: () =>
    translate("You've reached the maximum number of attempts. Try again later."),
  bannerGenericError: () =>
    translate('Verification code is temporarily unavailable. Try again later.'),
} as const;

export type VerificationMessage = keyof typeof MESSAGES;

export function describeVerification(message: VerificationMessage): string {
  return MESSAGES[message]();
}
