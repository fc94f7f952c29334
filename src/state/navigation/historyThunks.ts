import type { AppThunk } from '~/state/core/rootState';
import type { RouteTarget } from './history';
import { navigate } from './navigate';

function replaceWith(src: RouteTarget) {
  return navigate()({ type: 'inner:replace', src });
}

/** Closes most pages and modals. Without an entry of its own to go back to, the app goes home. */
export function goBack(): AppThunk {
  return (dispatch, getState) => {
    // The last entry is the page itself.
    const hasEntries = getState().routing.historyKeys.length > 1;
    dispatch(hasEntries ? navigate()({ type: 'inner:back' }) : replaceWith('/'));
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
    dispatch(replaceWith('/'));
    if (pathname !== '/') dispatch(navigate()({ type: 'inner', src: { pathname, query } }));
  };
}

/** Opens a path on top of the page before this one, as a modal that outlives its page. */
export function replaceFromLastLocation(path: string): AppThunk {
  return (dispatch, getState) => {
    const suffix = path.startsWith('/') ? path : `/${path}`;
    const last = getState().routing.lastLocationPathname ?? '/';
    dispatch(replaceWith(last === '/' ? suffix : `${last}${suffix}`));
  };
}

function isPathInApp(path: unknown): path is string {
  return typeof path === 'string' && /^\/(?![/\\])/.test(path);
}

/** An address may say where closing leads; only to a page of the app. */
export function closeWithRedirect(fallback?: string): AppThunk {
  return (dispatch, getState) => {
    const wanted = getState().routing.locationBeforeTransitions?.query['closeRedirection'];
    const target = isPathInApp(wanted) ? wanted : fallback;
    dispatch(target ? replaceWith(target) : goBack());
  };
}

export function navigateToEmbeddedError({ reason }: { reason: string }): AppThunk {
  return (dispatch) =>
    void dispatch(replaceWith({ pathname: '/embedded/error', query: { reason } }));
}
