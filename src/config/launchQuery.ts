import { encodeForm, type FormFields } from './text/formEncoding';
import { camelizeKey } from './text/keyCase';
import { parseUrl } from './text/parseUrl';

/** How the page was opened: back from the hosted sign-in, with tokens in its address, or plainly. */
export const LAUNCH_KIND = {
  authCode: 'auth-code',
  accessTokens: 'access-tokens',
  none: 'none',
} as const;
type LaunchKind = (typeof LAUNCH_KIND)[keyof typeof LAUNCH_KIND];

type QueryValue = string | null | readonly (string | null)[];

export interface LaunchParams {
  readonly kind: LaunchKind;
  readonly state: string;
  readonly authorizationCode?: string | undefined;
  readonly [name: string]: unknown;
}

/** What signs a parent in, or tells how: it must not stay in the address, the history or reports. */
const DEFAULT_LAUNCH_PARAMS = [
  'accessToken',
  'refreshToken',
  'code',
  'authorizationCode',
  'kind',
  'track',
  'isNewAccount',
  'state',
] as const;

function decode(text: string): string {
  const spaced = text.replaceAll('+', ' ');
  try {
    return decodeURIComponent(spaced);
  } catch {
    return spaced;
  }
}

/** A name without "=" has a null value; a repeated name gives the list of its values. */
export function parseQuery(text: string): Record<string, QueryValue> {
  const query: Record<string, QueryValue> = Object.create(null);
  for (const pair of text.replace(/^[?#&]/, '').split('&')) {
    if (!pair) continue;
    const end = pair.indexOf('=');
    const name = decode(end < 0 ? pair : pair.slice(0, end));
    const value = end < 0 ? null : decode(pair.slice(end + 1));
    const earlier = query[name];
    query[name] = earlier === undefined ? value : [earlier, value].flat();
  }
  return { ...query };
}

export function parseLaunchQuery(text: string): LaunchParams {
  const named = Object.fromEntries(
    Object.entries(parseQuery(text)).map(([name, value]) => [camelizeKey(name), value]),
  );
  const { code, authorizationCode, state, ...others } = named;

  if (others['accessToken'] !== undefined) {
    return { kind: LAUNCH_KIND.accessTokens, ...others, state: String(state ?? '') };
  }
  if (code === undefined && authorizationCode === undefined) {
    return { kind: LAUNCH_KIND.none, ...others, state: String(state ?? '') };
  }
  return {
    kind: LAUNCH_KIND.authCode,
    ...others,
    authorizationCode: String(code ?? authorizationCode ?? ''),
    state: String(state ?? ''),
  };
}

/** The query of an absolute address; the last value of a repeated name wins. */
export function parseUrlQuery(address: string): Record<string, string> {
  return Object.fromEntries(parseUrl(address)?.searchParams ?? []);
}

/** Drops parameters by name, in whichever case they are written. */
export function withoutLaunchParams<Value>(
  query: Readonly<Record<string, Value>>,
  names: readonly string[] = DEFAULT_LAUNCH_PARAMS,
): Record<string, Value> {
  const dropped = new Set(names.map(camelizeKey));
  return Object.fromEntries(
    Object.entries(query).filter(([name]) => !dropped.has(camelizeKey(name))),
  );
}

function cleanQuery(text: string, names?: readonly string[]): string {
  const rest = encodeForm(withoutLaunchParams(parseQuery(text), names) as FormFields);
  return rest ? `?${rest}` : '';
}

/**
 * Takes the parameters out of the address bar without a new entry in the history, also those that
 * stand behind the "#".
 */
export function removeLaunchParamsFromUrl(names?: readonly string[]): void {
  const { protocol, host, pathname, search, hash } = window.location;
  const [, route = '', routeQuery = ''] = /^([^?]*)(.*)$/s.exec(hash) ?? [];
  if (!search && !routeQuery) return;
  const query = cleanQuery(search, names);
  const fragment = `${route}${cleanQuery(routeQuery, names)}`;
  const address = `${protocol}//${host}${pathname}${query}${fragment}`;
  window.history.replaceState(window.history.state, document.title, address);
}
