import { createAction } from '@reduxjs/toolkit';
import type { Middleware } from '@reduxjs/toolkit';
import { createHashHistory } from 'history';
import type { History, Location, To } from 'history';
import { parseQuery } from '~/config/launchQuery';
import { encodeForm } from '~/config/text/formEncoding';
import type { FormFields } from '~/config/text/formEncoding';
import type { RootState } from '~/state/core/rootState';

type RouterAction = 'PUSH' | 'POP' | 'REPLACE';
export type RouteQuery = Readonly<Record<string, string | null | readonly (string | null)[]>>;

export interface RouterLocation {
  readonly pathname: string;
  readonly search: string;
  readonly query: RouteQuery;
  /** Names the entry in the history. */
  readonly key: string;
  readonly action: RouterAction;
}

export type RouteTarget =
  | string
  | { readonly pathname: string; readonly query?: Readonly<Record<string, unknown>> };

// Requests to dispatch: the router's middleware performs them, and the new location follows.
export const pushRoute = createAction<RouteTarget>('ROUTER_PUSH');
export const replaceRoute = createAction<RouteTarget>('ROUTER_REPLACE');
export const goRoute = createAction<number>('ROUTER_GO');

export const routerLocationChanged = createAction<RouterLocation>('ROUTER_LOCATION_CHANGE');

export type BaseHistory = History;

/** The route stands after "#" in the page's address. */
export function createBaseHistory(): BaseHistory {
  return createHashHistory();
}

function toHistoryTarget(target: RouteTarget): To {
  const { pathname, query = {} } =
    typeof target === 'string' ? { pathname: target } : { ...target };
  const search = encodeForm(query as FormFields);
  const path = pathname.startsWith('/') ? pathname : `/${pathname}`;
  return search ? `${path}?${search}` : path;
}

function toRouterLocation({ pathname, search, key }: Location, action: string): RouterLocation {
  return { pathname, search, query: parseQuery(search), key, action: action as RouterAction };
}

export function createRouterMiddleware(history: BaseHistory): Middleware {
  return () => (next) => (action) => {
    if (pushRoute.match(action)) {
      const target = toHistoryTarget(action.payload);
      // As with a link: going where one is already adds no step to the way back.
      const isHere = history.createHref(target) === history.createHref(history.location);
      return isHere ? history.replace(target) : history.push(target);
    }
    if (replaceRoute.match(action)) return history.replace(toHistoryTarget(action.payload));
    if (goRoute.match(action)) return history.go(action.payload);
    return next(action);
  };
}

type LocationListener = (location: RouterLocation) => void;

/** What the router renders from: the location that the store holds, whatever the address says. */
export interface RouterHistory {
  readonly getLocation: () => RouterLocation | null;
  readonly listen: (listener: LocationListener) => () => void;
  readonly createHref: (target: RouteTarget) => string;
}

interface LocationStore {
  readonly getState: () => RootState;
  readonly subscribe: (listener: () => void) => () => void;
  readonly dispatch: (action: ReturnType<typeof routerLocationChanged>) => unknown;
}

type EntryLocation = Pick<Location, 'key' | 'pathname' | 'search'>;

/** The app's first entry may stand twice in the browser's history. */
export function isSameEntry(one: EntryLocation, other: EntryLocation): boolean {
  const isSamePlace = one.pathname === other.pathname && one.search === other.search;
  return isSamePlace && one.key === other.key;
}

/** Keeps the store's location in step with the history. A change held back there never shows. */
export function bindHistoryToStore(history: BaseHistory, store: LocationStore): RouterHistory {
  const getLocation = () => store.getState().routing.locationBeforeTransitions;

  history.listen(({ location, action }) => {
    const known = getLocation();
    if (action === 'POP' && known && isSameEntry(location, known)) return;
    store.dispatch(routerLocationChanged(toRouterLocation(location, action)));
  });
  if (!getLocation()) {
    store.dispatch(routerLocationChanged(toRouterLocation(history.location, history.action)));
  }

  return {
    getLocation,
    listen: (listener) => {
      let known = getLocation();
      return store.subscribe(() => {
        const location = getLocation();
        if (location === known) return;
        known = location;
        if (location) listener(location);
      });
    },
    createHref: (target) => history.createHref(toHistoryTarget(target)),
  };
}
