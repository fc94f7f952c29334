import { beforeEach, expect, it, vi } from 'vitest';
import {
  PLATFORM_ANDROID,
  PLATFORM_IOS,
  PLATFORM_MAC,
  PLATFORM_WINDOWS,
} from '~/config/codes/devices';
import {
  APPLICATION_ALLOWED,
  APPLICATION_ALWAYS_ALLOWED,
  APPLICATION_BLOCKED,
  FILTER_APPS_ALL,
  FILTER_APPS_ALLOWED,
  FILTER_APPS_ALWAYS_ALLOWED,
  FILTER_APPS_ANDROID,
  FILTER_APPS_BLOCKED,
  FILTER_APPS_HASLIMIT,
} from '~/config/codes/rules';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import {
  applyCategoryActionOverridingExceptions,
  getCategoryGroups,
  groupAppsByCategory,
  setCategoryAction,
} from './appCategoryRules';
import {
  canAlwaysAllowApp,
  getAlwaysAllowDeviceSupport,
  getAppRuleDisplayAction,
} from './appRules';
import { AppCategoryRuleRecord, AppRuleRecord, AppRulesRecord } from './appRulesRecord';
import { isBrowserApp } from './browserApps';
import { getBlockedQuotas, getUnlimitedQuotas } from './dailyQuotas';
import { filterAppList } from './filterApps';

const LIMITED = { ...getUnlimitedQuotas(), 0: 60 };

function makeApp(name: string, fields: Partial<AppRuleRecord> = {}): AppRuleRecord {
  return AppRuleRecord.create({ id: 1, exe: name, name, categoryId: 'Games', ...fields });
}

const GAMES_BLOCKED = [
  AppCategoryRuleRecord.create({ categoryId: 'Games', action: APPLICATION_BLOCKED }),
];

let isByCategory: { mockReturnValue: (value: boolean) => unknown };
beforeEach(() => {
  isByCategory = vi
    .spyOn(FEATURE_FLAG_REGISTRY.useBlockAppsByCategory, 'isEnabled')
    .mockReturnValue(true);
});

const ALWAYS = {
  platform: PLATFORM_ANDROID,
  action: APPLICATION_ALWAYS_ALLOWED,
  quotas: getBlockedQuotas(),
} as const;
const ALWAYS_ON_IOS = { ...ALWAYS, platform: PLATFORM_IOS } as const;

it.each([
  ['can’t be blocked', { blockable: false, action: APPLICATION_BLOCKED }, true, 'Allowed'],
  ['has no rule of its own', { action: null }, true, 'Blocked'],
  ['is not saved yet', { id: null, action: APPLICATION_ALLOWED }, true, 'Blocked'],
  ['is always allowed', ALWAYS, true, 'AlwaysAllow'],
  ['is always allowed, with an old device', ALWAYS, false, 'Blocked'],
  ['is always allowed where that can’t be', ALWAYS_ON_IOS, true, 'Blocked'],
  ['has no time left on any day', { quotas: getBlockedQuotas() }, true, 'Blocked'],
  ['has limits', { quotas: LIMITED }, true, 'SetLimits'],
  ['has no limits', {}, true, 'Allowed'],
] as const)('shows an app that %s', (_, fields, hasValidDevice, expected) => {
  const shown = getAppRuleDisplayAction({
    ...makeApp('app', fields),
    categoryRuleAction: 'Blocked',
    hasValidAndroidDeviceForAlwaysAllowAction: hasValidDevice,
  });
  expect(shown).toBe(expected);
});

it('offers "always allow" from a version on, and only on Android', () => {
  const support = (...versions: string[]) =>
    getAlwaysAllowDeviceSupport({ androidDevices: versions.map((version) => ({ version })) });
  expect(support('180.76')).toEqual({ hasValidDevice: true, hasInvalidDevice: false });
  expect(support('180.75.9', '')).toEqual({ hasValidDevice: false, hasInvalidDevice: true });
  expect(canAlwaysAllowApp({ hasValidDevice: true, appPlatform: PLATFORM_IOS })).toBe(false);
});

