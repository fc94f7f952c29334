import type { UnknownAction } from '@reduxjs/toolkit';
import { createEpicMiddleware } from 'redux-observable';
import { type Observable, takeWhile } from 'rxjs';
import { api } from '~/api/client';
import { tenant } from '~/config/tenant';
import { actionTrailMiddleware } from '~/observers/crashReports/actionTrail';
import { format, page, trackPageLoaded } from '~/observers/track';
import {
  type EpicDependencies,
  type Flow,
  catchingUp,
  combineFlows,
  tapNoEmit,
} from '~/state/core/flow';
import { addSlices, createGrowingStore, onRestOfStore } from '~/state/core/growingStore';
import type { RootState } from '~/state/core/rootState';
import {
  bindHistoryToStore,
  createBaseHistory,
  createRouterMiddleware,
} from '~/state/navigation/history';
import { addScrollRestoration } from '~/state/navigation/scrollHistory';
import { appLockGuardMiddleware } from '~/state/session/lock/appLockGuard';
import { persistedKeysMiddleware } from '~/state/session/storage/persistedKeysSlice';
import { firstFlows } from './firstFlows';
import { toastMiddleware } from './toastMiddleware';

export const baseHistory = createBaseHistory();

const flowMiddleware = createEpicMiddleware<unknown, unknown, RootState, EpicDependencies>({
  dependencies: { api, analytics: { format, page, trackPageLoaded } },
});

export const store = createGrowingStore({
  hasDevTools: tenant.verbose,
  middleware: [
    createRouterMiddleware(baseHistory),
    appLockGuardMiddleware,
    flowMiddleware,
    // What stands below the flows is done before they hear of an action.
    toastMiddleware,
    persistedKeysMiddleware,
    actionTrailMiddleware,
  ],
});

export const history = addScrollRestoration(bindHistoryToStore(baseHistory, store), store);

function run(flow: Flow): void {
  flowMiddleware.run((action$, state$, dependencies) =>
    flow(action$ as Observable<UnknownAction>, state$, dependencies),
  );
}

/** What happens before the rest of the store is there. */
let missed: UnknownAction[] | undefined = [];
const rememberMissed: Flow = (action$) =>
  action$.pipe(
    takeWhile(() => missed !== undefined),
    tapNoEmit((action) => missed?.push(action)),
  );

// Started last: no flow answers the location that the app opens with.
run(combineFlows(...firstFlows, rememberMissed));

onRestOfStore(({ reducers, flows }) => {
  const before = missed ?? [];
  missed = undefined;
  addSlices(store, reducers, before);
  run(catchingUp(combineFlows(...flows), before));
});
