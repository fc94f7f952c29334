/** Nobody reads something new and decides so quickly. */
const SAME_TAP_MS = 400;
const SAME_PLACE_PX = 24;
/** How soon a browser makes a click of a touch. */
const TOUCH_CLICK_MS = 100;

interface Tap {
  readonly control: Element;
  /** Whether it had opened its list or part before. */
  readonly wasExpanded: boolean;
  readonly time: number;
  readonly x: number;
  readonly y: number;
}

function findControl(target: Element): Element {
  return target.closest('button, a, label, input, select') ?? target;
}

function isExpanded(control: Element): boolean {
  return control.getAttribute('aria-expanded') === 'true';
}

/**
 * A parent in a hurry taps twice. The second tap must not press what has come in the place of the
 * first one's button, nor close again what that has opened.
 */
export function ignoreStraySecondTaps(): void {
  let last: Tap | undefined;
  let touchedAt = -Infinity;

  const isSecondTap = ({ detail, timeStamp, clientX, clientY }: MouseEvent): boolean => {
    const isDouble = detail > 1 || timeStamp - touchedAt < TOUCH_CLICK_MS;
    if (!last || !isDouble || timeStamp - last.time > SAME_TAP_MS) return false;
    return Math.hypot(clientX - last.x, clientY - last.y) < SAME_PLACE_PX;
  };

  window.addEventListener('touchend', ({ timeStamp }) => (touchedAt = timeStamp), {
    capture: true,
    passive: true,
  });
  window.addEventListener(
    'click',
    (event) => {
      if (!(event.target instanceof Element)) return;
      const control = findControl(event.target);
      if (last && isSecondTap(event)) {
        const isAnswered = !last.wasExpanded && isExpanded(control);
        if (control !== last.control || isAnswered) {
          event.preventDefault();
          event.stopImmediatePropagation();
          return;
        }
      }
      const { timeStamp: time, clientX: x, clientY: y } = event;
      last = { control, wasExpanded: isExpanded(control), time, x, y };
    },
    true,
  );
}
