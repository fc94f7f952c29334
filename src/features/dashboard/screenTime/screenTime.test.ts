/*
 * Checks the arithmetic behind the screen time charts, from hour records to whole minutes, the
 * ring and the change between two periods. The counting cases run records through measureHours and
 * countScreenTime, as totals and parts have to agree after rounding. The others call the ring and
 * comparison functions directly with small made-up inputs.
 */
import { describe, expect, it } from 'vitest';
import { DATE_RANGE } from '~/config/codes/events';
import { padHourlyScreenTime } from '~/state/activity/summary/screenTime';
import { ScreenTimeDayRecord, ScreenTimeHourRecord } from '~/state/activity/summary/summaryRecords';
import { RoutinePolicyRecord, RoutineRecord } from '~/state/routines/routineRecord';
import { countScreenTime, measureHours } from './screenTimeNumbers';
import { getScreenTimePieData } from './total/screenTimePieData';
import { findScreenTimeChange } from './screenTimeSelectors';

const makeRoutine = (countsTowardsDailyTimeQuota: boolean) =>
  RoutineRecord.create({ policy: RoutinePolicyRecord.create({ countsTowardsDailyTimeQuota }) });
/**
 * Homework uses up the daily limit, while gaming comes on top of it. The uid "gone" used below is
 * left out on purpose, to stand for a routine no longer in the table.
 */
const routines = { homework: makeRoutine(true), gaming: makeRoutine(false) };

/**
 * The index becomes the hour, 00:00 and then 01:00, unless a case sets its own.
 */
function countHours(...hours: Partial<ScreenTimeHourRecord>[]) {
  const records = hours.map((hour, index) =>
    ScreenTimeHourRecord.create({ hour: `0${index}:00`, ...hour }),
  );
  return countScreenTime(measureHours(records), routines);
}

const under = (uid: string, minutes: number) => ({ routineScreenTime: [{ uid, minutes }] });

// Rounding comes after adding: twice 30.2 minutes is 3624 seconds, which makes 61 begun minutes,
// where rounding each hour up would give 62. With gaming, 4254 seconds make 71 in all; without its
// 1236, 3018 are left and make 51.
it.each([
  ['seconds that begin no minute of their own', [{ minutes: 30.2 }, { minutes: 30.2 }], 61, 61],
  ['time that belongs to no routine', [{ minutes: 50, ...under('homework', 20.5) }], 50, 50],
  ['a routine that gives time', [{ minutes: 70.9, ...under('gaming', 20.6) }], 71, 51],
  ['a routine that is gone', [{ minutes: 50, ...under('gone', 20) }], 50, 50],
  ['parts that are more than the whole', [{ minutes: 10, ...under('homework', 20) }], 20, 20],
  ['nothing', [{ minutes: 0 }], 0, 0],
])('the parts make up the total: %s', (_name, hours, minutes, countedMinutes) => {
  const numbers = countHours(...hours);
  expect(numbers).toMatchObject({ minutes, countedMinutes });
  const sum = (parts: readonly { minutes: number }[]) =>
    parts.reduce((total, part) => total + part.minutes, 0);
  // The same total has to come out by rule, by slot and by the parts within the slots.
  expect(sum(numbers.rules)).toBe(minutes);
  expect(sum(numbers.slots)).toBe(minutes);
  expect(sum(numbers.slots.flatMap(({ parts }) => parts))).toBe(minutes);
});

// On this date Madrid goes from UTC+2 to UTC+1 at 01:00 UTC, so 00:00 and 01:00 UTC both read
// 02:00 there. Their two half hours have to end up in one slot of 60 minutes.
it('shows both hours between two and three when the clocks go back', () => {
  const payload = (time: string) => ({
    datetime: `2026-10-25 ${time}:00`,
    screen_time_seconds: 1800,
    default_rules_screen_time: 1800,
    routines_screen_time: null,
  });
  const hours = padHourlyScreenTime([payload('00:00'), payload('01:00')], 'Europe/Madrid');
  const { slots, minutes } = countScreenTime(measureHours(hours), routines);
  expect(minutes).toBe(60);
  expect(slots.filter((slot) => slot.minutes > 0)).toMatchObject([{ key: '02:00', minutes: 60 }]);
});

