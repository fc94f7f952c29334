import { createMemoryHistory } from 'history';
import { expect, it, vi } from 'vitest';
import { createAppStore } from '~/state/core/createAppStore';
import { bindHistoryToStore, createRouterMiddleware, pushRoute } from '~/state/navigation/history';
import { addScrollRestoration } from '~/state/navigation/scrollHistory';
import { createRouteController } from './routeController';
import type { PageModule, RouteNode } from './routeTypes';

it('a page that arrives after the parent went on does not take the place of the next', async () => {
  vi.stubGlobal('appShell', { platformId: 'android', plugins: {}, isReady: true });
  const arrivals = new Map<string, () => void>();
  const routes = ['slow', 'quick'].map((name): RouteNode => {
    const load = () =>
      new Promise<PageModule>((resolve) => arrivals.set(name, () => resolve({ Page: () => null })));
    return { path: `/${name}`, page: { name, import: load } };
  });
  const base = createMemoryHistory({ initialEntries: ['/slow'] });
  const store = createAppStore({ middleware: [createRouterMiddleware(base)] });
  const history = addScrollRestoration(bindHistoryToStore(base, store), store);
  const { getShown } = createRouteController(routes, history, store);

  store.dispatch(pushRoute('/quick'));
  for (const name of ['quick', 'slow']) {
    arrivals.get(name)?.();
    await new Promise((resolve) => setTimeout(resolve));
    expect(getShown()).toMatchObject({ kind: 'page', name: 'quick' });
  }
});
