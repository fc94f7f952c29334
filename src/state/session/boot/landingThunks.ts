import { removeLaunchParamsFromUrl, type LaunchParams } from '~/config/launchQuery';
import { isBrowser } from '~/platform/platformId';
import type { AppThunk } from '~/state/core/rootState';
import { initPushService } from '~/state/devices/push/pushThunks';
import { openDrawerFromDeepLink } from '~/state/navigation/drawerSlice';
import { resetHistoryTo } from '~/state/navigation/historyThunks';
import { getCurrentLocation } from '~/state/navigation/routingSelectors';
import { acceptSsoState, redirectAfterWebSso } from '~/state/session/signOn/hostedSignOnThunks';
import type { SsoLocation } from '~/state/session/signOn/ssoState';
import { postAttribution, readLinkQuery } from '~/state/session/storage/visits';
import { getDestination } from './afterBootThunks';
import { isWebSsoCallback } from './sessionLaunch';

/** Tells where the parent wants to be: a link followed while the app starts counts, not the first. */
export function followParent(first: SsoLocation): AppThunk<() => SsoLocation> {
  return (_dispatch, getState) => {
    const start = getCurrentLocation(getState());
    return () => {
      const current = getCurrentLocation(getState());
      return current === start ? first : getDestination('', current);
    };
  };
}

/**
 * The router numbers its entries in the browser's history. When the page is loaded anew, the way back
 * is there already.
 */
function hasWayBack(): boolean {
  const { idx = 0 } = { ...(window.history.state as { idx?: number } | null) };
  return idx > 0;
}

/** Where the parent lands: back where they were before signing in, or where the address leads. */
export function landAfterBoot(
  launch: LaunchParams,
  search: string,
  location: SsoLocation,
  hasMovedOn: boolean,
): AppThunk {
  return (dispatch) => {
    const link = readLinkQuery(search, location.query);
    let landing = location;
    if (isWebSsoCallback(launch)) {
      void postAttribution(launch['isNewAccount'] === 'true' ? 'registration' : 'visit', link);
      if (hasMovedOn) dispatch(acceptSsoState(launch.state));
      else landing = dispatch(redirectAfterWebSso(location, launch.state));
    } else if (isBrowser()) {
      removeLaunchParamsFromUrl(['flow', 'drawer']);
      void postAttribution('visit', link);
      if (!hasMovedOn && !hasWayBack()) dispatch(resetHistoryTo(location));
    } else {
      dispatch(initPushService());
    }
    const { query = {} } = landing;
    if (query['drawer']) dispatch(openDrawerFromDeepLink({ query }));
  };
}