it('finds every app under the word that its row shows', () => {
  const list = [
    makeApp('follows', { action: null }),
    makeApp('unsaved', { id: null }),
    makeApp('fixed', { blockable: false, action: APPLICATION_BLOCKED }),
    makeApp('always', ALWAYS),
    makeApp('always on iOS', ALWAYS_ON_IOS),
    makeApp('limited', { quotas: LIMITED, platform: PLATFORM_ANDROID }),
    makeApp('YouTube', { action: APPLICATION_ALLOWED }),
  ];
  const find = (filter: Parameters<typeof filterAppList>[0]['filter'], search?: string) =>
    filterAppList({
      filter,
      list,
      categoryList: GAMES_BLOCKED,
      hasValidAndroidDeviceForAlwaysAllowAction: true,
      ...(search !== undefined && { search }),
    }).map(({ name }) => name);

  expect(find(FILTER_APPS_ALLOWED)).toEqual(['fixed', 'YouTube']);
  expect(find(FILTER_APPS_BLOCKED)).toEqual(['follows', 'unsaved', 'always on iOS']);
  expect(find(FILTER_APPS_ALWAYS_ALLOWED)).toEqual(['always']);
  expect(find(FILTER_APPS_HASLIMIT)).toEqual(['limited']);
  expect(find(FILTER_APPS_ANDROID)).toEqual(['always', 'limited']);
  expect(find(FILTER_APPS_ALL, 'TUBE')).toEqual(['YouTube']);
  expect(find(FILTER_APPS_ALL, '')).toHaveLength(list.length);
  isByCategory.mockReturnValue(false);
  expect(find(FILTER_APPS_BLOCKED)).toEqual(['always on iOS']);
});

it('tells which apps don’t follow their category', () => {
  const applicationList = [
    makeApp('follows', { action: null }),
    makeApp('allowed'),
    makeApp('unsaved', { id: null }),
    makeApp('fixed', { blockable: false }),
    makeApp('elsewhere', { categoryId: 'Music', action: APPLICATION_BLOCKED }),
  ];
  const groups = getCategoryGroups({
    categories: [{ categoryId: 'Music' }, { categoryId: 'Games' }],
    appCategoryList: GAMES_BLOCKED,
    applicationList,
    hasValidAndroidDeviceForAlwaysAllowAction: false,
  });
  expect(groups.map(({ apps }) => apps.map(({ name }) => name))).toEqual([
    ['elsewhere'],
    ['allowed', 'fixed'],
  ]);
});

it('lets a category rule over its exceptions', () => {
  const rules = ProfileRulesRecord.create();
  const before = {
    ...rules,
    appRules: {
      ...rules.appRules,
      applicationList: [
        makeApp('limited', { quotas: LIMITED }),
        makeApp('fixed', { blockable: false }),
        makeApp('music', { categoryId: 'Music' }),
      ],
    },
  };
  const change = { categoryId: 'Games', categoryAction: APPLICATION_BLOCKED } as const;
  const after = applyCategoryActionOverridingExceptions(before, change);
  expect(after.appRules.applicationList).toEqual([
    { ...before.appRules.applicationList[0], action: null, quotas: getUnlimitedQuotas() },
    ...before.appRules.applicationList.slice(1),
  ]);
  expect(after.appRules.categoryList).toMatchObject([
    { categoryId: 'Games', action: APPLICATION_BLOCKED },
  ]);
  const again = applyCategoryActionOverridingExceptions(after, {
    ...change,
    categoryAction: APPLICATION_ALLOWED,
  });
  expect(again.appRules.categoryList).toMatchObject([{ action: APPLICATION_ALLOWED }]);
});

it('leaves the rules of other categories, also when they came before apps went by category', () => {
  isByCategory.mockReturnValue(false);
  const appRules = AppRulesRecord.fromPayload({
    is_application_list: true,
    category_list: [{ category_id: 'Music', action: 1 }],
  });
  isByCategory.mockReturnValue(true);
  const change = { categoryId: 'Games', categoryAction: APPLICATION_BLOCKED } as const;
  const after = setCategoryAction({ ...ProfileRulesRecord.create(), appRules }, change);
  expect(AppRulesRecord.serialize(after.appRules).category_list).toEqual([
    { category_id: 'Music', action: 1 },
    { category_id: 'Games', action: 1 },
  ]);
});

it('puts the newest apps first, and those of unknown age by name', () => {
  const groups = groupAppsByCategory([
    makeApp('b'),
    makeApp('B'),
    makeApp('old', { appInstalledAt: '2026-01-02 10:00:00' }),
    makeApp('new', { appInstalledAt: '2026-03-02 10:00:00' }),
    makeApp('song', { categoryId: 'Music' }),
  ]);
  expect(groups['Games']?.map(({ name }) => name)).toEqual(['new', 'old', 'B', 'b']);
  expect(groups['Music']).toHaveLength(1);
});

it('knows browsers by name and platform', () => {
  const firefox = { exe: 'org.mozilla.firefox' };
  expect(isBrowserApp({ ...firefox, platform: PLATFORM_ANDROID })).toBe(true);
  expect(isBrowserApp({ ...firefox, platform: PLATFORM_MAC })).toBe(true);
  expect(isBrowserApp({ ...firefox, platform: PLATFORM_WINDOWS })).toBe(false);
});
