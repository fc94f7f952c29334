/*
 * Checks how places are saved, changed and removed, from the conversion of the radius up to the
 * thunks. The first table calls the form functions alone, while the other tests run against a
 * sandbox service whose account and places are loaded first. They look both at the result of a
 * thunk and at what the store or the service holds afterwards.
 */
import { expect, it } from 'vitest';
import { createSandboxStore } from '~sandbox/service/testing';
import { api } from '~/api/client';
import { getAccountUid } from '~/state/account/accountSelectors';
import { fetchAccount } from '~/state/account/accountThunks';
import { fromEditPlaceFormValues, toEditPlaceFormValues } from './placeFormValues';
import { PlaceRecord } from './placeRecord';
import { getPlaces } from './placeSelectors';
import { removePlaceWithToast, saveNewPlace, savePlaceChanges } from './savePlaceThunks';
import { fetchPlaces } from './placesThunks';

// With feet, 500 on the form is saved as 500 × 0.3048 = 152.4 metres. A radius left alone must
// keep its saved value: 100 metres are shown as 350 feet, and converting those back would give
// 106.68.
it.each([
  // saved, shown, then saved after a change of the name, and after one of the distance
  [true, 100, 350, 100, 152.4],
  [true, 150, 492, 150, 152.4],
  [false, 100.4, 100, 100.4, 500],
])('with feet %s, %d metres are shown as %d', (hasFeet, saved, shown, renamed, widened) => {
  const place = PlaceRecord.create({ uid: 'home', radius: saved });
  const values = toEditPlaceFormValues(place, hasFeet);
  const save = (change: Partial<PlaceRecord>) =>
    fromEditPlaceFormValues({ ...values, ...change }, place, hasFeet).radius;
  expect([values.radius, save({ name: 'Home' }), save({ radius: 500 })]).toEqual([
    shown,
    renamed,
    widened,
  ]);
});

/**
 * The account and the places have to be in the store before a test reads a place or its units from
 * it.
 */
async function createFamily() {
  const family = await createSandboxStore();
  await family.store.dispatch(fetchAccount());
  await family.store.dispatch(fetchPlaces());
  const readNames = () => getPlaces(family.store.getState()).map(({ name }) => name);
  return { ...family, readNames };
}

it('a new place that overlaps one is refused, a renamed one overlaps itself freely', async () => {
  const { store, readNames } = await createFamily();
  const [home] = getPlaces(store.getState());
  if (!home) throw new Error('The family has no places');
  // Keeps the coordinates and the radius of the home, so the two are sure to overlap.
  const copy = { ...home, uid: '', name: 'Copy' };
  expect(await store.dispatch(saveNewPlace(copy, 1))).toBe('tooClose');
  const renamed = { ...home, name: 'Zuhause' };
  expect(await store.dispatch(savePlaceChanges(home, renamed, 1))).toBe('saved');
  expect(readNames()).toEqual(['School', 'Sports ground', 'Zuhause']);
});

it.each([
  ['US', 152.4],
  ['DE', 500],
])('in %s, a new place with a radius of 500 is saved with %d metres', async (country, radius) => {
  const { store, service } = await createFamily();
  // The country is changed at the service and the account fetched again, since the thunk takes its
  // unit from the store: 500 feet become 152.4 metres for US, while DE keeps 500 metres.
  await service.put('v1/~', { ...(await api.me.get()), country });
  await store.dispatch(fetchAccount());
  const pool = PlaceRecord.create({ name: 'Pool', latitude: 40, longitude: -74, radius: 500 });
  expect(await store.dispatch(saveNewPlace(pool, 1))).toBe('saved');
  expect(await service.get('v2/~/places')).toContainEqual(
    expect.objectContaining({ name: 'Pool', radius }),
  );
});

it('a place whose removal fails stays, unless it is gone', async () => {
  const { store, service, readNames } = await createFamily();
  const [home] = getPlaces(store.getState());
  const accountUid = getAccountUid(store.getState());
  const remove = () => store.dispatch(removePlaceWithToast(home?.uid ?? ''));
  // Fails one removal only, so the second one below gets the service's real answer.
  await service.post('sandbox/faults', {
    method: 'DELETE',
    path: '*/places/*',
    status: 500,
    times: 1,
  });
  await remove();
  expect(readNames()).toContain('Home');
  // Removes the place behind the store's back. The store still lists it, so the next removal meets
  // a place that the service no longer has, and must drop it from the list.
  await service.send('DELETE', `v2/accounts/${accountUid}/places/${home?.uid}`);
  await remove();
  expect(readNames()).not.toContain('Home');
});
