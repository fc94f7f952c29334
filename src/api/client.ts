import { tenant } from '~/config/tenant';
import { encodeForm, encodeStrictly, type FormFields } from '~/config/text/formEncoding';
import { ApiCache, type CachedEndpoints } from './cache';
import { createEndpointFactory, type EndpointRequest, type RequestTransformer } from './endpoint';
import { createAccountEndpoints } from './endpoints/account';
import { createActivityEndpoints } from './endpoints/activity';
import { createAlertEndpoints } from './endpoints/alerts';
import { createDeviceEndpoints } from './endpoints/devices';
import { createProfileEndpoints } from './endpoints/profiles';
import { createRoutineEndpoints } from './endpoints/routines';
import { createSchoolEndpoints } from './endpoints/school';
import { APIError, MissingAuthTokensError, SessionEndedError } from './errors';
import { ClientHeaders } from './headers';
import { createInOrder } from './inOrder';
import type { PathParams } from './pathTemplate';
import type { ClientCredentials, TokenGrant } from './payloads/tokens';
import type { AttributionBody } from './payloads/visits';
import { type ApiGlobals, isCookieAuthPlatform, TokenSession } from './tokens';
import { readContent, send, toAnswerError } from './transport';

function addQuery(path: string, query: FormFields | null | undefined): string {
  if (!query || Object.keys(query).length === 0) return path;
  return `${path}${path.includes('?') ? '&' : '?'}${encodeForm(query)}`;
}

function withoutMissing(params: PathParams | null | undefined): PathParams {
  return Object.fromEntries(
    Object.entries(params ?? {}).filter(([, value]) => value !== undefined),
  );
}

/** How long what was asked ahead counts as the answer to a request. */
const AHEAD_MS = 10_000;

/** Answers by address. */
export type Answers = Map<string, Promise<unknown>>;

/** Everything that is asked of the service goes through here, in the name of who is signed in. */
export class ApiClient {
  readonly #baseUrl: string;
  readonly #headers = new ClientHeaders();
  readonly #session: TokenSession;
  readonly #cache: ApiCache;
  readonly #transformers = new Map<string, RequestTransformer>();
  readonly #inOrder = createInOrder();
  #accountId: number | string = '';
  #accountUid = '';
  #answersAhead: Answers = new Map();
  readonly #keptAnswers: Answers | undefined;

  constructor(baseUrl: string, cache: ApiCache, keptAnswers?: Answers) {
    this.#baseUrl = baseUrl;
    this.#keptAnswers = keptAnswers;
    this.#cache = cache;
    this.#session = new TokenSession(baseUrl, this.#headers);
  }

  /** Takes over the session that a sign-in gave. */
  setGlobals(globals: ApiGlobals): void {
    this.#answersAhead = new Map();
    this.#session.start(globals);
  }

  /** What another client has asked for in the same session answers the first who asks for it here. */
  useAnswers(answers: Answers): void {
    this.#answersAhead = answers;
    setTimeout(() => answers.clear(), AHEAD_MS);
  }

  setClientCredentials(credentials: ClientCredentials): void {
    this.#session.setClientCredentials(credentials);
  }

  setParentDeviceId(id: string): void {
    this.#headers.parentDeviceId = id;
  }

