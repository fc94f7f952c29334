/*
 * Runs the saving and removal of a place together with what the parent sees: leaving the form,
 * toasts and errors. New and changed places both go through one helper, which turns a failed save
 * into an outcome instead of a rejection and leaves the form only on success. The thunks around it
 * convert the radius to metres before the save and show the success toast after it.
 */
import { translate } from '~/config/translate';
import { trackPlaceUpdate } from '~/observers/helpers/locator';
import { reportError } from '~/platform/report';
import { isUsingFeet } from '~/state/account/accountSelectors';
import type { AppThunk } from '~/state/core/rootState';
import { goBy } from '~/state/navigation/historyThunks';
import { goTo } from '~/state/navigation/navigate';
import { getCurrentLocation, getHistoryKeys } from '~/state/navigation/routingSelectors';
import { handleApiError } from '~/state/navigation/toasts/apiErrorToastThunks';
import { showRefusal } from '~/state/navigation/toasts/refusalToastThunks';
import {
  showToast,
  TOAST_ICON_TICK,
  TOAST_ICON_WARNING,
} from '~/state/navigation/toasts/toastSlice';
import { createPlace, describeTooClosePlace, isTooCloseToAnotherPlace } from './createPlaceThunks';
import { radiusToMetres } from './distance';
import type { PlaceFormValues } from './placeFormSelectors';
import { fromEditPlaceFormValues, toEditPlaceFormValues } from './placeFormValues';
import { getPlaceChangeFlags, type PlaceRecord } from './placeRecord';
import { getPlaceByUid } from './placeSelectors';
import { fetchPlaces, removePlace, updatePlace } from './placesThunks';

/** After anything but "saved", the parent can change the place and try again. */
export type PlaceSaving = 'saved' | 'tooClose' | 'failed';

/** An app that was started anew on this page has no steps to go back. */
export function leavePlace(historyStepsBack: number): AppThunk {
  return (dispatch, getState) => {
    // The history needs more entries than the steps to go back: one step needs at least two
    // entries. Otherwise the list of places is opened directly.
    const canGoBack = getHistoryKeys(getState()).length > historyStepsBack;
    dispatch(canGoBack ? goBy(-historyStepsBack) : goTo('/familyLocator/places', true));
  };
}

/** Leaves the form once the service has the place, unless the parent has gone elsewhere before. */
function leaveOnceSaved(
  saving: AppThunk<Promise<void>>,
  historyStepsBack: number,
): AppThunk<Promise<PlaceSaving>> {
  return async (dispatch, getState) => {
    // Taken before the save starts. The key is compared again after it, so a parent who has moved
    // on meanwhile isn't taken back from another page.
    const { key } = getCurrentLocation(getState());
    const isHere = () => getCurrentLocation(getState()).key === key;
    try {
      await dispatch(saving);
    } catch (error) {
      if (await isTooCloseToAnotherPlace(error)) {
        // On the form the returned outcome is enough for the caller to show the problem. Elsewhere
        // only a toast can tell of it.
        if (!isHere()) dispatch(showToast(describeTooClosePlace(), TOAST_ICON_WARNING));
        return 'tooClose';
      }
      dispatch(handleApiError(error));
      return 'failed';
    }
    if (isHere()) dispatch(leavePlace(historyStepsBack));
    return 'saved';
  };
}

export function saveNewPlace(
  values: PlaceFormValues,
  historyStepsBack: number,
): AppThunk<Promise<PlaceSaving>> {
  return async (dispatch, getState) => {
    // The form holds feet or metres by the account's setting: 500 feet are sent as 152.4 metres.
    const radius = radiusToMetres(isUsingFeet(getState()), values.radius);
    const saving = createPlace({ ...values, radius });
    const outcome = await dispatch(leaveOnceSaved(saving, historyStepsBack));
    if (outcome === 'saved') {
      // The place is saved also when the list doesn't come.
      await dispatch(fetchPlaces()).catch(reportError);
      dispatch(showToast(translate('Place added'), TOAST_ICON_TICK));
    }
    return outcome;
  };
}

/** Takes the place as it was when the form began. */
export function savePlaceChanges(
  place: PlaceRecord,
  values: PlaceFormValues,
  historyStepsBack: number,
): AppThunk<Promise<PlaceSaving>> {
  return async (dispatch, getState) => {
    const hasFeet = isUsingFeet(getState());
    // Both sides are compared in the units of the form. Set against the stored metres, an
    // untouched radius of 100 metres, shown as 350 feet, would count as changed. The tracking runs
    // before the save, so failed saves are tracked too.
    trackPlaceUpdate(getPlaceChangeFlags(toEditPlaceFormValues(place, hasFeet), values));
    // The original place goes along so that a radius the parent didn't touch keeps its exact
    // stored value.
    const saving = updatePlace(place, fromEditPlaceFormValues(values, place, hasFeet));
    const outcome = await dispatch(leaveOnceSaved(saving, historyStepsBack));
    if (outcome === 'saved') dispatch(showToast(translate('Place updated'), TOAST_ICON_TICK));
    return outcome;
  };
}

/**
 * Resolves in every handled case: an unknown uid does nothing, and a failed removal shows a
 * refusal instead of rejecting. The place is read before the removal, as its name is needed for
 * the toast afterwards.
 */
export function removePlaceWithToast(uid: string): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const place = getPlaceByUid(getState(), uid);
    if (!place) return;
    try {
      await dispatch(removePlace(place));
    } catch (error) {
      void dispatch(showRefusal(error));
      return;
    }
    const text = translate('{{placeName}} has been removed.', { placeName: place.name });
    dispatch(showToast(text, TOAST_ICON_TICK));
  };
}
