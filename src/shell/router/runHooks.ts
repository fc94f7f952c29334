import { trackGaScreenNavigation, trackGaTiming } from '~/observers/webAnalytics';
import { reportError } from '~/platform/report';
import type { AppStore } from '~/state/core/growingStore';
import { getLocationPathname } from '~/state/navigation/routingSelectors';
import { setRouteParams, type RouteParams } from '~/state/navigation/routingSlice';
import { hasAuthTokens } from '~/state/session/appSelectors';
import { loadPart } from './loadPart';
import type { RouteMatch } from './matchRoute';
import type { PageLoads } from './pageLoads';
import type { RouteHook } from './routeTypes';

interface Step {
  readonly key: string;
  readonly hook: RouteHook;
}

interface Run {
  /** What ran first, and brought what this hook needs. */
  readonly before: Run | undefined;
  /** Also comes when the hook fails, so that what waits for it goes on. */
  readonly end: Promise<void>;
  isBroken: boolean;
}

function hasFailed(run: Run): boolean {
  return run.isBroken || (run.before !== undefined && hasFailed(run.before));
}

function listSteps({ steps, params }: RouteMatch): Step[] {
  return steps.map(({ hook, names }) => {
    const values = names.map((name) => `${name}=${params[name] ?? ''}`);
    return { key: [hook.kind, hook.page.name, ...values].join('|'), hook };
  });
}

/**
 * Loads and redirects for each new address. What ran for the address before stays as it is, so a
 * modal that opens over a page, or a page within a child's section, loads only what is new. What
 * failed runs again, and so does all that ran after it: it had to do without.
 */
export function createHookRunner({ dispatch, getState }: Pick<AppStore, 'dispatch' | 'getState'>) {
  const listeners = new Set<() => void>();
  let known: ReadonlyMap<string, Run> = new Map();
  let isRetried = false;

  function tellListeners(): void {
    for (const listener of listeners) listener();
  }

  async function perform(
    { kind, page }: RouteHook,
    params: RouteParams,
    isWanted = () => true,
  ): Promise<unknown> {
    try {
      const hooks = await (isRetried ? loadPart(page.import, true) : page.import());
      if (!isWanted()) return undefined;
      const thunk = hooks[kind]?.(params);
      if (thunk) await dispatch(thunk);
      return undefined;
    } catch (error) {
      reportError(error, { extra: { page: page.name, hook: kind }, level: 'info' });
      return error;
    }
  }

  async function performLoad(hook: RouteHook, params: RouteParams): Promise<unknown> {
    const startTime = performance.now();
    const trackOutcome = trackGaScreenNavigation(getLocationPathname(getState()));
    const failure = await perform(hook, params);
    trackOutcome(failure);
    const duration = Math.round(performance.now() - startTime);
    trackGaTiming('navigation', getLocationPathname(getState()), duration, hook.page.name);
    return failure;
  }

  function start({ key, hook }: Step, params: RouteParams, before: Run | undefined): Run {
    // Who has gone on to another page is not called back from there.
    const isCurrent = () => known.get(key) === run;
    const end = (before?.end ?? Promise.resolve()).then(async () => {
      const ended =
        hook.kind === 'load' ? performLoad(hook, params) : perform(hook, params, isCurrent);
      run.isBroken = (await ended) !== undefined;
      if (run.isBroken) tellListeners();
    });
    const run: Run = { before, end, isBroken: false };
    return run;
  }

  function runSteps(match: RouteMatch): ReadonlyMap<string, Run> {
    const isSignedIn = hasAuthTokens(getState());
    const steps = listSteps(match).filter(
      ({ hook }) => (isSignedIn || hook.isForced) && hook.isEnabled?.() !== false,
    );
    dispatch(setRouteParams(match.params));

    const runs = new Map<string, Run>();
    const runStep = (step: Step, before: Run | undefined): Run => {
      const { key } = step;
      const earlier = runs.get(key) ?? known.get(key);
      const run = earlier && !hasFailed(earlier) ? earlier : start(step, match.params, before);
      runs.set(key, run);
      return run;
    };
    let lastLoad: Run | undefined;
    for (const step of steps) if (step.hook.kind === 'load') lastLoad = runStep(step, lastLoad);
    for (const step of steps) if (step.hook.kind === 'redirect') runStep(step, lastLoad);
    known = runs;
    return runs;
  }

  return (match: RouteMatch): PageLoads => {
    let runs = runSteps(match);
    return {
      subscribe: (listener) => {
        listeners.add(listener);
        return () => void listeners.delete(listener);
      },
      hasFailed: () => [...runs.values()].some(hasFailed),
      retry: () => {
        // Another address is on its way, and runs what it needs.
        if (runs !== known) return;
        isRetried = true;
        runs = runSteps(match);
        tellListeners();
      },
    };
  };
}