describe('the ring', () => {
  const { Today, Days7, CustomPastDay } = DATE_RANGE;
  // The base that the cases vary: today, with no routines, limit or extra time.
  const day = { range: Today, hasRoutines: false, dailyLimit: null, extraTime: 0 };
  // Each pair is the whole ring and what is left of it. With a limit of 120 and 60 of 100 minutes
  // counted, the other 40 widen the ring to 160, and 120 - 60 leaves 60. Without a limit a day has
  // 1440 minutes.
  it.each([
    ['has room up to the limit', { ...day, dailyLimit: 120 }, 90, [120, 30]],
    ['grows with extra time', { ...day, dailyLimit: 60, extraTime: 30 }, 60, [90, 30]],
    ['is empty when time is up', { ...day, dailyLimit: 60 }, 60, [0, 0]],
    ['has no time left on a day without any', { ...day, dailyLimit: 0 }, 20, [0, 0]],
    ['has only the extra time then', { ...day, dailyLimit: 0, extraTime: 30 }, 20, [30, 10]],
    ['is the day without a limit', day, 100, [1440, 1340]],
    ['holds more than a day of several devices', day, 1500, [1500, 0]],
    ['keeps its arcs with routines', { ...day, hasRoutines: true, dailyLimit: 60 }, 90, [90, 0]],
    [
      'leaves what a routine gives on top out of the limit',
      { ...day, hasRoutines: true, dailyLimit: 120, countedTime: 60 },
      100,
      [160, 60],
    ],
    ['is full for several days', { ...day, range: Days7 }, 600, [600, 0]],
    ['leaves the rest of a past day', { ...day, range: CustomPastDay }, 200, [1440, 1240]],
  ] as const)('%s', (_name, context, spent, [available, remaining]) => {
    // The context is spread last, so a case can set a countedTime that differs from the time
    // spent.
    expect(getScreenTimePieData({ screenTime: spent, countedTime: spent, ...context })).toEqual({
      availableScreenTime: available,
      remainingScreenTime: remaining,
    });
  });
});

// From 12 to 10 hours is -16.7 percent, rounded to -17. Null stands for no change to show: nothing
// to divide by, equal periods, or the 30-day range.
it.each([
  [DATE_RANGE.Days7, 10, 12, 20],
  [DATE_RANGE.Days7, 12, 10, -17],
  [DATE_RANGE.Days7, 0, 10, null],
  [DATE_RANGE.Days7, 10, 10, null],
  [DATE_RANGE.Days30, 10, 12, null],
])(
  'over %i days, %i hours and then %i are a change of %s percent',
  (range, before, now, change) => {
    // The range also serves as the number of days. All hours fall on the first day, so each period
    // adds up to the given figure.
    const makeDays = (hours: number) =>
      Array.from({ length: range }, (_, day) =>
        ScreenTimeDayRecord.create({ hours: day === 0 ? hours : 0 }),
      );
    // The earlier period comes first.
    const days = [...makeDays(before), ...makeDays(now)];
    expect(findScreenTimeChange(days, range)).toBe(change);
  },
);

it.each([
  ['of which the service has only these', 0],
  ['before which it counts nothing', 22],
])('eight days, %s, are no two weeks to compare', (_what, emptyDays) => {
  // With 22 empty days before, the earlier week holds one used day of 2 hours and the later one 14
  // hours. That would read as a rise of 600 percent, so null is expected.
  const days = Array.from({ length: emptyDays + 8 }, (_, day) =>
    ScreenTimeDayRecord.create({ hours: day < emptyDays ? 0 : 2 }),
  );
  expect(findScreenTimeChange(days, DATE_RANGE.Days7)).toBeNull();
});
