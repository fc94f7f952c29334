/*
 * Checks the wizard from the list of steps through to the offer on screen. The first group feeds
 * plain inputs to the step planner, the second gives rules, routines and places to the
 * applicability check, and the third asks whether a card, a modal or nothing is shown. The groups
 * work alike: one untouched base input, and cases that change a single aspect of it. The location
 * flag is switched on before each test and restored afterwards, so a missing location step comes
 * from a case's own input.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { ProfileRulesPayload } from '~/api/payloads/rules';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { Feature } from '~/state/account/features/featureRecord';
import { PlaceRecord } from '~/state/places/placeRecord';
import { RoutineRecord } from '~/state/routines/routineRecord';
import { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import { HARMFUL_WEB_CATEGORIES, WEB_CATEGORY_IDS } from '~/state/rules/web/webCategories';
import {
  decideRulesWizardCta,
  getRulesWizardCtaReason,
  parseBannerDismissal,
  resolveWizardTriggerTimestamp,
  type RulesWizardCtaContext,
} from '~/state/wizard/offer/callToAction';
import {
  areAllNonLocationSetupStepsApplicable,
  areAllSetupStepsApplicable,
  getApplicableRulesWizardSteps,
  type RulesWizardApplicabilityInput,
} from './applicability';
import { getRulesWizardSteps, type RulesWizardStep, type RulesWizardStepInputs } from './steps';

/**
 * Codes left out have no entry at all, so looking one up gives undefined and not an unavailable
 * feature.
 */
const available = (...codes: string[]) =>
  Object.fromEntries(codes.map((code) => [code, Feature.create({ code, status: 'available' })]));

/**
 * SchoolHours is absent because it needs a delegated child, while DailyTimeLimit and StudyRoutine
 * need one that is not, so no child gets all three. The order matters: `toEqual` compares it with
 * the order of the planner.
 */
const ALL_STEPS: readonly RulesWizardStep[] = [
  'BlockedApps',
  'BlockedWebCategories',
  'ContentAlerts',
  'DailyTimeLimit',
  'SleepRoutine',
  'StudyRoutine',
  'LocationPlaceAlerts',
  'WizardCompleted',
];

beforeEach(() => {
  // Without this, LocationPlaceAlerts would hang on the flag's own value, even for a phone that
  // can be located.
  vi.spyOn(FEATURE_FLAG_REGISTRY.useRulesWizardLocation, 'isEnabled').mockReturnValue(true);
});
// `void` drops the returned object, so that the hook hands nothing back to Vitest.
afterEach(() => void vi.restoreAllMocks());

describe('the steps of a child', () => {
  // One device and no Chromebook of a school gives 1 > 0, so blocking apps makes sense here.
  const phone: RulesWizardStepInputs = {
    features: available(
      'app_block',
      'web_category_block',
      'threat_alerts_chat',
      'daily_limits',
      'routines_block',
      'routine_content_filtering',
      'location_place_alerts',
    ),
    allDevices: 1,
    totalDelegatedChromebooks: 0,
    isDelegatedToThisAccount: false,
    locationRulesIsEnabled: true,
    hasDeviceWithLocationEnabled: true,
    hasTrackableDevices: true,
  };
  // Filtering keeps the order of ALL_STEPS, so the expected lists need no sorting.
  const without = (...gone: RulesWizardStep[]) => ALL_STEPS.filter((step) => !gone.includes(step));

  // Apps need more devices than delegated Chromebooks: with none it is 0 > 0, with a single
  // Chromebook 1 > 1, and both drop BlockedApps. Under delegation SchoolHours takes the place of
  // the daily limit and the study routine; the location step goes there only because nothing can
  // be tracked.
  it.each<[string, Partial<RulesWizardStepInputs>, readonly RulesWizardStep[]]>([
    ['a phone', {}, ALL_STEPS],
    ['no device', { allDevices: 0 }, without('BlockedApps')],
    ['a school’s Chromebook', { totalDelegatedChromebooks: 1 }, without('BlockedApps')],
    [
      'a school’s device under the parents’ rules',
      { isDelegatedToThisAccount: true, hasTrackableDevices: false },
      [
        'BlockedApps',
        'BlockedWebCategories',
        'ContentAlerts',
        'SleepRoutine',
        'SchoolHours',
        'WizardCompleted',
      ],
    ],
    ['no location', { hasDeviceWithLocationEnabled: false }, without('LocationPlaceAlerts')],
    ['an account without features', { features: {} }, ['WizardCompleted']],
  ])('with %s', (_name, change, steps) => {
    // The spread is shallow: a case that gives `features` replaces the whole record, which is how
    // `{}` leaves nothing but WizardCompleted.
    expect(getRulesWizardSteps({ ...phone, ...change })).toEqual(steps);
  });
});

