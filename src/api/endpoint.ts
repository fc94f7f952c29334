import type { FormFields } from '~/config/text/formEncoding';
import type { HttpMethod } from './errors';
import {
  fillPath,
  type ItemName,
  type OptionalNames,
  type PathParams,
  type PathValue,
  type RequiredNames,
} from './pathTemplate';

type Method = 'get' | 'post' | 'put' | 'patch' | 'delete';

/** The types of what a method sends and answers; there is nothing in it at run time. */
interface Exchange<Body, Answer, Item = never> {
  readonly types?: { body: Body; answer: Answer; item: Item };
}

/** For `get` and `delete`. A collection that also gives single items names their type second. */
export function answers<Answer, Item = never>(): Exchange<undefined, Answer, Item> {
  return {};
}

/** For `post`, `put` and `patch`. */
export function takes<Body, Answer = unknown>(): Exchange<Body, Answer> {
  return {};
}

/** Filled in by the client, so that callers name an account only when it is another one. */
interface AccountParams {
  accountId?: number | string;
  accountUid?: string;
}

/** What only the client knows: the parent's own uid, whoever's family the request is about. */
type ClientNames = keyof AccountParams | 'ownAccountUid';

type Path = string | ((params: never) => string);
type Query = FormFields | null;
type Simplify<T> = { [Key in keyof T]: T[Key] };

type CallParams<P extends Path> = P extends string
  ? Simplify<
      AccountParams &
        Record<Exclude<RequiredNames<P>, ClientNames>, PathValue> &
        Partial<Record<OptionalNames<P>, PathValue>>
    >
  : P extends (params: infer Params) => string
    ? Simplify<AccountParams & Params>
    : never;

type ItemParams<P extends Path> = P extends string
  ? Simplify<CallParams<P> & Record<ItemName<P>, PathValue>>
  : CallParams<P>;

type ParamsFirst<Params, Rest extends unknown[]> =
  Partial<Params> extends Params ? [params?: Params | null, ...Rest] : [params: Params, ...Rest];

type PostArguments<Params, Body> =
  Partial<Params> extends Params
    ? undefined extends Body
      ? [body?: Body, query?: Query, params?: Params]
      : [body: Body, query?: Query, params?: Params]
    : [body: Body, query: Query | undefined, params: Params];

type Read<Params, Answer> = (...args: ParamsFirst<Params, [query?: Query]>) => Promise<Answer>;

type Operation<M, P extends Path, E> =
  E extends Exchange<infer Body, infer Answer, infer Item>
    ? M extends 'get'
      ? [Item] extends [never]
        ? Read<CallParams<P>, Answer>
        : Read<ItemParams<P>, Item> & Read<CallParams<P>, Answer>
      : M extends 'delete'
        ? Read<ItemParams<P>, Answer>
        : M extends 'post'
          ? (...args: PostArguments<CallParams<P>, Body>) => Promise<Answer>
          : (...args: ParamsFirst<ItemParams<P>, [body: Body, query?: Query]>) => Promise<Answer>
    : never;

type Exchanges = Partial<Record<Method, Exchange<unknown, unknown, unknown>>>;

export type Endpoint<P extends Path, E extends Exchanges> = {
  readonly [M in keyof E]: Operation<M, P, E[M]>;
};

/** Changes the parameters of the requests that it applies to, such as whose family they ask for. */
export interface RequestTransformer {
  readonly name: string;
  readonly transformApplies: (requestName: string, methods: readonly string[]) => boolean;
  readonly transform: (params: PathParams) => PathParams;
}

export interface EndpointRequest {
  readonly name: string;
  readonly method: HttpMethod;
  readonly path: string;
  readonly query: Query | undefined;
  readonly body?: string;
}

interface EndpointContext {
  /** The parameters with the client's own filled in, and changed as its transformers say. */
  readonly completeParams: (
    params: PathParams | null | undefined,
    requestName: string,
    methods: readonly string[],
  ) => PathParams;
  readonly request: (request: EndpointRequest) => Promise<unknown>;
}

/** Gives the function that makes endpoints: objects with one operation for each of their methods. */
export function createEndpointFactory({ completeParams, request }: EndpointContext) {
  return function endpoint<const P extends Path, E extends Exchanges>(
    name: string,
    path: P,
    exchanges: E,
  ): Endpoint<P, E> {
    const methods = Object.keys(exchanges);
    // A change is of one item: only reading and adding may do with the collection.
    const itemPath = typeof path === 'string' ? path.replace('?}', '}') : path;
    type Params = PathParams | null;

    const send = async (method: HttpMethod, params?: Params, query?: Query, body?: string) => {
      const complete = completeParams(params, name, methods);
      const template = method === 'GET' || method === 'POST' ? path : itemPath;
      const target =
        typeof template === 'string'
          ? fillPath(template, complete)
          : (template as (params: PathParams) => string)(complete);
      return request({
        name,
        method,
        path: target,
        query,
        ...(body === undefined ? {} : { body }),
      });
    };
    const write = (body: unknown): string => JSON.stringify(body ?? {});

    const operations = {
      get: (params?: Params, query?: Query) => send('GET', params, query),
      delete: (params?: Params, query?: Query) => send('DELETE', params, query),
      put: (params?: Params, body?: unknown, query?: Query) =>
        send('PUT', params, query, write(body)),
      patch: (params?: Params, body?: unknown, query?: Query) =>
        send('PATCH', params, query, write(body)),
      post: (body?: unknown, query?: Query, params?: Params) =>
        send('POST', params, query, write(body)),
    };
    return Object.fromEntries(
      methods.map((method) => [method, operations[method as Method]]),
    ) as Partial<typeof operations> as Endpoint<P, E>;
  };
}

export type EndpointFactory = ReturnType<typeof createEndpointFactory>;
