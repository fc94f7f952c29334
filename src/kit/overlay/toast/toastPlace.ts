type Box = Pick<DOMRect, 'top' | 'bottom' | 'left' | 'right'>;

const GAP = 12;
const BUTTON = '.rck-btn';
/** What is fixed at the bottom of a page bears this attribute. */
const BAR = '[data-toast-floor]';
const FIELD_IN_USE = 'input:focus, textarea:focus';

/** How far a toast has to rise, at least so far, to stand above all that it would cover. */
function findLift(toast: Box, obstacles: readonly Box[], least = 0): number {
  let lift = least;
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

/** For a toast at the bottom of the window, while it is not moved. It sinks only where it has to. */
function measureLift(toast: HTMLElement, least: number): number {
  const box = toast.getBoundingClientRect();
  const { pointerEvents } = toast.style;
  toast.style.pointerEvents = 'none';
  const kept = [...findBoxes(BAR), ...findBoxes(FIELD_IN_USE)];
  const lift = findLift(box, [...kept, ...findBoxes(BUTTON)], least);
  toast.style.pointerEvents = pointerEvents;
  // A long list of buttons would send it up and up.
  return box.top - lift > window.innerHeight / 2 ? lift : findLift(box, kept);
}

/** An overlay that opens has arrived by then. */
const SETTLED_MS = 400;

/**
 * For the `ref` of a toast at the bottom: keeps it off the buttons and the field in use, also of a
 * page or drawer that opens under it.
 */
export function keepOffButtons(toast: HTMLElement | null): (() => void) | undefined {
  if (!toast) return undefined;
  let lift = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const place = () => {
    toast.style.transform = '';
    lift = measureLift(toast, lift);
    toast.style.transform = lift > 0 ? `translateY(${-lift}px)` : '';
  };
  const placeLater = () => {
    clearTimeout(timer);
    timer = setTimeout(place, SETTLED_MS);
  };
  const observer = new MutationObserver(placeLater);
  place();
  observer.observe(document.body, { childList: true, subtree: true });
  document.addEventListener('focusin', placeLater);
  return () => {
    clearTimeout(timer);
    observer.disconnect();
    document.removeEventListener('focusin', placeLater);
  };
}
