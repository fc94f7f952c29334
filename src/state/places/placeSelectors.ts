/*
 * Reads the places part of the state through small selectors, one for each key, which return the
 * stored value itself.
 */
import type { RootState } from '~/state/core/rootState';
import type { PlaceRecord } from './placeRecord';

function field<Field extends keyof RootState['places']>(name: Field) {
  return (state: RootState): RootState['places'][Field] => state.places[name];
}

export const getPlaces = field('result');
export const hasFetchedPlaces = field('didInitialFetch');
export const isFetchingPlaces = field('isFetching');
export const getAddressSearchString = field('addressSearchString');
export const getAddressSearchResults = field('addressSearchResults');
export const isFetchingAddresses = field('isFetchingAddresses');
export const getPlacesSearchToken = field('searchSessionToken');

/**
 * Gives undefined for an unknown uid, and so also while no places have been loaded.
 */
export function getPlaceByUid(state: RootState, uid: string): PlaceRecord | undefined {
  return getPlaces(state).find((place) => place.uid === uid);
}

/**
 * The token is an empty string until a search session has begun.
 */
export function hasPlacesSearchToken(state: RootState): boolean {
  return getPlacesSearchToken(state) !== '';
}
