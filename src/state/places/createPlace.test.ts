import { expect, it } from 'vitest';
import { json } from '~/api/testService';
import { createTestStore } from '~/state/core/testStore';
import { createPlace } from './createPlaceThunks';

const SCHOOL = {
  name: 'School',
  address: 'Long Lane 3',
  latitude: 52.5,
  longitude: 13.4,
  radius: 100,
};

it.each([
  ['counts as saved once the service lists it', [{ uid: 's', ...SCHOOL }], true],
  ['has failed when the service lacks it', [{ uid: 's', ...SCHOOL, address: 'Elsewhere' }], false],
])('a place whose answer is lost %s', async (_name, places, isSaved) => {
  const { store } = createTestStore({
    'POST v2/accounts/own/places': () => json({}, 504),
    'GET v2/accounts/own/places': places,
  });
  const saving = store.dispatch(createPlace(SCHOOL)).then(
    () => true,
    () => false,
  );
  expect(await saving).toBe(isSaved);
});
