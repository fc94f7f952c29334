import { expect, it, vi } from 'vitest';
import type { PlacePrediction } from '~/platform/placesService';
import { createAppStore } from '~/state/core/createAppStore';
import { clearAddressSearch, searchAddress } from './addressSearchThunks';
import { getAddressSearchResults, isFetchingAddresses } from './placeSelectors';

/** The outside library, whose answers come when the test wants them. */
function installLibrary() {
  const asked = new Map<string, (status: string) => void>();
  class AutocompleteService {
    getPlacePredictions(
      { input }: { input: string },
      callback: (found: PlacePrediction[], status: string) => void,
    ): void {
      const found = [{ place_id: input, structured_formatting: { main_text: input } }];
      asked.set(input, (status) => callback(found, status));
    }
  }
  vi.stubGlobal('google', { maps: { places: { AutocompleteService } } });
  return (input: string, status = 'OK') => asked.get(input)?.(status);
}

it('a late answer never takes the place of a newer one, nor comes back once the text is cleared', async () => {
  const answer = installLibrary();
  const { dispatch, getState } = createAppStore();
  const readIds = () => getAddressSearchResults(getState())?.map(({ id }) => id);

  const searches = ['Ros', 'Rosen'].map((text) => dispatch(searchAddress(text)));
  answer('Rosen');
  await searches[1];
  answer('Ros');
  await searches[0];
  expect(readIds()).toEqual(['Rosen']);

  const last = dispatch(searchAddress('Rosenhag'));
  dispatch(clearAddressSearch());
  answer('Rosenhag');
  await last;
  expect(readIds()).toEqual([]);
  expect(isFetchingAddresses(getState())).toBe(false);
});

it('a search that failed does not say that there is no such address', async () => {
  const answer = installLibrary();
  const { dispatch, getState } = createAppStore();
  const search = dispatch(searchAddress('Rosen'));
  answer('Rosen', 'OVER_QUERY_LIMIT');
  await search;
  expect(getAddressSearchResults(getState())).toBeNull();
});
