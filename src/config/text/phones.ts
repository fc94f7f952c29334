import {
  isSupportedCountry,
  parsePhoneNumberWithError,
  type CountryCode,
  type PhoneNumber,
} from 'libphonenumber-js/min';

const PHONE_CHARACTERS = /^[\d+\s().-]+$/;

function parse(text: string, region?: string): PhoneNumber {
  const country = region?.toUpperCase() ?? '';
  return isSupportedCountry(country)
    ? parsePhoneNumberWithError(text, country satisfies CountryCode)
    : parsePhoneNumberWithError(text);
}

/** Whether the text is a phone number of the region, or one with its own country code. */
export function isValidPhoneNumber(text: string, region: string): boolean {
  const number = text.trim();
  if (!PHONE_CHARACTERS.test(number)) return false;
  try {
    return parse(number, region).isValid();
  } catch {
    return false;
  }
}

/** The number as it is dialled from abroad, spaced for reading. Fails when it is none. */
export function formatPhoneInternational(text: string, region: string): string {
  return parse(text, region).formatInternational();
}

/** Whether two numbers with their country codes are one, however they are written. */
export function phoneNumbersMatch(first: string, second: string): boolean {
  try {
    const [a, b] = [parse(first), parse(second)];
    return a.number === b.number && a.ext === b.ext;
  } catch {
    return false;
  }
}

/** The number as phones exchange it, "+4930901820"; nothing when the text is none. */
export function normalizePhoneNumber(text: string, region: string): string | undefined {
  const number = text.trim();
  if (!PHONE_CHARACTERS.test(number)) return undefined;
  try {
    return parse(number, region).number;
  } catch {
    return undefined;
  }
}
