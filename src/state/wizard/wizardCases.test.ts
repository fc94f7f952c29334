/*
 * Covers the edges of the wizard: ages on the day they change, single features, rules that are set
 * but switched off, routine names in several languages, and times that differ by one second. The
 * clock is fixed for each test, because ages and the dismissal time are worked out from today.
 * Builders in the middle make rule records directly, and a group of cases lays changes over one
 * untouched set of rules and names the steps that vanish. The last group follows a stored
 * dismissal through its parsing to the reason for a new offer.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { WEBFILTER_ALERT, WEBFILTER_BLOCK } from '~/config/codes/rules';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { Feature } from '~/state/account/features/featureRecord';
import { RoutineRecord } from '~/state/routines/routineRecord';
import {
  AppCategoryRuleRecord,
  AppRuleRecord,
  AppRulesRecord,
} from '~/state/rules/apps/appRulesRecord';
import { getUnlimitedQuotas } from '~/state/rules/apps/dailyQuotas';
import { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import {
  SocialMonitoringRulesRecord,
  SocialMonitoringServiceRecord,
} from '~/state/rules/smartAlerts/smartAlertRulesRecord';
import { TimeRestrictionsRecord } from '~/state/rules/timeRestrictionsRecord';
import { HARMFUL_WEB_CATEGORIES, WEB_CATEGORY_IDS } from '~/state/rules/web/webCategories';
import { WebCategoryRuleRecord, WebRulesRecord } from '~/state/rules/web/webRulesRecord';
import {
  decideRulesWizardCta,
  getBannerDismissalValue,
  getRulesWizardCtaReason,
  parseBannerDismissal,
  resolveWizardTriggerTimestamp,
  type RulesWizardCtaContext,
  type RulesWizardPendingReason,
} from '~/state/wizard/offer/callToAction';
import {
  getAgeForRules,
  getDefaultDailyQuotas,
  getRoutinePresetTimeSlot,
} from '~/state/wizard/proposals/ageDefaults';
import { getApplicableRulesWizardSteps } from './applicability';
import { getRulesWizardSteps, type RulesWizardStep, shouldSkipRulesWizard } from './steps';

beforeEach(() => {
  // Noon on 15 July 2026 in local time, as months count from 0. Only `Date` is faked, so real
  // timers go on running. The birth dates below are chosen around this day and must move with it.
  vi.useFakeTimers({ now: new Date(2026, 6, 15, 12), toFake: ['Date'] });
});
// The real clock and the flags must both come back, or a flag turned on in one test would change
// the next.
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/**
 * Holds until `restoreAllMocks` runs after the test, so a test that needs the flag has to call it
 * itself.
 */
const turnOn = (flag: 'useWizardTrigger' | 'useSteamSocialMonitoring') =>
  vi.spyOn(FEATURE_FLAG_REGISTRY[flag], 'isEnabled').mockReturnValue(true);

