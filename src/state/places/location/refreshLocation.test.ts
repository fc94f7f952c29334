/*
 * Runs the location refreshes against a sandbox service and checks which toasts appear, how often
 * profiles are read and that the fetching flag is lowered at the end. A flow given to the store
 * collects the toast texts in a shared list. The family is loaded with real timers, and only then
 * are they faked to skip the waits between retries.
 */
import { ignoreElements, tap } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createSandboxStore } from '~sandbox/service/testing';
import { fetchAccount } from '~/state/account/accountThunks';
import type { Flow } from '~/state/core/flow';
import { isAnyLocationRequestFetching } from '~/state/devices/deviceSelectors';
import { fetchDevices } from '~/state/devices/devicesThunks';
import { setRouteParams } from '~/state/navigation/routingSlice';
import { showToast } from '~/state/navigation/toasts/toastSlice';
import { fetchProfiles } from '~/state/profiles/profilesThunks';
import { refreshAllProfilesLocations, refreshProfileLocations } from './refreshLocationThunks';

const PUSH = '/v1/accounts/*/devices/*/notifications';

let toasts: string[];
/**
 * Only listens: ignoreElements drops each action once tap has seen it, so the flow emits none of
 * its own.
 */
const noteToasts: Flow = (action$) =>
  action$.pipe(
    tap((action) => {
      if (showToast.match(action)) toasts.push(...action.payload.texts);
    }),
    ignoreElements(),
  );

beforeEach(() => {
  toasts = [];
});
afterEach(() => void vi.useRealTimers());

async function createFamily() {
  const family = await createSandboxStore({ flows: [noteToasts] });
  await family.store.dispatch(fetchAccount());
  await family.store.dispatch(fetchProfiles());
  await family.store.dispatch(fetchDevices());
  return family;
}

// A silent phone costs one read and three retries, so three children make 3 * 4 = 12. When one
// request fails, that child is never read, and the other two need one read each.
it.each([
  ['no phone answers', { status: 200 }, 'Locations updated', 3 * 4],
  ['one phone can’t be asked', { status: 500, times: 1 }, 'Location update failed', 2],
])('when %s, a refresh ends for all children', async (_case, fault, text, looks) => {
  const { store, service, requests } = await createFamily();
  await service.post('sandbox/faults', { path: PUSH, ...fault });
  // Leaves out the requests that loading the family has made.
  const asked = requests.length;

  vi.useFakeTimers();
  const refresh = store.dispatch(refreshAllProfilesLocations());
  // The flag is raised before the first await, so it can be seen as soon as dispatch returns.
  expect(isAnyLocationRequestFetching(store.getState())).toBe(true);
  // Covers the three waits of 1,500 ms, 4,500 ms in all.
  await vi.advanceTimersByTimeAsync(8_000);
  await refresh;
  expect(toasts).toEqual([text]);
  expect(isAnyLocationRequestFetching(store.getState())).toBe(false);
  const looked = requests.slice(asked).filter(({ url }) => /\/profiles\/\d+$/.test(url));
  expect(looked).toHaveLength(looks);
});

it.each([
  ['still', '302', ['Locations updated']],
  ['no longer', '301', []],
])('news of a child come to who is %s with it', async (_case, profileId, texts) => {
  const { store } = await createFamily();
  vi.useFakeTimers();
  const refresh = store.dispatch(refreshProfileLocations(302));
  // The route changes while the refresh is under way, so the toast has to depend on the child
  // shown at its end.
  store.dispatch(setRouteParams({ profileId }));
  await vi.advanceTimersByTimeAsync(8_000);
  await refresh;
  expect(toasts).toEqual(texts);
});
