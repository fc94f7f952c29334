/*
 * Signs the parent in on the hosted pages in an in-app browser laid over the app.
 * redirectToSsoLogin keeps a fresh state, openInAppSso watches each address that the browser
 * loads, and readInAppSsoUrl turns the one that carries a code into an answer, which
 * signInWithCode hands on as a launch before booting. The state has to be kept before the pages
 * open, since the answer is checked against it. Closing the pages ends the sign-on quietly, while
 * an error marks it as failed and leads back to the welcome page.
 */
import { SSO_CLOSE_PATH, SSO_ERROR, type SsoMode } from '~/config/codes/signOn';
import { parseLaunchQuery } from '~/config/launchQuery';
import { encodeForm } from '~/config/text/formEncoding';
import { trackInstallAttributionSignIn } from '~/observers/installAttribution';
import { openUrl } from '~/platform/openUrl';
import { isBrowser } from '~/platform/platformId';
import { reportError } from '~/platform/report';
import { getPlugin } from '~/platform/shell';
import { getAccountUid } from '~/state/account/accountSelectors';
import type { AppThunk } from '~/state/core/rootState';
import { navigate } from '~/state/navigation/navigate';
import { getCurrentLocation, getLoginRedirectLocation } from '~/state/navigation/routingSelectors';
import { setLoginRedirectLocation } from '~/state/navigation/routingSlice';
import { setSsoStatusFailed } from '~/state/session/appSlice';
import { bootAfterLogin } from '~/state/session/boot/bootThunks';
import {
  finishLoadingInitialData,
  startLoadingInitialData,
} from '~/state/session/boot/loadingThunks';
import { handleLaunchUrl } from '~/state/session/boot/startSessionThunks';
import { acceptSsoState, isOwnSignOn, persistSsoState } from './hostedSignOnThunks';
import { createSsoState, type SsoLocation } from './ssoState';
import { buildSsoUrl, getSsoPageUrl } from './ssoUrl';

const WELCOME_PATH = '/initial';

/** A page that loads no further than this will not bring the parent back. */
const SSO_BROWSER_TIMEOUT_MS = 300_000;

const BROWSER_OPTIONS = {
  hidden: 'yes',
  hidespinner: 'yes',
  zoom: 'no',
  location: 'no',
  toolbar: 'no',
  transitionstyle: 'crossdissolve',
  enableViewportScale: 'no',
};

interface SignOnAnswer {
  readonly code: string;
  readonly isNewAccount: boolean;
  /** Where the parent was going before. */
  readonly location: SsoLocation;
}

export function toInAppBrowserOptions(options: Readonly<Record<string, string>>): string {
  // { zoom: 'no', toolbar: 'no' } becomes 'zoom=no,toolbar=no'. Nothing is escaped, so a value
  // must hold no comma.
  return Object.entries(options)
    .map((option) => option.join('='))
    .join(',');
}

/** What the hosted pages answer with this address; nothing while the parent is still on them. */
function readInAppSsoUrl(address: string, mode: SsoMode): AppThunk<SignOnAnswer | null> {
  return (dispatch) => {
    const { origin, search, hash } = new URL(address);
    const launch = parseLaunchQuery(`${search}&${hash.slice(1)}`);
    if (!launch.authorizationCode) {
      // Origins are compared whole, as an address elsewhere may carry the service's address in its
      // query.
      if (origin === new URL(getSsoPageUrl(mode)).origin) return null;
      throw new Error(SSO_ERROR.invalidCode);
    }
    // Has to come before acceptSsoState, which gives undefined for a foreign answer and a late one
    // alike and forgets the kept state once it accepts.
    if (!dispatch(isOwnSignOn(launch.state))) throw new Error(SSO_ERROR.invalidState);
    // A sign-up can outlast the state. As in a browser, only the page to return to is then forgotten.
    const location = dispatch(acceptSsoState(launch.state)) ?? { pathname: '/' };
    const isNewAccount = launch['isNewAccount'] === 'true';
    return { code: launch.authorizationCode, isNewAccount, location };
  };
}

