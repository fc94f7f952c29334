import { api } from '~/api/client';
import { APIError } from '~/api/errors';
import { API_ERROR_TYPE_CLIENT } from '~/config/codes/signOn';
import { translate } from '~/config/translate';
import type { AppThunk } from '~/state/core/rootState';
import { PlaceRecord } from './placeRecord';
import { getPlaces } from './placeSelectors';
import { requestAddPlace, requestPlacesError } from './placesSlice';
import { fetchPlaces } from './placesThunks';

function isRefusal(error: unknown): error is APIError {
  return APIError.is(error) && error.type === API_ERROR_TYPE_CLIENT;
}

/** The service keeps places apart, so that each arrival belongs to one of them. */
export async function isTooCloseToAnotherPlace(error: unknown): Promise<boolean> {
  if (!isRefusal(error)) return false;
  const body = (await error.json().catch(() => null)) as { overlappedPlaces?: unknown } | null;
  return Array.isArray(body?.overlappedPlaces) && body.overlappedPlaces.length > 0;
}

export function describeTooClosePlace(): string {
  return translate('Location too close to saved place. Use a different address.');
}

/**
 * Adds a place of the family, and rejects unless the service has it. The list shows it once
 * `fetchPlaces` has read it again.
 */
export function createPlace(fields: Omit<PlaceRecord, 'uid'>): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    dispatch(requestAddPlace());
    try {
      await api.places.post(PlaceRecord.serialize(PlaceRecord.create(fields)));
    } catch (error) {
      dispatch(requestPlacesError());
      if (isRefusal(error)) throw error;
      // Only the answer may have been lost.
      await dispatch(fetchPlaces()).catch(() => undefined);
      const isThere = getPlaces(getState()).some(
        ({ name, address }) => name === fields.name && address === fields.address,
      );
      if (!isThere) throw error;
    }
  };
}
