import { formatPattern } from '~/config/dates/patterns';
import { MINUTES_PER_HOUR } from '~/config/dates/units';
import { toDateLocale, toTimezone } from '~/config/dates/zones';
import { getLocale } from '~/config/translate';

/** "9pm", or "21:00" in languages that count the hours through. */
export function getHourLabels(): readonly string[] {
  const locale = getLocale();
  const { hour12 } = new Intl.DateTimeFormat(toDateLocale(locale), {
    hour: 'numeric',
  }).resolvedOptions();
  return Array.from({ length: 24 }, (_, hour) =>
    formatPattern(toTimezone(hour * MINUTES_PER_HOUR * 60_000), hour12 ? 'ha' : 'HH:mm', locale),
  );
}
