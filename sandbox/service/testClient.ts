/*
 * Builds a client that hands `Request` objects straight to a service of its own, without a
 * network. The clock is set first, then the family is reset and the parent signed in, since the
 * token's life is counted from that clock. The token stays in the closure and goes along with each
 * later call. `ask` and the short methods throw on a refusal, so a test that expects one uses
 * `send`.
 */
import type { TokenPayload } from '~/api/payloads/tokens';
import { tenant } from '~/config/tenant';
import { DEMO_PARENT, FAMILY_ACCOUNT } from './family/makeAccount';
import { createSandboxService } from './service';

/**
 * The API's first version names the account by number, the second by uid.
 */
const ACCOUNT_PATHS: Readonly<Record<string, string | number>> = {
  v1: FAMILY_ACCOUNT.id,
  v2: FAMILY_ACCOUNT.uid,
};

/** A signed-in parent of a service of their own. `~` in a path stands for the account. */
export async function createTestClient(now: string, { isDemo = false } = {}) {
  const service = createSandboxService({ isDemo });
  let token = '';

  async function send(method: string, path: string, body?: unknown): Promise<Response> {
    const version = path.split('/')[0] ?? '';
    // `v2/~/places` becomes `v2/accounts/`, the uid and `/places`. Just the first `~` is replaced.
    const address = path.replace('~', `accounts/${ACCOUNT_PATHS[version]}`);
    return service.handle(
      new Request(`http://sandbox.test/${address}`, {
        method,
        headers: { Authorization: `Bearer ${token}` },
        body: typeof body === 'object' ? JSON.stringify(body) : (body as string | undefined),
      }),
    );
  }

  async function ask<T>(method: string, path: string, body?: unknown): Promise<T> {
    const answer = await send(method, path, body);
    if (!answer.ok) throw new Error(`${method} ${path}: ${answer.status} ${await answer.text()}`);
    // A 204 has no body, and `json()` would throw on it.
    return answer.status === 204 ? (null as T) : ((await answer.json()) as T);
  }

  const setClock = (time: string) => ask('POST', 'sandbox/clock', { now: time });
  await setClock(now);
  // The empty body leaves the choice to the route, which takes `family`.
  await ask('POST', 'sandbox/reset', {});

  /** Also needed after a leap in time: tokens grow old by the same clock. */
  async function signIn(): Promise<void> {
    const { client_id, client_secret } = tenant.tenant.mobile.server;
    const form = new URLSearchParams({
      grant_type: 'password',
      username: DEMO_PARENT.email,
      password: DEMO_PARENT.password,
      client_id,
      client_secret,
    });
    const answer = await ask<TokenPayload>('POST', 'v1/oauth2/access_token', form.toString());
    token = answer.access_token;
  }
  await signIn();

  return {
    send,
    signIn,
    setClock,
    get: <T>(path: string) => ask<T>('GET', path),
    post: <T>(path: string, body?: object) => ask<T>('POST', path, body),
    put: <T>(path: string, body: object) => ask<T>('PUT', path, body),
    patch: <T>(path: string, body: object) => ask<T>('PATCH', path, body),
    remove: (path: string) => ask<null>('DELETE', path),
  };
}
