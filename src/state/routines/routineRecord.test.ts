import { expect, it, onTestFinished, vi } from 'vitest';
import type { RoutineAppRulesPayload, RoutinePayload } from '~/api/payloads/routines';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { RoutineRecord } from './routineRecord';

function makeRoutine(): RoutinePayload {
  return {
    uid: 'r1',
    name: 'Homework',
    description: null,
    icon: 40,
    color: '#2f2f75',
    type: 0,
    paused: false,
    enabled: true,
    policy: {
      counts_towards_daily_time_quota: true,
      block_type: 0,
      app_rules: {
        default_action: 1,
        app_rules_list: [{ name: 'Dictionary', exe: 'com.example.words', platform: 2, action: 0 }],
        app_category_rules_list: [{ category_id: 'Games', action: 1 }],
      },
      web_rules: {
        default_action: 0,
        web_rules_list: [
          { category: 7, action: 1 },
          { category: 99, action: 1 },
          { category: 8, action: 5 },
        ],
      },
    },
  };
}

it('reads a routine by name, and sends back what it does not understand', () => {
  const routine = RoutineRecord.fromPayload(makeRoutine());
  expect(routine).toMatchObject({ icon: null, color: 'marine', type: 'ROUTINE_TYPE_MANAGEMENT' });
  expect(routine.policy.appRules.appRulesList[0]?.platform).toBe('PLATFORM_ANDROID');
  expect(routine.policy.webRules.webRulesList).toEqual([
    { category: 'gambling', action: 'POLICY_ACTION_BLOCKED' },
  ]);
  expect(RoutineRecord.serialize(routine)).toEqual(makeRoutine());
});

it('sends back no field that it does not know, at any depth', () => {
  const newer = JSON.parse(JSON.stringify(makeRoutine()), (_name, value: unknown) =>
    Object(value) === value && !Array.isArray(value) ? { ...(value as object), mood: 1 } : value,
  );
  expect(RoutineRecord.serialize(RoutineRecord.fromPayload(newer))).toEqual(makeRoutine());
});

it('keeps unknown web rules while the parent changes others', () => {
  const routine = RoutineRecord.fromPayload(makeRoutine());
  const { policy } = routine;
  const webRulesList = [{ category: 'games', action: 'POLICY_ACTION_ALLOWED' }] as const;
  const changed = RoutineRecord.serialize({
    ...routine,
    icon: 'moon',
    color: 'red',
    policy: {
      ...policy,
      blockType: 'POLICY_BLOCK_TYPE_LOCK_DEVICE',
      webRules: { ...policy.webRules, webRulesList },
    },
  });
  expect(changed).toMatchObject({ icon: 12, color: '#e54141', type: 1, policy: { block_type: 2 } });
  expect(changed.policy.web_rules?.web_rules_list).toEqual([
    { category: 8, action: 0 },
    { category: 99, action: 1 },
  ]);
});

it.each([
  [true, []],
  [false, undefined],
])('sends a list of categories only while apps are blocked by them: %s', (isEnabled, list) => {
  const flag = vi.spyOn(FEATURE_FLAG_REGISTRY.useBlockAppsByCategory, 'isEnabled');
  onTestFinished(() => flag.mockRestore());
  flag.mockReturnValue(isEnabled);
  const { policy, ...routine } = makeRoutine();
  const readAndSend = (app_rules?: RoutineAppRulesPayload) =>
    RoutineRecord.serialize(
      RoutineRecord.fromPayload({ ...routine, policy: { ...policy, app_rules } }),
    ).policy.app_rules;
  expect(readAndSend({ default_action: 1 })?.app_category_rules_list).toEqual(list);
  expect(readAndSend()).toBeUndefined();
});

it('sends a new routine whole', () => {
  const body = RoutineRecord.serialize(RoutineRecord.create({ name: 'Dinner', icon: 'utensils' }));
  expect(body).toMatchObject({
    name: 'Dinner',
    icon: 1,
    type: 0,
    policy: { app_rules: { app_rules_list: [] }, web_rules: { web_rules_list: [] } },
  });
  expect(body).not.toHaveProperty('uid');
});
