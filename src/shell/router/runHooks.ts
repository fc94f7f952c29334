import { trackGaScreenNavigation, trackGaTiming } from '~/observers/webAnalytics';
import { reportError } from '~/platform/report';
import type { AppStore } from '~/state/core/createAppStore';
import { getLocationPathname } from '~/state/navigation/routingSelectors';
import { setRouteParams, type RouteParams } from '~/state/navigation/routingSlice';
import { hasAuthTokens } from '~/state/session/appSelectors';
import type { RouteMatch } from './matchRoute';
import type { RouteHook } from './routeTypes';

interface Step {
  readonly key: string;
  readonly hook: RouteHook;
}

function listSteps({ steps, params }: RouteMatch): Step[] {
  return steps.map(({ hook, names }) => {
    const values = names.map((name) => `${name}=${params[name] ?? ''}`);
    return { key: [hook.kind, hook.page.name, ...values].join('|'), hook };
  });
}

/**
 * Loads and redirects for each new address. What ran for the address before stays as it is, so a
 * modal that opens over a page, or a page within a child's section, loads only what is new.
 */
export function createHookRunner({ dispatch, getState }: Pick<AppStore, 'dispatch' | 'getState'>) {
  let known = new Map<string, Promise<unknown>>();

  async function run({ kind, page }: RouteHook, params: RouteParams): Promise<unknown> {
    try {
      const hooks = await page.import();
      const thunk = hooks[kind]?.(params);
      if (thunk) await dispatch(thunk);
      return undefined;
    } catch (error) {
      // The page shows what it lacks; a hook that waits for this one goes on.
      reportError(error, { extra: { page: page.name, hook: kind }, level: 'info' });
      return error;
    }
  }

  async function runLoad(hook: RouteHook, params: RouteParams): Promise<void> {
    const startTime = performance.now();
    const trackOutcome = trackGaScreenNavigation(getLocationPathname(getState()));
    trackOutcome(await run(hook, params));
    const duration = Math.round(performance.now() - startTime);
    trackGaTiming('navigation', getLocationPathname(getState()), duration, hook.page.name);
  }

  return (match: RouteMatch): void => {
    const isSignedIn = hasAuthTokens(getState());
    const steps = listSteps(match).filter(
      ({ hook }) => (isSignedIn || hook.isForced) && hook.isEnabled?.() !== false,
    );
    dispatch(setRouteParams(match.params));

    const next = new Map<string, Promise<unknown>>();
    let loads: Promise<unknown> = Promise.resolve();
    for (const { key, hook } of steps.filter((step) => step.hook.kind === 'load')) {
      const outer = loads;
      loads = next.get(key) ?? known.get(key) ?? outer.then(() => runLoad(hook, match.params));
      next.set(key, loads);
    }
    for (const { key, hook } of steps.filter((step) => step.hook.kind === 'redirect')) {
      next.set(key, known.get(key) ?? loads.then(() => run(hook, match.params)));
    }
    known = next;
  };
}
