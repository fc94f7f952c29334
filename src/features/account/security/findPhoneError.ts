import { isValidPhoneNumber } from '~/config/text/phones';
import { translate } from '~/config/translate';

/** A number without a country code is one of the account's country. */
export function findPhoneError(telephone: string, country: string): string | undefined {
  if (!telephone.trim()) return translate('Field required');
  return isValidPhoneNumber(telephone, country) ? undefined : translate('Add a valid phone number');
}
