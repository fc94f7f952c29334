import { createReducer } from '@reduxjs/toolkit';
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

const defaultState: PlacesState = {
  result: [],
  isFetching: false,
  isFetchingAddresses: false,
  didInitialFetch: false,
  addressSearchString: '',
  addressSearchResults: [],
  searchSessionToken: '',
};

export const placesReducer = createReducer(defaultState, () => undefined);
