import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { api } from '~/api/client';
import type { RoutinePayload } from '~/api/payloads/routines';
import type { ProfileRulesPayload } from '~/api/payloads/rules';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { installReporter } from '~/platform/report';
import { getCurrentDrawer } from '~/state/navigation/drawerSlice';
import { routerLocationChanged } from '~/state/navigation/history';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { loadInitialData } from '~/state/session/boot/loadInitialDataThunks';
import { createSandboxStore } from '~sandbox/service/testing';
import { confirmFastSetup } from './fastSetupThunks';
import { loadRulesWizard } from './launchThunks';
import { openRulesWizard } from './openingThunks';
import { getRulesWizardRun } from './run';
import { getRulesWizardCompletedSteps } from './wizardSelectors';

beforeEach(() => {
  installReporter({ reportError: vi.fn(), addBreadcrumb: vi.fn() });
  vi.spyOn(FEATURE_FLAG_REGISTRY.useSimplifiedWizard, 'getValue').mockReturnValue('treatment');
});
afterEach(() => void vi.restoreAllMocks());

/** Jonas and Mila have no rules yet; the page of Jonas is open. */
async function openFamily() {
  const { store, service } = await createSandboxStore({ account: 'new' });
  const { dispatch, getState } = store;
  await dispatch(loadInitialData());
  const [jonas, mila] = getProfiles(getState());
  if (!jonas || !mila) throw new Error('The children are gone');
  const page = { pathname: `/profiles/${jonas.id}`, search: '', query: {}, key: 'a' } as const;
  dispatch(routerLocationChanged({ ...page, action: 'PUSH' }));
  const rulesPath = `v1/~/profiles/${jonas.id}/rules?app_rules=1`;
  return {
    jonas,
    mila,
    service,
    open: async () => {
      dispatch(openRulesWizard(jonas.id));
      await dispatch(loadRulesWizard(jonas.id));
      return getCurrentDrawer(getState())?.drawer;
    },
    confirm: () => dispatch(confirmFastSetup()),
    getRun: () => getRulesWizardRun(getState()),
    getDrawer: () => getCurrentDrawer(getState())?.drawer,
    getCompleted: () => getRulesWizardCompletedSteps(getState(), jonas.id),
    readRules: () => service.get<ProfileRulesPayload>(rulesPath),
    saveRules: (rules: ProfileRulesPayload) => service.put(rulesPath, rules),
    readRoutines: async () =>
      (await service.get<{ items_list: RoutinePayload[] }>(`v2/~/profiles/${jonas.uid}/routines`))
        .items_list,
  };
}

it('sets everything but what another parent has set meanwhile, and goes on with the next child', async () => {
  const family = await openFamily();
  expect(await family.open()).toBe('FastSetupRulesWizard');
  const before = await family.readRules();
  const quotas = { mon: 15, tue: 15, wed: 15, thr: 15, fri: 15, sat: 15, sun: 15 };
  const time_restrictions = { ...before.time_restrictions, quotas };
  await family.saveRules({ ...before, time_restrictions });
  // Time has passed since the screen opened.
  api.profileRules.removeCache();

  await family.confirm();
  expect(await family.readRules()).toMatchObject({
    time_restrictions: { quotas },
    app_rules: { is_application_list: true },
    web: { is_category_list: true },
  });
  expect(family.getDrawer()).toBe('WizardCompletedRulesWizard');
  expect(family.getRun()).toMatchObject({ nextProfileId: family.mila.id, isActionOngoing: false });
});

it('counts as done only once all is saved, and then does what is missing', async () => {
  const family = await openFamily();
  await family.open();
  await family.service.post('sandbox/faults', {
    method: 'POST',
    path: '*/routines',
    status: 400,
    times: 1,
  });
  await family.confirm();
  expect(family.getDrawer()).toBe('FastSetupRulesWizard');
  expect(family.getRun()?.isActionOngoing).toBe(false);
  expect(family.getCompleted()).toEqual([]);

  await family.confirm();
  expect(family.getCompleted()).toContain('WizardCompleted');
  const names = (await family.readRoutines()).map(({ name }) => name);
  expect(names.toSorted()).toEqual(['Homework', 'School', 'School nights', 'Weekends']);
});

it('ends also when nothing can be learnt of the next child', async () => {
  const family = await openFamily();
  await family.open();
  const path = `*/profiles/${family.mila.id}/rules`;
  await family.service.post('sandbox/faults', { path, status: 500 });
  await family.confirm();
  expect(family.getDrawer()).toBeUndefined();
  expect(await family.open()).toBe('WizardCompletedRulesWizard');
});

it('begins nowhere while it isn’t known what is set', async () => {
  const family = await openFamily();
  await family.service.post('sandbox/faults', { path: '*/routines', status: 500 });
  await expect(family.open()).rejects.toThrow('500');
  expect(family.getDrawer()).toBe('SimplifiedWizardEntryRulesWizard');
});
