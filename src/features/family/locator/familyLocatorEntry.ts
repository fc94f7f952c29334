import { isBrowser } from '~/platform/platformId';
import type { AppThunk } from '~/state/core/rootState';
import { getProfilesWithMobileDevices } from '~/state/devices/familyDeviceSelectors';
import { goTo } from '~/state/navigation/navigate';
import { fetchLocationRules } from './locatorLoadThunks';

/** Shows where all children are; where there is only one to be found, everywhere that it was. */
export function redirect(): AppThunk {
  return (dispatch, getState) => {
    // A browser has no map: there the locator leads to the app that has.
    if (isBrowser()) {
      dispatch(goTo('/familyLocator/install-app', true));
      return;
    }
    const [first, second] = getProfilesWithMobileDevices(getState());
    if (first && !second) dispatch(goTo(`/familyLocator/${first.id}/locations`, true));
    else void dispatch(fetchLocationRules());
  };
}
