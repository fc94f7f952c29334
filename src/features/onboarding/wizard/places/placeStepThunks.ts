import { APIError } from '~/api/errors';
import { DEFAULT_PLACE_RADIUS_METERS } from '~/config/codes/devices';
import { translate } from '~/config/translate';
import { reportError } from '~/platform/report';
import type { AppThunk } from '~/state/core/rootState';
import { showApiErrorToast } from '~/state/navigation/toasts/apiErrorToastThunks';
import { getPlaceDetails, reportAddressSearchError } from '~/state/places/addressSearch';
import {
  createPlace,
  describeTooClosePlace,
  isTooCloseToAnotherPlace,
} from '~/state/places/createPlaceThunks';
import { getPlacesSearchToken } from '~/state/places/placeSelectors';
import { refreshPlaceSessionToken } from '~/state/places/placesSlice';
import { fetchPlaces } from '~/state/places/placesThunks';

interface ChosenPlace {
  readonly name: string;
  /** Of the address that was chosen among the suggestions. */
  readonly placeId: string;
}

/** Gives null once the service has the place, else what to tell the parent beside it. */
function savePlace({ name, placeId }: ChosenPlace): AppThunk<Promise<string | null>> {
  return async (dispatch, getState) => {
    try {
      const { formatted, coordinates } = await getPlaceDetails(
        placeId,
        getPlacesSearchToken(getState()),
      );
      await dispatch(
        createPlace({
          name,
          address: formatted,
          radius: DEFAULT_PLACE_RADIUS_METERS,
          ...coordinates,
        }),
      );
      return null;
    } catch (error) {
      if (await isTooCloseToAnotherPlace(error)) {
        return describeTooClosePlace();
      }
      if (APIError.is(error)) dispatch(showApiErrorToast(error));
      else reportAddressSearchError(error);
      return translate('This place could not be saved. Please try again.');
    }
  };
}

/** Saves the places side by side, and gives the outcome of each. */
export function savePlaces(
  places: readonly ChosenPlace[],
): AppThunk<Promise<readonly (string | null)[]>> {
  return async (dispatch) => {
    const outcomes = await Promise.all(places.map((place) => dispatch(savePlace(place))));
    dispatch(refreshPlaceSessionToken());
    // The next child's wizard goes by the list. The places are saved also when it doesn't come.
    if (outcomes.includes(null)) await dispatch(fetchPlaces()).catch(reportError);
    return outcomes;
  };
}
