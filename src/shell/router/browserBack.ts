import { useEffect } from 'react';
import { closeTopLayer, hasOpenLayers, onLayersChange } from '~/kit/overlay/openLayers';
import type { BaseHistory } from '~/state/navigation/history';

const MODAL_PATH = /\/modal\/\w/;

let unsavedCount = 0;

/** For an overlay that would lose what was entered: a reload is asked about. */
export function useUnsavedInput(isUnsaved: boolean): void {
  useEffect(() => {
    if (!isUnsaved) return undefined;
    unsavedCount += 1;
    return () => void (unsavedCount -= 1);
  }, [isUnsaved]);
}

function askBeforeLoss(event: BeforeUnloadEvent): void {
  if (unsavedCount > 0) event.preventDefault();
}

/** What the router's history notes with each entry of the browser's. Its first one is number 0. */
interface Entry {
  readonly idx?: number;
  readonly key?: string;
}

function readEntry(): Entry {
  return { ...(window.history.state as Entry | null) };
}

/**
 * Lets a browser's way back do what a phone's back button does: first it closes what lies on top. A
 * step can't be prevented, only undone, and one that has left the app not even that. So the app's first
 * entry gets a copy above it when something opens there.
 */
export function letBackCloseLayers(history: BaseHistory): void {
  let here = readEntry().idx ?? 0;
  let isReturning = false;

  // A modal has an entry of its own, which going back may leave.
  const isHeld = () => hasOpenLayers() && !MODAL_PATH.test(history.location.pathname);

  const copyFirstEntry = () => {
    if (here > 0 || !isHeld()) return;
    here = 1;
    const state = { ...readEntry(), idx: here };
    window.history.pushState(state, '');
    // Only by this event does the router's history read its new number.
    window.dispatchEvent(new PopStateEvent('popstate', { state }));
  };

  /** An address from outside, typed or of a link, comes without a place in the app's own history. */
  const adoptStranger = () => {
    const isSamePlace = window.location.hash === history.createHref(history.location);
    const idx = isSamePlace ? here : here + 1;
    window.history.replaceState({ idx, key: `outside-${Date.now()}` }, '');
  };

  const followStep = (event: Event) => {
    const { idx, key = 'default' } = readEntry();
    if (idx === undefined) {
      adoptStranger();
      return;
    }
    const step = idx - here;
    // Forward to a modal that was open over the same page loses nothing.
    const isUndone = step !== 0 && isHeld() && !MODAL_PATH.test(window.location.hash);
    if (isReturning || isUndone) {
      event.stopImmediatePropagation();
      isReturning = step !== 0;
      if (isReturning) window.history.go(-step);
      else closeTopLayer();
    } else if (step < 0 && key === history.location.key) {
      // From the copy to the first entry: the parent sees no difference, and meant to leave.
      window.history.back();
    }
  };
  const hideUndoneStep = (event: Event) => {
    if (isReturning) event.stopImmediatePropagation();
  };

  window.addEventListener('beforeunload', askBeforeLoss);
  window.addEventListener('popstate', followStep, { capture: true });
  window.addEventListener('hashchange', hideUndoneStep, { capture: true });
  onLayersChange(copyFirstEntry);
  history.listen(() => {
    here = readEntry().idx ?? here;
    isReturning = false;
  });
}
