import type { Middleware, UnknownAction } from '@reduxjs/toolkit';
import { createEpicMiddleware } from 'redux-observable';
import type { Observable } from 'rxjs';
import { api } from '~/api/client';
import { installTestService, json } from '~/api/testService';
import { format, page, trackPageLoaded } from '~/observers/track';
import { createAppStore } from './createAppStore';
import { combineFlows, type EpicDependencies, type Flow } from './flow';
import type { AppStore } from './growingStore';
import type { RootState } from './rootState';

type Answer = object | null | (() => Response | Promise<Response>);

/** A store in which these flows run, for tests. */
export function createStoreWithFlows(
  flows: readonly Flow[],
  outerMiddleware: readonly Middleware[] = [],
): AppStore {
  const flowMiddleware = createEpicMiddleware<unknown, unknown, RootState, EpicDependencies>({
    dependencies: { api, analytics: { format, page, trackPageLoaded } },
  });
  const store = createAppStore({ middleware: [...outerMiddleware, flowMiddleware] });
  const run = combineFlows(...flows);
  flowMiddleware.run((action$, state$, dependencies) =>
    run(action$ as Observable<UnknownAction>, state$, dependencies),
  );
  return store;
}

/**
 * A store whose service answers by method and path, as in "GET v1/accounts/me", for tests. What is
 * not listed is refused with a 500. Gives what was asked, in the same form and with the body.
 */
export function createTestStore(
  answers: Readonly<Record<string, Answer>> = {},
  flows: readonly Flow[] = [],
) {
  const asked: { call: string; body: unknown }[] = [];

  installTestService(({ method, url, body }) => {
    const path = url.replace(`${api.getBaseUrl()}/`, '').replace(/\?.*$/, '');
    const call = `${method} ${path}`;
    asked.push({ call, body: body === undefined ? undefined : JSON.parse(body) });
    const answer = answers[call];
    if (answer === undefined) return json({ error: `no answer to ${call}` }, 500);
    return typeof answer === 'function' ? answer() : json(answer);
  });
  api.clearCache();
  api.resetRequestTransformers();
  api.setAccountId(7);
  api.setAccountUid('own');
  api.setGlobals({
    tokens: { accessToken: 'access', refreshToken: 'refresh' },
    clientCredentials: { client_id: 'id', client_secret: 'secret' },
  });
  return {
    store: createStoreWithFlows(flows),
    asked,
    callsMade: () => asked.map(({ call }) => call),
  };
}
