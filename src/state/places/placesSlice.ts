/*
 * Keeps the family's places and the state of the address search, and defines the actions that
 * change them. Loading and saving share one isFetching flag: a request raises it, and a received
 * list, an updated or removed place or an error lowers it. The fields of the address search change
 * on their own and leave the places alone.
 */
import { createAction } from '@reduxjs/toolkit';
import { serviceNow } from '~/config/dates/serviceClock';
import { createReducer } from '~/state/core/createReducer';
import { caseReducersOf } from '~/state/core/caseReducers';
import type { PlaceRecord } from './placeRecord';

/** One suggestion of the address search. */
export interface AddressPrediction {
  readonly id: string;
  readonly main_text: string;
  readonly secondary_text: string;
}

export interface PlacesState {
  readonly result: readonly PlaceRecord[];
  readonly isFetching: boolean;
  readonly isFetchingAddresses: boolean;
  /**
   * Turns true with the first list received, and no action here turns it back. A failed load
   * leaves it as it was, so a later fetchPlacesIfNeeded tries again.
   */
  readonly didInitialFetch: boolean;
  readonly addressSearchString: string;
  /** None when the search failed. */
  readonly addressSearchResults: readonly AddressPrediction[] | null;
  readonly searchSessionToken: string;
}

export const requestPlaces = createAction('REQUEST_PLACES');
export const receivePlaces = createAction<readonly PlaceRecord[]>('RECEIVE_PLACES');
export const requestPlacesError = createAction('REQUEST_PLACES_ERROR');
export const requestAddPlace = createAction('REQUEST_ADD_PLACE');
export const updatePlaceRecord = createAction('PLACE_UPDATE', (data: PlaceRecord) => ({
  payload: { data },
}));
/**
 * Carries only the uid, as nothing else is needed to find the place.
 */
export const removePlaceRecord = createAction<string>('PLACE_REMOVE');
export const setFetchingAddresses = createAction<boolean>('SEARCH_FETCHING_ADDRESSES');
export const setAddressSearchString = createAction<string>('SEARCH_STRING_UPDATED');
export const setAddressSearchResults =
  createAction<PlacesState['addressSearchResults']>('SEARCH_RESULTS_UPDATED');
/** Begins a new address search for the outside service, which counts the requests of one as one. */
export const refreshPlaceSessionToken = createAction('PLACE_SESSION_TOKEN_REFRESH', () => ({
  payload: { value: String(serviceNow()) },
}));

/**
 * The search results begin as an empty list and not as null, which would mean a failed search.
 */
const defaultState: PlacesState = {
  result: [],
  isFetching: false,
  isFetchingAddresses: false,
  didInitialFetch: false,
  addressSearchString: '',
  addressSearchResults: [],
  searchSessionToken: '',
};

const { assign, keepIn } = caseReducersOf<PlacesState>();

/**
 * Gives a new array and leaves the old one untouched. An unknown uid removes nothing.
 */
function without(places: readonly PlaceRecord[], uid: string): readonly PlaceRecord[] {
  return places.filter((place) => place.uid !== uid);
}

/**
 * An update first drops the record with the same uid, so it serves for new and changed places
 * alike and never leaves two. Renaming School to Gym in [Home, School] gives [Home, Gym], sorted
 * to [Gym, Home]. Sorting works in place, which is fine here because the spread has just made a
 * new array.
 */
export const placesReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(requestPlaces, assign({ isFetching: true }))
    .addCase(requestAddPlace, assign({ isFetching: true }))
    .addCase(refreshPlaceSessionToken, (state, { payload }) => ({
      ...state,
      searchSessionToken: payload.value,
    }))
    .addCase(receivePlaces, keepIn('result', { isFetching: false, didInitialFetch: true }))
    .addCase(requestPlacesError, assign({ isFetching: false }))
    .addCase(updatePlaceRecord, (state, { payload: { data } }) => ({
      ...state,
      isFetching: false,
      result: [...without(state.result, data.uid), data].sort((a, b) =>
        a.name.localeCompare(b.name),
      ),
    }))
    .addCase(removePlaceRecord, (state, { payload }) => ({
      ...state,
      isFetching: false,
      result: without(state.result, payload),
    }))
    .addCase(setFetchingAddresses, keepIn('isFetchingAddresses'))
    .addCase(setAddressSearchString, keepIn('addressSearchString'))
    .addCase(setAddressSearchResults, keepIn('addressSearchResults'));
});
