/*
 * Checks what the app's store holds after `loadInitialData`, with a service of its own behind it.
 * The first test also counts how often the app has to wait for answers, by holding them back and
 * releasing them in rounds. The others look at what arrives later without being asked for, and at
 * a parent who was invited.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { firstFlows } from '~/app/firstFlows';
import { restFlows } from '~/state/restOfStore';
import { getFeature } from '~/state/account/features/featuresSelectors';
import { getUnreadCountByFilter } from '~/state/alerts/notifications/notificationsSelectors';
import {
  getDevicesUsedByProfile,
  getProfileDevices,
  getProfileTamperedDevices,
} from '~/state/devices/deviceSelectors';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { getProfileStatusType } from '~/state/profiles/profileStatusSelectors';
import { getSchoolName } from '~/state/school/schoolSelectors';
import { loadInitialData } from '~/state/session/boot/loadInitialDataThunks';
import { createSandboxStore } from '../testing';

// `countRoundTrips` leaves its `fetch` in place, so it is taken away here.
afterEach(() => void vi.unstubAllGlobals());

/** How often the app waits for the service, if all that it asks at once is answered at once. */
async function countRoundTrips(run: () => Promise<void>): Promise<number> {
  // Taken before the stub goes in, which passes each request on to it.
  const { fetch } = globalThis;
  const answered: (() => void)[] = [];
  let started = 0;
  vi.stubGlobal('fetch', async (...request: Parameters<typeof fetch>) => {
    started += 1;
    const answer = await fetch(...request);
    // The answer is already there but held until the loop below releases it. Requests made
    // meanwhile join the same round trip.
    await new Promise<void>((resolve) => answered.push(resolve));
    return answer;
  });

  let isRunning = true;
  // `finally` ends the loop on a failure too; the error then surfaces at `await done`.
  const done = run().finally(() => (isRunning = false));
  let roundTrips = 0;
  let released = 0;
  let quietTicks = 0;
  while (isRunning) {
    const before = started;
    await new Promise((resolve) => setTimeout(resolve, 5));
    // Quiet means that no request started in this tick and each one not yet released has its
    // answer waiting: with 5 started and 2 released, 3 must be held.
    const isQuiet = started === before && started === released + answered.length;
    quietTicks = isQuiet ? quietTicks + 1 : 0;
    // Four quiet ticks in a row, about 20 ms, give the app time to send what follows. With nothing
    // held, the app is busy otherwise and the loop waits on.
    if (quietTicks < 4 || answered.length === 0) continue;
    roundTrips += 1;
    // All that has started is answered by now, so the two counts can be set equal.
    released = started;
    // `splice(0)` empties the list as it hands it over, so the next round starts with none.
    for (const resolve of answered.splice(0)) resolve();
  }
  await done;
  return roundTrips;
}

it('a session starts with what all screens need, after three round trips', async () => {
  const { store } = await createSandboxStore({ flows: [...firstFlows, ...restFlows] });
  // An exact number, so a request that waits for another without need fails the test.
  expect(await countRoundTrips(() => store.dispatch(loadInitialData()))).toBe(3);

  const state = store.getState();
  const children = getProfiles(state).map(({ id, name, schoolUid }) => ({
    name,
    devices: getProfileDevices(state, id).length,
    allDevices: getDevicesUsedByProfile(state, id).length,
    tampered: getProfileTamperedDevices(state, id).length,
    school: getSchoolName(state, schoolUid),
  }));
  expect(children).toEqual([
    {
      name: 'Charlotte-Sophie',
      devices: 1,
      allDevices: 2,
      tampered: 0,
      school: 'Gymnasium am Wasserturm',
    },
    { name: 'Élise', devices: 0, allDevices: 0, tampered: 0, school: null },
    { name: 'Jonas', devices: 2, allDevices: 2, tampered: 0, school: null },
    { name: 'Mila', devices: 1, allDevices: 1, tampered: 1, school: null },
  ]);
  expect(getFeature(state, 'social_monitoring')?.status).toBe('available');
});

it('the children’s statuses and the unread counts follow by themselves', async () => {
  const { store } = await createSandboxStore({ flows: [...firstFlows, ...restFlows] });
  await store.dispatch(loadInitialData());
  // These load after `loadInitialData` is done, so the check is repeated until it holds, for up to
  // 4 seconds.
  await vi.waitFor(
    () => {
      const state = store.getState();
      expect(getProfiles(state).map(({ id }) => getProfileStatusType(state, id))).toEqual([
        'combined',
        'family',
        'family',
        'family',
      ]);
      expect(getUnreadCountByFilter(state).all).toBeGreaterThan(0);
    },
    { timeout: 4000 },
  );
});

it('who was invited into a family is told whose it is', async () => {
  const { store, requests } = await createSandboxStore({ account: 'additional-parent' });
  await store.dispatch(loadInitialData());
  expect(store.getState().account.masterAccountData.name).toBeTruthy();
  expect(requests.some(({ url }) => url.includes('multiparent'))).toBe(false);
});
