type Box = Pick<DOMRect, 'top' | 'bottom' | 'left' | 'right'>;

const GAP = 12;
const BUTTON = '.rck-btn';
/** What is fixed at the bottom of a page bears this attribute. */
const BAR = '[data-toast-floor]';

/** How far a toast has to rise to stand above all that it would cover. */
function findLift(toast: Box, obstacles: readonly Box[]): number {
  let lift = 0;
  for (const { top, bottom, left, right } of [...obstacles].sort((a, b) => b.top - a.top)) {
    const isBeside = toast.left >= right || toast.right <= left;
    const isCovered = toast.bottom - lift + GAP > top && toast.top - lift < bottom;
    if (isCovered && !isBeside) lift = toast.bottom - top + GAP;
  }
  return lift;
}

/** What lies under an open drawer or modal needs no room: nobody can press it. */
function isPressable(element: Element): boolean {
  const { left, top, width, height } = element.getBoundingClientRect();
  const hit = document.elementFromPoint(left + width / 2, top + height / 2);
  return hit !== null && element.contains(hit);
}

function findBoxes(selector: string): Box[] {
  return [...document.querySelectorAll(selector)]
    .filter(isPressable)
    .map((element) => element.getBoundingClientRect());
}

/** For a toast at the bottom of the window, as long as it has not been moved. */
function measureLift(toast: HTMLElement): number {
  const box = toast.getBoundingClientRect();
  const { pointerEvents } = toast.style;
  toast.style.pointerEvents = 'none';
  const bars = findBoxes(BAR);
  const lift = findLift(box, [...bars, ...findBoxes(BUTTON)]);
  toast.style.pointerEvents = pointerEvents;
  // A long list of buttons would send it up and up.
  return box.top - lift > window.innerHeight / 2 ? lift : findLift(box, bars);
}

/** An overlay that opens has arrived by then. */
const SETTLED_MS = 400;

/**
 * For the `ref` of a toast at the bottom: keeps it off the buttons, also of a page or drawer that
 * opens under it.
 */
export function keepOffButtons(toast: HTMLElement | null): (() => void) | undefined {
  if (!toast) return undefined;
  let lift = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const place = () => {
    toast.style.transform = '';
    // It never sinks again: nothing moves without need.
    lift = Math.max(lift, measureLift(toast));
    toast.style.transform = lift > 0 ? `translateY(${-lift}px)` : '';
  };
  const observer = new MutationObserver(() => {
    clearTimeout(timer);
    timer = setTimeout(place, SETTLED_MS);
  });
  place();
  observer.observe(document.body, { childList: true, subtree: true });
  return () => {
    clearTimeout(timer);
    observer.disconnect();
  };
}
