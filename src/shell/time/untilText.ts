import { formatLocalTime, formatUntil } from '~/config/dates/dateTexts';
import { isNextDay } from '~/config/dates/days';
import { type DateValue, nowInTimezone, toTimezone } from '~/config/dates/zones';
import { getAccountLocale, getAccountTimezone } from '~/state/account/accountSelectors';
import type { RootState } from '~/state/core/rootState';

/** A time on the family's clocks, wherever the phone is. */
export function formatFamilyTime(state: RootState, moment: DateValue): string {
  return formatLocalTime(moment, getAccountTimezone(state), getAccountLocale(state));
}

/** Whether it is tomorrow for the family. */
export function isFamilyTomorrow(state: RootState, moment: DateValue): boolean {
  const timezone = getAccountTimezone(state);
  return isNextDay(toTimezone(moment, { timezone }), nowInTimezone(timezone));
}

/** When something ends that begins now and lasts so many minutes. */
export function getUntilText(state: RootState, minutes: number): string {
  return describeEnd(state, nowInTimezone(getAccountTimezone(state)).plus({ minutes }));
}

/** When something ends that has begun. */
export function describeEnd(state: RootState, end: DateValue): string {
  return formatUntil(formatFamilyTime(state, end), isFamilyTomorrow(state, end));
}