describe('what is recommended for an age', () => {
  // The columns are birth date, minutes a day, school nights, weekends and school hours. Rows come
  // in pairs around a birthday: born on 16 July 2020 the child is still 5 and gets 30 minutes,
  // born a day earlier it is 6 and gets 60. At 19 the minutes fall back from 150 to 120, while the
  // times stay those of a child of 14. The date 1970-01-01 gives the same as no date at all.
  it.each([
    ['unknown', null, 120, '21:30-07:00', '22:00-07:00', '08:00-15:00'],
    ['unknown to the service', '1970-01-01', 120, '21:30-07:00', '22:00-07:00', '08:00-15:00'],
    ['0', '2026-07-15', 30, '18:30-07:00', '19:15-07:00', '08:00-14:00'],
    ['5, until tomorrow', '2020-07-16', 30, '18:30-07:00', '19:15-07:00', '08:00-14:00'],
    ['6 today', '2020-07-15', 60, '19:00-07:00', '19:45-07:00', '08:00-14:00'],
    ['9, until tomorrow', '2016-07-16', 60, '19:00-07:00', '19:45-07:00', '08:00-14:00'],
    ['10 today', '2016-07-15', 120, '21:30-07:00', '22:00-07:00', '08:00-15:00'],
    ['13, until tomorrow', '2012-07-16', 120, '21:30-07:00', '22:00-07:00', '08:00-15:00'],
    ['14 today', '2012-07-15', 150, '22:00-06:30', '23:00-07:00', '08:00-15:00'],
    ['18, until tomorrow', '2007-07-16', 150, '22:00-06:30', '23:00-07:00', '08:00-15:00'],
    ['19 today', '2007-07-15', 120, '22:00-06:30', '23:00-07:00', '08:00-15:00'],
  ])('%s', (_age, birthDate, minutes, schoolNights, weekends, school) => {
    const timesOf = (key: Parameters<typeof getRoutinePresetTimeSlot>[0]) => {
      const { from, to } = getRoutinePresetTimeSlot(key, { birthDate });
      return `${from}-${to}`;
    };
    // Quotas take an age and the time slots a birth date, so both ways from the same date are
    // checked to agree.
    const quotas = getDefaultDailyQuotas(getAgeForRules({ birthDate }));
    // Seven equal values: the recommended limit makes no difference between weekdays and weekends.
    expect(Object.values(quotas)).toEqual(Array(7).fill(minutes));
    expect([timesOf('schoolNights'), timesOf('weekends')]).toEqual([schoolNights, weekends]);
    // Homework has no column because its slot is the same at each age.
    expect([timesOf('school'), timesOf('homework')]).toEqual([school, '16:00-17:30']);
  });
});

describe('the steps', () => {
  // One of the two devices is a school's Chromebook, and 2 > 1 leaves a device whose apps can be
  // blocked.
  const inputs = {
    allDevices: 2,
    totalDelegatedChromebooks: 1,
    isDelegatedToThisAccount: false,
    locationRulesIsEnabled: true,
    hasDeviceWithLocationEnabled: true,
    hasTrackableDevices: true,
  };

  // Each case has a single feature, so a step that shows up can't owe it to another one.
  // SchoolHours needs no feature, only delegation: with `daily_limits` it appears and the daily
  // limit doesn't. With no devices 0 > 0 is false, and `app_block` adds nothing.
  it.each<[string, string, Partial<typeof inputs>, readonly RulesWizardStep[]]>([
    ['app_block', 'available', {}, ['BlockedApps']],
    ['app_block', 'not_available', {}, []],
    ['social_monitoring', 'available', {}, ['ContentAlerts']],
    ['threat_alerts_search', 'available', {}, ['ContentAlerts']],
    ['voice_monitoring_gaming', 'available', {}, ['ContentAlerts']],
    ['routines_block', 'available', {}, ['SleepRoutine']],
    ['daily_limits', 'available', { isDelegatedToThisAccount: true }, ['SchoolHours']],
    [
      'app_block',
      'available',
      { allDevices: 0, totalDelegatedChromebooks: 0, isDelegatedToThisAccount: true },
      ['SchoolHours'],
    ],
    // Its flag is off.
    ['location_place_alerts', 'available', {}, []],
  ])('with %s %s and %o', (code, status, change, steps) => {
    const features = { [code]: Feature.create({ code, status } as Partial<Feature>) };
    // WizardCompleted closes the list even when no other step was planned, so a list of length one
    // means that there is nothing to set.
    expect(getRulesWizardSteps({ ...inputs, ...change, features })).toEqual([
      ...steps,
      'WizardCompleted',
    ]);
  });

  // The flag for offering anew counts only once the wizard is completed: in the second case it is
  // true, but with no steps left the wizard is skipped all the same. After completion it is the
  // other way round, and steps that are left don't matter without it.
  it.each([
    [[], true, false, false],
    [['BlockedApps'], false, true, true],
    [['WizardCompleted'], true, false, true],
    [['WizardCompleted'], true, true, false],
  ] as const)(
    'after %o, with steps left: %s, offered anew: %s',
    (completedSteps, hasSteps, canRetrigger, isSkipped) => {
      const context = {
        completedSteps,
        hasApplicableSimplifiedWizardSteps: hasSteps,
        canRetriggerSimplifiedWizard: canRetrigger,
      };
      expect(shouldSkipRulesWizard(context)).toBe(isSkipped);
    },
  );
});

