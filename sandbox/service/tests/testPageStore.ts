/*
 * Puts the app's own flows and routing on a store with a history in memory, so that tests can sign
 * in, boot and log out without rendering. `createTestBrowser` imports it anew on each load, after
 * the browser's globals are in place, and hands on what `openApp` returns.
 */
import type { Middleware } from '@reduxjs/toolkit';
import { createMemoryHistory } from 'history';
import { api } from '~/api/client';
import { firstFlows } from '~/app/firstFlows';
import { restFlows } from '~/state/restOfStore';
import { getAccount } from '~/state/account/accountSelectors';
import { createStoreWithFlows } from '~/state/core/testStore';
import { bindHistoryToStore, createRouterMiddleware } from '~/state/navigation/history';
import { bootAfterLogin } from '~/state/session/boot/bootThunks';
import { logout } from '~/state/session/logoutThunks';
import { loginWithPassword } from '~/state/session/signOn/passwordLoginThunks';
import { persistedKeysMiddleware } from '~/state/session/storage/persistedKeysSlice';
import { enterRoot } from '~/state/session/boot/rootEntryThunks';

/** The app without its screens, at a route. */
export function openApp(route: string) {
  const history = createMemoryHistory({ initialEntries: [route] });
  const middleware: Middleware[] = [createRouterMiddleware(history), persistedKeysMiddleware];
  const store = createStoreWithFlows([...firstFlows, ...restFlows], middleware);
  // Done once the store exists; the middleware above already needs the history, which is why that
  // is made first.
  bindHistoryToStore(history, store);
  return {
    api,
    store,
    getState: store.getState,
    boot: () => store.dispatch(enterRoot()),
    // Goes straight to the boot that follows a login, without the entry checks of `boot`.
    bootAgain: () => store.dispatch(bootAfterLogin()),
    logIn: (email: string, password: string) => store.dispatch(loginWithPassword(email, password)),
    logout: () => store.dispatch(logout()),
    getParentName: () => getAccount(store.getState()).name,
    // The query is part of the answer, so `/devices?tab=all` can be compared as one text.
    getPath: () => history.location.pathname + history.location.search,
  };
}
