/*
 * Drives the route controller with a real store and an in-memory history, and checks what it shows
 * when imports come late, hang or fail. Each test supplies its own import functions and thereby
 * decides when a page arrives.
 */
import { createMemoryHistory } from 'history';
import { expect, it, vi } from 'vitest';
import { createAppStore } from '~/state/core/createAppStore';
import { bindHistoryToStore, createRouterMiddleware, pushRoute } from '~/state/navigation/history';
import { addScrollRestoration } from '~/state/navigation/scrollHistory';
import { isLoadingInitialData } from '~/state/session/appSelectors';
import { createRouteController } from './routeController';
import type { PageModule, RouteNode } from './routeTypes';

function open(routes: readonly RouteNode[], address: string) {
  vi.stubGlobal('appShell', { platformId: 'android', plugins: {}, isReady: true });
  // The callback is never run, so moving the focus to a new page stays out of these tests.
  vi.stubGlobal('requestAnimationFrame', () => 0);
  const base = createMemoryHistory({ initialEntries: [address] });
  const store = createAppStore({ middleware: [createRouterMiddleware(base)] });
  const history = addScrollRestoration(bindHistoryToStore(base, store), store);
  // The controller follows the address while it is being created, so the first page's import has
  // already begun when this returns.
  return { store, ...createRouteController(routes, history, store) };
}

it('a page that arrives after the parent went on does not take the place of the next', async () => {
  const arrivals = new Map<string, () => void>();
  const routes = ['slow', 'quick'].map((name): RouteNode => {
    const load = () =>
      new Promise<PageModule>((resolve) => arrivals.set(name, () => resolve({ Page: () => null })));
    return { path: `/${name}`, page: { name, import: load } };
  });
  const { store, getShown } = open(routes, '/slow');

  store.dispatch(pushRoute('/quick'));
  // The page that was left arrives last. By then the latest match is that of "/quick", so the
  // controller must drop it.
  for (const name of ['quick', 'slow']) {
    arrivals.get(name)?.();
    // A timer fires after the pending promise callbacks, which gives the controller time to show
    // the page.
    await new Promise((resolve) => setTimeout(resolve));
    expect(getShown()).toMatchObject({ kind: 'page', name: 'quick' });
  }
});

it('a page that is here opens for another child without waiting for its script', async () => {
  const load = vi.fn<() => Promise<PageModule>>(() => new Promise(() => {}));
  // Only the first import resolves. If "/2" imported again it would hang, and the parameters shown
  // would still be those of child "1".
  load.mockResolvedValueOnce({ Page: () => null });
  const routes = [{ path: '/:child', page: { name: 'child', import: load } }];
  const { store, getShown } = open(routes, '/1');
  for (const child of ['1', '2']) {
    store.dispatch(pushRoute(`/${child}`));
    await new Promise((resolve) => setTimeout(resolve));
    expect(getShown()).toMatchObject({ kind: 'page', params: { child } });
  }
});

it('no spinner covers "Try again" when the first page needs no session and doesn’t come', async () => {
  const page = { name: 'lock', import: () => Promise.reject(new Error('gone')) };
  const { store, getShown } = open([{ path: '/lock', page }], '/lock');
  await vi.waitFor(() => expect(getShown().kind).toBe('failure'));
  // The loading state has to end before the failure shows, so it can be checked as soon as the
  // failure is seen.
  expect(isLoadingInitialData(store.getState())).toBe(false);
});
