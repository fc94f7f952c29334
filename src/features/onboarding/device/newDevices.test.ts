import { expect, it, vi } from 'vitest';
import { createSandboxStore } from '~sandbox/service/testing';
import { api } from '~/api/client';
import { installReporter } from '~/platform/report';
import { getProfileDevices } from '~/state/devices/deviceSelectors';
import { loadInitialData } from '~/state/session/boot/loadInitialDataThunks';
import { lookForNewDevices } from './newDevicesThunks';

const ELISE = 303;

it('a look for a new device sets off nothing else, until there is one', async () => {
  installReporter({ reportError: vi.fn(), addBreadcrumb: vi.fn() });
  const { store, service } = await createSandboxStore();
  await store.dispatch(loadInitialData());

  const before = store.getState();
  await store.dispatch(lookForNewDevices());
  // Children that come anew would bring their statuses after them.
  expect(store.getState().profiles).toBe(before.profiles);

  await service.post('sandbox/now', { profile: ELISE, state: 'ACTIVE_SINGLE_DEVICE' });
  api.clearCache();
  await store.dispatch(lookForNewDevices());
  expect(getProfileDevices(store.getState(), ELISE)).toHaveLength(1);
});
