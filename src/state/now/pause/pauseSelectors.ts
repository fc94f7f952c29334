/*
 * Reads a child's pause from the state and turns its written wall times into moments in the
 * account's timezone. Start and end are undefined when there is nothing to read, and a moment
 * counts as within the pause only if both are known. getPausePeriod instead takes the clock and a
 * length and gives the period of a new pause.
 */
import { isBetween } from '~/config/dates/days';
import { type DateValue, nowInTimezone, toTimezone } from '~/config/dates/zones';
import { getAccountTimezone } from '~/state/account/accountSelectors';
import type { RootState } from '~/state/core/rootState';
import type { CalendarRestrictionPauseRecord } from './pauseRecord';
import { findPauseEnd } from './pauseRule';

type ProfileId = string | number;

export function getCalendarRestrictionPause(
  state: RootState,
  profileId: ProfileId,
): CalendarRestrictionPauseRecord | undefined {
  // Only the first pause of the list is used; no list and an empty list both give undefined.
  return state.calendarRestrictionPause.byProfileId[String(profileId)]?.[0];
}

function readTime(state: RootState, time: string): DateValue {
  return toTimezone(time, { timezone: getAccountTimezone(state), fromSameTimezone: true });
}

function getCalendarRestrictionPauseStart(
  state: RootState,
  profileId: ProfileId,
): DateValue | undefined {
  const { rruleDtstart } = getCalendarRestrictionPause(state, profileId) ?? {};
  // A wall time that comes twice is read as the earlier one: on 25 October 2026 in Berlin, 02:30
  // becomes 00:30Z.
  return rruleDtstart ? readTime(state, rruleDtstart).getPossibleOffsets()[0] : undefined;
}

export function getCalendarRestrictionPauseEnd(
  state: RootState,
  profileId: ProfileId,
): DateValue | undefined {
  const { rruleUntil, createdAt } = getCalendarRestrictionPause(state, profileId) ?? {};
  const end = rruleUntil ? readTime(state, rruleUntil) : undefined;
  // Without createdAt nothing tells which of two equal wall times is meant, so the end stays as it
  // was read.
  return end && createdAt ? findPauseEnd(end, toTimezone(createdAt)) : end;
}

/** The first and the last moment belong to the pause. */
export function isWithinCalendarRestrictionPause(
  state: RootState,
  moment: DateValue,
  profileId: ProfileId,
): boolean {
  const start = getCalendarRestrictionPauseStart(state, profileId);
  const end = getCalendarRestrictionPauseEnd(state, profileId);
  return start !== undefined && end !== undefined && isBetween(moment, start, end, '[]');
}

export interface PausePeriod {
  readonly start: DateValue;
  readonly end: DateValue;
}

/** A pause of so many minutes from now on, by the family's clocks. */
export function getPausePeriod(state: RootState, minutes: number): PausePeriod {
  // Rules are written in whole seconds, so the fraction is dropped before the end is reckoned.
  const start = nowInTimezone(getAccountTimezone(state)).startOf('second');
  return { start, end: start.plus({ minutes }) };
}
