import type { AppThunk } from '~/state/core/rootState';
import type { RouterLocation } from './history';
import { goTo, navigate } from './navigate';

let leftLocation: RouterLocation | null = null;

/** Closes most pages and modals. Without another page to go back to, the app goes home. */
export function goBack(): AppThunk {
  return (dispatch, getState) => {
    const { locationBeforeTransitions: location, history } = getState().routing;
    // The browser takes a moment: the second press of a double one means the same step.
    if (location && location === leftLocation) return;
    leftLocation = location;
    // A modal that was replaced by its page has left the page twice.
    const current = history.at(-1)?.pathname;
    const before = history.findLastIndex(({ pathname }) => pathname !== current);
    dispatch(before < 0 ? goTo('/', true) : goBy(before + 1 - history.length));
  };
}

export function goBy(entries: number): AppThunk {
  return (dispatch) => void dispatch(navigate()({ type: 'inner:go', src: entries }));
}

interface Target {
  readonly pathname: string;
  readonly query?: Readonly<Record<string, unknown>>;
}

/** Going back from the location then leads to the family's home. */
export function resetHistoryTo({ pathname, query = {} }: Target): AppThunk {
  return (dispatch) => {
    dispatch(goTo('/', true));
    if (pathname !== '/') dispatch(goTo({ pathname, query }));
  };
}

export function isPathInApp(path: unknown): path is string {
  return typeof path === 'string' && /^\/(?![/\\])/.test(path);
}

/** An address may say where closing leads; only to a page of the app. */
export function closeWithRedirect(fallback?: string): AppThunk {
  return (dispatch, getState) => {
    const { locationBeforeTransitions: location, history } = getState().routing;
    const wanted = location?.query['closeRedirection'];
    const target = isPathInApp(wanted) ? wanted : fallback;
    // The page below isn't opened a second time: a press of Back would then do nothing.
    const isBelow = target === history.at(-2)?.pathname;
    dispatch(target && !isBelow ? goTo(target, true) : goBack());
  };
}

export function navigateToEmbeddedError({ reason }: { reason: string }): AppThunk {
  return (dispatch) =>
    void dispatch(goTo({ pathname: '/embedded/error', query: { reason } }, true));
}