describe('a step is offered only while it overwrites nothing', () => {
  // Blocking just these counts as untouched, so they belong to the starting rules and not to a
  // parent's choice.
  const blockHarmful = HARMFUL_WEB_CATEGORIES.map((key) => ({
    category: WEB_CATEGORY_IDS[key],
    action: 'BLOCK',
  }));
  // The same number of minutes for each day; 1440 is 24 × 60, a whole day, and so no limit.
  const week = (minutes: number) =>
    Object.fromEntries(['mon', 'tue', 'wed', 'thr', 'fri', 'sat', 'sun'].map((d) => [d, minutes]));
  // Kept in the form of the service's payload, so that these cases also run through the conversion
  // in `fromPayload`. The allowed news category shows that an entry which blocks nothing does not
  // count as a change.
  const fresh = {
    app_rules: { is_application_list: false, application_list: [] },
    web: {
      is_category_list: true,
      is_search_alerts_notifications_enabled: true,
      categories: [...blockHarmful, { category: WEB_CATEGORY_IDS.news, action: 'ALLOW' }],
    },
    time_restrictions: { is_multi_devices: false, quotas: week(1440), is_weekend_quota: true },
  };
  // A changed section replaces the whole section, which is why the cases spread `fresh.web` or
  // `fresh.time_restrictions` when they alter one part. The cast is needed because these objects
  // hold only a part of the payload's type.
  const rules = (change: object = {}) =>
    ProfileRulesRecord.fromPayload({ ...fresh, ...change } as unknown as ProfileRulesPayload);
  const routines = (...names: string[]) => names.map((name) => RoutineRecord.create({ name }));
  // Only the search alert is available here, and the rules have it on. Making messages available
  // as well takes ContentAlerts away, since these rules don't have that alert on.
  const untouched: RulesWizardApplicabilityInput = {
    profileRules: rules(),
    steps: ALL_STEPS,
    availableContentAlerts: { search: true, messages: false, social: false },
    routines: [],
    places: [],
    didPlacesInitialFetch: true,
  };

  // The last column lists the steps that disappear, not those that stay. A parent's own routine,
  // such as Piano, takes both routine steps, while School and Homework take only StudyRoutine.
  // Unknown places hide the location step just as an existing place does, so that nothing is
  // offered on a guess.
  it.each<[string, Partial<RulesWizardApplicabilityInput>, readonly RulesWizardStep[]]>([
    ['nothing is set', {}, []],
    [
      'an app has a rule',
      {
        profileRules: rules({
          app_rules: { is_application_list: true, application_list: [{ exe: 'a', platform: 5 }] },
        }),
      },
      ['BlockedApps'],
    ],
    [
      'news are blocked too',
      {
        profileRules: rules({
          web: {
            ...fresh.web,
            categories: [...blockHarmful, { category: WEB_CATEGORY_IDS.news, action: 'BLOCK' }],
          },
        }),
      },
      ['BlockedWebCategories'],
    ],
    [
      'a harmful category is allowed',
      { profileRules: rules({ web: { ...fresh.web, categories: blockHarmful.slice(1) } }) },
      ['BlockedWebCategories'],
    ],
    [
      'Sundays have a limit',
      {
        profileRules: rules({
          time_restrictions: { ...fresh.time_restrictions, quotas: { ...week(1440), sun: 60 } },
        }),
      },
      ['DailyTimeLimit'],
    ],
    [
      'message alerts are off',
      { availableContentAlerts: { search: true, messages: true, social: false } },
      ['ContentAlerts'],
    ],
    [
      'the wizard made the study routines',
      { routines: routines('School', 'Homework') },
      ['StudyRoutine'],
    ],
    [
      'there is a routine of their own',
      { routines: routines('Piano') },
      ['SleepRoutine', 'StudyRoutine'],
    ],
    ['there is a place', { places: [PlaceRecord.create()] }, ['LocationPlaceAlerts']],
    ['places are unknown', { didPlacesInitialFetch: false }, ['LocationPlaceAlerts']],
  ])('when %s', (_name, change, gone) => {
    const input = { ...untouched, ...change };
    // WizardCompleted is in the input but sets no rule, so it must not come back as a step that
    // can be offered.
    const offered = ALL_STEPS.filter((step) => step !== 'WizardCompleted' && !gone.includes(step));
    expect(getApplicableRulesWizardSteps(input)).toEqual(offered);
    // Places are the whole family's, and say nothing of this child.
    expect(areAllSetupStepsApplicable(input)).toBe(gone.length === 0 || input.places.length > 0);
    // `every` on an empty list is true, which covers the case where nothing is set. With unknown
    // places the check above gives false and this one true, as the location step alone is gone;
    // with a limit on Sundays both give false.
    expect(areAllNonLocationSetupStepsApplicable(input)).toBe(
      gone.every((step) => step === 'LocationPlaceAlerts'),
    );
  });
});

