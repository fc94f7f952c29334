/*
 * Runs the boot as one chain: it obtains a session from the address, loads the data, registers the
 * device, and then lands the parent and locks the app if asked to. bootSession wraps that chain
 * with the handling of errors, and bootAfterLogin uses it inside the running app and goes to the
 * saved page afterwards. The tokens in the state decide how far a boot gets: without them runBoot
 * signs out and returns early, with no error. A failure either ends in a sign-out or an error page
 * here, or is thrown on to the caller.
 */
import { APIError } from '~/api/errors';
import { EmbeddedHostError } from '~/api/hostBridge/embeddedHostError';
import { parseLaunchQuery, withoutLaunchParams } from '~/config/launchQuery';
import { initInstallAttribution } from '~/observers/installAttribution';
import { isBrowser } from '~/platform/platformId';
import { reportError } from '~/platform/report';
import { getPlugin } from '~/platform/shell';
import { activateFeatureFlags, downloadFeatureFlags } from '~/state/account/flagsThunks';
import type { AppThunk } from '~/state/core/rootState';
import {
  registerParentDevice,
  updateParentDeviceVersion,
} from '~/state/devices/parentDeviceThunks';
import { navigateToEmbeddedError, resetHistoryTo } from '~/state/navigation/historyThunks';
import { navigate } from '~/state/navigation/navigate';
import {
  clearLoginRedirectLocation,
  setLoginRedirectLocation,
} from '~/state/navigation/routingSlice';
import { announceSession } from './announceSessionThunks';
import { getAccessType, hasAuthTokens, isAppLockEnabled } from './appSelectors';
import { setIsDataFetched, setLoadedRoot } from './appSlice';
import { lockApp } from './appLockThunks';
import { updateCurrentTime } from './clockSlice';
import { redirectAfterWebSso, startWebSSOIfConditionsAreMet } from './hostedSignOnThunks';
import { startInactivityWatchdog } from './inactivityThunks';
import { loadInitialData } from './loadInitialDataThunks';
import { finishLoadingInitialData } from './loadingThunks';
import { logout } from './logoutThunks';
import { getPersistentStorageItem, setItem } from './persistedKeysSlice';
import type { SsoLocation } from './ssoState';
import { handleLaunchUrl, isWebSsoCallback, ServiceUnreachableError } from './startSessionThunks';
import { watchStorageClear } from './storageWatchThunks';
import { postAttribution } from './visits';

interface Boot {
  /** The query of the page's address, as it was before the launch parameters were taken out. */
  readonly search: string;
  /**
   * Serves twice: it is saved for after the sign-in when there are no tokens, and it is the
   * landing place when there are.
   */
  readonly location: SsoLocation;
  /**
   * An unlock passes false, or the app would lock again as soon as it was opened.
   */
  readonly lockOnStart: boolean;
  /**
   * Left out, it counts as true: landAfterBoot then resets the history in a browser.
   */
  readonly resetHistory?: boolean;
}

function recordBootTimestamps(): AppThunk {
  return (dispatch, getState) => {
    const { currentTime } = getState().times;
    const installation = getPersistentStorageItem(getState(), 'installationTs');
    // A missing or unreadable date parses to NaN and is replaced by the current time; a valid one
    // stays, so it keeps telling of the first boot.
    if (Number.isNaN(Date.parse(installation))) dispatch(setItem('installationTs', currentTime));
    dispatch(setItem('sessionStartTs', currentTime));
  };
}

function saveLoginRedirect(location: SsoLocation): AppThunk {
  return (dispatch, getState) => {
    // With tokens there is no sign-in to return from, and returning to the login page would lead
    // nowhere.
    if (hasAuthTokens(getState()) || location.pathname === '/login') return;
    const { pathname, query = {} } = location;
    // The saved address is opened again after the sign-in, when the parameters of this launch have
    // been used up.
    dispatch(setLoginRedirectLocation({ pathname, query: withoutLaunchParams(query) }));
  };
}