/** Shows the hosted pages over the app. Gives nothing when the parent closes them. */
export function openInAppSso(
  mode: SsoMode,
  ssoState: string,
): AppThunk<Promise<SignOnAnswer | undefined>> {
  return async (dispatch) => {
    const browser = getPlugin('InAppBrowser')?.open(
      buildSsoUrl({ mode, ssoState }),
      '_blank',
      toInAppBrowserOptions(BROWSER_OPTIONS),
    );
    if (!browser) throw new Error('This shell has no browser to sign in with');

    return new Promise<SignOnAnswer | undefined>((resolve, reject) => {
      let timer: ReturnType<typeof setTimeout> | undefined;
      let hasEnded = false;

      // The first outcome wins. hasEnded is set before close, because closing fires exit, whose
      // listener would otherwise end the loading state while an answer is still being signed in
      // with.
      function end(settle: () => void): void {
        if (hasEnded) return;
        hasEnded = true;
        clearTimeout(timer);
        settle();
        browser?.close();
      }
      function endWithout(settle: () => void): void {
        end(() => {
          dispatch(finishLoadingInitialData());
          settle();
        });
      }

      browser.on('loadstart', ({ url }) => {
        if (hasEnded) return;
        clearTimeout(timer);
        // Each new page gets its own five minutes, and loadstop cancels them. Running out closes
        // the browser, and the exit that follows resolves with undefined, just as if the parent
        // had closed it.
        timer = setTimeout(() => browser.close(), SSO_BROWSER_TIMEOUT_MS);
        if (url.endsWith(SSO_CLOSE_PATH)) {
          browser.close();
          return;
        }
        dispatch(startLoadingInitialData());
        try {
          const answer = dispatch(readInAppSsoUrl(url, mode));
          // An answer leaves the loading state on, since signing in goes on from here; null means
          // that the parent is still on the hosted pages.
          if (answer) end(() => resolve(answer));
        } catch (error) {
          endWithout(() => reject(error));
        }
      });
      browser.on('loadstop', () => {
        if (hasEnded) return;
        clearTimeout(timer);
        browser.show();
        dispatch(finishLoadingInitialData());
      });
      browser.on('loaderror', (event) => endWithout(() => reject(event)));
      browser.on('exit', () => endWithout(() => resolve(undefined)));
      browser.on('message', ({ data: { url } }) => {
        if (typeof url === 'string') openUrl(url);
      });
    });
  };
}

function signInWithCode({ code, isNewAccount, location }: SignOnAnswer): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    // Carries no state, because readInAppSsoUrl has already checked it.
    const launch = { kind: 'auth-code', authorization_code: code, isNewAccount };
    await dispatch(handleLaunchUrl(encodeForm(launch)));
    dispatch(
      setLoginRedirectLocation({ pathname: location.pathname, query: location.query ?? {} }),
    );
    await dispatch(bootAfterLogin());

    const accountUid = getAccountUid(getState());
    trackInstallAttributionSignIn({ isNewAccount, accountUid });
    getPlugin('PushAnalytics')?.logEvent(isNewAccount ? 'registration' : 'first_login', {
      account_uid: accountUid,
    });
  };
}

function reportSignOnFailure(error: unknown): void {
  // The spread lets a null or undefined error through as an empty object. An Error's own message
  // isn't enumerable and would be lost here, but Errors are passed on whole below.
  const { code, message } = { ...(error as { code?: unknown; message?: unknown } | null) };
  if (error instanceof Error) reportError(error);
  else if (typeof code === 'number' && typeof message === 'string') {
    reportError(new Error(`redirectToSsoLogin LoadError (code:${code}): ${message}`));
  }
}

function reloadToInitial(): AppThunk {
  return (dispatch) => {
    dispatch(finishLoadingInitialData());
    dispatch(navigate()({ type: 'inner:replace', src: WELCOME_PATH }));
  };
}

/** Signs the parent in, or up, on the hosted pages. In a browser the page itself goes there. */
export function redirectToSsoLogin(mode: SsoMode): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    if (isBrowser()) return;
    const { pathname, query } =
      getLoginRedirectLocation(getState()) ?? getCurrentLocation(getState());
    // '/initial' and anything that begins with it become '/', so a sign-in doesn't lead back to
    // the welcome page.
    const ssoState = createSsoState(
      pathname.startsWith(WELCOME_PATH) ? { pathname: '/' } : { pathname, query },
    );
    dispatch(setSsoStatusFailed(false));
    dispatch(persistSsoState(ssoState));
    try {
      const answer = await dispatch(openInAppSso(mode, ssoState));
      // No answer means that the parent closed the pages or that they timed out, which is no
      // failure: nothing is reported and nothing navigates.
      if (answer) await dispatch(signInWithCode(answer));
    } catch (error) {
      dispatch(setSsoStatusFailed(true));
      reportSignOnFailure(error);
      dispatch(reloadToInitial());
    }
  };
}