const categoryRule = (
  key: keyof typeof WEB_CATEGORY_IDS,
  action: WebCategoryRuleRecord['action'],
) => WebCategoryRuleRecord.create({ category: WEB_CATEGORY_IDS[key], action });
const harmful = HARMFUL_WEB_CATEGORIES.map((key) => categoryRule(key, WEBFILTER_BLOCK));
/**
 * Only `active` and the category matter to these cases; the rest fills the record.
 */
const service = (active: boolean, categoryCode = 'messaging') =>
  SocialMonitoringServiceRecord.create({
    active,
    categoryCode,
    prettyName: 'Chat',
    iconUrl: 'chat.png',
    serviceAvailability: 'available',
  });
/**
 * Steam is not active, yet these alerts count as untouched as long as games are not watched. That
 * lets one test change the result by turning on a flag and nothing else.
 */
const alertsOn = SocialMonitoringRulesRecord.create({
  isNotifyAlerts: true,
  services: { chat: service(true), steam: service(false, 'gaming') },
});
/**
 * Quotas are given as unlimited so that no day has a limit. What is not given here keeps the
 * record's defaults, and those count as untouched too.
 */
const fresh = ProfileRulesRecord.create({
  timeRestrictions: TimeRestrictionsRecord.create({ quotas: getUnlimitedQuotas() }),
  socialMonitoring: alertsOn,
});

