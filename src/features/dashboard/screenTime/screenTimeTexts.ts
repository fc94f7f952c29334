/*
 * Turns dates, ranges and rule ids into the words shown with screen time. Ranges of several days
 * get fixed labels, a single past day gets its date, and rule ids are looked up among the
 * routines.
 */
import { DATE_RANGE, type DateRange } from '~/config/codes/events';
import { formatMonthDayOfValue } from '~/config/dates/dateTexts';
import { parseIsoDate } from '~/config/dates/zones';
import { translate } from '~/config/translate';
import type { Table } from '~/state/core/records/recordStore';
import type { RoutineRecord } from '~/state/routines/routineRecord';
import { DEFAULT_RULES } from './screenTimeNumbers';

/** "March 5" of a date as the service writes it. */
export function formatDay(date: string): string {
  return formatMonthDayOfValue(parseIsoDate(date));
}

/**
 * The default branch takes a single past day, the one case in which selectedDate is read.
 */
export function getTotalLabel(range: DateRange, selectedDate: string): string {
  switch (range) {
    case DATE_RANGE.Today:
      return translate('Today');
    case DATE_RANGE.Days7:
      return translate('7-day total');
    case DATE_RANGE.Days15:
      return translate('15-day total');
    case DATE_RANGE.Days30:
      return translate('30-day total');
    default:
      return formatDay(selectedDate);
  }
}

/** A routine that is switched off carries a mark of the service in its name. */
function stripDisabledRoutineSuffix(name: string): string {
  // At least five letters or digits must stand between the underscores: "Homework_a1b2c_disabled"
  // becomes "Homework", while "Homework_ab_disabled" stays whole.
  return name.replace(/_[a-z\d]{5,}_disabled$/i, '');
}

/**
 * A uid without a record gives an empty name instead of failing.
 */
export function getRuleName(uid: string, routines: Table<RoutineRecord>): string {
  if (uid === DEFAULT_RULES) return translate('Default rules');
  return stripDisabledRoutineSuffix(routines[uid]?.name ?? '');
}
