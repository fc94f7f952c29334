import { getForm } from '~/state/core/form/formSlice';
import type { RootState } from '~/state/core/rootState';
import type { PlaceRecord } from './placeRecord';

/** The form in which a place is added or changed. The map beside it draws what it holds. */
export const PLACE_FORM = 'placeAdd';

/** A place as the parent sees it: its radius is in the unit of the account's country. */
export type PlaceFormValues = PlaceRecord;

export function getPlaceFormValues(state: RootState): PlaceFormValues | undefined {
  return getForm(state, PLACE_FORM)?.values as PlaceFormValues | undefined;
}

export function getPlaceFormRadius(state: RootState): number | undefined {
  return getPlaceFormValues(state)?.radius;
}
