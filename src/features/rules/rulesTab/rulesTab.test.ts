/*
 * Checks the visible rules, their card labels and the rating scenario that follows a rule change,
 * against a sandbox store rather than hand-made state. The label tests share a helper that loads a
 * household through the real thunks and then reads the selectors. The rating test needs no family,
 * so it starts from a bare store and drives it with route changes.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { createSandboxStore } from '~sandbox/service/testing';
import { api } from '~/api/client';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import {
  APP_RATE_RULE_TYPE,
  getAppRateScenario,
  setLastRuleType,
} from '~/state/account/rating/appRatingSlice';
import { receiveAccount } from '~/state/account/accountSlice';
import { fetchAccount } from '~/state/account/accountThunks';
import { fetchFeatures } from '~/state/account/features/featuresThunks';
import { chooseAppRateScenario } from '~/state/account/rating/ratingScenarioThunks';
import { fetchDevices } from '~/state/devices/devicesThunks';
import { type RouterLocation, routerLocationChanged } from '~/state/navigation/history';
import { receiveProfileOptions } from '~/state/profiles/profileOptionsSlice';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { fetchProfiles } from '~/state/profiles/profilesThunks';
import { getRuleCardLabel } from './ruleCardLabel';
import { getVisibleRules } from './visibleRules';

type Household = Parameters<typeof createSandboxStore>[0];

// The wizard test spies on a flag in a registry that all tests here share; without restoring it,
// the treatment value would leak into later tests.
afterEach(() => void vi.restoreAllMocks());

/**
 * Loads the account first, then profiles and devices together, then the features. The returned
 * helpers read the store at the time of the call, so they see whatever a test dispatches
 * afterwards.
 */
async function openFamily(household?: Household) {
  const { store } = await createSandboxStore(household);
  await store.dispatch(fetchAccount());
  await Promise.all([store.dispatch(fetchProfiles()), store.dispatch(fetchDevices())]);
  store.dispatch(await fetchFeatures(api));
  const childOf = (name: string) => {
    const child = getProfiles(store.getState()).find((profile) => profile.name === name);
    // A misspelt name fails here with a clear message rather than as an odd label result.
    if (!child) throw new Error(`no ${name}`);
    return child;
  };
  const labelsOf = (name: string) => {
    const state = store.getState();
    const labels = getVisibleRules(state).map((rule) => [
      rule,
      getRuleCardLabel(state, childOf(name).id, rule),
    ]);
    // Rules without a label are dropped, so an empty object means that no visible card has a note.
    return Object.fromEntries(labels.filter(([, label]) => label !== null));
  };
  return { store, childOf, labelsOf };
}

it('shows routines or restricted times, in the same place', async () => {
  const { store } = await openFamily();
  // Positions 2 and 3 follow webFiltering and gamesAndApps, so this reads the time limits and
  // whichever rule takes the place after them.
  const thirdAndNext = () => getVisibleRules(store.getState()).slice(2, 4);
  expect(thirdAndNext()).toEqual(['dailyTimeLimits', 'routines']);
  store.dispatch(receiveAccount({ routines: false }));
  expect(thirdAndNext()).toEqual(['dailyTimeLimits', 'restrictedTimes']);
});

it('says under a rule which devices it needs', async () => {
  const { labelsOf } = await openFamily();
  expect(labelsOf('Mila')).toEqual({});
  // Panic button alone is listed, so location and callsAndSms are satisfied by what Jonas has.
  expect(labelsOf('Jonas')).toEqual({ panicButton: 'needsAndroid' });
  const atSchool = await openFamily({ account: 'school' });
  expect(atSchool.labelsOf('Charlotte-Sophie')).toEqual({
    gamesAndApps: 'needsDevice',
    location: 'needsDevice',
    callsAndSms: 'needsDevice',
    panicButton: 'needsDevice',
    youtube: 'needsDevice',
  });
});

it('marks what the wizard has set, before anything else', async () => {
  const { store, childOf, labelsOf } = await openFamily({ account: 'school' });
  // Completed steps count only while the simplified wizard is on, hence the forced treatment.
  vi.spyOn(FEATURE_FLAG_REGISTRY.useSimplifiedWizard, 'getValue').mockReturnValue('treatment');
  const { uid } = childOf('Charlotte-Sophie');
  const onboardingProfileRulesWizardCompletedSteps = ['BlockedApps', 'LocationPlaceAlerts'];
  store.dispatch(receiveProfileOptions(uid, { onboardingProfileRulesWizardCompletedSteps }));
  // BlockedApps covers two cards. Location keeps its device note although its step is complete,
  // because the location flag of the wizard is not on here. Labels not named in this object are
  // ignored by the match.
  expect(labelsOf('Charlotte-Sophie')).toMatchObject({
    gamesAndApps: 'setByWizard',
    youtube: 'setByWizard',
    location: 'needsDevice',
  });
});

// Each row gives the page left, the page reached, the last rule changed and the expected scenario.
// A scenario comes from going back to the list after a change that fits the page left: time limits
// changed before leaving the web filters give none, nor does going from the list into the app
// rules.
it.each([
  ['/profiles/-1/rules/webFilters', '/profiles/-1/rules/', 'WebFiltering', 'Web Filter Rules Set'],
  ['/profiles/3/rules/webFilters', '/profiles/3/rules', 'DailyTimeLimits', undefined],
  [
    '/profiles/3/rules/dailyTimeLimit/devices/-1',
    '/profiles/3/rules',
    'DailyTimeLimits',
    'Time Rules Set',
  ],
  ['/profiles/3/rules', '/profiles/3/rules/appRules', 'GamesAndApps', undefined],
] as const)('from %s to %s after a change of %s is "%s"', async (from, to, rule, scenario) => {
  const { store } = await createSandboxStore();
  const goTo = (pathname: string) =>
    store.dispatch(
      routerLocationChanged({
        pathname,
        key: pathname,
        action: 'PUSH',
        query: {},
      } as RouterLocation),
    );
  // Two moves are needed, as the choice depends on the page before as well as the current one.
  goTo(from);
  goTo(to);
  store.dispatch(setLastRuleType(APP_RATE_RULE_TYPE[rule]));
  store.dispatch(chooseAppRateScenario());
  expect(getAppRateScenario(store.getState())).toBe(scenario);
});
