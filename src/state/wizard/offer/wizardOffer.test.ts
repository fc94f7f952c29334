/*
 * Checks the offer selectors and the search for a child against a sandbox store and service, with
 * faults standing in for empty or failing answers. Each test opens Jonas's page through openJonas
 * and then calls the returned loaders itself, so that it controls which data is there when it
 * reads the selectors. A fault has to be posted before the load that it should affect.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { installReporter } from '~/platform/report';
import { routerLocationChanged } from '~/state/navigation/history';
import { fetchPlacesIfNeeded } from '~/state/places/placesThunks';
import { fetchProfileOptions } from '~/state/profiles/profileOptionsThunks';
import { updateProfileOption } from '~/state/profiles/saveProfileOptionThunks';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { fetchRoutines } from '~/state/routines/routinesThunks';
import { fetchProfileRules } from '~/state/rules/loadRulesThunks';
import { loadInitialData } from '~/state/session/boot/loadInitialDataThunks';
import { createSandboxStore } from '~sandbox/service/testing';
import {
  isRulesWizardDecisionReady,
  shouldShowRulesWizardCta,
  shouldUseContinueCopy,
} from './callToActionSelectors';
import { findProfileForRulesWizard } from './nextProfileThunks';

// The flag registry is shared by the tests, so a mocked flag would otherwise carry over into the
// next one.
afterEach(() => void vi.restoreAllMocks());

/** Jonas, who has no routine, so that the wizard may make some. */
async function openJonas(fault?: object) {
  installReporter({ reportError: vi.fn(), addBreadcrumb: vi.fn() });
  vi.spyOn(FEATURE_FLAG_REGISTRY.useSimplifiedWizard, 'getValue').mockReturnValue('treatment');
  const { store, service } = await createSandboxStore();
  const { dispatch, getState } = store;
  // Posted before the initial load, so that the fault already covers requests made there.
  if (fault) await service.post('sandbox/faults', fault);
  await dispatch(loadInitialData());
  const jonas = getProfiles(getState()).find(({ name }) => name === 'Jonas');
  if (!jonas) throw new Error('Jonas is gone');
  const { id, uid: profileUid, deviceIds } = jonas;
  // On the child's own page the decision can be SHOW_CTA. On the family's home it would be
  // SHOW_MODAL at most, and isShown would stay false.
  const page = {
    pathname: `/profiles/${id}`,
    search: '',
    query: {},
    key: 'a',
    action: 'PUSH',
  } as const;
  dispatch(routerLocationChanged(page));
  return {
    dispatch,
    service,
    profileUid,
    loadRules: () => dispatch(fetchProfileRules(id, deviceIds)),
    loadRoutines: () => dispatch(fetchRoutines({ profileUid })),
    loadOptions: () => dispatch(fetchProfileOptions(profileUid)),
    read: () => ({
      isReady: isRulesWizardDecisionReady(getState(), id),
      isShown: shouldShowRulesWizardCta(getState(), id),
      isContinued: shouldUseContinueCopy(getState(), id),
    }),
  };
}

const NO_ROUTINES = { path: '*/routines', body: { items_list: [] } };

it('waits for all that decides it, and goes for good when it is closed', async () => {
  const { dispatch, service, profileUid, read, ...load } = await openJonas();
  await service.post('sandbox/faults', NO_ROUTINES);
  await load.loadRules();
  await load.loadOptions();
  // Rules and options are there, so the routines alone keep the decision from being ready.
  expect(read()).toMatchObject({ isReady: false, isShown: false });
  await load.loadRoutines();
  // His rules are set, so that the wizard only continues.
  expect(read()).toEqual({ isReady: true, isShown: true, isContinued: true });

  const reload = load.loadOptions();
  // Read before the reload is awaited: options that are already held must go on counting while new
  // ones are fetched, or the card would flicker.
  expect(read().isReady).toBe(true);
  await reload;
  const optionKey = 'onboardingProfileRulesWizardProfileBannerDismissed';
  // Stores true without a time, the form that parseBannerDismissal dates to the feature launch.
  // Readiness stays, because a dismissal is a known answer and not a missing one.
  await dispatch(updateProfileOption({ profileUid, optionKey, optionValue: true }));
  expect(read()).toMatchObject({ isReady: true, isShown: false });
});

it('offers no routines over those that could not be loaded', async () => {
  const { service, read, ...load } = await openJonas();
  await service.post('sandbox/faults', { path: '*/routines*', status: 500 });
  await Promise.all([load.loadRules(), load.loadOptions()]);
  // The failure must reach the caller and also leave the decision open. Taking failed routines for
  // an empty list would offer to make routines that the child may already have.
  await expect(load.loadRoutines()).rejects.toThrow('500');
  expect(read()).toMatchObject({ isReady: false, isShown: false });
});

it.each([
  { options: 'have come', fault: undefined, isFound: true },
  { options: 'are missing', fault: { path: '*/profiles/*/options', status: 500 }, isFound: false },
])('goes on to a child whose options $options: $isFound', async ({ fault, isFound }) => {
  const { dispatch, service } = await openJonas(fault);
  await service.post('sandbox/faults', NO_ROUTINES);
  // SHOW_CTA is wanted because a child's page is open. Where the options fail, decideFor answers
  // NONE for each child, and the search ends with null instead of an error.
  const found = await dispatch(findProfileForRulesWizard({ wanted: ['SHOW_CTA'] }));
  expect(found !== null).toBe(isFound);
});

it('waits for the family’s places when no other step is left', async () => {
  vi.spyOn(FEATURE_FLAG_REGISTRY.useRulesWizardLocation, 'isEnabled').mockReturnValue(true);
  const { dispatch, service, read, ...load } = await openJonas();
  await Promise.all([load.loadRules(), load.loadOptions(), load.loadRoutines()]);
  // Only the places are open and no other step applies, so readiness has to wait. The decision
  // itself tolerates pending places, which is why isReady is read here and not isShown.
  expect(read().isReady).toBe(false);
  await service.post('sandbox/faults', { path: '*/places', body: [] });
  await dispatch(fetchPlacesIfNeeded());
  // An empty list of places is an answer too: it settles the wait and leaves a step to offer.
  expect(read()).toMatchObject({ isReady: true, isShown: true });
});
