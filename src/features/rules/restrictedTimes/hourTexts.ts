/*
 * Makes the labels for the 24 hours of a day, with the hour as the index.
 */
import { formatPattern } from '~/config/dates/patterns';
import { MINUTES_PER_HOUR } from '~/config/dates/units';
import { toTimezone } from '~/config/dates/zones';
import { getLocale } from '~/config/translate';

/** "9pm", or "21:00" on a 24-hour clock. */
export function getHourLabels(is24Hours: boolean): readonly string[] {
  const locale = getLocale();
  // Hour 21 becomes 21 × 60 × 60,000 = 75,600,000 milliseconds, which is then formatted as a time.
  return Array.from({ length: 24 }, (_, hour) =>
    formatPattern(toTimezone(hour * MINUTES_PER_HOUR * 60_000), is24Hours ? 'HH:mm' : 'ha', locale),
  );
}
