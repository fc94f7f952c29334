import { LANGUAGE, type Language } from '~/config/screens/languages';
import { tenant } from '~/config/tenant';

const ACCOUNT_LANGUAGE_OPTIONS: readonly Language[] = [
  LANGUAGE.english,
  LANGUAGE.spanish,
  LANGUAGE.french,
  LANGUAGE.italian,
  LANGUAGE.portugueseBrazil,
  LANGUAGE.german,
  LANGUAGE.chineseHans,
  LANGUAGE.japanese,
  LANGUAGE.nederlands,
];

/** What a parent can choose from, in the order of the list. */
export function getOfferedLanguages(): readonly Language[] {
  const supported = tenant.tenant.common.tenant.supported_locales;
  return ACCOUNT_LANGUAGE_OPTIONS.filter((code) => supported.includes(code));
}
