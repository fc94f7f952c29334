import {
  arrow,
  autoUpdate,
  flip,
  hide,
  limitShift,
  offset,
  shift,
  type Boundary,
  type Middleware,
  type MiddlewareData,
  type Placement,
  type Strategy,
} from '@floating-ui/react-dom';
import type { CSSProperties } from 'react';

const ARROW_SIZE = 12;
const WINDOW_PADDING = 8;

export interface TooltipPositionOptions {
  placement?: Placement;
  strategy?: Strategy;
  /** Without positioning the label stays where the page puts it. */
  enabled?: boolean;
  arrow?: boolean;
  /** Least distance of the arrow from the label's corners. */
  arrowPadding?: number;
  eventListeners?: boolean | { scroll?: boolean; resize?: boolean };
  /** Along the trigger and away from it. */
  offset?: readonly [along: number, away: number];
  /** Away from the trigger, when no `offset` is given. */
  gutter?: number;
  flip?: boolean;
  boundary?: Boundary;
  preventOverflow?: boolean;
  /** Hides the label while its trigger is scrolled out of view. */
  clipOverflow?: boolean;
  matchWidth?: boolean;
  modifiers?: readonly Middleware[];
}

const matchToTriggerWidth: Middleware = {
  name: 'matchToTriggerWidth',
  fn: ({ elements, rects }) => {
    if (Math.abs(rects.floating.width - rects.reference.width) < 1) return {};
    elements.floating.style.width = `${rects.reference.width}px`;
    return { reset: { rects: true } };
  },
};

export function tooltipModifiers(
  options: TooltipPositionOptions,
  arrowElement: HTMLElement | null,
): Middleware[] {
  const { gutter = 8, boundary = 'clippingAncestors', arrowPadding = 8 } = options;
  const [along, away] = options.offset ?? [0, gutter];
  const isOn = (flag: boolean | undefined) => flag ?? true;

  return [
    options.matchWidth && matchToTriggerWidth,
    offset({ mainAxis: away, crossAxis: along }),
    isOn(options.flip) && flip({ padding: WINDOW_PADDING, boundary }),
    isOn(options.preventOverflow) &&
      shift({ padding: WINDOW_PADDING, boundary, crossAxis: true, limiter: limitShift() }),
    isOn(options.arrow) && arrow({ element: arrowElement, padding: arrowPadding }),
    isOn(options.clipOverflow) && hide(),
    ...(options.modifiers ?? []),
  ].filter((modifier) => modifier !== false && modifier !== undefined);
}

/** Follows the trigger while the label is shown, as far as `eventListeners` allows. */
export function followTrigger(eventListeners: TooltipPositionOptions['eventListeners'] = true) {
  const { scroll = true, resize = true } =
    typeof eventListeners === 'boolean'
      ? { scroll: eventListeners, resize: eventListeners }
      : eventListeners;

  return (...[reference, label, update]: Parameters<typeof autoUpdate>) =>
    autoUpdate(reference, label, update, {
      ancestorScroll: scroll,
      layoutShift: scroll,
      ancestorResize: resize,
      elementResize: resize,
    });
}

const FACING_SIDE = { top: 'bottom', bottom: 'top', left: 'right', right: 'left' } as const;

/** The arrow sticks out by almost half its size on the side that faces the trigger. */
export function positionArrow(placement: Placement, data: MiddlewareData['arrow']): CSSProperties {
  const side = placement.replace(/-.*/, '') as keyof typeof FACING_SIDE;
  return {
    left: data?.x,
    top: data?.y,
    [FACING_SIDE[side]]: -(ARROW_SIZE / 2 - 1),
  };
}
