import type { Transition } from 'history';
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

/** An address from outside, typed or of a link, has no place in the app's own history. */
function isStranger(entry: { readonly idx?: number } | null): boolean {
  return entry?.idx === undefined;
}

/** The history holds a step back by undoing it, and may tell of it before it is undone. */
function whenBackInPlace({ location }: BaseHistory, run: () => void): void {
  const entry: { readonly key?: string } | null = window.history.state;
  if ((entry?.key ?? 'default') === location.key) run();
  else window.addEventListener('popstate', run, { once: true });
}

/** Who holds a page is asked before a reload too. Without unsaved input there is nothing to ask. */
function reloadFreely(event: Event): void {
  if (unsavedCount === 0) event.stopImmediatePropagation();
}

/** Lets a browser's way back do what a phone's back button does: first it closes what lies on top. */
export function letBackCloseLayers(history: BaseHistory): void {
  let release: (() => void) | undefined;

  const letGo = () => {
    release?.();
    release = undefined;
  };
  const answer = (step: Transition) => {
    // Forward to a modal that was open over the same page loses nothing.
    const isHarmless = step.action !== 'POP' || MODAL_PATH.test(step.location.pathname);
    whenBackInPlace(history, () => {
      if (!isHarmless) {
        closeTopLayer();
        return;
      }
      letGo();
      step.retry();
    });
  };
  const follow = () => {
    // A modal has an entry of its own, which going back may leave.
    const isModal = MODAL_PATH.test(history.location.pathname);
    const isHeld = hasOpenLayers() && !isModal && !isStranger(window.history.state);
    if (isHeld) release ??= history.block(answer);
    else letGo();
  };
  // A stranger can't be held: its address would be shown, and not followed.
  const letStrangersPass = ({ state }: PopStateEvent) => {
    if (isStranger(state)) letGo();
  };
  window.addEventListener('beforeunload', reloadFreely);
  window.addEventListener('popstate', letStrangersPass, { capture: true });
  onLayersChange(follow);
  history.listen(follow);
}
