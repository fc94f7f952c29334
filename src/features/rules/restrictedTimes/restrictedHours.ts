import { DAYTIME_AFTERNOON, DAYTIME_MORNING, DAYTIME_NIGHT } from '~/config/codes/rules';
import { isHourRestricted, type RestrictedHours, type Weekday } from '~/config/dates/weekTime';

/** The parts of the day, with their hours from top to bottom. */
export const DAYTIME_HOURS = {
  [DAYTIME_MORNING]: [5, 6, 7, 8, 9, 10, 11, 12],
  [DAYTIME_AFTERNOON]: [13, 14, 15, 16, 17, 18, 19, 20],
  [DAYTIME_NIGHT]: [21, 22, 23, 0, 1, 2, 3, 4],
} as const;

const FIRST_HOUR = DAYTIME_HOURS[DAYTIME_MORNING][0];

export interface HourOfWeek {
  readonly weekday: Weekday;
  readonly hour: number;
}

/** A column shows a day with the night that follows it, so its early hours are the next day's. */
export function getHourOfColumn(column: Weekday, hour: number): HourOfWeek {
  const weekday = hour < FIRST_HOUR ? (((column + 1) % 7) as Weekday) : column;
  return { weekday, hour };
}

export function isRestricted(ranges: RestrictedHours, { weekday, hour }: HourOfWeek): boolean {
  return isHourRestricted(ranges, weekday, hour);
}

export function setRestricted(
  ranges: RestrictedHours,
  hours: readonly HourOfWeek[],
  isOn: boolean,
): RestrictedHours {
  return hours.reduce<RestrictedHours>((changed, { weekday, hour }) => {
    const mask = changed[weekday] ?? 0;
    return { ...changed, [weekday]: isOn ? mask | (1 << hour) : mask & ~(1 << hour) };
  }, ranges);
}
