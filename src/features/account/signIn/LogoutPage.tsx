/*
 * Ends the session when its address is opened in a browser and then offers to log in again. The
 * load step decides whether a sign-out is still needed, starts it without waiting for it, and
 * releases the page. The page itself follows two sources, the store and a watcher of waiting
 * sign-outs, to show a warning, a failure or the plain invitation. Outside a browser the load step
 * opens the logout modal instead, and the page stays empty.
 */
import { useSyncExternalStore } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { AlertBox } from '~/kit/cards/AlertBox';
import { AlertBoxType } from '~/kit/cards/cardType';
import { IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import { DATA_LAYER_EVENT, pushDataLayerEvent } from '~/observers/tagManager';
import { isBrowser } from '~/platform/platformId';
import rocketPicture from '~/shell/illustrations/rocket.svg';
import { SingleCardLayout } from '~/shell/layouts/standalone/SingleCardLayout';
import { useDocumentTitle } from '~/shell/layouts/usePageTitle';
import type { PageProps } from '~/shell/router/routeTypes';
import type { AppThunk } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goTo } from '~/state/navigation/navigate';
import { hasAuthTokens, isRedirectingToSSOLogin } from '~/state/session/appSelectors';
import { setLoadedRoot } from '~/state/session/appSlice';
import { startWebSSOIfConditionsAreMet } from '~/state/session/signOn/hostedSignOnThunks';
import { canKeepTabState } from '~/state/session/signOn/ssoTabState';
import { isSignOutWaiting, watchSignOut } from '~/state/session/signOn/waitingSignOut';
import { finishLoadingInitialData } from '~/state/session/boot/loadingThunks';
import { leaveSession, logoutDashboard } from '~/state/session/logoutThunks';
import { isSignOutSettled } from '~/state/session/storage/signOutMark';
import './LogoutPage.css';

/** A page that is loaded anew keeps what was noted with its entry of the history. A visit has a new one. */
function isLoadedAnew(): boolean {
  // The old state must be read before it is replaced, since the answer depends on the mark of an
  // earlier load. A first visit finds no mark, returns false and leaves hasSignedOut behind;
  // loading the same entry again returns true. The spread keeps whatever else the entry holds, and
  // a null state spreads to nothing.
  const entry = window.history.state as { readonly hasSignedOut?: boolean } | null;
  window.history.replaceState({ ...entry, hasSignedOut: true }, '');
  return Boolean(entry?.hasSignedOut);
}

/**
 * However a parent came here in a browser, nobody is signed in on this page. On a phone only a link
 * from outside leads here, so the parent is asked.
 */
export function load(): AppThunk {
  return (dispatch, getState) => {
    // The early return matters: on a phone nothing below may run, because the parent has yet to
    // confirm the logout.
    if (!isBrowser()) {
      dispatch(goTo('/logout/modal/LogoutModal', true));
      return;
    }
    // Browsers load old tabs anew by themselves. By then the parent may have signed in in another.
    const isOver = isLoadedAnew() && isSignOutSettled() && !hasAuthTokens(getState());
    // The sign-out is skipped only if the page was loaded anew, the last sign-out is settled and
    // no tokens are held. If one of these fails, it runs again. isLoadedAnew has to stay first in
    // that chain: it also writes the mark, and a false operand before it would keep it from
    // running.
    if (!isOver) {
      // Neither call is awaited, so the page can show while they are still under way.
      void dispatch(leaveSession('LogoutPage'));
      void logoutDashboard();
    }
    // From here on the steps run in both cases, so a page that skipped the sign-out still reports
    // it and is still released from loading.
    pushDataLayerEvent(DATA_LAYER_EVENT.AccountLoggedOut, { accountLogged: false });
    dispatch(setLoadedRoot(false));
    dispatch(finishLoadingInitialData());
  };
}

/**
 * If the tab cannot keep its state, trying again would not help by itself, so the text asks for
 * cookies to be allowed.
 */
function describeFailure(): string {
  return canKeepTabState()
    ? translate("Something went wrong. Let's try that again")
    : translate(
        "Your browser isn't keeping you logged in. Allow cookies for this site and log in again.",
      );
}

/** Where the web lands when a session has ended. */
export function Page({ params: { license, error } }: PageProps) {
  const dispatch = useAppDispatch();
  const isLeaving = useSelector(isRedirectingToSSOLogin);
  // The waiting sign-out lives outside the Redux store, hence the separate subscription. While it
  // waits, its warning takes the place of the failure message, so the two alerts do not appear
  // together.
  const isWaiting = useSyncExternalStore(watchSignOut, isSignOutWaiting);
  useDocumentTitle(translate('Log in'));
  // Either route parameter can report the failure: an error of 'fail' is enough, whatever the
  // license says, and missing parameters count as no failure.
  const hasFailed = [license, error].includes('fail');
  // Signing in starts from the root path with an empty query, so nothing of this page's address is
  // carried along.
  const logIn = () =>
    void dispatch(startWebSSOIfConditionsAreMet({ pathname: '/', key: null, query: {} }));
  // This check has to stay below the hooks, which must run in the same order on each render.
  if (!isBrowser()) return null;

  return (
    <SingleCardLayout>
      <main className="par-logout">
        {isWaiting && (
          <div role="alert">
            <AlertBox type={AlertBoxType.warning} icon={IconType.exclamationCircle}>
              {translate(
                "Your logout is waiting for a connection. Leave this page open, and we'll finish it as soon as we can.",
              )}
            </AlertBox>
          </div>
        )}
        {hasFailed && !isWaiting && (
          <div role="alert">
            <AlertBox icon={IconType.exclamationCircle}>
              <strong>{describeFailure()}</strong>
            </AlertBox>
          </div>
        )}
        <div className="par-logout__box">
          <img className="par-logout__picture" src={rocketPicture} alt="" />
          <Text variant="title-1-semibold" color="neutral-500" renderAs="h1">
            {translate('Ready to start?')}
          </Text>
          <Text renderAs="p">{translate("Log in now to view your child's online activity!")}</Text>
          <Button
            size={ButtonSize.medium}
            block
            loading={isLeaving}
            disabled={isLeaving}
            className="par-logout__button"
            onClick={logIn}
          >
            {translate('Log in')}
          </Button>
        </div>
      </main>
    </SingleCardLayout>
  );
}
