import { api } from '~/api/client';
import type { AppThunk } from '~/state/core/rootState';
import { PlaceRecord } from './placeRecord';
import { receivePlaces, requestPlaces, requestPlacesError } from './placesSlice';

/** Loads the places of the whole family, and rejects when the service doesn't give them. */
export function fetchPlaces(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(requestPlaces());
    try {
      const places = await api.places.get();
      dispatch(receivePlaces(places.map((place) => PlaceRecord.fromPayload(place))));
    } catch (error) {
      dispatch(requestPlacesError());
      throw error;
    }
  };
}

export function fetchPlacesIfNeeded(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    if (!getState().places.didInitialFetch) await dispatch(fetchPlaces());
  };
}
