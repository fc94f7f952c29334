import { vi } from 'vitest';

export interface SentRequest {
  readonly method: string;
  readonly url: string;
  readonly headers: Readonly<Record<string, string>>;
  readonly body: string | undefined;
  readonly credentials: RequestCredentials | undefined;
  readonly cache: RequestCache | undefined;
}

type Answer = Response | Promise<Response>;

export const BASE_URL = 'https://service.test';

export function json(body: unknown, status = 200): Response {
  return Response.json(body, { status });
}

/** Puts a service in the network's place, for tests. Gives the list of what it was asked. */
export function installTestService(answer: (request: SentRequest) => Answer): SentRequest[] {
  const requests: SentRequest[] = [];

  vi.stubGlobal('fetch', async (url: string, init: RequestInit = {}) => {
    const request: SentRequest = {
      method: init.method ?? 'GET',
      url,
      headers: Object.fromEntries(new Headers(init.headers)),
      body: init.body as string | undefined,
      credentials: init.credentials,
      cache: init.cache,
    };
    requests.push(request);
    const aborted = new Promise<never>((_, reject) => {
      init.signal?.addEventListener('abort', () => reject(init.signal?.reason));
    });
    const response = await Promise.race([answer(request), aborted]);
    // A response made by hand knows no address.
    return Object.defineProperty(response, 'url', { value: url });
  });
  return requests;
}
