/*
 * Runs the loading of a child's pages against a sandbox service and looks at the state it leaves.
 * Each test opens its own family, so faults and locations set in one store don't reach the next.
 * The cases cover a full load, a load in which two requests fail, and a load that comes too late
 * because another child is on screen.
 */
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { createSandboxStore } from '~sandbox/service/testing';
import { fetchAccount } from '~/state/account/accountThunks';
import { fetchDevices } from '~/state/devices/devicesThunks';
import { routerLocationChanged } from '~/state/navigation/history';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { fetchProfiles } from '~/state/profiles/profilesThunks';
import { load } from './loadChildThunks';

const EVENING = '2026-05-06T19:00:00Z';

beforeAll(() => {
  // Only Date stands still. Real timers go on, so code that waits for one still gets its turn. The
  // sandbox gets the same moment as its own time.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(EVENING) });
});
afterAll(() => {
  vi.useRealTimers();
});

async function openFamily() {
  const sandbox = await createSandboxStore({ now: EVENING });
  await sandbox.store.dispatch(fetchAccount());
  await Promise.all([
    sandbox.store.dispatch(fetchProfiles()),
    sandbox.store.dispatch(fetchDevices()),
  ]);
  // Takes a child with a device, because the activity loaders run only for a child that uses one,
  // and the tests look at what they bring.
  const [profile] = getProfiles(sandbox.store.getState()).filter(({ deviceIds }) => deviceIds[0]);
  if (!profile) throw new Error('no child with a device');
  return { ...sandbox, profile };
}

it('brings what the pages of a child need', async () => {
  const { store, profile } = await openFamily();
  // Route parameters are text, so the numeric id is turned into a string.
  await store.dispatch(load({ profileId: String(profile.id) }));

  const { events, routines, summary, records, extraTime } = store.getState();
  expect(events).toMatchObject({ profileUid: profile.uid, isFetching: false });
  expect(events.result.all.ids.length).toBeGreaterThan(0);
  expect(summary.appsAndWebActivity.length).toBeGreaterThan(0);
  expect(summary.selectedDateScreenTime).toHaveLength(24);
  expect(records.profileRules[profile.id]).toBeDefined();
  expect(routines).toMatchObject({
    profileUid: profile.uid,
    routinesStatus: { read: 'settled' },
    schedulesStatus: { read: 'success' },
  });
  expect(extraTime.profileUid).toBe(profile.uid);
});

it('shows what came although something else failed, and lets the page tell and retry', async () => {
  const { store, service, profile } = await openFamily();
  // The rules belong to the first batch of loaders, the events to the second unless the timeline
  // is open. A failure in the first must not keep the second from running.
  await service.post('sandbox/faults', { path: '/v2/accounts/*/profiles/*/events', status: 500 });
  await service.post('sandbox/faults', { path: '/v1/accounts/*/profiles/*/rules', status: 500 });
  // The rejection comes only after the other requests have settled, so the state can be checked
  // right after it.
  await expect(store.dispatch(load({ profileId: String(profile.id) }))).rejects.toBeDefined();

  const { events, summary } = store.getState();
  expect(events.isFetching).toBe(false);
  expect(summary.appsAndWebActivity.length).toBeGreaterThan(0);
});

it('leaves the data of the child to whom the parent has gone on', async () => {
  const { store, profile } = await openFamily();
  const pathname = `/profiles/${profile.id}`;
  // Puts the first child on screen. From here on, load gives up early for any other id.
  store.dispatch(routerLocationChanged({ pathname, query: {}, key: 'a' } as never));
  await store.dispatch(load({ profileId: String(profile.id) }));
  const other = getProfiles(store.getState()).find(({ id }) => id !== profile.id);
  // Returns at its first check, before the routines are claimed for the other child, so they still
  // belong to the first.
  await store.dispatch(load({ profileId: String(other?.id) }));
  expect(store.getState().routines.profileUid).toBe(profile.uid);
});
