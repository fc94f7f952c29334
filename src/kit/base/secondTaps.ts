/** Nobody reads something new and decides so quickly. */
const SAME_TAP_MS = 400;
const SAME_PLACE_PX = 24;
/** All that a press is made of: some things answer to its beginning. */
const PRESS_EVENTS = ['pointerdown', 'mousedown', 'pointerup', 'mouseup', 'click'] as const;

interface Tap {
  readonly control: Element;
  /** Whether it had opened its list or part before. */
  readonly wasExpanded: boolean;
  readonly time: number;
  readonly x: number;
  readonly y: number;
}

/** A press on a label comes twice: the browser passes it on to what the label is for. */
function findControl(target: Element): Element {
  const control = target.closest('button, a, label, input, select') ?? target;
  return control instanceof HTMLLabelElement ? (control.control ?? control) : control;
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

  const isSecondTap = ({ detail, timeStamp, clientX, clientY }: MouseEvent, tap: Tap): boolean => {
    const isDouble = detail > 1 || timeStamp - touchedAt < SAME_TAP_MS;
    if (!isDouble || timeStamp - tap.time > SAME_TAP_MS) return false;
    return Math.hypot(clientX - tap.x, clientY - tap.y) < SAME_PLACE_PX;
  };

  const press = (event: MouseEvent): void => {
    if (!(event.target instanceof Element)) return;
    const control = findControl(event.target);
    if (last && isSecondTap(event, last)) {
      const isAnswered = !last.wasExpanded && isExpanded(control);
      if (control !== last.control || isAnswered) {
        event.preventDefault();
        event.stopImmediatePropagation();
        return;
      }
    }
    if (event.type !== 'click') return;
    const { timeStamp: time, clientX: x, clientY: y } = event;
    last = { control, wasExpanded: isExpanded(control), time, x, y };
  };

  window.addEventListener('touchstart', ({ timeStamp }) => (touchedAt = timeStamp), {
    capture: true,
    passive: true,
  });
  for (const name of PRESS_EVENTS) window.addEventListener(name, press, true);
}
