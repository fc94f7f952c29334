import type { AppThunk } from '~/state/core/rootState';
import { goTo } from '~/state/navigation/navigate';
import { openModal, toModalPath } from '~/state/navigation/openers/modals';
import { getPathnameWithoutModal } from '~/state/navigation/routingSelectors';
import { resetPlaceForms } from '~/state/places/addressSearchThunks';
import { getPlaces } from '~/state/places/placeSelectors';

/** As many as the service watches over. */
const MAX_PLACES = 15;

/** From the list of places, or from the map of where a child has been. */
export function openAddPlace(): AppThunk {
  return (dispatch, getState) => {
    if (getPlaces(getState()).length >= MAX_PLACES) {
      dispatch(openModal(toModalPath('PlacesLimitReachedModal')));
      return;
    }
    // The second tap of a double one finds the address changed already.
    const page = getPathnameWithoutModal(getState()).replace(/\/action\/\w+$/, '');
    dispatch(resetPlaceForms());
    dispatch(goTo(`${page}/action/addPlace`));
  };
}

export function openPlace(uid: string): AppThunk {
  return (dispatch) => {
    dispatch(resetPlaceForms());
    dispatch(goTo(`/familyLocator/places/place/${encodeURIComponent(uid)}/action/editPlace`));
  };
}

export function openAddressSearch() {
  return goTo('/familyLocator/places/resolve-address');
}
