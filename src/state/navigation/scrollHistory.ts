import type { AppDispatch, RootState } from '~/state/core/rootState';
import type { RouterHistory, RouterLocation } from './history';
import { deleteScrollPositions, saveScrollPosition } from './scrollHistorySlice';
import type { ScrollPosition } from './scrollHistorySlice';

/** The key of the page itself, beside the elements that scroll on their own. */
const WINDOW_KEY = 'window';
/** A page that comes back may need a moment until it is as long as it was. */
const RESTORE_PATIENCE_MS = 500;
const TOP: ScrollPosition = [0, 0];
const MODAL_PATH = /\/modal\/\w/;

type Scroller = Pick<Element, 'scrollLeft' | 'scrollTop' | 'scrollTo'>;

interface ScrollStore {
  readonly getState: () => RootState;
  readonly dispatch: AppDispatch;
}

export interface AppHistory extends RouterHistory {
  /** An element under a key is restored with its page; without an element, the key is forgotten. */
  readonly registerScrollElement: (key: string, element: Scroller | null) => void;
  /** To be called when the page of the current location is drawn. */
  readonly restoreScroll: () => void;
}

function scrollWhenLongEnough(
  scroller: Scroller,
  [left, top]: ScrollPosition,
  isPageLeft: () => boolean,
): void {
  const deadline = performance.now() + RESTORE_PATIENCE_MS;
  const tryOnce = () => {
    if (isPageLeft()) return;
    scroller.scrollTo(left, top);
    const isThere = Math.abs(scroller.scrollTop - top) < 1;
    if (!isThere && performance.now() < deadline) requestAnimationFrame(tryOnce);
  };
  tryOnce();
}

/** Brings a page back to where it was left, and opens a new one at its top. */
export function addScrollRestoration(history: RouterHistory, store: ScrollStore): AppHistory {
  const elements = new Map<string, Scroller>();
  let current = history.getLocation();
  let isRestoreDue = false;

  function getScrollers(): [key: string, scroller: Scroller][] {
    const page = globalThis.document?.scrollingElement;
    return [...(page ? [[WINDOW_KEY, page] as [string, Scroller]] : []), ...elements];
  }

  function readPosition(key: string): ScrollPosition | undefined {
    return current ? store.getState().scrollHistory[current.key]?.[key] : undefined;
  }

  function scrollOnThisPage(scroller: Scroller, position: ScrollPosition): void {
    const page = current;
    scrollWhenLongEnough(scroller, position, () => current !== page);
  }

  function savePositions({ key: locationKey }: RouterLocation): void {
    for (const [key, { scrollLeft, scrollTop }] of getScrollers()) {
      store.dispatch(saveScrollPosition(locationKey, key, [scrollLeft, scrollTop]));
    }
  }

  function updateScroll(): void {
    if (getScrollers().length === 0) return;
    requestAnimationFrame(() => {
      for (const [key, scroller] of getScrollers()) {
        scrollOnThisPage(scroller, readPosition(key) ?? TOP);
      }
    });
  }

  // The browser's own attempt would come too early, and move the page under a closing modal.
  if (globalThis.document) window.history.scrollRestoration = 'manual';

  history.listen((location) => {
    const left = current;
    current = location;
    const isReturn = left !== null && location.action === 'POP';
    // Opening or closing a modal leaves the page below where it is.
    if (MODAL_PATH.test((isReturn ? left : location).pathname)) return;
    if (isReturn) store.dispatch(deleteScrollPositions(left.key));
    else if (left) savePositions(left);
    // Until the next page is there, the one before stays as it was left.
    isRestoreDue = true;
  });

  return {
    ...history,
    registerScrollElement: (key, element) => {
      elements.delete(key);
      if (!element) return;
      elements.set(key, element);
      const position = readPosition(key);
      if (position) scrollOnThisPage(element, position);
    },
    restoreScroll: () => {
      if (isRestoreDue) updateScroll();
      isRestoreDue = false;
    },
  };
}
