import { beforeEach, expect, it, vi } from 'vitest';
import { createSandboxStore } from '~sandbox/service/testing';
import { installReporter } from '~/platform/report';
import { statusFlows } from '~/state/profiles/statusFlows';
import { loadInitialData } from '~/state/session/boot/loadInitialDataThunks';
import { updateCurrentTime } from '~/state/session/clockSlice';
import { getPausedChildren } from './familyPauseSelectors';
import { loadFamilyPause } from './familyPauseThunks';

/** Jonas is paused until half past six. */
async function openFamily() {
  const sandbox = await createSandboxStore({ now: '2026-05-04T16:00:00Z', flows: statusFlows });
  const state = 'INTERNET_PAUSED_SINGLE_DEVICE';
  await sandbox.service.post('sandbox/now', { profile: 'Jonas', state });
  await sandbox.store.dispatch(loadInitialData());
  return sandbox;
}

beforeEach(() => installReporter({ reportError: vi.fn(), addBreadcrumb: vi.fn() }));

it('a pause that runs out is gone from a child whose card is not on screen', async () => {
  const sandbox = await openFamily();
  const { store } = sandbox;
  await vi.waitFor(() => expect(getPausedChildren(store.getState())).toHaveLength(1), 5_000);
  await store.dispatch(loadFamilyPause());
  await sandbox.setClock('2026-05-04T16:30:30Z');
  store.dispatch(updateCurrentTime());
  await vi.waitFor(() => expect(getPausedChildren(store.getState())).toEqual([]), 3_000);
}, 10_000);
