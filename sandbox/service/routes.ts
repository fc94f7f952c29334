import type { Call, Handler } from './http';

export interface Route {
  method: string;
  pattern: string;
  handler: Handler;
}

/** `route('GET v1/accounts/:accountId/profiles/', handler)`; a trailing slash makes no difference. */
export function route(address: string, handler: Handler): Route {
  const [method = 'GET', pattern = ''] = address.split(' ');
  return { method, pattern, handler };
}

export function segmentsOf(path: string): string[] {
  return path.split('/').filter(Boolean);
}

function matchPattern(pattern: string, path: string): Record<string, string> | null {
  const names = segmentsOf(pattern);
  const values = segmentsOf(path);
  if (names.length !== values.length) return null;

  const params: Record<string, string> = {};
  for (const [index, name] of names.entries()) {
    const value = values[index] ?? '';
    if (name.startsWith(':')) params[name.slice(1)] = decodeURIComponent(value);
    else if (name !== value) return null;
  }
  return params;
}

export function findRoute(
  routes: readonly Route[],
  call: Pick<Call, 'method' | 'path'>,
): { handler: Handler; params: Record<string, string> } | null {
  for (const { method, pattern, handler } of routes) {
    if (method !== call.method) continue;
    const params = matchPattern(pattern, call.path);
    if (params) return { handler, params };
  }
  return null;
}
