/*
 * Checks how events are grouped into days and where school starts and ends. Each case lists times
 * from the newest to the oldest, `read` turns them into records and prints the grouped result as
 * one line, and that line is compared with the expected text.
 */
import { expect, it } from 'vitest';
import { StudentEventRecord } from '~/state/school/timeline/studentEventRecord';
import { groupSchoolEventsByDateAndPeriod } from './schoolTimelineDays';

const BERLIN = 'Europe/Berlin';

/** Draws a timeline as a parent reads it: days, events and the school's badges. */
function read(times: readonly string[], today: string, hasMore = false): string {
  // "school 2026-05-06 12:00" becomes `dt` "2026-05-06T12:00:00" with `atSchoolHours` true;
  // without the prefix it is false.
  const events = times.map((time) =>
    StudentEventRecord.create({
      dt: `${time.replace('school ', '').replace(' ', 'T')}:00`,
      atSchoolHours: time.startsWith('school'),
    }),
  );
  // The day is printed in Berlin time, but the hour is cut straight from `dt`. That is why 23:30
  // on 6 May stands under 7 May in the third case.
  return groupSchoolEventsByDateAndPeriod(events, { timezone: BERLIN, today, hasMore })
    .flatMap(({ day, isToday, rows }) => [
      isToday ? 'Today' : day.toFormat('d.M.'),
      ...rows.flatMap(({ event, isBeforeSchoolEnd, isAfterSchoolStart }) => [
        ...(isBeforeSchoolEnd ? ['finished'] : []),
        event.dt?.slice(11, 16) ?? '',
        ...(isAfterSchoolStart ? ['started'] : []),
      ]),
    ])
    .join(' ');
}

const DAY = ['school 2026-05-06 12:00', 'school 2026-05-06 09:00', '2026-05-06 05:00'];

it.each([
  ['school may still be going on', DAY, '2026-05-06', false, 'Today 12:00 09:00 started 05:00'],
  ['the day after', DAY, '2026-05-07', false, '6.5. finished 12:00 09:00 started 05:00'],
  [
    'late in the evening it is another day where the family lives',
    ['2026-05-06 23:30', 'school 2026-05-06 12:00'],
    '2026-05-07',
    false,
    'Today 23:30 6.5. finished 12:00 started',
  ],
  [
    'when school started is open until older events have come',
    ['2026-05-06 15:00', 'school 2026-05-06 12:00'],
    '2026-05-06',
    true,
    'Today 15:00 finished 12:00',
  ],
])('%s', (_name, times, today, hasMore, expected) => {
  expect(read(times, today, hasMore)).toBe(expected);
});
