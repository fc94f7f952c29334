/*
 * Plays pauses through a store that talks to a sandbox service, on a clock that the tests move.
 * The service gets its state before the store loads, and from then on time passes through setClock
 * followed by updateCurrentTime. The results are read with getPausedChildren, from the toasts
 * counted by toldOf, and from the list of requests sent.
 */
import { filter } from 'rxjs';
import { beforeEach, expect, it, vi } from 'vitest';
import { createSandboxStore } from '~sandbox/service/testing';
import { api } from '~/api/client';
import { installReporter } from '~/platform/report';
import { tapNoEmit } from '~/state/core/flow';
import { showToast } from '~/state/navigation/toasts/toastSlice';
import type { NowCardState } from '~/state/now/card/nowCardStates';
import { statusFlows } from '~/state/profiles/statusFlows';
import { loadInitialData } from '~/state/session/boot/loadInitialDataThunks';
import { updateCurrentTime } from '~/state/session/clockSlice';
import { getPausedChildren } from './familyPauseSelectors';

/** Jonas is paused until half past six. */
async function openFamily(state: NowCardState) {
  const toldOf = vi.fn();
  const sandbox = await createSandboxStore({
    now: '2026-05-04T16:00:00Z',
    flows: [...statusFlows, (action$) => action$.pipe(filter(showToast.match), tapNoEmit(toldOf))],
  });
  // Must come before loadInitialData, which would otherwise load a family without the pause.
  await sandbox.service.post('sandbox/now', { profile: 'Jonas', state });
  await sandbox.store.dispatch(loadInitialData());
  return { ...sandbox, toldOf };
}

beforeEach(() => installReporter({ reportError: vi.fn(), addBreadcrumb: vi.fn() }));

it.each([
  ['a family', 'INTERNET_PAUSED_SINGLE_DEVICE'],
  ['a school', 'SCHOOL_PAUSED'],
] as const)(
  'a pause of %s ends for a child whose pages nobody has opened',
  async (_case, state) => {
    const sandbox = await openFamily(state);
    const { store, service } = sandbox;
    // Ends are read in the family's local time, two hours ahead of the clock's UTC: 16:30Z shows
    // as 18:30.
    const readEnds = () =>
      getPausedChildren(store.getState()).map(({ end }) => end?.toFormat('H:mm'));
    await vi.waitFor(() => expect(readEnds()).toEqual(['18:30']), 5_000);

    // Another parent makes it longer.
    await service.setClock('2026-05-04T16:15:00Z');
    await service.post('sandbox/now', { profile: 'Jonas', state });
    api.clearCache();
    // The first end, 16:30Z, has passed at the first step, so the store must have learned of the
    // longer pause by then. At 16:45:30Z that one is over too, and the list is empty.
    for (const [time, ends] of [
      ['16:30:30', ['18:45']],
      ['16:31:30', ['18:45']],
      ['16:45:30', []],
    ] as const) {
      await sandbox.setClock(`2026-05-04T${time}Z`);
      store.dispatch(updateCurrentTime());
      await vi.waitFor(() => expect(readEnds()).toEqual(ends), 3_000);
    }
  },
  20_000,
);

it('an ended pause is asked about each minute while the service is down, and that is told once', async () => {
  const sandbox = await openFamily('INTERNET_PAUSED_SINGLE_DEVICE');
  const { store, service, requests, toldOf } = sandbox;
  await vi.waitFor(() => expect(getPausedChildren(store.getState())[0]?.end).toBeDefined(), 5_000);
  await service.post('sandbox/faults', { path: '*/profiles-statuses', status: 500 });
  for (const minute of [31, 32, 33]) {
    await sandbox.setClock(`2026-05-04T16:${minute}:00Z`);
    // Emptied before the tick, so that the wait below can be met just by a request of this minute.
    requests.length = 0;
    store.dispatch(updateCurrentTime());
    await vi.waitFor(() => expect(requests).not.toHaveLength(0), 3_000);
    await vi.waitFor(() => expect(store.getState().profileStatus.isError).toBe(true));
  }
  // Three failed minutes, one toast.
  expect(toldOf).toHaveBeenCalledTimes(1);
}, 20_000);
