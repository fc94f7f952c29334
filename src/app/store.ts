import type { UnknownAction } from '@reduxjs/toolkit';
import { createEpicMiddleware } from 'redux-observable';
import type { Observable } from 'rxjs';
import { api } from '~/api/client';
import { tenant } from '~/config/tenant';
import { actionTrailMiddleware } from '~/observers/crashReports/actionTrail';
import { format, page, trackPageLoaded } from '~/observers/track';
import { createAppStore } from '~/state/core/createAppStore';
import type { EpicDependencies } from '~/state/core/flow';
import type { RootState } from '~/state/core/rootState';
import {
  bindHistoryToStore,
  createBaseHistory,
  createRouterMiddleware,
} from '~/state/navigation/history';
import { addScrollRestoration } from '~/state/navigation/scrollHistory';
import { appLockGuardMiddleware } from '~/state/session/lock/appLockGuard';
import { createLastInteractionMiddleware } from '~/state/session/lock/lastInteraction';
import { persistedKeysMiddleware } from '~/state/session/storage/persistedKeysSlice';
import { rootFlow } from './rootFlow';
import { toastMiddleware } from './toastMiddleware';

export const baseHistory = createBaseHistory();

const flowMiddleware = createEpicMiddleware<unknown, unknown, RootState, EpicDependencies>({
  dependencies: { api, analytics: { format, page, trackPageLoaded } },
});

export const store = createAppStore({
  hasDevTools: tenant.verbose,
  middleware: [
    createRouterMiddleware(baseHistory),
    createLastInteractionMiddleware(),
    appLockGuardMiddleware,
    flowMiddleware,
    // What stands below the flows is done before they hear of an action.
    toastMiddleware,
    persistedKeysMiddleware,
    actionTrailMiddleware,
  ],
});

export const history = addScrollRestoration(bindHistoryToStore(baseHistory, store), store);

// Started last: no flow answers the location that the app opens with.
flowMiddleware.run((action$, state$, dependencies) =>
  rootFlow(action$ as Observable<UnknownAction>, state$, dependencies),
);