/** Where the parent lands: back where they were before signing in, or where the address leads. */
function landAfterBoot({ search, location, resetHistory = true }: Boot): AppThunk {
  return (dispatch) => {
    // Parsed from the search kept in the boot, as the page's own address may have lost its launch
    // parameters by now.
    const launch = parseLaunchQuery(search);
    if (isWebSsoCallback(launch)) {
      void postAttribution(launch['isNewAccount'] === 'true' ? 'registration' : 'visit', launch);
      dispatch(redirectAfterWebSso(location, launch.state));
      // The redirect has already chosen the page; going on would reset the history to the location
      // of this boot instead.
      return;
    }
    if (isBrowser()) {
      // Spreading turns a location without a query into an empty object.
      void postAttribution('visit', { ...location.query });
      if (resetHistory) dispatch(resetHistoryTo(location));
    }
  };
}

function runBoot(boot: Boot): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    // recordBootTimestamps takes its times from the state's clock further down, so the clock is
    // set first.
    dispatch(updateCurrentTime());
    dispatch(setIsDataFetched(false));
    await dispatch(handleLaunchUrl(boot.search));
    dispatch(watchStorageClear());
    // Comes after the launch has been handled, as a session found there decides whether a hosted
    // sign-in is still needed.
    await dispatch(startWebSSOIfConditionsAreMet(boot.location));
    dispatch(recordBootTimestamps());
    dispatch(saveLoginRedirect(boot.location));
    // Last point without a session: everything below asks for the data of a signed-in parent.
    if (!hasAuthTokens(getState())) {
      await dispatch(logout());
      return;
    }
    // Not awaited, so the download runs alongside the loading of the data; the flags are activated
    // only after the data and the device are dealt with.
    void dispatch(downloadFeatureFlags());
    await dispatch(loadInitialData());
    await dispatch(registerParentDevice());
    await dispatch(updateParentDeviceVersion());
    dispatch(startInactivityWatchdog());
    initInstallAttribution();
    await dispatch(activateFeatureFlags());
    dispatch(announceSession());
    dispatch(landAfterBoot(boot));
    // The lock comes last, on top of the page where the parent has landed.
    if (boot.lockOnStart && isAppLockEnabled(getState())) dispatch(lockApp());
  };
}

/** A failure that ends the session is dealt with here; any other is the caller's. */
function handleBootError(error: unknown): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    // An embedding app that did not answer in time gets a page of its own, and nobody is signed
    // out for it.
    if (EmbeddedHostError.hasAuthTimedOut(error)) {
      reportError(error, { extra: { accessType: getAccessType(getState()) } });
      dispatch(navigateToEmbeddedError({ reason: 'auth-timeout' }));
      return;
    }
    const isSessionOver =
      APIError.isUnauthorizedAuthorization(error) ||
      APIError.isMissingAuthTokens(error) ||
      APIError.isSessionTimeout(error);
    // A page in a browser starts over from the sign-in; the apps keep their session and try again,
    // and so does a page that could not even ask for its session.
    const canRetry = !isBrowser() || error instanceof ServiceUnreachableError;
    // The same unexpected error ends differently by platform: in an app it is thrown and the
    // session stays, in a browser it goes on to the sign-out below, unless the service could not
    // be reached.
    if (!isSessionOver && canRetry) throw error;
    // Only a browser gets here with a session that is not over. Errors of the API are left out of
    // the report.
    if (!isSessionOver && !APIError.is(error)) reportError(error);
    await dispatch(logout({ showErrMsgInLogoutPageForWeb: true }));
  };
}

/** Turns what the app holds or was handed into a signed-in app with its data. */
export function bootSession(boot: Boot): AppThunk<Promise<void>> {
  return async (dispatch) => {
    try {
      await dispatch(runBoot(boot));
    } catch (error) {
      // May throw again, which makes bootSession reject; the finally below hides the splash screen
      // even then.
      await dispatch(handleBootError(error));
    } finally {
      getPlugin('SplashScreen')?.hide();
    }
  };
}

/** After a sign-in or an unlock within the running app. */
export function bootAfterLogin(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    // Read before it is cleared on the next line; with nothing saved, the parent goes to the home
    // page.
    const location = getState().routing.loginRedirectLocation ?? { pathname: '/' };
    dispatch(clearLoginRedirectLocation());
    dispatch(setLoadedRoot(true));
    await dispatch(bootSession({ search: window.location.search, location, lockOnStart: false }));
    dispatch(finishLoadingInitialData());
    // bootSession also resolves after it has signed the parent out, so the tokens decide whether
    // there is a page to go to.
    if (!hasAuthTokens(getState())) return;
    const { pathname, query = {} } = location;
    dispatch(navigate()({ type: 'inner:replace', src: { pathname, query } }));
  };
}
