/*
 * Reads a child's pause from the state and tells whether a moment falls within it. The two time
 * selectors come from one factory and share the lookup of the record, and
 * isWithinCalendarRestrictionPause puts them together.
 */
import { isBetween } from '~/config/dates/days';
import { type DateValue, toTimezone } from '~/config/dates/zones';
import { getAccountTimezone } from '~/state/account/accountSelectors';
import type { RootState } from '~/state/core/rootState';
import type { CalendarRestrictionPauseRecord } from './pauseRecord';

type ProfileId = string | number;

export function getCalendarRestrictionPause(
  state: RootState,
  profileId: ProfileId,
): CalendarRestrictionPauseRecord | undefined {
  // The first of the kept pauses is the one that counts. A child not yet read and one without
  // pauses both give undefined.
  return state.calendarRestrictionPause.byProfileId[String(profileId)]?.[0];
}

function pauseTime(field: 'rruleDtstart' | 'rruleUntil') {
  return (state: RootState, profileId: ProfileId): DateValue | undefined => {
    const time = getCalendarRestrictionPause(state, profileId)?.[field];
    if (!time) return undefined;
    // The rule's times are already the account's own, so they are not shifted from another zone.
    return toTimezone(time, { timezone: getAccountTimezone(state), fromSameTimezone: true });
  };
}

export const getCalendarRestrictionPauseStart = pauseTime('rruleDtstart');
export const getCalendarRestrictionPauseEnd = pauseTime('rruleUntil');

/** The first and the last moment belong to the pause. */
export function isWithinCalendarRestrictionPause(
  state: RootState,
  moment: DateValue,
  profileId: ProfileId,
): boolean {
  const start = getCalendarRestrictionPauseStart(state, profileId);
  const end = getCalendarRestrictionPauseEnd(state, profileId);
  // A pause that lacks either end holds no moment.
  return start !== undefined && end !== undefined && isBetween(moment, start, end, '[]');
}
