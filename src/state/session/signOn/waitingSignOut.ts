import { api } from '~/api/client';
import { isSignOutSettled } from '~/state/session/storage/signOutMark';

/** A sign-out that takes longer than this is worth a word: the parent is about to walk away. */
const PATIENCE_MS = 2_000;
const FIRST_PAUSE_MS = 2_000;
const LONGEST_PAUSE_MS = 30_000;

let isWaiting = false;
const listeners = new Set<() => void>();
let cancelRepeat = (): void => {};

function setWaiting(value: boolean): void {
  // Another attempt may have got through meanwhile.
  isWaiting = value && !isSignOutSettled();
  for (const listener of listeners) listener();
}

/** Whether this page still has to tell the service of a sign-out. The store forgets all with the parent. */
export function isSignOutWaiting(): boolean {
  return isWaiting;
}

export function watchSignOut(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** A browser doesn't always know that the network is back, nor ever that the service is. */
function repeatLater(tell: () => Promise<void>, pauseMs: number): void {
  const repeat = (nextPauseMs: number) => {
    cancelRepeat();
    if (isSignOutSettled() || api.hasAccessToken()) setWaiting(false);
    else tellUntilHeard(tell, nextPauseMs).catch(() => undefined);
  };
  const onOnline = () => repeat(FIRST_PAUSE_MS);
  cancelRepeat();
  const timer = setTimeout(() => repeat(Math.min(2 * pauseMs, LONGEST_PAUSE_MS)), pauseMs);
  window.addEventListener('online', onOnline);
  cancelRepeat = () => {
    clearTimeout(timer);
    window.removeEventListener('online', onOnline);
  };
}

/** Tells the service of a sign-out for as long as the page is open. Settles as the first attempt does. */
export async function tellUntilHeard(
  tell: () => Promise<void>,
  pauseMs = FIRST_PAUSE_MS,
): Promise<void> {
  const patience = setTimeout(() => setWaiting(true), PATIENCE_MS);
  try {
    await tell();
    cancelRepeat();
    setWaiting(false);
  } catch (error) {
    setWaiting(true);
    repeatLater(tell, pauseMs);
    throw error;
  } finally {
    clearTimeout(patience);
  }
}
