/*
 * Puts a dashboard date range into words: today, a number of past days, or one picked day.
 */
import { DATE_RANGE, type DateRange } from '~/config/codes/events';
import { formatMonthDayOfValue } from '~/config/dates/dateTexts';
import { parseIsoDate } from '~/config/dates/zones';
import { translate } from '~/config/translate';

export function getDateRangeLabel(range: DateRange, date?: string): string {
  if (range === DATE_RANGE.Today) return translate('Today');
  // The range itself is the number of days, so 7 gives "Last 7 days".
  if (range !== DATE_RANGE.CustomPastDay) return translate('Last {{days}} days', { days: range });
  const day = parseIsoDate(date ?? '');
  return day.isValid ? formatMonthDayOfValue(day) : translate('Custom');
}
