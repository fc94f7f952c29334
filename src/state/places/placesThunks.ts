/*
 * Loads, changes and removes the family's places through the API and brings the results to the
 * store. Each request is announced before the service is called, and a failure lowers the fetching
 * flag and is then thrown on to the caller. Changes and removals reach the store only after the
 * saving helper has resolved, so a rejected one leaves the list as it was.
 */
import { api } from '~/api/client';
import { APIError } from '~/api/errors';
import type { AppThunk } from '~/state/core/rootState';
import { changeSurely } from '~/state/core/saving/changeSurely';
import { deleteSurely } from '~/state/core/saving/createSurely';
import { readNewest, showConfirmed } from '~/state/core/saving/readingThunks';
import { PlaceRecord } from './placeRecord';
import {
  receivePlaces,
  removePlaceRecord,
  requestPlaces,
  requestPlacesError,
  updatePlaceRecord,
} from './placesSlice';

async function readPlaces(): Promise<readonly PlaceRecord[]> {
  return (await api.places.get()).map((place) => PlaceRecord.fromPayload(place));
}

/**
 * Searches the full list. Undefined means that the list was read and lacks the place, while a
 * failed read rejects, so the two can't be confused.
 */
async function readPlace(uid: string): Promise<PlaceRecord | undefined> {
  return (await readPlaces()).find((place) => place.uid === uid);
}

/** Loads the places of the whole family, and rejects when the service doesn't give them. */
export function fetchPlaces(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(requestPlaces());
    try {
      await dispatch(readNewest('places', async () => receivePlaces(await readPlaces())));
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

/** Saves what a parent changed of a place since `before`, and rejects unless the service has it. */
export function updatePlace(before: PlaceRecord, after: PlaceRecord): AppThunk<Promise<void>> {
  const { uid } = before;
  return async (dispatch) => {
    dispatch(requestPlaces());
    try {
      const saved = await changeSurely({
        before,
        after,
        read: () => readPlace(uid),
        toBody: (place) => place,
        // Returns the place that was sent, as the answer of the service isn't used.
        put: async (place) => {
          await api.place.put({ placeUid: uid }, PlaceRecord.serialize(place));
          return place;
        },
      });
      dispatch(showConfirmed('places', updatePlaceRecord(saved)));
    } catch (error) {
      // Comes before the reload below, which raises the flag again; the other way round would
      // lower it during loading. The reload isn't awaited and its own failure is dropped, so the
      // caller gets the original error.
      dispatch(requestPlacesError());
      // Another parent may have removed it.
      if (APIError.is(error) && error.status === 404)
        dispatch(fetchPlaces()).catch(() => undefined);
      throw error;
    }
  };
}

/** Rejects unless the service no longer has the place. */
export function removePlace({ uid }: PlaceRecord): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(requestPlaces());
    try {
      // The callback answers whether the place is still there: a record found gives true,
      // undefined gives false.
      await deleteSurely(api.place.delete({ placeUid: uid }), async () =>
        Boolean(await readPlace(uid)),
      );
      dispatch(showConfirmed('places', removePlaceRecord(uid)));
    } catch (error) {
      dispatch(requestPlacesError());
      throw error;
    }
  };
}
