import { changeField, destroyForm, getForm } from '~/state/core/form/formSlice';
import type { AppThunk } from '~/state/core/rootState';
import { goBack } from '~/state/navigation/historyThunks';
import { getCurrentLocation } from '~/state/navigation/routingSelectors';
import { showRefusal } from '~/state/navigation/toasts/refusalToastThunks';
import {
  getAddressPredictions,
  getPlaceDetails,
  reportAddressSearchError,
  type ResolvedPlace,
} from './addressSearch';
import { PLACE_FORM } from './placeFormSelectors';
import { getAddressSearchString, getPlacesSearchToken } from './placeSelectors';
import {
  refreshPlaceSessionToken,
  setAddressSearchResults,
  setAddressSearchString,
  setFetchingAddresses,
} from './placesSlice';

/** Holds what is being typed, also while the parent looks at the place again. */
export const ADDRESS_SEARCH_FORM = 'search-address';

export function clearAddressSearch(): AppThunk {
  return (dispatch) => {
    dispatch(destroyForm({ form: ADDRESS_SEARCH_FORM }));
    dispatch(setAddressSearchString(''));
    dispatch(setAddressSearchResults([]));
    dispatch(setFetchingAddresses(false));
  };
}

/** The next place starts from nothing. */
export function resetPlaceForms(): AppThunk {
  return (dispatch) => {
    dispatch(refreshPlaceSessionToken());
    dispatch(clearAddressSearch());
    dispatch(destroyForm({ form: PLACE_FORM }));
  };
}

/** Only the answer for the latest text counts. */
export function searchAddress(text: string): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    dispatch(setAddressSearchString(text));
    dispatch(setFetchingAddresses(true));
    const results = await getAddressPredictions(text, getPlacesSearchToken(getState())).catch(
      (error: unknown) => {
        reportAddressSearchError(error);
        return null;
      },
    );
    if (getAddressSearchString(getState()) !== text) return;
    dispatch(setAddressSearchResults(results));
    dispatch(setFetchingAddresses(false));
  };
}

/** Puts an address into the form of the place. One that is saved gets its own distance back. */
function fillInAddress({ formatted, coordinates }: ResolvedPlace): AppThunk {
  return (dispatch, getState) => {
    const { uid, radius } = getForm(getState(), PLACE_FORM)?.initialValues ?? {};
    const changes = { address: formatted, ...coordinates, ...(uid ? { radius } : undefined) };
    for (const [field, value] of Object.entries(changes)) {
      dispatch(changeField({ form: PLACE_FORM, field, value }));
    }
  };
}

/** Goes back to the place with a suggestion. False when the parent has to choose again. */
export function chooseAddress(placeId: string): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    const { key } = getCurrentLocation(getState());
    const hasLeft = () => getCurrentLocation(getState()).key !== key;
    try {
      const place = await getPlaceDetails(placeId, getPlacesSearchToken(getState()));
      if (hasLeft()) return true;
      dispatch(fillInAddress(place));
    } catch (error) {
      reportAddressSearchError(error);
      if (!hasLeft()) void dispatch(showRefusal(error));
      return false;
    }
    dispatch(refreshPlaceSessionToken());
    dispatch(clearAddressSearch());
    dispatch(goBack());
    return true;
  };
}
