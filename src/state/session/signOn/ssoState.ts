import type { RouteQuery } from '~/state/navigation/history';

/** Long enough to sign in, too short for a link that somebody kept. */
const LIFE_MS = 360_000;
const NAME_WORDS = 28;

export interface SsoLocation {
  readonly pathname: string;
  readonly query?: RouteQuery;
  readonly key?: string | null;
}

interface SsoEntry {
  readonly createdAt: string;
  readonly expiresOn: string;
}

/** One entry under a random name, and where the parent goes once signed in. */
interface SsoState {
  readonly location?: SsoLocation;
  readonly [name: string]: SsoEntry | SsoLocation | undefined;
}

function createName(): string {
  const words = crypto.getRandomValues(new Uint32Array(NAME_WORDS));
  return Array.from(words, (word) => (word & 0xff).toString(16).padStart(2, '0')).join('');
}

/** Base64 takes one byte for each character, so the others are written as JSON escapes. */
function toLatin(json: string): string {
  return json.replace(
    /[^\0-\x7f]/g,
    (character) => `\\u${character.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );
}

export function encodeBase64Url(data: string): string {
  return btoa(data).replaceAll('+', '-').replaceAll('/', '_').replace(/=+$/, '');
}

export function createSsoState(location: SsoLocation, date = new Date()): string {
  const entry: SsoEntry = {
    createdAt: date.toUTCString(),
    expiresOn: new Date(date.getTime() + LIFE_MS).toUTCString(),
  };
  return encodeBase64Url(toLatin(JSON.stringify({ [createName()]: entry, location })));
}

export function decodeSsoState(text: string): SsoState {
  const base64 = text.replaceAll('-', '+').replaceAll('_', '/');
  const state: unknown = JSON.parse(atob(base64));
  if (typeof state !== 'object' || state === null) throw new Error('No sign-on state');
  return state as SsoState;
}

function tryDecode(text: string): SsoState | null {
  try {
    return text ? decodeSsoState(text) : null;
  } catch {
    return null;
  }
}

interface SsoStateCheck {
  /** The answer belongs to the sign-on that this app began. */
  readonly isOwn: boolean;
  /** It also came in time. */
  readonly isValid: boolean;
  /** From what the app kept: what comes back in an address could name any page. */
  readonly location: SsoLocation | undefined;
}

export function checkSsoState(kept: string, returned: string, now = new Date()): SsoStateCheck {
  const keptState = tryDecode(kept);
  const name = Object.keys(tryDecode(returned) ?? {})[0] ?? '';
  const isOwn = name !== 'location' && keptState !== null && Object.hasOwn(keptState, name);
  const entry = isOwn ? (keptState[name] as SsoEntry) : undefined;
  const expiry = entry ? Date.parse(entry.expiresOn) : Number.NaN;
  return { isOwn, isValid: expiry > now.getTime(), location: keptState?.location };
}
