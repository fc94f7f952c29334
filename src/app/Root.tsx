/*
 * Draws the app under one redux store: the router with its pages, a start screen while nothing is
 * shown, and the support chat. The same route controller goes to the router and to the start
 * screen, which listens to it to learn whether a page is there. Parts of the page get the
 * history's function for scroll elements through a context. The chat's code stays out of the first
 * load.
 */
import { useEffect, useSyncExternalStore } from 'react';
import { Provider, useSelector } from 'react-redux';
import { StartingHome } from '~/features/family/home/StartingHome';
import { reportError } from '~/platform/report';
import { useLoaded } from '~/shell/hosts/useLoaded';
import { FailedPage } from '~/shell/layouts/standIns/FailedPage';
import { StartingPage } from '~/shell/layouts/standIns/StartingPage';
import { ScrollElementsContext } from '~/shell/scroll/scrollElements';
import { focusStart } from '~/shell/router/pageFocus';
import { Router } from '~/shell/router/Router';
import type { RouteController } from '~/shell/router/routeController';
import { GlobalSpinner } from '~/shell/widgets/loading/GlobalSpinner';
import { isSupportChatReady } from '~/state/account/support/supportChatSelectors';
import type { AppStore } from '~/state/core/growingStore';
import type { AppHistory } from '~/state/navigation/scrollHistory';
import { getAppLocale } from '~/state/session/appSelectors';
import { AwaitedPage } from './AwaitedPage';

interface RootProps {
  readonly store: AppStore;
  readonly controller: RouteController;
  readonly history: AppHistory;
}

function App({ controller }: Pick<RootProps, 'controller'>) {
  // Every text is translated as it is drawn, so another language draws the app anew.
  const locale = useSelector(getAppLocale);
  useEffect(() => {
    // Without a language there are no old texts to leave. Otherwise the cleanup runs when the
    // locale changes, and waits a frame so that the router made anew by its key is drawn before
    // the focus moves.
    if (!locale) return undefined;
    // What had the focus goes with the texts of the language before.
    return () => void requestAnimationFrame(focusStart);
  }, [locale]);
  return (
    <Router
      key={locale}
      controller={controller}
      renderFailure={(onRetry, isSignedIn) => (
        <FailedPage hasNavigation={isSignedIn} onRetry={onRetry} />
      )}
      waitingPage={<AwaitedPage />}
    />
  );
}

async function loadSupportChat() {
  return (await import('~/shell/chrome/SupportChatWidget')).SupportChatWidget;
}

function SupportChat() {
  const isReady = useSelector(isSupportChatReady);
  // Until the chat is ready there is no loader, so nothing is fetched and nothing drawn.
  const { value: Widget } = useLoaded(isReady ? loadSupportChat : undefined, reportError);
  return Widget ? <Widget /> : null;
}

function Start({ controller }: Pick<RootProps, 'controller'>) {
  // The snapshot is a boolean, so going from one shown page to another doesn't redraw this. The
  // controller's subscribe is passed without its object and must work that way.
  const isScreenEmpty = useSyncExternalStore(
    controller.subscribe,
    () => controller.getShown().kind === 'nothing',
  );
  return (
    <GlobalSpinner
      isScreenEmpty={isScreenEmpty}
      startingPage={<StartingPage home={<StartingHome />} otherPage={<AwaitedPage />} />}
    />
  );
}

export function Root({ store, controller, history }: RootProps) {
  return (
    <Provider store={store}>
      <ScrollElementsContext value={history.registerScrollElement}>
        <App controller={controller} />
        <Start controller={controller} />
        <SupportChat />
      </ScrollElementsContext>
    </Provider>
  );
}
