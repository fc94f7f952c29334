import { isBrowser } from '~/platform/platformId';
import type { AppThunk } from '~/state/core/rootState';
import { goTo } from '~/state/navigation/navigate';

/** A browser cannot show where the children are, so there the locator leads to the app that can. */
export function redirect(): AppThunk {
  return (dispatch) => {
    if (isBrowser()) dispatch(goTo('/familyLocator/install-app', true));
  };
}
