import { embeddedHost } from '~/api/hostBridge/embeddedHost';
import { parseLaunchQuery, removeLaunchParamsFromUrl } from '~/config/launchQuery';
import { trackGaTiming } from '~/observers/webAnalytics';
import type { AppThunk } from '~/state/core/rootState';
import { getCurrentLocation } from '~/state/navigation/routingSelectors';
import { hasAuthTokens, isRootLoaded } from '~/state/session/appSelectors';
import { setLoadedRoot } from '~/state/session/appSlice';
import { goAheadOfWebSso } from '~/state/session/signOn/hostedSignOnThunks';
import { askForStandaloneConfirmation, redirectToSchoolOnboarding } from './afterBootThunks';
import { bootSession } from './bootThunks';
import { finishLoadingInitialData, startLoadingInitialData } from './loadingThunks';

function bootRoot(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { search } = window.location;
    const launch = parseLaunchQuery(search);
    dispatch(setLoadedRoot(true));
    dispatch(startLoadingInitialData());
    const startTime = performance.now();
    removeLaunchParamsFromUrl();
    try {
      await dispatch(
        bootSession({ search, location: getCurrentLocation(getState()), lockOnStart: true }),
      );
    } catch (error) {
      dispatch(setLoadedRoot(false));
      throw error;
    } finally {
      dispatch(finishLoadingInitialData());
    }
    trackGaTiming('boot', '/', Math.round(performance.now() - startTime), 'Home');
    if (!hasAuthTokens(getState())) return;
    embeddedHost.daduvazUzaIsReady();
    dispatch(askForStandaloneConfirmation(launch));
    dispatch(redirectToSchoolOnboarding(launch));
  };
}

let running: Promise<void> | undefined;

/**
 * Boots once for each load of the page; a boot that failed leaves the way free for the next. Whoever
 * comes while it runs waits for it, as no page can do without its data.
 */
export function enterRoot(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    if (isRootLoaded(getState())) {
      await running;
      dispatch(askForStandaloneConfirmation(parseLaunchQuery(window.location.search)));
    } else {
      const { state } = parseLaunchQuery(window.location.search);
      running = dispatch(bootRoot()).finally(() => {
        running = undefined;
      });
      // The page that this leads to waits for the boot as well.
      dispatch(goAheadOfWebSso(state));
      await running;
    }
  };
}
