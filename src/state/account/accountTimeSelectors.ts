import { formatNowInTimezone } from '~/config/dates/dateTexts';
import { diffInDays } from '~/config/dates/days';
import { COMPACT_DATE_TIME_FORMAT, formatDate } from '~/config/dates/patterns';
import type { Weekday } from '~/config/dates/weekTime';
import { nowDateTime, parseIsoDate, toDeviceTime, toTimezone } from '~/config/dates/zones';
import type { RootState } from '~/state/core/rootState';
import { createSelector } from '~/state/core/selectorTools';
import { getAccountCreated, getAccountTimezone } from './accountSelectors';

// Apart from the other selectors of the account, since the date module is heavy.

/** The clock's last tick, in ISO form. */
export function getCurrentTimeRaw(state: RootState): string {
  return state.times.currentTime;
}

export const getCurrentTime = createSelector([getCurrentTimeRaw], parseIsoDate);

/** The clock's last tick as the family's clocks show it. */
export const getAccountCurrentTime = createSelector(
  [getCurrentTimeRaw, getAccountTimezone],
  (time, timezone) => toTimezone(time, { timezone }),
);

/** The day that it is for the family, as the service writes it. */
export const getAccountToday = createSelector([getAccountCurrentTime], (now) => formatDate(now));

/** The day of the week that it is for the family. */
export function getTodayWeekday(state: RootState): Weekday {
  return (getAccountCurrentTime(state).weekday - 1) as Weekday;
}

/** The moment of the call in the form that recurrence rules start with. */
export function getAccountNowDtstart(state: RootState): string {
  return formatNowInTimezone(getAccountTimezone(state), COMPACT_DATE_TIME_FORMAT);
}

export function getAccountAgeInDays(state: RootState): number {
  return diffInDays(nowDateTime(), toDeviceTime(toTimezone(getAccountCreated(state))));
}