describe('what the parents have set is not offered', () => {
  // The location step is left out, so the empty list of places below can't affect a result.
  const steps = [
    'BlockedApps',
    'BlockedWebCategories',
    'ContentAlerts',
    'DailyTimeLimit',
    'SleepRoutine',
    'StudyRoutine',
  ] as const;
  // Returns the steps that vanished, in the order above, so the cases name only what a rule takes
  // away. Rules given here replace whole parts of `fresh`; nothing is merged deeper.
  const findGone = (rules: Partial<ProfileRulesRecord>, routineNames: readonly string[] = []) => {
    const input = {
      steps,
      profileRules: { ...fresh, ...rules },
      availableContentAlerts: { search: false, messages: false, social: true },
      routines: routineNames.map((name) => RoutineRecord.create({ name })),
      places: [],
      didPlacesInitialFetch: true,
    };
    const applicable = getApplicableRulesWizardSteps(input);
    return steps.filter((step) => !applicable.includes(step));
  };
  const apps = (values: Partial<AppRulesRecord>) => ({ appRules: AppRulesRecord.create(values) });
  const web = (values: Partial<WebRulesRecord>) => ({ web: WebRulesRecord.create(values) });
  // Laid over `alertsOn` and not over the defaults, so that each case differs from working alerts
  // in just one point.
  const social = (values: Partial<SocialMonitoringRulesRecord>) => ({
    socialMonitoring: { ...alertsOn, ...values },
  });

  // App rules count only when the list is switched on and also holds an app or a category; either
  // half alone changes nothing. Web rules are stricter: an alert that blocks nothing, a list
  // without blocks and a list that is switched off each take the step away.
  it.each<[string, Partial<ProfileRulesRecord>, readonly RulesWizardStep[]]>([
    ['nothing', {}, []],
    ['app rules that are off', apps({ applicationList: [AppRuleRecord.create()] }), []],
    ['app rules that are on without any app', apps({ isApplicationList: true }), []],
    [
      'a category of apps',
      apps({ isApplicationList: true, categoryList: [AppCategoryRuleRecord.create()] }),
      ['BlockedApps'],
    ],
    [
      'an alert for a category',
      web({
        isCategoryList: true,
        categories: [...harmful, categoryRule('news', WEBFILTER_ALERT)],
      }),
      ['BlockedWebCategories'],
    ],
    ['all categories allowed', web({ isCategoryList: true }), ['BlockedWebCategories']],
    ['web rules that are off', web({ categories: harmful }), ['BlockedWebCategories']],
    [
      'limits for each device',
      { timeRestrictions: { ...fresh.timeRestrictions, isMultiDevices: true } },
      ['DailyTimeLimit'],
    ],
    ['no notifications', social({ isNotifyAlerts: false }), ['ContentAlerts']],
    ['smart alerts off', social({ isAlertsEnabled: false }), ['ContentAlerts']],
    [
      'an app left out of the alerts',
      social({ services: { chat: service(true), other: service(false) } }),
      ['ContentAlerts'],
    ],
  ])('%s', (_name, rules, gone) => {
    expect(findGone(rules)).toEqual(gone);
  });

  // The rules are the same as in the first case above; only the inactive Steam service now counts
  // as an app left out of the alerts.
  it('games count for the alerts once they are watched', () => {
    turnOn('useSteamSocialMonitoring');
    expect(findGone({})).toEqual(['ContentAlerts']);
  });

  // The wizard may have made its routines while the app spoke another language.
  it.each<[readonly string[], readonly RulesWizardStep[]]>([
    [['School nights', 'Weekends'], ['SleepRoutine']],
    [['Schulabende'], ['SleepRoutine']],
    [['École', 'Hausaufgaben'], ['StudyRoutine']],
    [
      ['Schule', 'Wochenende'],
      ['SleepRoutine', 'StudyRoutine'],
    ],
    [
      ['School', 'Piano'],
      ['SleepRoutine', 'StudyRoutine'],
    ],
  ])('the routines %o', (names, gone) => {
    // Schule and Wochenende take one step each, the study and the sleep one. School with Piano
    // loses both for another reason: Piano is not a name the wizard gives, so it counts as the
    // parents' own routine and rules out both steps.
    expect(findGone({}, names)).toEqual(gone);
  });
});

