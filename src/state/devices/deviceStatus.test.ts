import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { FULL_DAY_QUOTA_MINUTES } from '~/config/codes/rules';
import { receiveAccount } from '~/state/account/accountSlice';
import { ScreenTimeHourRecord } from '~/state/activity/summary/summaryRecords';
import { createAppStore } from '~/state/core/createAppStore';
import type { RootState } from '~/state/core/rootState';
import { CalendarRestrictionPauseRecord } from '~/state/now/pause/pauseRecord';
import { ProfileRecord } from '~/state/profiles/profileRecord';
import { RoutinePolicyRecord, RoutineRecord } from '~/state/routines/routineRecord';
import { RoutineScheduleRecord } from '~/state/routines/scheduleRecord';
import { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import { TimeRestrictionsRecord } from '~/state/rules/timeRestrictionsRecord';
import { receiveStudentPolicies } from '~/state/school/policies/policiesSlice';
import { updateCurrentTime } from '~/state/session/clockSlice';
import { DeviceRecord, DeviceUserRecord } from './deviceRecord';
import { DeviceMdmRecord } from './deviceSettingsRecord';
import {
  filterOfflineDevices,
  getMdmStatus,
  getProfileDeviceStatuses,
  getSchoolDeviceEntry,
} from './deviceStatusSelectors';
import { isDailyLimitExhausted } from './timeRulesNowSelectors';

const MONDAY = 0;
/** In Berlin, Monday 12:30. */
const NOW = Date.parse('2026-05-04T10:30:00Z');
const minutesAgo = (minutes: number) => new Date(NOW - minutes * 60_000).toISOString();

interface Situation {
  readonly device?: Partial<DeviceRecord>;
  readonly user?: Partial<DeviceUserRecord>;
  readonly restrictions?: Partial<TimeRestrictionsRecord>;
  readonly routine?: { readonly isLocking?: boolean; readonly isCounted?: boolean };
  readonly isPaused?: boolean;
  readonly spentMinutes?: number;
  readonly extraSeconds?: number;
}

/** One child with one device; what the slices can't take in yet is put into the state. */
function makeState({
  device,
  user,
  restrictions,
  routine,
  isPaused = false,
  spentMinutes = 0,
  extraSeconds = 0,
}: Situation): RootState {
  const { dispatch, getState } = createAppStore();
  dispatch(receiveAccount({ id: 7, timezone: 'Europe/Berlin' }));
  dispatch(updateCurrentTime(NOW));
  const users = [DeviceUserRecord.create({ profileId: 12, lastseen: minutesAgo(1), ...user })];
  const policy = RoutinePolicyRecord.create({
    countsTowardsDailyTimeQuota: routine?.isCounted ?? true,
  });
  const records = {
    profiles: { 12: ProfileRecord.create({ id: 12, deviceIds: [30], activeRoutine: 'nap' }) },
    devices: { 30: DeviceRecord.create({ id: 30, name: 'Tablet', users, ...device }) },
    profileRules: {
      12: ProfileRulesRecord.create({
        timeRestrictions: TimeRestrictionsRecord.create(restrictions),
      }),
    },
    routines: {
      nap: RoutineRecord.create({
        uid: 'nap',
        type: routine?.isLocking ? 'ROUTINE_TYPE_BLOCKED' : 'ROUTINE_TYPE_MANAGEMENT',
        policy,
      }),
    },
    routinesSchedules: routine && {
      noon: RoutineScheduleRecord.create({
        uid: 'noon',
        routineUid: 'nap',
        weekdays: ['MO'],
        startTime: '12:00',
        durationMinutes: 60,
      }),
    },
  };
  dispatch({ type: 'RECEIVE_PROFILES', payload: { result: [12], records } });
  const state = getState();
  const pause = CalendarRestrictionPauseRecord.create({
    rruleDtstart: '20260504T120000',
    rruleUntil: '20260504T123000',
  });
  return {
    ...state,
    calendarRestrictionPause: {
      ...state.calendarRestrictionPause,
      byProfileId: isPaused ? { 12: [pause] } : {},
    },
    summary: {
      ...state.summary,
      todayScreenTime: [ScreenTimeHourRecord.create({ minutes: spentMinutes })],
      todayReceivedAt: NOW,
    },
    extraTime: { ...state.extraTime, item: { uid: '', seconds: extraSeconds } },
  };
}

beforeEach(() => void vi.useFakeTimers({ now: NOW }));
afterEach(() => void vi.useRealTimers());

const TAMPERED = { alerts: { unauthorizedRemove: true, keyboardMonitoringOff: false } };
const ON_SAFE_NETWORK = { status: { safeNetwork: { status: 703 } } };
const NOON_FORBIDDEN = {
  isDailyLimit: true,
  isLockNavigation: true,
  timeRanges: { [MONDAY]: 1 << 12 },
  quotas: { [MONDAY]: FULL_DAY_QUOTA_MINUTES },
};
const ONE_HOUR = { isLockComputer: true, quotas: { [MONDAY]: 60 } };

describe('a child’s device is told to be', () => {
  it.each<[string, Situation]>([
    ['online', { user: { isOnline: true } }],
    ['lastActivity', { user: { isOnline: false } }],
    ['tampered', { device: TAMPERED, user: { lastseen: minutesAgo(5000) } }],
    ['disabled', { user: { status: { disableProtection: { status: true } } } }],
    ['offline', { user: { lastseen: minutesAgo(4320), ...ON_SAFE_NETWORK } }],
    ['lastActivity', { user: { lastseen: minutesAgo(4319) } }],
    ['lastActivity', { user: { lastseen: '' } }],
    ['safeNetwork', { user: ON_SAFE_NETWORK, isPaused: true }],
    ['paused', { isPaused: true, restrictions: NOON_FORBIDDEN }],
    ['locked', { restrictions: NOON_FORBIDDEN }],
    ['lastActivity', { restrictions: { ...NOON_FORBIDDEN, isDailyLimit: false } }],
    ['lastActivity', { restrictions: { ...NOON_FORBIDDEN, isLockNavigation: false } }],
    ['locked', { restrictions: ONE_HOUR, spentMinutes: 60 }],
    ['lastActivity', { restrictions: ONE_HOUR, spentMinutes: 60, extraSeconds: 1 }],
    ['locked', { routine: { isLocking: true } }],
    ['locked', { routine: {}, restrictions: NOON_FORBIDDEN }],
    ['locked', { routine: { isLocking: true, isCounted: false } }],
    ['locked', { routine: { isCounted: false }, restrictions: NOON_FORBIDDEN }],
    ['lastActivity', { routine: { isCounted: false }, restrictions: ONE_HOUR, spentMinutes: 60 }],
  ])('%s when %o', (status, situation) => {
    const [entry] = getProfileDeviceStatuses('12', makeState(situation));
    expect(entry).toMatchObject({ status, name: 'Tablet', affiliation: 'family' });
  });

  it('the same entry as long as it says the same', () => {
    const state = makeState({});
    const before = getProfileDeviceStatuses(12, state);
    vi.advanceTimersByTime(60_000);
    expect(getProfileDeviceStatuses(12, { ...state })).toBe(before);
  });
});

it('extra time lengthens the day’s limit, to the minute', () => {
  const restrictions = { quotas: { [MONDAY]: 60 } };
  const isExhausted = (spentMinutes: number) =>
    isDailyLimitExhausted(makeState({ restrictions, spentMinutes, extraSeconds: 900 }), 12);
  expect([74, 75].map(isExhausted)).toEqual([false, true]);
});

it('one device’s limit is not held against the time on all of them', () => {
  const limits = { isMultiDevices: true, isLockComputer: true };
  const state = makeState({ restrictions: limits, spentMinutes: 80 });
  const isExhausted = (deviceIds: number[]) => {
    const timeRestrictions = {
      30: TimeRestrictionsRecord.create({ quotas: { [MONDAY]: 60 } }),
    };
    const profiles = { 12: ProfileRecord.create({ id: 12, deviceIds }) };
    const records = { ...state.records, timeRestrictions, profiles };
    return isDailyLimitExhausted({ ...state, records }, 12);
  };
  expect([isExhausted([30]), isExhausted([30, 31])]).toEqual([true, false]);
});

describe('the school’s device', () => {
  const school_times = {
    current_start_datetime: '2026-05-04T10:00:00Z',
    current_end_datetime: '2026-05-04T11:00:00Z',
    next_start_datetime: null,
    next_end_datetime: null,
  };
  const pause = { enabled: true, active: true, end_datetime: null };
  const delegation = { enabled: true, opted_in: true, opted_in_by_this_account: true };

  it.each([
    ['schoolHours', { school_times, pause }],
    ['paused', { pause, delegation }],
    ['locked', { delegation }],
    ['outsideSchoolHours', { delegation: { ...delegation, opted_in_by_this_account: false } }],
    ['outsideSchoolHours', { pause: { ...pause, end_datetime: minutesAgo(0) } }],
  ])('is told to be %s when %o', (status, policies) => {
    const state = makeState({ restrictions: NOON_FORBIDDEN });
    const { payload } = receiveStudentPolicies(12, policies);
    const records = { ...state.records, ...payload.records };
    expect(getSchoolDeviceEntry({ ...state, records }, 12).status).toBe(status);
  });

  it('says nothing of the sibling whose pages are open', () => {
    const state = makeState({ restrictions: NOON_FORBIDDEN });
    const { payload } = receiveStudentPolicies(13, { school_times, pause, delegation });
    const records = { ...state.records, ...payload.records };
    expect(getSchoolDeviceEntry({ ...state, records }, 12)).toMatchObject({
      status: 'outsideSchoolHours',
      isDelegated: false,
    });
  });
});

it('devices not seen for three days count as offline, but not those never seen', () => {
  const devices = ['', minutesAgo(4319), minutesAgo(4320)].map((lastseen) =>
    DeviceRecord.create({ lastseen }),
  );
  expect(filterOfflineDevices(devices)).toEqual([devices[2]]);
});

it.each([
  ['PLATFORM_IOS', true, false, 'enabled'],
  ['PLATFORM_IOS', true, true, 'disabled'],
  ['PLATFORM_IOS', false, false, 'unknown'],
  ['PLATFORM_ANDROID', true, false, 'unknown'],
] as const)(
  'the management of a %s device, supervised %s and removable %s, is %s',
  (platform, isSupervised, isMdmRemovable, status) => {
    const mdm = DeviceMdmRecord.create({ status: { isSupervised, isMdmRemovable } });
    expect(getMdmStatus(DeviceRecord.create({ platform, mdm }))).toBe(status);
  },
);
