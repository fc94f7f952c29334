import { toDateLocale } from '~/config/dates/dateLocale';
import { getLocale } from '~/config/translate';

// Narrow spaces are drawn so tight that they can't be seen.
function withWideSpaces(text: string): string {
  return text.replaceAll('\u202F', '\u00A0');
}

/** "A, B and C" */
export function joinWithAnd(names: readonly string[]): string {
  const locale = toDateLocale(getLocale());
  // American English has a comma before "and", which no text of the app has.
  return new Intl.ListFormat(locale === 'en' ? 'en-GB' : locale).format(names);
}

/** "A, B, C" */
export function joinNames(names: readonly string[]): string {
  return names.join(/^(ja|zh)/.test(getLocale()) ? '、' : ', ');
}

/** "1.5" */
export function formatNumber(value: number): string {
  return withWideSpaces(value.toLocaleString(toDateLocale(getLocale())));
}

/** "20%" of 20. */
export function formatPercent(value: number): string {
  const options = { style: 'percent', maximumFractionDigits: 2 } as const;
  return withWideSpaces((value / 100).toLocaleString(toDateLocale(getLocale()), options));
}
