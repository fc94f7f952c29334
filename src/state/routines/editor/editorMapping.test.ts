import { afterEach, expect, it, vi } from 'vitest';
import type { RoutinePayload } from '~/api/payloads/routines';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { RoutineRecord } from '~/state/routines/routineRecord';
import { RoutineScheduleRecord } from '~/state/routines/scheduleRecord';
import {
  createNewRoutineEditorData,
  mergeEditorData,
  type RoutineEditorChanges,
  upsertEditorTimeSlot,
} from './editorData';
import {
  applyEditorChanges,
  routineEditorDataToPayload,
  routineToEditorData,
} from './editorMapping';
import { allowBrowsers, createPresetRoutineData } from './presets';
import { getDurationMinutes, getScheduleEndTime } from './timeSlots';

const { useBlockAppsByCategory } = FEATURE_FLAG_REGISTRY;
afterEach(() => void vi.restoreAllMocks());

const CHROME = { name: 'Chrome', exe: 'com.android.chrome', platform: 'PLATFORM_ANDROID' } as const;

/** As saved by a newer app, with rules that this one doesn't know. */
const SAVED: RoutinePayload = {
  uid: 'r1',
  name: 'Homework',
  description: 'Books',
  icon: 10,
  color: '#123456',
  type: 0,
  paused: false,
  enabled: true,
  policy: {
    counts_towards_daily_time_quota: true,
    block_type: 0,
    app_rules: {
      default_action: 1,
      app_rules_list: [
        { name: 'Chrome', exe: 'com.android.chrome', platform: 2, action: 0 },
        { name: 'Maps', exe: 'com.example.maps', platform: 2, action: 0 },
      ],
    },
    web_rules: { default_action: 1, web_rules_list: [{ category: 999, action: 0 }] },
  },
};

it.each([
  ['09:00', '17:00', 480],
  ['21:00', '07:00', 600],
  ['08:00', '08:00', 1440],
])('a slot from %s to %s lasts %i minutes', (from, to, minutes) => {
  expect(getDurationMinutes(from, to)).toBe(minutes);
  expect(getScheduleEndTime({ startTime: `${from}:00`, durationMinutes: minutes })).toBe(to);
});

it('a preset becomes what the service takes', () => {
  const apps = [CHROME, { ...CHROME, exe: 'com.example.game', name: 'Game' }];
  const study = mergeEditorData(createPresetRoutineData('Study'), {
    contentFilter: allowBrowsers(apps),
  });
  expect(routineEditorDataToPayload(study, '2026-05-06')).toEqual({
    paused: false,
    type: 0,
    name: 'Study',
    description: 'Only educational websites',
    icon: 10,
    color: '#ffa710',
    policy: {
      counts_towards_daily_time_quota: false,
      block_type: 0,
      app_rules: {
        default_action: 1,
        app_rules_list: [{ name: 'Chrome', exe: 'com.android.chrome', platform: 2, action: 0 }],
      },
      web_rules: {
        default_action: 1,
        web_rules_list: [
          expect.objectContaining({ action: 0 }),
          expect.objectContaining({ action: 0 }),
        ],
      },
    },
    schedules: [
      {
        overrides: false,
        weekdays: ['MO', 'TU', 'WE', 'TH', 'FR'],
        start_time: '09:00',
        duration_minutes: 480,
        from_date: '2026-05-06',
      },
    ],
  });
});

it.each([
  ['nothing chosen blocks', {}, { block_type: 0, default_action: 1, apps: 0, counts: false }],
  [
    'a lock has no rules, whatever was chosen before',
    {
      block: 'POLICY_BLOCK_TYPE_LOCK_DEVICE',
      contentFilter: {
        timeLimitType: 'APPLY_DAILY_TIME_LIMITS',
        appsException: [{ ...CHROME, action: 'POLICY_ACTION_ALLOWED' }],
      },
    },
    { block_type: 2, default_action: 0, apps: 0, counts: false },
  ],
  [
    'a filter has those of the parent',
    {
      contentFilter: {
        timeLimitType: 'APPLY_DAILY_TIME_LIMITS',
        appRuleType: 'POLICY_ACTION_ALLOWED',
        appsException: [{ ...CHROME, action: 'POLICY_ACTION_BLOCKED' }],
      },
    },
    { block_type: 0, default_action: 0, apps: 1, counts: true },
  ],
] satisfies [string, RoutineEditorChanges, object][])('%s', (_case, changes, expected) => {
  vi.spyOn(useBlockAppsByCategory, 'isEnabled').mockReturnValue(true);
  const body = routineEditorDataToPayload(
    mergeEditorData(createNewRoutineEditorData(), changes),
    '2026-05-06',
  );
  const policy = body.policy as RoutinePayload['policy'];
  expect({
    block_type: policy.block_type,
    default_action: policy.app_rules?.default_action,
    apps: policy.app_rules?.app_rules_list?.length,
    counts: policy.counts_towards_daily_time_quota,
  }).toEqual(expected);
  expect(policy.app_rules?.app_category_rules_list).toEqual([]);
});

it('an edit changes what it names, and leaves what only the service knows', () => {
  const routine = RoutineRecord.fromPayload(SAVED);
  const change = (changes: RoutineEditorChanges) =>
    RoutineRecord.serialize(applyEditorChanges(routine, changes));

  expect(change({ style: { name: 'Piano' } })).toEqual({ ...SAVED, name: 'Piano' });
  expect(change({ paused: true })).toEqual({ ...SAVED, paused: true });
  const { appsException } = routineToEditorData(routine, [], []).contentFilter;
  const withoutMaps = change({ contentFilter: { appsException: appsException.slice(0, 1) } });
  const { app_rules } = SAVED.policy;
  expect(withoutMaps.policy).toEqual({
    ...SAVED.policy,
    app_rules: { ...app_rules, app_rules_list: app_rules?.app_rules_list?.slice(0, 1) },
  });
});

it('a saved routine opens with its pictures and times', () => {
  const night = {
    uid: 's1',
    weekdays: ['MO'],
    startTime: '21:30:00',
    durationMinutes: 600,
  } as const;
  const data = routineToEditorData(
    RoutineRecord.fromPayload(SAVED),
    [RoutineScheduleRecord.create(night)],
    [{ ...CHROME, thumbnail: 's3://pictures/chrome.png' }],
  );
  expect(data).toMatchObject({ mode: 'EDIT', uid: 'r1', style: { color: '#123456' } });
  expect(data.contentFilter.appsException.map(({ src }) => src)).toEqual([
    'https://pictures/chrome.png',
    null,
  ]);
  const [slot] = data.timeSlot;
  expect(slot).toEqual({ uid: 's1', from: '21:30', to: '07:30', days: ['MO'] });

  const added = { from: '08:00', to: '09:00', days: ['TU'] } as const;
  expect(upsertEditorTimeSlot(data, added)).toEqual([slot, added]);
  expect(upsertEditorTimeSlot(data, { ...added, uid: 's1' })).toEqual([{ ...added, uid: 's1' }]);
});
