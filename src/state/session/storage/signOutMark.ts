import { isCookieAuthPlatform } from '~/api/tokens';

const NAME = 'signed-out';
const LIFE_SECONDS = 365 * 24 * 60 * 60;

/**
 * "pending" until the service has confirmed that the session is over. A sign-in makes it "lifted", which
 * a tab that still waits can tell from a mark that somebody has deleted.
 */
type SignOutMark = 'pending' | 'done' | 'lifted';

/**
 * A cookie, as the session that it speaks of is one: all tabs see it, it outlives the clearing of
 * the storage, and a browser that keeps no cookies keeps no session either.
 */
function write(mark: SignOutMark): void {
  if (!isCookieAuthPlatform()) return;
  try {
    document.cookie = `${NAME}=${mark}; Path=/; SameSite=Lax; Max-Age=${LIFE_SECONDS}`;
  } catch {
    // The page is shown where it may keep nothing.
  }
}

function read(): string {
  if (!isCookieAuthPlatform()) return '';
  try {
    return new RegExp(`(?:^|; )${NAME}=(\\w+)`).exec(document.cookie)?.[1] ?? '';
  } catch {
    return '';
  }
}

/** Whether a parent has signed out in this browser, and nobody has signed in since. */
export function isSignedOut(): boolean {
  return ['pending', 'done'].includes(read());
}

/** Whether the session may live on at the service: until it has ended, nothing may resume it. */
export function isSignOutPending(): boolean {
  return read() === 'pending';
}

/** Whether the service has confirmed the last sign-out, or a sign-in has followed it. */
export function isSignOutSettled(): boolean {
  return ['done', 'lifted'].includes(read());
}

export function markSignedOut(): void {
  write('pending');
}

/**
 * For a sign-out that renews the cookie: whatever another attempt was told, there is a session to end again.
 * Gives false once somebody has signed in, as the cookie is theirs.
 */
export function reopenSignOut(): boolean {
  if (read() === 'lifted') return false;
  markSignedOut();
  return true;
}

/** An answer that comes after the next sign-in says nothing about that one. */
export function confirmSignOut(): void {
  if (isSignOutPending()) write('done');
}

export function forgetSignOut(): void {
  if (isSignedOut()) write('lifted');
}
