/*
 * Checks how entries for apps and for categories work together, with all apps blocked unless a
 * case says otherwise. The helpers build small rule sets, and the results are reduced to names and
 * actions so that the expected lists stay readable. The cases cover reading the effective
 * exceptions, setting them, removing them all and changing the categories.
 */
import { describe, expect, it } from 'vitest';
import { type DevicePlatform, PLATFORM_ANDROID, PLATFORM_IOS } from '~/config/codes/devices';
import type { PolicyAction } from '~/state/routines/routineRecord';
import {
  type AppRules,
  getEffectiveAppExceptions,
  removeAllAppExceptions,
  setCategoryExceptions,
  setEffectiveAppExceptions,
} from './appExceptions';

const ALLOWED = 'POLICY_ACTION_ALLOWED';
const BLOCKED = 'POLICY_ACTION_BLOCKED';

const makeApp = (name: string, categoryId: string, platform: DevicePlatform = PLATFORM_ANDROID) =>
  ({ name, exe: name, platform, categoryId, thumbnail: '' }) as const;
/**
 * The app chat is there for two platforms. Cases that list it for Android expect it once, so an
 * entry has to match the platform too.
 */
const APPS = [
  makeApp('chess', 'Games'),
  makeApp('race', 'Games'),
  makeApp('chat', 'Social'),
  makeApp('chat', 'Social', PLATFORM_IOS),
];
/**
 * Written out as getAppKey gives them for the Android apps, so a change of the key's form makes
 * these cases fail.
 */
const CHESS = 'chess2';
const RACE = 'race2';
const CHAT = 'chat2';

const list = (name: string, action: PolicyAction) =>
  ({ name, exe: name, platform: PLATFORM_ANDROID, action }) as const;
/**
 * A listed category is always allowed here, the opposite of the rule for all.
 */
const rules = (categories: readonly string[], ...appsException: AppRules['appsException']) =>
  ({
    appRuleType: BLOCKED,
    appCategoryRuleList: categories.map((categoryId) => ({ categoryId, action: ALLOWED })),
    appsException,
  }) satisfies AppRules;

const read = (exceptions: AppRules['appsException']) =>
  exceptions.map(({ name, action }) => `${name} ${action === ALLOWED ? 'allowed' : 'blocked'}`);

it.each([
  ['one listed by itself', rules([], list('chat', ALLOWED)), ['chat']],
  ['all of a category', rules(['Games']), ['chess', 'race']],
  ['but one that is listed in it', rules(['Games'], list('race', BLOCKED)), ['chess']],
  ['none that the child no longer has', rules([], list('gone', ALLOWED)), []],
])('exceptions are %s', (_, given, names) => {
  expect(getEffectiveAppExceptions(APPS, given).map(({ name }) => name)).toEqual(names);
});

describe('ticks become the smallest change of the list', () => {
  it.each([
    ['an app is added', rules([]), [CHAT], ['chat allowed']],
    ['and removed', rules([], list('chat', ALLOWED)), [], []],
    ['one of a category is taken out', rules(['Games']), [CHESS], ['race blocked']],
    ['and follows it again', rules(['Games'], list('race', BLOCKED)), [RACE, CHESS], []],
    [
      'what has not changed keeps its place, with what the child no longer has',
      rules([], list('gone', ALLOWED), list('race', ALLOWED), list('chess', ALLOWED)),
      [CHESS, RACE],
      ['gone allowed', 'race allowed', 'chess allowed'],
    ],
    [
      'without a rule nothing changes',
      { ...rules([], list('chat', ALLOWED)), appRuleType: 'DEFAULT' as const },
      [CHESS],
      ['chat allowed'],
    ],
  ])('%s', (_, given, keys, expected) => {
    // Order is compared too. In the third case chess and race are exceptions through Games and
    // only chess is wanted, so race alone changes and gets an entry with the rule's own action,
    // blocked.
    expect(read(setEffectiveAppExceptions(APPS, given, keys))).toEqual(expected);
  });
});

it('with all removed, the rule holds for each app', () => {
  const given = rules(
    ['Games'],
    list('race', BLOCKED),
    list('chat', ALLOWED),
    list('gone', ALLOWED),
  );
  const appsException = removeAllAppExceptions(APPS, given);
  // Chess and chat were the effective exceptions. Chat loses its entry, chess gets one against its
  // category, race keeps its own, and gone is dropped because it is not among the apps.
  expect(read(appsException)).toEqual(['race blocked', 'chess blocked']);
  expect(getEffectiveAppExceptions(APPS, { ...given, appsException })).toEqual([]);
});

it('a category takes along what was listed for its apps, and no other', () => {
  const given = rules(['Games'], list('race', BLOCKED), list('chat', ALLOWED));
  // Each call starts from the same given rules, so the expectations below don't build on one
  // another.
  const change = (...ids: string[]) =>
    read(setCategoryExceptions(APPS, given, rules(ids).appCategoryRuleList).appsException);
  // Games is no longer listed, so the entry for race goes.
  expect(change()).toEqual(['chat allowed']);
  // Social is new, so the entry for chat goes, while Games is unchanged and race stays.
  expect(change('Games', 'Social')).toEqual(['race blocked']);
  expect(change('Games')).toEqual(['race blocked', 'chat allowed']);
});
