/*
 * Takes the app from a launch address, or from a sign-in that has just happened, to a loaded
 * session with the parent on the right page. bootSession works out the destination, runs runBoot
 * and passes failures to handleBootError; bootAfterLogin wraps it for a sign-in or unlock in the
 * running app. The steps of runBoot depend on their order: the session first, then the check for
 * tokens, then the data, and only then the landing. A boot that ends without tokens still
 * resolves, so callers look at hasAuthTokens rather than wait for an error.
 */
import { keepFreshUntil } from '~/api/cache';
import { initInstallAttribution } from '~/observers/installAttribution';
import { getPlugin } from '~/platform/shell';
import { activateFeatureFlags } from '~/state/account/features/flagsThunks';
import type { AppThunk } from '~/state/core/rootState';
import { goTo } from '~/state/navigation/navigate';
import { getCurrentLocation } from '~/state/navigation/routingSelectors';
import {
  clearLoginRedirectLocation,
  setLoginRedirectLocation,
} from '~/state/navigation/routingSlice';
import {
  hasAuthTokens,
  isAppLockEnabled,
  isAppLocked,
  isRootLoaded,
} from '~/state/session/appSelectors';
import { setIsDataFetched, setLoadedRoot } from '~/state/session/appSlice';
import { updateCurrentTime } from '~/state/session/clockSlice';
import { lockApp, markAppLocked } from '~/state/session/lock/appLockThunks';
import { startInactivityWatchdog } from '~/state/session/lock/inactivityThunks';
import { logout } from '~/state/session/logoutThunks';
import { startWebSSOIfConditionsAreMet } from '~/state/session/signOn/hostedSignOnThunks';
import type { SsoLocation } from '~/state/session/signOn/ssoState';
import { getPersistentStorageItem, setItem } from '~/state/session/storage/persistedKeysSlice';
import { watchStorageClear } from '~/state/session/storage/storageWatchThunks';
import { getDestination, showAdditionalParentWelcomeIfNeeded } from './afterBootThunks';
import { announceSession } from './announceSessionThunks';
import { handleBootError } from './bootErrorThunks';
import { loadInitialData } from './loadInitialDataThunks';
import { followParent, landAfterBoot } from './landingThunks';
import { finishLoadingInitialData } from './loadingThunks';
import { handleLaunchUrl } from './startSessionThunks';

interface Boot {
  /** The query of the page's address, as it was before the launch parameters were taken out. */
  readonly search: string;
  /**
   * The page to end up on. runBoot gets it after getDestination has worked it out, not as the
   * caller gave it.
   */
  readonly location: SsoLocation;
  /**
   * True when the page is loaded, false after a sign-in or unlock, which would otherwise lead
   * straight back to the lock.
   */
  readonly lockOnStart: boolean;
}

function recordBootTimestamps(): AppThunk {
  return (dispatch, getState) => {
    const { currentTime } = getState().times;
    const installation = getPersistentStorageItem(getState(), 'installationTs');
    // Date.parse gives NaN for text that is no date, so the installation time is written once and
    // then kept, while the session start is written anew at each boot.
    if (Number.isNaN(Date.parse(installation))) dispatch(setItem('installationTs', currentTime));
    dispatch(setItem('sessionStartTs', currentTime));
  };
}

function saveLoginRedirect(location: SsoLocation): AppThunk {
  return (dispatch, getState) => {
    // The login page is never saved as the place to return to: signing in would lead back to it.
    if (hasAuthTokens(getState()) || location.pathname === '/login') return;
    dispatch(
      setLoginRedirectLocation({ pathname: location.pathname, query: location.query ?? {} }),
    );
  };
}

function runBoot(boot: Boot): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    // Notes the current location before the first await. Each later getLocation() compares with
    // it, so a link followed during the boot replaces the first destination.
    const getLocation = dispatch(followParent(boot.location));
    dispatch(updateCurrentTime());
    dispatch(setIsDataFetched(false));
    // The accepted launch can be emptier than the address, for instance when somebody is already
    // signed in, so the landing uses this result and does not parse the search again.
    const launch = await dispatch(handleLaunchUrl(boot.search));
    // Before the service is asked: a start that fails or hangs is no way in.
    if (boot.lockOnStart && isAppLockEnabled(getState())) dispatch(markAppLocked());
    dispatch(watchStorageClear());
    await dispatch(startWebSSOIfConditionsAreMet(getLocation(), boot.search));
    dispatch(recordBootTimestamps());
    dispatch(saveLoginRedirect(getLocation()));
    // Neither the launch nor the hosted sign-in brought tokens, so nothing below could load. The
    // destination was saved just above, for the sign-in that follows.
    if (!hasAuthTokens(getState())) {
      await dispatch(logout());
      return;
    }
    // A start that fails or hangs leaves a session open as well.
    dispatch(startInactivityWatchdog());
    await dispatch(loadInitialData());
    initInstallAttribution();
    await dispatch(activateFeatureFlags());
    dispatch(announceSession());
    const location = getLocation();
    // getLocation returns the very object in boot.location as long as the parent has not moved, so
    // comparing references is enough to tell.
    dispatch(landAfterBoot(launch, boot.search, location, location !== boot.location));
    // After a sign-in within the app, the parent has yet to get to their page.
    if (!boot.lockOnStart) return;
    // Behind the lock nobody is greeted yet; bootAfterLogin does that after the unlock.
    dispatch(isAppLocked(getState()) ? lockApp() : showAdditionalParentWelcomeIfNeeded());
  };
}

/** Turns what the app holds or was handed into a signed-in app with its data. */
export function bootSession(boot: Boot): AppThunk<Promise<void>> {
  return async (dispatch) => {
    try {
      const location = getDestination(boot.search, boot.location);
      const running = dispatch(runBoot({ ...boot, location }));
      // The promise is handed over before it is awaited, so that keepFreshUntil knows of the boot
      // while it is still running.
      keepFreshUntil(running);
      await running;
    } catch (error) {
      // Rethrows whatever does not end the session, so bootSession can still reject; the splash
      // screen is hidden either way.
      await dispatch(handleBootError(error));
    } finally {
      getPlugin('SplashScreen')?.hide();
    }
  };
}

/** After a sign-in or an unlock within the running app. */
export function bootAfterLogin(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const location = getState().routing.loginRedirectLocation ?? { pathname: '/' };
    const start = getCurrentLocation(getState());
    // Read before the flag is set below, as a failed boot puts this value back.
    const wasLoaded = isRootLoaded(getState());
    dispatch(clearLoginRedirectLocation());
    dispatch(setLoadedRoot(true));
    try {
      await dispatch(bootSession({ search: window.location.search, location, lockOnStart: false }));
    } catch (error) {
      // The next page then boots, unless the app had its data before.
      dispatch(setLoadedRoot(wasLoaded));
      throw error;
    }
    const { pathname, query = {} } = location;
    // With "/" saved and no move during the boot, the parent is taken to "/". If the location has
    // changed since the start, that newer page stays.
    const isWaiting = getCurrentLocation(getState()) === start;
    if (isWaiting && hasAuthTokens(getState())) dispatch(goTo({ pathname, query }, true));
    dispatch(showAdditionalParentWelcomeIfNeeded());
    dispatch(finishLoadingInitialData());
  };
}
