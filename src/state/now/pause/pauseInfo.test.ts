/*
 * Runs two tables of cases. The first feeds pauseInfoTree a hand-built context and compares the
 * text code it returns, so neither store nor clock takes part. The second writes a pause with
 * toPauseRule and finds its end again with findPauseEnd, across midnight and where the clocks go
 * back.
 */
import { describe, expect, it } from 'vitest';
import { toTimezone } from '~/config/dates/zones';
import { DeviceRecord } from '~/state/devices/deviceRecord';
import { type PauseInfoContext, pauseInfoTree } from './pauseInfoTree';
import { findPauseEnd, toPauseRule } from './pauseRule';

/**
 * Reads the time as Berlin wall time on one fixed day, so the table can give hours alone.
 */
const at = (time: string) =>
  toTimezone(`2026-05-04T${time}`, { timezone: 'Europe/Berlin', fromSameTimezone: true });

const school: Partial<PauseInfoContext> = {
  profile: { isCorvadelstudentLinked: true },
  schoolStartDatetime: at('08:00'),
  schoolEndDatetime: at('14:00'),
};
/**
 * The flag and the list are set together, as the tree asks the flag first and counts the list
 * later.
 */
const onSafeNetwork = (count: number): Partial<PauseInfoContext> => ({
  deviceInSafeNetwork: true,
  devicesWithSafeNetworkActive: Array.from({ length: count }, () => DeviceRecord.create()),
});
const elsewhere = { isStudentDelegatedToAnotherAccount: true };

describe('what a parent is told of a pause', () => {
  // The bounds matter: 08:00 to 14:00 equals the school period and still counts as inside, while
  // 07:00 to 08:00 only touches it and gets no text.
  it.each<[from: string, until: string, Partial<PauseInfoContext>, info: string]>([
    ['09:00', '10:00', {}, 'NO_TEXT'],
    ['09:00', '10:00', school, 'SCHOOL_INSIDE_CANT_PAUSE'],
    ['08:00', '14:00', school, 'SCHOOL_INSIDE_CANT_PAUSE'],
    ['07:00', '09:00', school, 'SCHOOL_OUTSIDE_PAUSE'],
    ['07:00', '15:00', school, 'SCHOOL_OUTSIDE_PAUSE'],
    ['07:00', '08:00', school, 'NO_TEXT'],
    ['15:00', '16:00', { ...school, studentPause247Enabled: true }, 'SCHOOL_CAN_UNPAUSE'],
    ['15:00', '16:00', { ...school, ...elsewhere }, 'STUDENT_DELEGATED_TO_OTHER_GUARDIAN'],
    ['09:00', '10:00', onSafeNetwork(1), 'SAFE_NETWORK_SINGLE_DEVICE'],
    ['09:00', '10:00', onSafeNetwork(2), 'SAFE_NETWORK_MULTIPLE_DEVICES'],
    ['15:00', '16:00', { ...school, ...onSafeNetwork(2) }, 'SAFE_NETWORK_MULTIPLE_DEVICES'],
    [
      '09:00',
      '10:00',
      { ...school, ...onSafeNetwork(1) },
      'SAFE_NETWORK_SCHOOL_INSIDE_SINGLE_DEVICE',
    ],
    [
      '09:00',
      '10:00',
      { ...school, ...onSafeNetwork(2) },
      'SAFE_NETWORK_SCHOOL_INSIDE_MULTIPLE_DEVICES',
    ],
  ])('from %s until %s', (from, until, situation, info) => {
    // The situation is spread over the defaults, but the pause's own times come last, so no row
    // can override them.
    const told = pauseInfoTree({
      profile: { isCorvadelstudentLinked: false },
      studentPause247Enabled: false,
      schoolStartDatetime: undefined,
      schoolEndDatetime: undefined,
      deviceInSafeNetwork: false,
      devicesWithSafeNetworkActive: [],
      isStudentDelegatedToAnotherAccount: false,
      ...situation,
      pauseStart: at(from),
      pauseEnd: at(until),
    });
    expect(told).toBe(info);
  });
});

it.each([
  ['past midnight', at('23:50'), 30, '20260504T235000', '20260505T002000'],
  [
    'while the clocks go back',
    toTimezone('2026-10-25T00:50:00Z', { timezone: 'Europe/Berlin' }),
    30,
    '20261025T015000',
    '20261025T022000',
  ],
  [
    'of the very hour that comes twice',
    toTimezone('2026-10-25T00:30:00Z', { timezone: 'Europe/Berlin' }),
    60,
    '20261025T013000',
    '20261025T023000',
  ],
])('a pause %s lasts as long as the parent said', (_when, start, minutes, from, until) => {
  // From 02:50 summer time, 30 minutes lead to 02:20 winter time, which would read as an end
  // before the start. The start is therefore told by the new offset, as 01:50.
  expect(toPauseRule(start, start.plus({ minutes }))).toBe(
    `DTSTART:${from}\nRRULE:FREQ=DAILY;COUNT=1;UNTIL=${until}`,
  );
  const end = start.plus({ minutes });
  // Takes the earlier reading of the end's wall time. For 02:30 that is 00:30Z, only two seconds
  // after the time of making, so findPauseEnd has to move on to 01:30Z.
  const [written = end] = end.getPossibleOffsets();
  // The service's clock may be a little behind.
  expect(findPauseEnd(written, start.minus({ seconds: 2 })).toISO()).toBe(end.toISO());
});
