import { MINUTES_PER_HOUR } from '~/config/dates/units';
import type { WeekInterval } from '~/state/routines/schedule/weekTime';

const HALF_HOUR = 30;

/** What is near an hour falls on it, all else on its half. */
export function snapMinutesToHalfHour(minutes: number): number {
  const past = minutes % MINUTES_PER_HOUR;
  const hour = minutes - past;
  if (past <= 10) return hour;
  return past > 50 ? hour + MINUTES_PER_HOUR : hour + HALF_HOUR;
}

/** A run of a schedule, and from when to when the calendar draws it. */
export interface DrawnRun {
  readonly run: WeekInterval;
  readonly start: number;
  readonly end: number;
}

/** Takes the runs in the order of their start. */
export function snapToHalfHours(runs: readonly WeekInterval[]): readonly DrawnRun[] {
  const drawn: DrawnRun[] = [];
  for (const run of runs) {
    const snapped = snapMinutesToHalfHour(run.start);
    const end = Math.max(snapMinutesToHalfHour(run.end), snapped + HALF_HOUR);
    // A short run is drawn longer than it is. What begins at its end must not seem to overlap it.
    const ended = drawn.filter((earlier) => earlier.run.end <= run.start);
    const free = Math.max(snapped, ...ended.map((earlier) => earlier.end));
    drawn.push({ run, start: free < end ? free : snapped, end });
  }
  return drawn;
}
