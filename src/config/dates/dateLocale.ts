/** The locale for dates, numbers and lists that belongs to an interface language. */
export function toDateLocale(locale: string): string {
  if (locale === 'zh-Hans') return 'zh-CN';
  return locale.replace('_', '-') || 'en';
}
