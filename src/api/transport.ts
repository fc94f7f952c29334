import { API_ERROR_TYPE_CLIENT, API_ERROR_TYPE_SERVER } from '~/config/codes/signOn';
import { expectServiceTime } from '~/config/dates/serviceClock';
import { redactJsonText } from '~/platform/redact';
import { reportError } from '~/platform/report';
import {
  APIAbortRequestError,
  APIError,
  APINetworkRequestError,
  APITimeoutRequestError,
  type HttpMethod,
} from './errors';
import { getHold, getPriority, limitTime } from './queue';

/** What errors and reports say about a request. */
interface RequestInfo {
  readonly name: string;
  readonly method: HttpMethod;
  readonly body?: string;
}

const REQUEST_TIMEOUT_MS = 10_000;
/** A long answer over a slow line is still an answer. */
const BODY_TIMEOUT_MS = 30_000;
const TIMEOUT_REASON = 'TimeoutError';

async function readBodyForReport(error: APIError): Promise<string> {
  try {
    return redactJsonText(JSON.stringify(await error.json()));
  } catch {
    return 'No JSON in response';
  }
}

async function captureError(error: APIError): Promise<void> {
  const { status, endpoint, method, url, requestBody } = error;
  const responseBody = await readBodyForReport(error);
  reportError(error, {
    fingerprint: ['BApi', endpoint, method],
    extra: { status, endpoint, method, url, responseBody, requestBody, error },
    level: 'info',
    tags: { request_method: method, request_status: status },
  });
}

function toTransportError(failure: unknown, signal: AbortSignal, request: RequestInfo): APIError {
  const { name, method, body } = request;
  const message = failure instanceof Error ? failure.message : String(failure);
  // Only the time limit aborts, and older browsers keep no reason.
  if (signal.aborted) {
    return new APITimeoutRequestError(message || TIMEOUT_REASON, name, method, body);
  }
  const isAbort = failure instanceof Error && failure.name === 'AbortError';
  const ErrorClass = isAbort ? APIAbortRequestError : APINetworkRequestError;
  return new ErrorClass(message, name, method, body);
}

/** What a browser lets go on after its page is closed, in all requests together. */
const KEPT_ALIVE_LENGTH = 30_000;

/** A change has to arrive although the parent leaves: the page may be gone before the answer. */
function outlivesPage({ method, body = '' }: RequestInfo): boolean {
  return method !== 'GET' && body.length < KEPT_ALIVE_LENGTH;
}

const isPage = ({ headers }: Response) => headers.get('Content-Type')?.includes('text/html');

/** Sends one attempt of a request under a time limit of its own. It fails only without an answer. */
export async function send(
  url: string,
  init: RequestInit,
  request: RequestInfo,
): Promise<Response> {
  const controller = new AbortController();
  const priority = getPriority(request);
  const hold = getHold(priority);
  if (hold) await hold;
  const endLimit = limitTime(REQUEST_TIMEOUT_MS, priority, () => controller.abort(TIMEOUT_REASON));
  const noteServiceTime = expectServiceTime();
  let answer: Response | undefined;
  try {
    answer = await fetch(url, {
      ...init,
      method: request.method,
      ...(request.body === undefined ? {} : { body: request.body }),
      signal: controller.signal,
      priority,
      ...(outlivesPage(request) ? { keepalive: true } : {}),
    });
    // A hotspot's page has the hotspot's time.
    if (!isPage(answer)) noteServiceTime(answer.headers.get('Date'));
    return answer;
  } catch (failure) {
    throw toTransportError(failure, controller.signal, request);
  } finally {
    endLimit(answer !== undefined);
  }
}

/** Reads an answer's body. A line that went dead after the first bytes would never end it. */
async function readInTime<Body>(reading: Promise<Body>, request: RequestInfo): Promise<Body> {
  const { name, method, body } = request;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<never>((_, reject) => {
    const fail = () => reject(new APITimeoutRequestError(TIMEOUT_REASON, name, method, body));
    timer = setTimeout(fail, BODY_TIMEOUT_MS);
  });
  return Promise.race([reading, limit]).finally(() => clearTimeout(timer));
}

/** What a parser says of a broken answer quotes it, and errors travel into reports. */
async function parseJson(answer: Response, request: RequestInfo): Promise<unknown> {
  try {
    return await readInTime(answer.json(), request);
  } catch (failure) {
    if (!(failure instanceof SyntaxError)) throw failure;
    throw new SyntaxError(`The answer to ${request.method} ${request.name} is not valid JSON`);
  }
}

/**
 * A hotspot that wants a sign-in, or a proxy, answers everything with a page of its own and status
 * 200. The request never reached the service then.
 */
async function refuseForeignPage(answer: Response, request: RequestInfo): Promise<void> {
  if (!isPage(answer)) return;
  const text = await readInTime(answer.clone().text(), request);
  if (!text.trimStart().startsWith('<')) return;
  const { name, method, body } = request;
  throw new APINetworkRequestError('A page came instead of an answer', name, method, body);
}

export async function readJson(answer: Response, request: RequestInfo): Promise<unknown> {
  await refuseForeignPage(answer, request);
  return parseJson(answer, request);
}

/** The answer's content, or null: the service ends many requests without any. */
export async function readContent(answer: Response, request: RequestInfo): Promise<unknown> {
  if (answer.status === 204) return null;
  if (answer.headers.get('Content-Type')?.includes('application/json')) {
    return parseJson(answer, request);
  }
  await refuseForeignPage(answer, request);
  return null;
}

/** The error for an answer that the request does not accept. The service's own failures are reported. */
export function toAnswerError(answer: Response, { name, method, body }: RequestInfo): APIError {
  const error = new APIError(answer, name, method, body);
  if (error.type === API_ERROR_TYPE_CLIENT || error.type === API_ERROR_TYPE_SERVER) {
    void captureError(error);
  }
  return error;
}
