import type { AppThunk } from '~/state/core/rootState';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { fetchPlacesIfNeeded } from '~/state/places/placesThunks';
import { isPlacesFetchNeededForRulesWizard } from './wizardSelectors';

/** Opens the wizard over the page that is there. It waits itself for what it has to know. */
export function openRulesWizard(profileId: number) {
  return openDrawer({ drawer: 'SimplifiedWizardEntryRulesWizard', params: { profileId } });
}

/** The family's places decide one of the wizard's steps. The others do without them. */
export function loadPlacesForRulesWizard(profileId: number): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    if (!isPlacesFetchNeededForRulesWizard(getState(), profileId)) return;
    await dispatch(fetchPlacesIfNeeded()).catch(() => undefined);
  };
}
