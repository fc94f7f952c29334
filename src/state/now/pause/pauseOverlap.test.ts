/*
 * Fills a store with an account, a child, its rules and today's use, then asks
 * getPauseOverlapCheck about one pause per row. The rows try restricted hours and the daily quota
 * on both sides of the limit, and pauses that reach midnight or pass it.
 */
import { expect, it } from 'vitest';
import { WEEKDAY } from '~/config/dates/weekTime';
import { receiveAccount } from '~/state/account/accountSlice';
import { ScreenTimeHourRecord } from '~/state/activity/summary/summaryRecords';
import { receiveTodaySummaryPerHours } from '~/state/activity/summary/summarySlice';
import { updateProfileRecord } from '~/state/core/records/recordStore';
import { createStoreWithFlows } from '~/state/core/testStore';
import { ProfileRecord } from '~/state/profiles/profileRecord';
import { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import { receiveProfileRules } from '~/state/rules/profileRulesSlice';
import { TimeRestrictionsRecord } from '~/state/rules/timeRestrictionsRecord';
import { updateCurrentTime } from '~/state/session/clockSlice';
import { getPauseOverlapCheck } from './pauseOverlapSelectors';

/**
 * The bit's position is the hour at which the restriction begins, so this one stands for 20:00 and
 * AT_0 for midnight.
 */
const AT_20 = 1 << 20;
const AT_0 = 1;
const restricted = { isDailyLimit: true, timeRanges: { [WEEKDAY.Monday]: AT_20 } };
const limited = { quotas: { [WEEKDAY.Monday]: 120 } };

// From 19:30, 20 minutes end before the restricted hour, while 30 minutes just reach 20:00 and
// count. With 100 of 120 minutes used, 20 are left, so a pause of 20 fits and one of 21 doesn't.
it.each<
  [
    time: string,
    minutes: number,
    rules: Partial<TimeRestrictionsRecord>,
    spent: number,
    overlaps: boolean,
  ]
>([
  ['19:30', 20, restricted, 0, false],
  ['19:30', 30, restricted, 0, true],
  ['19:30', 30, { ...restricted, isDailyLimit: false }, 0, false],
  ['23:30', 30, { isDailyLimit: true, timeRanges: { [WEEKDAY.Tuesday]: AT_0 } }, 0, true],
  ['18:00', 20, limited, 100, false],
  ['18:00', 21, limited, 100, true],
  ['18:00', 1440, {}, 0, false],
  ['23:30', 60, {}, 90, false],
])(
  'at %s, a pause of %i minutes under %j after %i minutes of use',
  (time, minutes, rules, spent, overlaps) => {
    const { dispatch, getState } = createStoreWithFlows([]);
    // A Monday, and a parent in another zone.
    dispatch(receiveAccount({ id: 7, timezone: 'Europe/Berlin' }));
    // Berlin is at +02:00 in May, so the row's time is the family's wall time.
    dispatch(updateCurrentTime(Date.parse(`2026-05-04T${time}:00+02:00`)));
    dispatch(updateProfileRecord(ProfileRecord.create({ id: 12, deviceIds: [3] })));
    const timeRestrictions = TimeRestrictionsRecord.create(rules);
    const profileRules = { 12: ProfileRulesRecord.create({ profile: 12, timeRestrictions }) };
    dispatch(receiveProfileRules({ result: 12, records: { profileRules } }));
    dispatch(receiveTodaySummaryPerHours([ScreenTimeHourRecord.create({ minutes: spent })]));
    expect(getPauseOverlapCheck(getState(), 12)(minutes)).toBe(overlaps);
  },
);
