import { serviceNow } from '~/config/dates/serviceClock';
import { lastInteractionChanged } from '~/state/session/storage/persistedKeysSlice';

/** Remembers when the parent last did something. */
export function updateLastInteraction(time = serviceNow()) {
  return lastInteractionChanged(new Date(time).toISOString().replace(/\.\d+Z$/, 'Z'));
}

/** A screen reader keeps its keys to itself: it scrolls, moves the focus and clicks. Dictation only fills in. */
const DOINGS = [
  'pointerdown',
  'pointermove',
  'wheel',
  'keydown',
  'scroll',
  'focusin',
  'click',
  'input',
] as const;
const OFTEN_ENOUGH_MS = 10_000;

/** A page that slept or was out of sight is seen again. */
const RETURNS = ['focus', 'pageshow', 'visibilitychange'] as const;

const LISTENING = { capture: true, passive: true };

/**
 * Tells when the page is seen again, and when somebody does something on it. Only a hand counts: the store
 * also hears of what a page asks for by itself, and of answers that come when nobody is there any more.
 * Gives what ends the watch.
 */
export function watchPage(onReturn: () => void, onInteraction: () => void): () => void {
  let toldAt = -Infinity;
  const note = () => {
    if (Math.abs(serviceNow() - toldAt) < OFTEN_ENOUGH_MS) return;
    toldAt = serviceNow();
    onInteraction();
  };
  for (const doing of DOINGS) window.addEventListener(doing, note, LISTENING);
  for (const moment of RETURNS) window.addEventListener(moment, onReturn, LISTENING);
  return () => {
    for (const doing of DOINGS) window.removeEventListener(doing, note, LISTENING);
    for (const moment of RETURNS) window.removeEventListener(moment, onReturn, LISTENING);
  };
}
