/*
 * Stops two kinds of actions while the app is locked: router moves to a path other than the lock
 * screen, and the opening of a drawer. A stopped location is kept as the login redirect, a stopped
 * drawer is not kept.
 */
import { isAnyOf, type Middleware } from '@reduxjs/toolkit';
import { BASE_ROUTE } from '~/config/screens/paths';
import type { RootState } from '~/state/core/rootState';
import { openDrawer, openDrawerFromDeepLink } from '~/state/navigation/drawerSlice';
import { routerLocationChanged } from '~/state/navigation/history';
import { setLoginRedirectLocation } from '~/state/navigation/routingSlice';
import { isAppLocked } from '~/state/session/appSelectors';

const opensDrawer = isAnyOf(openDrawer, openDrawerFromDeepLink);

/** Keeps a locked app on its lock screen, and remembers where the parent was going. */
export const appLockGuardMiddleware: Middleware<object, RootState> =
  (store) => (next) => (action) => {
    const isLeaving =
      routerLocationChanged.match(action) && action.payload.pathname !== BASE_ROUTE.lockScreen;
    if (!(isLeaving || opensDrawer(action)) || !isAppLocked(store.getState())) return next(action);
    // This passes through the guard again, but is neither a move nor a drawer, so it goes on.
    if (isLeaving) store.dispatch(setLoginRedirectLocation(action.payload));
    return undefined;
  };
