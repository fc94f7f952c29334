/*
 * Finds addresses from a fixed list, in place of an outside maps library. The first route sends a
 * browser script that defines window.google with the two services; their methods fetch the other
 * two routes and pass result and status to the callback. Autocomplete gives out place ids and
 * details turns one of them back into a position, so both must read the same list.
 */
import { HOME, SCHOOL, SPORTS } from '../../family/households';
import { json, script } from '../../http';
import { route, type Route } from '../../routes';

/**
 * The id is the position in this list: HOME is 'address-0' and Kollwitzstraße 58 is 'address-3'.
 * Reordering the entries changes what an id already given out points to.
 */
const ADDRESSES = [
  HOME,
  SCHOOL,
  SPORTS,
  { latitude: 52.5306, longitude: 13.4101, street: 'Kollwitzstraße 58' },
  { latitude: 52.5357, longitude: 13.4216, street: 'Danziger Straße 50' },
  { latitude: 52.5296, longitude: 13.4011, street: 'Schönhauser Allee 10' },
  { latitude: 52.5412, longitude: 13.4126, street: 'Schönhauser Allee 80' },
].map(({ latitude, longitude, street }, index) => ({
  id: `address-${index}`,
  latitude,
  longitude,
  street,
  city: 'Berlin, Germany',
}));

/** As much of the outside library as the app uses. It asks the sandbox, which can be told to fail. */
const LIBRARY = `{
  const ask = async (path, callback) => {
    const answer = await fetch('/static/maps/api/place/' + path).catch(() => null);
    const { result, status } = answer?.ok ? await answer.json() : { result: null, status: 'UNKNOWN_ERROR' };
    callback(result, status);
  };
  class AutocompleteService {
    getPlacePredictions({ input }, callback) {
      void ask('autocomplete?input=' + encodeURIComponent(input), callback);
    }
  }
  class PlacesService {
    getDetails({ placeId }, callback) {
      void ask('details?place_id=' + encodeURIComponent(placeId), (result, status) => {
        const { lat, lng } = result?.position ?? {};
        callback(
          result && {
            formatted_address: result.formatted_address,
            geometry: { location: { lat: () => lat, lng: () => lng } },
          },
          status,
        );
      });
    }
  }
  window.google = { maps: { places: { AutocompleteService, PlacesService } } };
}`;

/** Stands in for the service that finds addresses. */
export const placeSearchRoutes: readonly Route[] = [
  route('GET static/maps/api/js', () => script(LIBRARY)),
  route('GET static/maps/api/place/autocomplete', ({ query }) => {
    // A missing or blank input is contained in every street, so it brings the first five
    // addresses.
    const input = (query.get('input') ?? '').trim().toLowerCase();
    // Matching ignores case and looks anywhere in the street: 'allee' finds both Schönhauser Allee
    // 10 and Schönhauser Allee 80.
    const found = ADDRESSES.filter(({ street }) => street.toLowerCase().includes(input));
    return json({
      status: found.length > 0 ? 'OK' : 'ZERO_RESULTS',
      result: found.slice(0, 5).map(({ id, street, city }) => ({
        place_id: id,
        structured_formatting: { main_text: street, secondary_text: city },
      })),
    });
  }),
  route('GET static/maps/api/place/details', ({ query }) => {
    const found = ADDRESSES.find(({ id }) => id === query.get('place_id'));
    // The failure travels in the status field; the script hands the null result on to the callback
    // unchanged.
    if (!found) return json({ status: 'NOT_FOUND', result: null });
    const { latitude, longitude, street, city } = found;
    return json({
      status: 'OK',
      result: {
        formatted_address: `${street}, ${city}`,
        position: { lat: latitude, lng: longitude },
      },
    });
  }),
];