describe('the offer', () => {
  const LAUNCH = '2026-08-01T00:00:00.000Z';
  // Nothing is dismissed and the trigger is off, so a card is the normal result. The account is
  // older than the launch, which matters once a case turns the trigger on.
  const context: RulesWizardCtaContext = {
    profile: { created: '2026-01-01 00:00:00' },
    profileDevices: [{ created: '2026-01-01 00:00:00', isDelegated: false }],
    isWizardCompleted: false,
    isProfileSelectorPage: false,
    hasClosedTheWizardModal: false,
    ctaBannerWatermark: { dismissed: false, at: null },
    accountCreated: '2026-01-01 00:00:00',
    featureLaunchTimestamp: LAUNCH,
    experimentFinishedTimestamp: '2026-07-20T11:00:00.000Z',
    isWizardTriggerEnabled: false,
    isDelegatedToThisAccount: false,
  };

  // Only awaited places can be tolerated. The other reasons give NONE even with the tolerance on.
  it.each<[RulesWizardPendingReason, boolean, string]>([
    ['places-still-loading', true, 'SHOW_CTA'],
    ['places-still-loading', false, 'NONE'],
    ['rules-still-loading', true, 'NONE'],
    ['not-simplified', true, 'NONE'],
  ])('while %s, tolerating places: %s, is %s', (pendingReason, toleratePendingPlaces, decision) => {
    // No step is applicable in any of these cases, so the card in the first one shows that
    // tolerated places are enough without a known step.
    const situation = { context, pendingReason, toleratePendingPlaces, hasApplicableSteps: false };
    expect(decideRulesWizardCta(situation)).toBe(decision);
  });

  const closedCard = { ctaBannerWatermark: { dismissed: true, at: LAUNCH } };
  // Card and modal are closed separately: closing one leaves the other. With the trigger on, an
  // offer needs a reason even if nothing was dismissed, and an account made one second after the
  // launch is one.
  it.each<[string, Partial<RulesWizardCtaContext>, string]>([
    ['at home with the card closed', { isProfileSelectorPage: true, ...closedCard }, 'SHOW_MODAL'],
    ['on a child’s page with the modal closed', { hasClosedTheWizardModal: true }, 'SHOW_CTA'],
    ['with nothing new', { isWizardTriggerEnabled: true }, 'NONE'],
    [
      'for a new account',
      { isWizardTriggerEnabled: true, accountCreated: '2026-08-01 00:00:01' },
      'SHOW_CTA',
    ],
  ])('%s', (_name, change, decision) => {
    const situation = {
      pendingReason: null,
      toleratePendingPlaces: false,
      hasApplicableSteps: true,
    };
    expect(decideRulesWizardCta({ context: { ...context, ...change }, ...situation })).toBe(
      decision,
    );
  });

  // Comparisons are strict: an account made at the very second of the launch gives no reason, one
  // second later it does. 02:00 at +02:00 is midnight UTC, so a device of 00:00:00 is not newer
  // and one of 00:00:01 is. 8.64e15 is the last millisecond a `Date` can hold; one more is no
  // valid time, and even a device of 2030 doesn't bring the offer back.
  it.each([
    // An account, then a device, created at these times.
    [null, '2026-08-01 00:00:01', '', 'device_added_to_new_profile'],
    [null, '2026-08-01 00:00:00', '', null],
    [true, '2026-08-01 00:00:01', '2026-07-31 00:00:00', null],
    [true, '', '2026-08-02 00:00:00', 'device_added_to_existing_profile'],
    ['2026-08-02T02:00:00+02:00', '', '2026-08-02 00:00:00', null],
    ['2026-08-02T02:00:00+02:00', '', '2026-08-02 00:00:01', 'device_added_to_existing_profile'],
    [8.64e15 + 1, '', '2030-01-01 00:00:00', null],
    [{}, '', '2026-07-31 00:00:00', null],
  ])('closed with %o, account %s, device %s: %s', (stored, accountCreated, created, reason) => {
    // Goes through the parser and not through a ready object, so that each stored form is tested
    // together with the comparison it leads to.
    const ctaBannerWatermark = parseBannerDismissal(stored, LAUNCH);
    const profileDevices = [{ created, isDelegated: false }];
    const changed = { ...context, ctaBannerWatermark, accountCreated, profileDevices };
    expect(getRulesWizardCtaReason(changed)).toBe(reason);
  });

  it('closes without a time, until it can return', () => {
    // With the trigger off the offer can't return, so no time is needed and a plain `true` is
    // stored.
    expect(getBannerDismissalValue()).toBe(true);
    turnOn('useWizardTrigger');
    const { at } = parseBannerDismissal(getBannerDismissalValue(), LAUNCH);
    // Equal to the millisecond only because the faked clock stands still between the two calls.
    expect(at).toBe(new Date().toISOString());
  });

  // Milliseconds count from the start of 2020: 1577836800000 is that very moment, and one less
  // gives the fallback. The bound is for numbers only, since the written date of 2019 is accepted.
  it.each([
    ['1577836799999', LAUNCH],
    ['1577836800000', '2020-01-01T00:00:00.000Z'],
    ['99999999999999999', LAUNCH],
    ['soon', LAUNCH],
    ['-1', LAUNCH],
    ['2019-05-01', '2019-05-01T00:00:00.000Z'],
  ])('reads the flag "%s"', (text, time) => {
    // The fallback goes in as milliseconds and comes out as ISO text, so it can be compared with
    // LAUNCH directly.
    expect(resolveWizardTriggerTimestamp(text, Date.parse(LAUNCH))).toBe(time);
  });
});
