import { createPath, type Location, type Transition } from 'history';
import { useEffect } from 'react';
import { closeTopLayer, hasOpenLayers, onLayersChange } from '~/kit/overlay/openLayers';
import { isSameEntry, type BaseHistory } from '~/state/navigation/history';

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

export function hasUnsavedInput(): boolean {
  return unsavedCount > 0;
}

/** What the router's history notes with an entry of the browser's. The app's first has number 0. */
interface Entry {
  readonly idx?: number;
  readonly key?: string;
}

function readEntry(): Entry {
  return { ...(window.history.state as Entry | null) };
}

/** The router's history reads the number of its entry only when it hears of a step. */
function tellNumber(): void {
  window.dispatchEvent(new PopStateEvent('popstate', { state: window.history.state }));
}

/** The history holds a step back by undoing it, and may tell of it before it is undone. */
function whenBackInPlace({ location }: BaseHistory, run: () => void): void {
  if ((readEntry().key ?? 'default') === location.key) run();
  else window.addEventListener('popstate', run, { once: true });
}

/** Who holds a page is asked before a reload too. Without unsaved input there is nothing to ask. */
function reloadFreely(event: Event): void {
  if (!hasUnsavedInput()) event.stopImmediatePropagation();
}

interface Place {
  readonly idx: number;
  readonly location: Location;
}

/** A step back that changes nothing on the screen: the parent meant the page before. */
function isUnseenStep({ idx, location }: Place, last: Place): boolean {
  if (idx !== last.idx - 1) return false;
  // From the copy of the first entry that leads out of the app.
  if (isSameEntry(location, last.location)) return true;
  // A modal that was replaced by its page leaves the page twice.
  return idx > 0 && createPath(location) === createPath(last.location);
}

/** Lets a browser's way back do what a phone's back button does: first it closes what lies on top. */
export function letBackCloseLayers(history: BaseHistory): void {
  let release: (() => void) | undefined;
  let last: Place = { idx: readEntry().idx ?? 0, location: history.location };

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
  const hold = () => {
    // A modal has an entry of its own, which going back may leave.
    const isModal = MODAL_PATH.test(history.location.pathname);
    if (hasOpenLayers() && !isModal) release ??= history.block(answer);
    else letGo();
  };
  /** A step out of the app can't be undone, so its first entry gets a copy to step back from. */
  const copyFirstEntry = () => {
    letGo();
    window.history.pushState({ ...readEntry(), idx: 1 }, '');
    tellNumber();
  };
  const follow = () => {
    const { idx } = readEntry();
    const { location } = history;
    if (idx === undefined) {
      // An address from outside, typed or of a link, has no place in the app's own history yet.
      window.history.replaceState({ ...readEntry(), idx: last.idx + 1 }, '');
      tellNumber();
      return;
    }
    if (isUnseenStep({ idx, location }, last)) window.history.back();
    last = { idx, location };
    hold();
  };
  // A stranger can't be held: its address would be shown, and not followed.
  const letStrangersPass = () => {
    if (readEntry().idx === undefined) letGo();
  };
  window.addEventListener('beforeunload', reloadFreely);
  window.addEventListener('popstate', letStrangersPass);
  onLayersChange(() => {
    if (hasOpenLayers() && last.idx === 0) copyFirstEntry();
    hold();
  });
  history.listen(follow);
}
