import { expect, it } from 'vitest';
import { createSandboxStore } from '~sandbox/service/testing';
import { fetchAccount } from '~/state/account/accountThunks';
import { getProfilesWithDevice } from '~/state/profiles/profileSelectors';
import { fetchProfiles } from '~/state/profiles/profilesThunks';
import { getSafeNetworkSettings } from './safeNetworkSelectors';
import {
  dismissSafeNetworkCampaign,
  fetchAllSafeNetworkSettings,
  setDisableProtectionInSafeNetwork,
} from './safeNetworksThunks';

it('shows a change at once, sends only that, and takes it back when it is refused', async () => {
  const { store, service, requests } = await createSandboxStore();
  await store.dispatch(fetchAccount());
  await store.dispatch(fetchProfiles());
  await store.dispatch(fetchAllSafeNetworkSettings());
  const [child] = getProfilesWithDevice(store.getState());
  const uid = child?.uid ?? '';
  const isDisabled = () =>
    getSafeNetworkSettings(store.getState(), uid)?.disableProtectionInSafeNetwork;
  expect(isDisabled()).toBe(false);

  const saving = store.dispatch(setDisableProtectionInSafeNetwork(uid, true));
  expect(isDisabled()).toBe(true);
  expect(await saving).toBe(true);
  const sent = requests.find(({ method }) => method === 'PATCH')?.body ?? '';
  expect(JSON.parse(sent)).toEqual({ disable_protection_in_safe_network: true });

  await service.post('sandbox/faults', { path: '*/safe-networks', method: 'PATCH', status: 500 });
  expect(await store.dispatch(dismissSafeNetworkCampaign(uid))).toBe(false);
  expect(getSafeNetworkSettings(store.getState(), uid)).toMatchObject({
    disableProtectionInSafeNetwork: true,
    isCampaignDismissed: false,
  });
});

it('switches back what the service took without an answer', async () => {
  const { store, service } = await createSandboxStore();
  await store.dispatch(fetchAccount());
  await store.dispatch(fetchProfiles());
  await store.dispatch(fetchAllSafeNetworkSettings());
  const uid = getProfilesWithDevice(store.getState())[0]?.uid ?? '';
  const { send } = service;
  service.send = async (...request) => {
    service.send = send;
    await send(...request);
    // Nor does it say so when it is asked.
    await service.post('sandbox/faults', {
      path: '*/safe-networks',
      method: 'GET',
      status: 500,
      times: 1,
    });
    void store.dispatch(setDisableProtectionInSafeNetwork(uid, false));
    throw new TypeError('Failed to fetch');
  };
  await store.dispatch(setDisableProtectionInSafeNetwork(uid, true));
  expect(await service.get(`v2/~/profiles/${uid}/rules/safe-networks`)).toMatchObject({
    disable_protection_in_safe_network: false,
  });
});