describe('the offer', () => {
  const device = (created: string, isDelegated = false) => ({ created, isDelegated });
  // The launch lies in 2031, after the account and the devices used below. A device of October
  // 2026 can therefore bring the offer back only by being compared with the dismissal and not with
  // the launch.
  const context: RulesWizardCtaContext = {
    profile: { created: '2026-01-01 00:00:00' },
    profileDevices: [device('2026-01-01 00:00:00')],
    isWizardCompleted: false,
    isProfileSelectorPage: false,
    hasClosedTheWizardModal: false,
    ctaBannerWatermark: { dismissed: false, at: null },
    accountCreated: '2025-01-01 00:00:00',
    featureLaunchTimestamp: '2031-01-01T00:00:00.000Z',
    experimentFinishedTimestamp: '2026-07-20T11:00:00.000Z',
    isWizardTriggerEnabled: false,
    isDelegatedToThisAccount: false,
  };
  // 1 September lies between the device of August and the one of October used below, one on each
  // side of the dismissal.
  const dismissed = parseBannerDismissal('2026-09-01T00:00:00Z', '');
  // The pending reason is one that `toleratePendingPlaces` does not excuse, so a pending case
  // stays without an offer although places are tolerated.
  const decide = (change: Partial<RulesWizardCtaContext>, pending = false, hasSteps = true) =>
    decideRulesWizardCta({
      context: { ...context, ...change },
      hasApplicableSteps: hasSteps,
      pendingReason: pending ? 'rules-still-loading' : null,
      toleratePendingPlaces: true,
    });

  it('is a card on a child’s page and a modal at home, until it is closed or done', () => {
    expect(decide({})).toBe('SHOW_CTA');
    expect(decide({}, true)).toBe('NONE');
    expect(decide({}, false, false)).toBe('NONE');
    expect(decide({ isWizardCompleted: true })).toBe('NONE');
    // A child without devices gets no offer, unless the account has been delegated the rules, as
    // the next line shows.
    expect(decide({ profileDevices: [] })).toBe('NONE');
    expect(decide({ profileDevices: [], isDelegatedToThisAccount: true })).toBe('SHOW_CTA');
    // With the trigger switched off, a dismissed card stays away.
    expect(decide({ ctaBannerWatermark: dismissed })).toBe('NONE');
    expect(decide({ isProfileSelectorPage: true })).toBe('SHOW_MODAL');
    expect(decide({ isProfileSelectorPage: true, hasClosedTheWizardModal: true })).toBe('NONE');
  });

  it('returns with another device, where that is switched on', () => {
    const trigger = { isWizardTriggerEnabled: true, ctaBannerWatermark: dismissed };
    const later = '2026-10-01 00:00:00';
    // Asks for the reason itself, since the decision would only tell that something is shown and
    // not which comparison led to it.
    const reasonOf = (change: Partial<RulesWizardCtaContext>) =>
      getRulesWizardCtaReason({ ...context, ...trigger, ...change });
    expect(reasonOf({})).toBeNull();
    expect(decide({ ...trigger, isWizardCompleted: true })).toBe('NONE');
    expect(reasonOf({ profileDevices: [device(later)] })).toBe('device_added_to_existing_profile');
    // August is before the dismissal in September, so the parents had already seen the offer with
    // this device. In the next line the device is late enough but belongs to the school, and
    // doesn't count either.
    expect(reasonOf({ profileDevices: [device('2026-08-01 00:00:00')] })).toBeNull();
    expect(reasonOf({ profileDevices: [device(later, true)] })).toBeNull();
    // The device is still the one of January; here the child's profile is what is newer than the
    // dismissal.
    expect(reasonOf({ profile: { created: later } })).toBe('device_moved_to_new_profile');
    // A finished wizard is offered anew as well, provided that a reason is found; without one it
    // gave NONE above.
    expect(decide({ ...trigger, isWizardCompleted: true, profileDevices: [device(later)] })).toBe(
      'SHOW_CTA',
    );
  });

  // A bare `true` carries no time, so the fallback is used. Text that is no date still counts as
  // dismissed, at a time so late that no real device can be newer. `Date.UTC` counts months from
  // 0, so 8 is September.
  it.each([
    [null, false, null],
    ['', false, null],
    [true, true, 'launch'],
    ['2026-09-01 10:00:00', true, '2026-09-01T10:00:00.000Z'],
    [Date.UTC(2026, 8), true, '2026-09-01T00:00:00.000Z'],
    ['soon', true, '9999-12-31T23:59:59.999Z'],
  ])('reads the dismissal %o', (value, isDismissed, at) => {
    expect(parseBannerDismissal(value, 'launch')).toEqual({ dismissed: isDismissed, at });
  });

  // The flag may hold milliseconds or a date, and both forms of 11:00 on 20 July 2026 give the
  // same result. A date without a zone is read as UTC. 12 is not taken as 12 milliseconds, which
  // would end in .012Z, but gives way to the fallback of 0.
  it.each([
    ['1784545200000', '2026-07-20T11:00:00.000Z'],
    ['2026-07-20 11:00:00', '2026-07-20T11:00:00.000Z'],
    ['12', '1970-01-01T00:00:00.000Z'],
    ['', '1970-01-01T00:00:00.000Z'],
  ])('reads the flag "%s"', (text, time) => {
    expect(resolveWizardTriggerTimestamp(text, 0)).toBe(time);
  });
});
