import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import { caseReducersOf } from '~/state/core/caseReducers';
import type { PlaceRecord } from './placeRecord';

/** One suggestion of the address search. */
export type AddressPrediction = Readonly<Record<string, unknown>>;

export interface PlacesState {
  readonly result: readonly PlaceRecord[];
  readonly isFetching: boolean;
  readonly isFetchingAddresses: boolean;
  readonly didInitialFetch: boolean;
  readonly addressSearchString: string;
  readonly addressSearchResults: readonly AddressPrediction[];
  readonly searchSessionToken: string;
}

export const requestPlaces = createAction('REQUEST_PLACES');
export const receivePlaces = createAction<readonly PlaceRecord[]>('RECEIVE_PLACES');
export const requestPlacesError = createAction('REQUEST_PLACES_ERROR');

const defaultState: PlacesState = {
  result: [],
  isFetching: false,
  isFetchingAddresses: false,
  didInitialFetch: false,
  addressSearchString: '',
  addressSearchResults: [],
  searchSessionToken: '',
};

const { assign } = caseReducersOf<PlacesState>();

export const placesReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(requestPlaces, assign({ isFetching: true }))
    .addCase(receivePlaces, (state, { payload }) => ({
      ...state,
      isFetching: false,
      didInitialFetch: true,
      result: payload,
    }))
    .addCase(requestPlacesError, assign({ isFetching: false }));
});
