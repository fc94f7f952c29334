import { expect, it, vi } from 'vitest';
import { createSandboxStore } from '~sandbox/service/testing';
import { installReporter } from '~/platform/report';
import { loadInitialData } from '~/state/session/boot/loadInitialDataThunks';
import { getFamilyProfileInfo } from './overview/familyProfileInfo';
import { getFamilyProfile } from './overview/familyProfileStatus';

const JONAS = 302;

it.each([
  ['come late', { delayMs: 300 }, 'status_paused'],
  ['fail', { status: 500 }, 'status_online'],
])('a paused child has one badge from the start when the statuses %s', async (_, fault, badge) => {
  installReporter({ reportError: vi.fn(), addBreadcrumb: vi.fn() });
  const { store, service } = await createSandboxStore();
  await service.post('sandbox/now', { profile: JONAS, state: 'INTERNET_PAUSED_SINGLE_DEVICE' });
  await service.post('sandbox/faults', { path: '*/profiles-statuses', ...fault });
  const shown = new Set<string>();
  store.subscribe(() => {
    const info = getFamilyProfileInfo(getFamilyProfile(store.getState(), JONAS));
    if (info.badge) shown.add(info.badge);
  });
  await store.dispatch(loadInitialData());
  await vi.waitFor(() => expect(shown).toContain(badge), 3_000);
  expect([...shown]).toEqual([badge]);
});
