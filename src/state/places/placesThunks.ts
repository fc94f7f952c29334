import { api } from '~/api/client';
import type { AppThunk } from '~/state/core/rootState';
import { PlaceRecord } from './placeRecord';
import {
  receivePlaces,
  removePlaceRecord,
  requestPlaces,
  requestPlacesError,
  updatePlaceRecord,
} from './placesSlice';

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

/** Saves what a parent changed of a place, and rejects when the service refuses it. */
export function updatePlace(place: PlaceRecord): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(requestPlaces());
    try {
      await api.place.put({ placeUid: place.uid }, PlaceRecord.serialize(place));
      dispatch(updatePlaceRecord(place));
    } catch (error) {
      dispatch(requestPlacesError());
      throw error;
    }
  };
}

/** Rejects unless the service no longer has the place. */
export function removePlace({ uid }: PlaceRecord): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(requestPlaces());
    try {
      await api.place.delete({ placeUid: uid });
      dispatch(removePlaceRecord(uid));
    } catch (error) {
      dispatch(requestPlacesError());
      throw error;
    }
  };
}