  setAccountId(id: number | string): void {
    if (id !== this.#accountId) this.clearCache();
    this.#accountId = id;
  }

  setAccountUid(uid: string): void {
    if (uid !== this.#accountUid) this.clearCache();
    this.#accountUid = uid;
  }

  addRequestTransformer(transformer: RequestTransformer): void {
    this.#transformers.set(transformer.name, transformer);
  }

  resetRequestTransformers(): void {
    this.#transformers.clear();
  }

  hasAccessToken(): boolean {
    return this.#session.hasAccessToken;
  }

  isCookieAuthPlatform(): boolean {
    return isCookieAuthPlatform();
  }

  getBaseUrl(): string {
    return this.#baseUrl;
  }

  /** From now on a refused request stays refused, until the next sign-in. */
  disableTokenRefresh(): void {
    this.#session.disableRefresh();
  }

  clearAuthTokens(): void {
    this.#answersAhead = new Map();
    this.#session.clear();
    this.clearCache();
  }

  clearCache(): void {
    this.#cache.clear();
  }

  /** The endpoints that need no session, or make one. */
  createOpenEndpoints() {
    const session = this.#session;
    return {
      accessToken: { post: (grant: TokenGrant) => session.requestAccessToken(grant) },
      accessCookieToken: { post: (grant: TokenGrant) => session.requestCookieToken(grant) },
      invalidateCookieToken: {
        post: (reopen?: () => boolean) => session.postInvalidateCookieToken(reopen),
      },
      /** The address comes percent-encoded. */
      visit: { get: ({ url }: { url: string }) => this.#recordVisit(url) },
      attribution: { post: (attribution: AttributionBody) => this.#sendAttribution(attribution) },
    };
  }

  createEndpoint = createEndpointFactory({
    completeParams: (params, requestName, methods) => {
      let complete: PathParams = {
        accountId: this.#accountId,
        accountUid: this.#accountUid,
        ...withoutMissing(params),
      };
      for (const { transformApplies, transform } of this.#transformers.values()) {
        if (transformApplies(requestName, methods)) complete = transform(complete);
      }
      return { ...complete, ownAccountUid: this.#accountUid };
    },
    request: (request) =>
      request.method === 'GET'
        ? this.#read(request)
        : this.#inOrder(request.path, () => this.#fetchApi(request)),
  });

  #read(request: EndpointRequest): Promise<unknown> {
    const address = addQuery(request.path, request.query);
    const ahead = this.#answersAhead.get(address);
    if (ahead) {
      this.#answersAhead.delete(address);
      return this.#takeAhead(ahead, request);
    }
    const answer = this.#fetchApi(request);
    this.#keptAnswers?.set(address, answer);
    return answer;
  }

  async #takeAhead(ahead: Promise<unknown>, request: EndpointRequest): Promise<unknown> {
    const { generation } = this.#session;
    try {
      const content = await ahead;
      if (generation === this.#session.generation) return content;
    } catch (error) {
      // Nobody waited for it then. Now somebody does, but not twice as long.
      if (APIError.isTimeout(error)) throw error;
    }
    if (generation !== this.#session.generation) {
      throw new SessionEndedError(request.name, request.method);
    }
    return this.#fetchApi(request);
  }

  async #fetchApi({ name, method, path, query, body }: EndpointRequest): Promise<unknown> {
    if (!path) throw new Error('"path" must not be empty');
    const request = { name, method, ...(body === undefined ? {} : { body }) };
    const headers = {
      ...this.#headers.getClientHeaders(),
      ...(body === undefined ? {} : { 'Content-Type': 'application/json' }),
    };
    if (!this.#session.hasAnyToken) throw new MissingAuthTokensError(name, method, body);

    const { generation } = this.#session;
    const url = `${this.#baseUrl}/${addQuery(path, query)}`;
    const sendOnce = (): Promise<Response> => {
      const authorized = { ...this.#session.getAuthorizationHeaders(), ...headers };
      return send(url, { headers: authorized, cache: 'no-store' }, request);
    };
    let answer = await sendOnce();
    if (answer.status === 401 && (await this.#session.refreshTokenIfNeeded(generation))) {
      answer = await sendOnce();
    }
    if (!answer.ok) throw toAnswerError(answer, request);
    const content = await readContent(answer, request);
    if (generation !== this.#session.generation) throw new SessionEndedError(name, method, body);
    return content;
  }

  async #recordVisit(address: string): Promise<Response> {
    const request = { name: 'visit', method: 'GET' } as const;
    const url = `${this.#baseUrl}/v2/visit?url=${address}`;
    const init: RequestInit = { headers: this.#headers.getClientHeaders(), credentials: 'include' };
    const answer = await send(url, init, request);
    if (answer.status !== 200) throw toAnswerError(answer, request);
    return answer;
  }

  async #sendAttribution({ type, ...details }: AttributionBody): Promise<Response> {
    const body = JSON.stringify({ type, ...details });
    const request = { name: 'attribution', method: 'POST', body } as const;
    const url = `${this.#baseUrl}/v2/accounts/${encodeStrictly(this.#accountUid)}/attribution`;
    const headers = {
      ...this.#session.getAuthorizationHeaders(),
      ...this.#headers.getClientHeaders(),
      'Content-Type': 'application/json',
    };
    const answer = await send(url, { headers, credentials: 'include' }, request);
    if (!answer.ok) throw toAnswerError(answer, request);
    return answer;
  }
}

function createEndpoints(client: ApiClient) {
  const endpoint = client.createEndpoint;
  return {
    ...client.createOpenEndpoints(),
    ...createAccountEndpoints(endpoint),
    ...createProfileEndpoints(endpoint),
    ...createDeviceEndpoints(endpoint),
    ...createActivityEndpoints(endpoint),
    ...createAlertEndpoints(endpoint),
    ...createRoutineEndpoints(endpoint),
    ...createSchoolEndpoints(endpoint),
  };
}

export type Api = ApiClient & CachedEndpoints<ReturnType<typeof createEndpoints>>;

export function createApi(baseUrl: string, keptAnswers?: Answers): Api {
  const cache = new ApiCache();
  const client = new ApiClient(baseUrl, cache, keptAnswers);
  return Object.assign(client, cache.decorate(createEndpoints(client)));
}

export const api = createApi(tenant.application.apiBaseUrl);
