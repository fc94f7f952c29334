import type { ComponentType } from 'react';
import { reportError } from '~/platform/report';
import type { AppStore } from '~/state/core/growingStore';
import { replaceRoute } from '~/state/navigation/history';
import { getPathnameWithoutModal } from '~/state/navigation/routingSelectors';
import type { RouteParams } from '~/state/navigation/routingSlice';
import type { AppHistory } from '~/state/navigation/scrollHistory';
import { hasAuthTokens, isAppLocked, isRootLoaded } from '~/state/session/appSelectors';
import { finishLoadingInitialData } from '~/state/session/boot/loadingThunks';
import { enterRoot } from '~/state/session/boot/rootEntryThunks';
import { loadPart } from './loadPart';
import { createPageFocus } from './pageFocus';
import { createRouteMatcher, type RouteMatch } from './matchRoute';
import type { PageLoads } from './pageLoads';
import { createHookRunner } from './runHooks';
import type { LayoutProps, PageEntry, PageModule, PageProps, RouteNode } from './routeTypes';

/** So long a tap may seem to do nothing, while the next page's script is on its way. */
const PATIENCE_MS = 300;

interface Surroundings {
  readonly Layout?: ComponentType<LayoutProps> | undefined;
  /** Whether the page is one of those with the family's data around it. */
  readonly isSignedIn: boolean;
}

/** What stands on the screen: nothing yet, a page, what is to come, or that it could not be shown. */
export type Shown =
  | { readonly kind: 'nothing' }
  | ({ readonly kind: 'waiting' } & Pick<Surroundings, 'Layout'>)
  | ({ readonly kind: 'failure' } & Surroundings)
  | ({
      readonly kind: 'page';
      readonly name: string;
      readonly params: RouteParams;
      readonly Page: ComponentType<PageProps>;
      readonly loads: PageLoads;
    } & Surroundings);

export interface RouteController {
  readonly getShown: () => Shown;
  readonly subscribe: (listener: () => void) => () => void;
  readonly retry: () => void;
}

/**
 * A page that has come is there at once from then on: a busy phone can take long over an import, even
 * with nothing left to fetch, and the page would give way to what stands in for it.
 */
function createPageLoader() {
  const pages = new Map<string, Promise<PageModule>>();
  // After a reload the missing page is the first, so a file that is gone for good reloads once.
  let hasLoadedOne = false;
  return (page: PageEntry): Promise<PageModule> => {
    const loading = pages.get(page.name) ?? loadPart(page.import, hasLoadedOne);
    pages.set(page.name, loading);
    loading.then(
      () => (hasLoadedOne = true),
      () => pages.delete(page.name),
    );
    return loading;
  };
}

/** Follows the store's location: boots, runs the hooks of the address and fetches its page. */
export function createRouteController(
  routes: readonly RouteNode[],
  history: AppHistory,
  store: AppStore,
): RouteController {
  const findRoute = createRouteMatcher(routes);
  const runHooks = createHookRunner(store);
  const focusNewPage = createPageFocus();
  const loadPage = createPageLoader();
  const listeners = new Set<() => void>();
  let shown: Shown = { kind: 'nothing' };
  let latest: RouteMatch | undefined;

  function show(next: Shown): void {
    shown = next;
    for (const listener of listeners) listener();
  }

  function getSurroundings({ needsBoot, layout: Layout }: RouteMatch): Surroundings {
    const state = store.getState();
    return { Layout, isSignedIn: needsBoot && isRootLoaded(state) && hasAuthTokens(state) };
  }

  // The page before stays on the screen until the next one is there, or takes too long.
  async function open(match: RouteMatch): Promise<void> {
    const { page, needsBoot, params } = match;
    if (!page) return;
    const loading = loadPage(page);
    // Not so when the app locks: that page could be read and used meanwhile.
    const isThere = shown.kind === 'page' && shown.name === page.name;
    if (!isThere && isAppLocked(store.getState())) show({ kind: 'nothing' });
    try {
      if (needsBoot) await store.dispatch(enterRoot());
      if (latest !== match) return;
      const loads = runHooks(match);
      const patience = setTimeout(() => {
        const { Layout, isSignedIn } = getSurroundings(match);
        if (latest === match && isSignedIn) show({ kind: 'waiting', Layout });
      }, PATIENCE_MS);
      const { Page } = await loading.finally(() => clearTimeout(patience));
      if (latest !== match) return;
      show({ kind: 'page', name: page.name, params, Page, loads, ...getSurroundings(match) });
      history.restoreScroll();
      focusNewPage(getPathnameWithoutModal(store.getState()));
    } catch (error) {
      reportError(error, { extra: { page: page.name } });
      if (latest !== match) return;
      // Without a boot, it is the page that ends the first spinner.
      if (!needsBoot) store.dispatch(finishLoadingInitialData());
      show({ kind: 'failure', ...getSurroundings(match) });
    }
  }

  function follow(): void {
    const match = findRoute(history.getLocation()?.pathname ?? '/');
    latest = match;
    if (!match || match.redirectTo) store.dispatch(replaceRoute(match?.redirectTo ?? '/'));
    else void open(match);
  }

  history.listen(follow);
  follow();

  return {
    getShown: () => shown,
    subscribe: (listener) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    retry: () => {
      show({ kind: 'nothing' });
      follow();
    },
  };
}
