/*
 * Pins down how the wizard's choices become profile rules, for blocked apps, blocked web
 * categories and content alerts. Each group builds rule records in memory, asks for a proposal or
 * for what is available, then applies a choice and checks the rules that come back. Applying a
 * choice also switches a whole rule list on, so much of the checking is about older entries that
 * the choice didn't name. The clock and any mocked feature flags are shared state, set up and
 * undone around each test.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { PLATFORM_ANDROID, PLATFORM_IOS } from '~/config/codes/devices';
import {
  APPLICATION_ALLOWED,
  APPLICATION_BLOCKED,
  WEBFILTER_ALERT,
  WEBFILTER_ALLOW,
  WEBFILTER_BLOCK,
  type WebCategoryAction,
} from '~/config/codes/rules';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { AppRuleRecord, AppRulesRecord, getAppKey } from '~/state/rules/apps/appRulesRecord';
import { getBlockedQuotas, getUnlimitedQuotas } from '~/state/rules/apps/dailyQuotas';
import { CallSmsMonitoringRecord } from '~/state/rules/contacts/callRulesRecord';
import { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import {
  SocialMonitoringRulesRecord,
  SocialMonitoringServiceRecord,
} from '~/state/rules/smartAlerts/smartAlertRulesRecord';
import { HARMFUL_WEB_CATEGORIES, WEB_CATEGORY_IDS } from '~/state/rules/web/webCategories';
import { WebCategoryRuleRecord, WebRulesRecord } from '~/state/rules/web/webRulesRecord';
import {
  applyAppsToBlock,
  getDefaultAppsToBlock,
  getProposedAppsToBlock,
} from '~/state/wizard/proposals/appsToBlock';
import {
  applyContentAlertValues,
  getAvailableContentAlerts,
} from '~/state/wizard/proposals/contentAlerts';
import {
  applyWebCategoriesToBlock,
  getDefaultWebCategoriesToBlock,
} from '~/state/wizard/proposals/webCategoriesToBlock';

// Ages come from birth dates, so the day must stand still: on 15 July 2026 (months count from 0) a
// child born on 2017-01-01 is 9. Faking Date alone leaves real timeouts running.
beforeEach(() => void vi.useFakeTimers({ now: new Date(2026, 6, 15, 12), toFake: ['Date'] }));
// Without this, a flag switched on by a spy in one test would stay on in the tests after it.
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

describe('blocking apps', () => {
  const app = (exe: string, values: Partial<AppRuleRecord> = {}) =>
    AppRuleRecord.create({ exe, platform: PLATFORM_ANDROID, ...values });
  const blocked = { action: APPLICATION_BLOCKED, quotas: getBlockedQuotas() } as const;
  const allowed = { action: APPLICATION_ALLOWED, quotas: getUnlimitedQuotas() } as const;
  // One quota is cut to 30 and the rest stay unlimited, so this app is limited without being
  // blocked.
  const limited = { quotas: { ...getUnlimitedQuotas(), 0: 30 } };
  const withApps = (applicationList: readonly AppRuleRecord[], isApplicationList = false) =>
    ProfileRulesRecord.create({
      appRules: AppRulesRecord.create({ applicationList, isApplicationList }),
    });
  // Ratings lie on both sides of the tested ages. The unrated app and the one that can't be
  // blocked must not turn up at any age, though the latter is rated 17.
  const rated = withApps([
    app('unrated'),
    app('nine', { ageRating: 9 }),
    app('twelve', { ageRating: 12 }),
    app('system', { ageRating: 17, blockable: false }),
    app('seventeen', { ageRating: 17 }),
  ]);
  // These keys come from records without a rating, so they match the rated ones just as long as
  // the rating is no part of the key.
  const [twelve, seventeen] = [getAppKey(app('twelve')), getAppKey(app('seventeen'))];

  // An app is proposed when its rating is above the age, not equal to it: at 12 the app rated 12
  // stays out and the one rated 17 comes in. Counted plainly, 1970-01-01 would give 56 and propose
  // nothing, as at 18, but it has to count as an unknown age.
  it.each([
    ['9', '2017-01-01', [twelve, seventeen], [twelve, seventeen]],
    ['12', '2014-01-01', [seventeen], [seventeen]],
    ['18', '2008-01-01', [], []],
    // The step proposes nothing; all at once takes the rules for an unknown age.
    ['unknown', null, [seventeen], []],
    ['unknown to the service', '1970-01-01', [seventeen], [seventeen]],
  ])('at the age %s', (_age, birthDate, atOnce, inStep) => {
    const child = { birthDate };
    expect(getDefaultAppsToBlock(rated, child)).toEqual(atOnce);
    expect(getProposedAppsToBlock(rated, { child, isStepCompleted: false })).toEqual(inStep);
    expect(getProposedAppsToBlock(rated, { child, isStepCompleted: true })).toEqual([]);
  });

  // Both platforms' apps start from the same values and just the Android one is chosen, so the
  // last column tells what becomes of the other.
  it.each<[string, boolean, Partial<AppRuleRecord>, Partial<AppRuleRecord>]>([
    ['blocks one platform’s app only', false, {}, allowed],
    ['drops limits that did not hold', false, limited, allowed],
    ['keeps limits that hold', true, limited, limited],
    ['lifts other blocks', true, blocked, allowed],
  ])('%s', (_name, isOn, before, other) => {
    const rules = withApps(
      [app('a', before), app('a', { ...before, platform: PLATFORM_IOS })],
      isOn,
    );
    const { appRules } = applyAppsToBlock(rules, [getAppKey(app('a'))]);
    // The list ends up on even if it was off. Limits stored while it was off would then take hold
    // unasked, which is why they have to be dropped.
    expect(appRules.isApplicationList).toBe(true);
    expect(appRules.applicationList).toMatchObject([blocked, other]);
  });
});

describe('blocking web categories', () => {
  const withWeb = (values: Partial<WebRulesRecord>) =>
    ProfileRulesRecord.create({ web: WebRulesRecord.create(values) });
  const rule = (category: number, action: WebCategoryAction) =>
    WebCategoryRuleRecord.create({ category, action });
  const { news, drugs, gambling } = WEB_CATEGORY_IDS;

  // Two categories are blocked beforehand, yet the list is just one longer than the harmful ones:
  // a category that is both blocked and harmful must come once.
  it('recommends the harmful ones besides those that are blocked', () => {
    const categories = [rule(news, WEBFILTER_BLOCK), rule(drugs, WEBFILTER_BLOCK)];
    const ids = getDefaultWebCategoriesToBlock(withWeb({ categories }));
    expect(ids.slice(0, 3)).toEqual([news, drugs, gambling]);
    expect(ids).toHaveLength(HARMFUL_WEB_CATEGORIES.length + 1);
  });

  // News is never among the chosen categories here. Its old alert survives if the category list
  // was on, while its old block is lifted, because the choice replaces the earlier set of blocks.
  it.each<[string, boolean, WebCategoryAction, WebCategoryAction]>([
    ['alerts that hold', true, WEBFILTER_ALERT, WEBFILTER_ALERT],
    ['alerts that did not hold', false, WEBFILTER_ALERT, WEBFILTER_ALLOW],
    ['other blocks', true, WEBFILTER_BLOCK, WEBFILTER_ALLOW],
  ])(
    'writes every category, and of %s (%s) makes %s %s',
    (_name, isCategoryList, before, after) => {
      const rules = withWeb({ isCategoryList, categories: [rule(news, before)] });
      const { web } = applyWebCategoriesToBlock(rules, [drugs]);
      expect(web.isCategoryList).toBe(true);
      const actions = web.categories.map(({ category, action }) => [category, action]);
      // Comparing whole pairs in the order of the ids also catches a category that is missing,
      // doubled or out of place, though the rules started with a single one.
      expect(actions).toEqual(
        Object.values(WEB_CATEGORY_IDS).map((id) => {
          if (id === drugs) return [id, WEBFILTER_BLOCK];
          return [id, id === news ? after : WEBFILTER_ALLOW];
        }),
      );
    },
  );
});

describe('content alerts', () => {
  const facts = {
    isSearchAlertsEnabled: true,
    isMessageAlertsFeatureEnabled: true,
    areAllSocialAppAlertsFeaturesDisabled: false,
    hasCompatibleAndroidDeviceWithCallsSMS: false,
    hasCompatibleIOSDeviceWithCallsSMS: false,
    hasAndroidDevice: false,
    hasAnyWindowsDevice: false,
  };

  // Search needs no device. A plain Android device brings social alerts but no messages; those
  // take a device that can report calls and SMS.
  it.each([
    ['no device', {}, ['search']],
    ['a Windows device', { hasAnyWindowsDevice: true }, ['search', 'social']],
    ['an Android device', { hasAndroidDevice: true }, ['search', 'social']],
    [
      'an iPhone that tells of messages',
      { hasCompatibleIOSDeviceWithCallsSMS: true },
      ['search', 'messages', 'social'],
    ],
  ])('can come from %s', (_name, change, kinds) => {
    const available = Object.entries(getAvailableContentAlerts({ ...facts, ...change }));
    expect(available.flatMap(([kind, is]) => (is ? [kind] : []))).toEqual(kinds);
  });

  // These serve as the wanted values and also, in the last argument, as the kinds that may be
  // changed at all.
  const ALL = { search: true, messages: true, social: true };
  const NONE = { search: false, messages: false, social: false };
  const service = (categoryCode: string, active: boolean) =>
    SocialMonitoringServiceRecord.create({
      active,
      categoryCode,
      prettyName: 'Chat',
      iconUrl: 'chat.png',
      serviceAvailability: 'available',
    });
  // Chat is active and the game service is not, so a change that touches too many services shows
  // up.
  const on = ProfileRulesRecord.create({
    socialMonitoring: SocialMonitoringRulesRecord.create({
      isNotifyAlerts: true,
      services: { chat: service('messaging', true), steam: service('gaming', false) },
    }),
    web: WebRulesRecord.create({ isSearchAlertsNotificationsEnabled: true }),
    callSmsMonitoring: CallSmsMonitoringRecord.create({
      enabled: true,
      isChatAlertsNotificationsEnabled: true,
    }),
  });

  it('turns each kind off and on, and nothing else that hangs on it', () => {
    const off = applyContentAlertValues(on, NONE, ALL);
    expect(off).toMatchObject({
      web: { isSearchAlertsNotificationsEnabled: false },
      // Blocked contacts need it.
      callSmsMonitoring: { enabled: true, isChatAlertsNotificationsEnabled: false },
      socialMonitoring: {
        isNotifyAlerts: false,
        isAlertsEnabled: false,
        services: { chat: { active: false } },
      },
    });
    // Going off and on again must give back the same rules, with the game service still inactive.
    expect(applyContentAlertValues(off, ALL, ALL)).toEqual(on);
    // With no kind open to change, the wanted values are ignored and the rules stay as they were.
    expect(applyContentAlertValues(on, NONE, NONE)).toEqual(on);
  });

  it('turns games on too where they are watched', () => {
    vi.spyOn(FEATURE_FLAG_REGISTRY.useSteamSocialMonitoring, 'isEnabled').mockReturnValue(true);
    const off = applyContentAlertValues(on, NONE, ALL);
    // Call and SMS monitoring starts from a fresh record here, so turning message alerts on has to
    // enable the monitoring they depend on as well.
    const { socialMonitoring, callSmsMonitoring } = applyContentAlertValues(
      { ...off, callSmsMonitoring: CallSmsMonitoringRecord.create() },
      ALL,
      ALL,
    );
    expect(socialMonitoring?.services).toMatchObject({ steam: { active: true } });
    expect(callSmsMonitoring.enabled).toBe(true);
  });

  it('leaves out the apps that the parents left out, while the alerts stay on', () => {
    vi.spyOn(FEATURE_FLAG_REGISTRY.useSteamSocialMonitoring, 'isEnabled').mockReturnValue(true);
    // Services are switched on when social alerts go from off to on. Here they are on already, so
    // the inactive game service stays as it is even with the flag set.
    expect(applyContentAlertValues(on, ALL, ALL)).toEqual(on);
  });
});
