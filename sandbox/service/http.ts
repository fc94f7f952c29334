/*
 * Describes a request as the sandbox's handlers receive it, and offers short ways to read it and
 * to build the usual kinds of response. A handler gets the call and the world and may answer
 * directly or with a promise.
 */
import type { World } from './world';

export interface Call {
  method: string;
  path: string;
  query: URLSearchParams;
  headers: Headers;
  /** The values that the route's pattern names, decoded. */
  params: Record<string, string>;
  /**
   * Kept as raw text, so that a handler can read it as JSON or as a form.
   */
  bodyText: string;
  origin: string;
}

export type Handler = (call: Call, world: World) => Response | Promise<Response>;

export function json(body: unknown, status = 200, headers: Record<string, string> = {}): Response {
  return new Response(JSON.stringify(body), {
    status,
    headers: { 'Content-Type': 'application/json', ...headers },
  });
}

export function noContent(headers: Record<string, string> = {}): Response {
  // The body must be null, as Response throws when a 204 is given one.
  return new Response(null, { status: 204, headers });
}

export function html(body: string, status = 200): Response {
  return new Response(body, {
    status,
    headers: { 'Content-Type': 'text/html; charset=utf-8', 'Cache-Control': 'no-store' },
  });
}

/** A drawing, which a page may keep for an hour. */
export function svg(drawing: string): Response {
  return new Response(drawing, {
    headers: { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=3600' },
  });
}

export function script(code: string): Response {
  return new Response(code, { headers: { 'Content-Type': 'text/javascript' } });
}

export function redirect(location: string): Response {
  // Status 303 makes the browser follow with a GET, even after a POST.
  return new Response(null, { status: 303, headers: { Location: location } });
}

export function bodyOf<T>(call: Call): T {
  // An empty body reads as an empty object, while malformed JSON throws. The cast checks nothing,
  // so fields may be absent.
  return JSON.parse(call.bodyText || '{}') as T;
}

export function formOf(call: Call): URLSearchParams {
  return new URLSearchParams(call.bodyText);
}

export function cookieOf(headers: Headers, name: string): string | undefined {
  const pairs = (headers.get('cookie') ?? '').split(';').map((pair) => pair.trim());
  // The equals sign in the prefix keeps "sid" from matching "sid2=x". Cutting by length leaves
  // later equals signs in the value: "sid=a=b" gives "a=b".
  return pairs.find((pair) => pair.startsWith(`${name}=`))?.slice(name.length + 1);
}
