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

/** For five seconds, younger browsers tell that a key or a button was pressed, also in a frame. */
const LOOK_INTO_FRAMES_EVERY_MS = 4_000;

/** A page that slept or was out of sight is seen again. */
const RETURNS = ['focus', 'pageshow', 'visibilitychange'] as const;

const LISTENING = { capture: true, passive: true };

/** When the page was opened, or somebody last did something on it. */
let lastHandAt = 0;

export function hadHandWithin(ms: number): boolean {
  return Math.abs(serviceNow() - lastHandAt) < ms;
}

/**
 * Tells when the page is seen again, and when somebody does something on it. Only a hand counts: the store
 * also hears of what a page asks for by itself, and of answers that come when nobody is there any more.
 * Gives what ends the watch.
 */
export function watchPage(onReturn: () => void, onInteraction: () => void): () => void {
  lastHandAt = serviceNow();
  const note = () => {
    if (hadHandWithin(OFTEN_ENOUGH_MS)) return;
    lastHandAt = serviceNow();
    onInteraction();
  };
  // What a parent writes in the support chat stays in its frame.
  const looks = setInterval(() => {
    const isInFrame = document.activeElement?.tagName === 'IFRAME';
    if (isInFrame && navigator.userActivation?.isActive) note();
  }, LOOK_INTO_FRAMES_EVERY_MS);
  for (const doing of DOINGS) window.addEventListener(doing, note, LISTENING);
  for (const moment of RETURNS) window.addEventListener(moment, onReturn, LISTENING);
  return () => {
    clearInterval(looks);
    for (const doing of DOINGS) window.removeEventListener(doing, note, LISTENING);
    for (const moment of RETURNS) window.removeEventListener(moment, onReturn, LISTENING);
  };
}
