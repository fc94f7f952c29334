import { api } from '~/api/client';
import { installTestService, json } from '~/api/testService';
import { createAppStore } from './createAppStore';

type Answer = object | null | (() => Response | Promise<Response>);

/**
 * A store whose service answers by method and path, as in "GET v1/accounts/me", for tests. What is
 * not listed is refused with a 500. Gives what was asked, in the same form and with the body.
 */
export function createTestStore(answers: Readonly<Record<string, Answer>> = {}) {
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
  return { store: createAppStore(), asked, callsMade: () => asked.map(({ call }) => call) };
}
