import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import { caseReducersOf } from '~/state/core/caseReducers';
import { routerLocationChanged } from './history';
import type { RouterLocation } from './history';

export type HistoryEntry = Pick<RouterLocation, 'key' | 'pathname' | 'action'>;

/** A place to come back to after signing in or unlocking. */
export type RedirectLocation = Pick<RouterLocation, 'pathname'> & Partial<RouterLocation>;

export type RouteParams = Readonly<Partial<Record<string, string>>>;

export interface RoutingState {
  readonly locationBeforeTransitions: RouterLocation | null;
  /** The pathname before the current one. */
  readonly lastLocationPathname: string | null;
  readonly historyKeys: readonly string[];
  /** The app's own entries in the history, the oldest first. */
  readonly history: readonly HistoryEntry[];
  readonly routeParams: RouteParams;
  readonly loginRedirectLocation: RedirectLocation | null;
}

export const setRouteParams = createAction<RouteParams>('SET_ROUTE_PARAMS');
export const setLoginRedirectLocation = createAction<RedirectLocation | null>(
  'SET_LOGIN_REDIRECT_LOCATION',
);

export function clearLoginRedirectLocation() {
  return setLoginRedirectLocation(null);
}

const defaultState: RoutingState = {
  locationBeforeTransitions: null,
  lastLocationPathname: null,
  historyKeys: [],
  history: [],
  routeParams: {},
  loginRedirectLocation: null,
};
const { keepIn } = caseReducersOf<RoutingState>();

function followHistory(
  entries: readonly HistoryEntry[],
  { key, pathname, action }: RouterLocation,
): readonly HistoryEntry[] {
  const entry: HistoryEntry = { key, pathname, action };
  if (action === 'REPLACE') return [...entries.slice(0, -1), entry];
  const known = action === 'POP' ? entries.findIndex((earlier) => earlier.key === key) : -1;
  return known < 0 ? [...entries, entry] : entries.slice(0, known + 1);
}

export const routingReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(routerLocationChanged, (state, { payload }) => {
      const left = state.locationBeforeTransitions?.pathname;
      const history = followHistory(state.history, payload);
      return {
        ...state,
        locationBeforeTransitions: payload,
        lastLocationPathname:
          left !== undefined && left !== payload.pathname ? left : state.lastLocationPathname,
        history,
        historyKeys: history.map(({ key }) => key),
      };
    })
    .addCase(setRouteParams, keepIn('routeParams'))
    .addCase(setLoginRedirectLocation, keepIn('loginRedirectLocation'));
});
