import { translate } from '~/config/translate';
import {
  createPlacesAutocompleteService,
  createPlacesDetailsService,
} from '~/platform/placesService';
import { reportError } from '~/platform/report';
import type { AddressPrediction } from './placesSlice';

/** An address, and where it is. */
export interface ResolvedPlace {
  readonly formatted: string;
  readonly coordinates: { readonly latitude: number; readonly longitude: number };
}

/** The search for places answered, but not with what was asked for. */
export class GooglePlacesError extends Error {
  override name = 'GooglePlacesError';
  readonly status: string;

  constructor(status: string) {
    super(`GoogleGeocoding Error: ${status}`);
    this.status = status;
  }
}

/** Addresses that a text may mean. The requests of one search share a token. */
export function getAddressPredictions(
  input: string,
  sessionToken: string,
): Promise<readonly AddressPrediction[]> {
  const request = { input, sessiontoken: sessionToken, types: ['geocode', 'establishment'] };
  return new Promise((resolve, reject) => {
    createPlacesAutocompleteService().getPlacePredictions(request, (predictions, status) => {
      if (status !== 'OK' && status !== 'ZERO_RESULTS') {
        reject(new GooglePlacesError(status));
        return;
      }
      resolve(
        (predictions ?? []).map(({ place_id, structured_formatting }) => ({
          id: place_id,
          main_text: structured_formatting.main_text,
          secondary_text: structured_formatting.secondary_text ?? '',
        })),
      );
    });
  });
}

/** For those who can't see the suggestions come. */
export function describeAddressCount(count: number): string {
  if (count === 0) return translate('No results found. Try a different address.');
  return count === 1
    ? translate('1 address found')
    : translate('{{count}} addresses found', { count });
}

export function getPlaceDetails(placeId: string, sessionToken: string): Promise<ResolvedPlace> {
  const fields = ['geometry', 'formatted_address'];
  return new Promise((resolve, reject) => {
    const service = createPlacesDetailsService(document.createElement('div'));
    service.getDetails({ placeId, fields, sessiontoken: sessionToken }, (place, status) => {
      const location = place?.geometry?.location;
      if (status === 'OK' && location) {
        resolve({
          formatted: place.formatted_address ?? '',
          coordinates: { latitude: location.lat(), longitude: location.lng() },
        });
      } else {
        reject(new GooglePlacesError(status === 'OK' ? 'EMPTY_RESULT' : status));
      }
    });
  });
}

export function reportAddressSearchError(error: unknown): void {
  const tags = { feature: 'address_search' };
  reportError(
    error,
    error instanceof GooglePlacesError
      ? { level: 'warning', tags, extra: { status: error.status } }
      : { tags },
  );
}
