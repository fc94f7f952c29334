import {
  API_ERROR_TYPE_ABORT,
  API_ERROR_TYPE_CLIENT,
  API_ERROR_TYPE_NETWORK,
  API_ERROR_TYPE_SERVER,
  API_ERROR_TYPE_TIMEOUT,
  API_ERROR_TYPE_UNAUTHORIZED,
  API_ERROR_TYPE_UNKNOWN,
  type ApiErrorType,
} from '~/config/codes/signOn';
import { redactJsonText } from '~/platform/redact';

export const STATUS_TIMEOUT = -1;
export const STATUS_NETWORK_ERROR = -2;
const STATUS_MISSING_TOKENS = -3;
export const STATUS_ABORTED = -4;

export type HttpMethod = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

interface FailedStatus {
  readonly status: number;
  readonly statusText: string;
}

/** Requests whose body is made of credentials, codes or push tokens: no error keeps it. */
const REQUESTS_WITH_SECRET_BODY: ReadonlySet<string> = new Set([
  'access_token',
  'access-cookie-token',
  'password',
  'email',
  'twoFactorAuthSend',
  'twoFactorAuthValidate',
  'parentDevices',
]);

const TOKEN_ENDPOINT = /oauth2\/(access_token|access-cookie-token|invalidate-cookie-token)\/?$/;

/** A request to the service that failed. Errors travel into reports, so they hold no secrets. */
export class APIError extends Error {
  override name = 'APIError';
  readonly status: number;
  readonly statusText: string;
  readonly endpoint: string;
  readonly method: HttpMethod;
  readonly requestBody: string | undefined;
  readonly url: string;
  /** The answer's `Retry-After`: seconds, or a date. */
  readonly retryAfter: string | null;
  readonly #readBody: () => Promise<unknown>;
  #body: Promise<unknown> | undefined;

  constructor(
    failure: Response | FailedStatus,
    endpoint: string,
    method: HttpMethod,
    requestBody?: string,
  ) {
    const answer = failure instanceof Response ? failure : undefined;
    const request = answer ? `${method} ${endpoint}` : method;
    super(`BApi Error in request: ${request} ${failure.status} ${failure.statusText}`);
    this.status = failure.status;
    this.statusText = failure.statusText;
    this.endpoint = endpoint;
    this.method = method;
    this.requestBody =
      requestBody === undefined || REQUESTS_WITH_SECRET_BODY.has(endpoint)
        ? undefined
        : redactJsonText(requestBody);
    this.url = answer ? answer.url : endpoint;
    this.retryAfter = answer?.headers.get('Retry-After') ?? null;
    this.#readBody = answer
      ? () => answer.json()
      : () => Promise.reject(new Error('no json due to fetch error'));
  }

  /** The answer's body. It is read once; every call gives the same result. */
  json(): Promise<unknown> {
    this.#body ??= this.#readBody();
    return this.#body;
  }

  get type(): ApiErrorType {
    if (this.status === STATUS_TIMEOUT) return API_ERROR_TYPE_TIMEOUT;
    if (this.status === 401) return API_ERROR_TYPE_UNAUTHORIZED;
    if (this.status >= 400 && this.status < 500) return API_ERROR_TYPE_CLIENT;
    if (this.status >= 500) return API_ERROR_TYPE_SERVER;
    if (this.status === STATUS_ABORTED) return API_ERROR_TYPE_ABORT;
    if (this.status === STATUS_NETWORK_ERROR) return API_ERROR_TYPE_NETWORK;
    return API_ERROR_TYPE_UNKNOWN;
  }

  static is(value: unknown): value is APIError {
    return value instanceof APIError;
  }

  /** The service refused a grant or a token, as opposed to one request made with an old token. */
  static isUnauthorizedAuthorization(value: unknown): value is APIError {
    return value instanceof APIError && value.status === 401 && TOKEN_ENDPOINT.test(value.url);
  }

  /** The service has answered, and knows neither this session nor its account. Not when it is busy. */
  static isSessionRefused(value: unknown): boolean {
    if (!(value instanceof APIError)) return false;
    const isAboutSession = ['me', 'access-cookie-token'].includes(value.endpoint);
    return value.status === 401 || (isAboutSession && [400, 403, 404].includes(value.status));
  }

  static isTimeout(value: unknown): value is APITimeoutRequestError {
    return value instanceof APITimeoutRequestError;
  }

  static isNetworkError(value: unknown): value is APINetworkRequestError {
    return value instanceof APINetworkRequestError;
  }

  static isAbort(value: unknown): value is APIAbortRequestError {
    return value instanceof APIAbortRequestError;
  }

  static isMissingAuthTokens(value: unknown): value is MissingAuthTokensError {
    return value instanceof MissingAuthTokensError;
  }

  static isSessionEnded(value: unknown): value is SessionEndedError {
    return value instanceof SessionEndedError;
  }

  static isSessionTimeout(value: unknown): value is SessionTimeoutError {
    return value instanceof SessionTimeoutError;
  }
}

/** No answer came in time. */
export class APITimeoutRequestError extends APIError {
  override name = 'APITimeoutRequestError';

  constructor(reason: string, endpoint: string, method: HttpMethod, requestBody?: string) {
    super({ status: STATUS_TIMEOUT, statusText: reason }, endpoint, method, requestBody);
  }
}

export class APINetworkRequestError extends APIError {
  override name = 'APINetworkRequestError';

  constructor(reason: string, endpoint: string, method: HttpMethod, requestBody?: string) {
    super({ status: STATUS_NETWORK_ERROR, statusText: reason }, endpoint, method, requestBody);
  }
}

/** Somebody else than the client's own timer stopped the request. */
export class APIAbortRequestError extends APIError {
  override name = 'APIAbortRequestError';

  constructor(reason: string, endpoint: string, method: HttpMethod, requestBody?: string) {
    super({ status: STATUS_ABORTED, statusText: reason }, endpoint, method, requestBody);
  }
}

/** The answer came for a parent who has signed out meanwhile, so nobody gets it. */
export class SessionEndedError extends APIAbortRequestError {
  override name = 'SessionEndedError';

  constructor(endpoint: string, method: HttpMethod, requestBody?: string) {
    super('The session has ended', endpoint, method, requestBody);
  }
}

/** Nobody is signed in, so the request was not even sent. */
export class MissingAuthTokensError extends APIError {
  override name = 'MissingAuthTokensError';

  constructor(endpoint: string, method: HttpMethod, requestBody?: string) {
    const statusText = `No access/refresh tokens for request /${endpoint}`;
    super({ status: STATUS_MISSING_TOKENS, statusText }, endpoint, method, requestBody);
  }
}

/** The parent was away longer than a session on the web may rest. */
export class SessionTimeoutError extends Error {
  constructor() {
    super('Session timeout');
  }
}

/** Waits for a deletion. What was gone before, as when another parent was quicker, counts as deleted. */
export async function untilGone(deletion: Promise<unknown>): Promise<void> {
  try {
    await deletion;
  } catch (error) {
    if (!APIError.is(error) || error.status !== 404) throw error;
  }
}
