import { MAX_EMAIL_LENGTH } from '~/config/codes/signOn';
import { isValidPhoneNumber, normalizePhoneNumber } from '~/config/text/phones';
import { isValidEmail } from '~/config/text/urls';
import { translate } from '~/config/translate';

interface KnownContacts {
  /** Numbers and addresses that are taken, as whoever added them wrote them. */
  readonly known: readonly string[];
  /** What the parent reads of a contact that is there already. */
  readonly takenText: string;
}

export function checkName(name: string): string | undefined {
  return name.trim() ? undefined : translate('Field required');
}

/** Says what is wrong with a phone number. One without a country code is of the family's country. */
export function checkPhone(
  text: string,
  country: string,
  { known, takenText }: KnownContacts,
): string | undefined {
  if (!text.trim()) return translate('Field required');
  if (!isValidPhoneNumber(text, country)) return translate('Add a valid phone number');
  const number = normalizePhoneNumber(text, country);
  const isKnown = known.some((other) => normalizePhoneNumber(other, country) === number);
  return isKnown ? takenText : undefined;
}

export function checkEmail(text: string, { known, takenText }: KnownContacts): string | undefined {
  const address = text.trim().toLowerCase();
  if (!address) return translate('Field required');
  if (!isValidEmail(address)) return translate('Invalid email address');
  if (address.length > MAX_EMAIL_LENGTH) {
    return translate('Email should not be longer than {{MAX_EMAIL_LENGTH}} characters', {
      MAX_EMAIL_LENGTH,
    });
  }
  return known.some((other) => other.toLowerCase() === address) ? takenText : undefined;
}
