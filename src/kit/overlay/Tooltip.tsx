/*
 * Shows a floating label beside a trigger or at a point of the window. Tooltip decides whether
 * there is anything to show, and ShownTooltip does the work: useVisit turns pointer, touch and
 * focus events into state, useFloating works out the place, and AutoPortal carries the label out
 * of the surrounding markup. The trigger and arrow elements are held in state and not in refs, so
 * that attaching one causes a render in which the position can take it into account.
 */
import { useFloating, type VirtualElement } from '@floating-ui/react-dom';
import {
  Children,
  cloneElement,
  useEffect,
  useId,
  useMemo,
  useState,
  type AriaAttributes,
  type ReactElement,
  type ReactNode,
  type Ref,
} from 'react';
import { mergeProps } from 'react-aria/mergeProps';
import { mergeRefs } from 'react-aria/mergeRefs';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { AutoPortal } from './AutoPortal';
import {
  followTrigger,
  positionArrow,
  tooltipModifiers,
  type TooltipPositionOptions,
} from './tooltipPosition';
import './Tooltip.css';

interface Point {
  x: number;
  y: number;
}

type TriggerElement = ReactElement<{ ref?: Ref<HTMLElement> }>;

export interface TooltipProps extends TooltipPositionOptions {
  /**
   * A string is wrapped in the label's own div, while any other node is put in as it is.
   */
  label?: ReactNode;
  title?: ReactNode;
  /** The trigger. */
  children?: ReactElement | null;
  hasArrow?: boolean;
  /** Shown regardless of pointer and focus. */
  isOpen?: boolean;
  disableForHoverTouch?: boolean;
  disableForFocusBlur?: boolean;
  /** The label glides to its next place: true is 500 ms, a number is its own. */
  smoothTransition?: boolean | 100 | 200 | 300 | 400 | 500;
  isDisabled?: boolean;
  /** Shown while touched, not while pointed at. */
  isMobile?: boolean;
  /** A point of the window to stand at in place of the trigger. */
  coords?: Point;
  /** Once shown, the label is only hidden. */
  keepMounted?: boolean;
  'aria-live'?: AriaAttributes['aria-live'];
  /** False hands the trigger its handlers and reference directly. */
  shouldWrapTrigger?: boolean;
  /**
   * Applies only to the wrapping div, so it has no effect when shouldWrapTrigger is false.
   */
  triggerClassName?: string;
  /**
   * Serves twice: as the id of the portal's host and, with a prefix, as the id of the label.
   */
  id?: string;
  className?: string;
  testId?: string;
  ref?: Ref<HTMLDivElement>;
}

/**
 * Shown means the label is in the page, hovered means the trigger is being visited. They differ
 * only with keepMounted: after the first visit ends, the label stays shown but is no longer
 * hovered, which gives it the hidden class.
 */
function useVisit({ keepMounted = false, ...props }: TooltipProps) {
  const [isShown, setIsShown] = useState(false);
  const [isHovered, setIsHovered] = useState(false);

  const enter = () => {
    setIsShown(true);
    setIsHovered(true);
  };
  const leave = () => {
    setIsHovered(false);
    if (!keepMounted) setIsShown(false);
  };

  // The listener sits on the document so that Escape works wherever the focus is, and only during
  // a visit. A tooltip held by isOpen stays, because isOpen overrides both states in the result.
  useEffect(() => {
    if (!isHovered) return undefined;
    const leaveOnEscape = (event: KeyboardEvent) => {
      if (event.key !== 'Escape') return;
      setIsHovered(false);
      if (!keepMounted) setIsShown(false);
    };
    document.addEventListener('keydown', leaveOnEscape);
    return () => document.removeEventListener('keydown', leaveOnEscape);
  }, [isHovered, keepMounted]);

  // With isOpen set there is nothing for events to decide, so no handlers are attached.
  const hasPointer = !props.isOpen && !props.disableForHoverTouch;
  const hasFocus = !props.isOpen && !props.disableForFocusBlur;
  const handlers = {
    ...(hasPointer && props.isMobile && { onTouchStart: enter, onTouchEnd: leave }),
    ...(hasPointer && !props.isMobile && { onPointerEnter: enter, onPointerLeave: leave }),
    ...(hasFocus && { onFocus: enter, onBlur: leave }),
  };
  return { isShown: props.isOpen || isShown, isHovered: props.isOpen || isHovered, handlers };
}

/** An anchor without size; it moves only to whole points, so that a missing one changes nothing. */
function useVirtualAnchor(coords: Point | undefined): VirtualElement | undefined {
  const [point, setPoint] = useState<Point>({ x: 0, y: 0 });
  // Setting state during render makes React render again at once, and the comparison ends the
  // loop. Going from (0, 0) to (40, 60) takes one extra pass, in which both numbers match.
  if (coords?.x && coords.y && (coords.x !== point.x || coords.y !== point.y)) {
    setPoint({ x: coords.x, y: coords.y });
  }

  const hasCoords = coords !== undefined;
  // The anchor keeps its identity while the point is unchanged, so a new coords object with the
  // same numbers does not hand useFloating a new reference.
  return useMemo(() => {
    if (!hasCoords) return undefined;
    return { getBoundingClientRect: () => new DOMRect(point.x, point.y, 0, 0) };
  }, [hasCoords, point]);
}

/**
 * True gives the modifier 500, 200 gives 200, and false or nothing gives no class.
 */
function transitionClassName(smooth: TooltipProps['smoothTransition']): string | false {
  if (!smooth) return false;
  return `rck-tooltip--smooth-transition-${smooth === true ? 500 : smooth}`;
}

function ShownTooltip(props: TooltipProps) {
  const { label, title, hasArrow = true, keepMounted, id, testId, className } = props;
  const { shouldWrapTrigger = true, 'aria-live': ariaLive = 'off', enabled = true } = props;

  const ownId = useId();
  const labelId = kitTestId('Tooltip', id) ?? ownId;
  const [arrow, setArrow] = useState<HTMLElement | null>(null);
  const { isShown, isHovered, handlers } = useVisit(props);
  const virtualAnchor = useVirtualAnchor(props.coords);
  const [trigger, setTrigger] = useState<HTMLElement | null>(null);

  // A given point takes precedence over the trigger as the reference. With enabled false the
  // position is neither followed nor applied as a style, though the label is still drawn.
  const { refs, floatingStyles, isPositioned, placement, middlewareData } = useFloating({
    open: isShown,
    placement: props.placement ?? 'top',
    strategy: props.strategy ?? 'absolute',
    elements: { reference: virtualAnchor ?? trigger },
    middleware: tooltipModifiers(props, arrow),
    whileElementsMounted: enabled ? followTrigger(props.eventListeners) : undefined,
  });

  // The trigger points to the label only during a visit, when the label is in the page, and only
  // if aria-live is something other than its default 'off'.
  const triggerProps = {
    ...handlers,
    'aria-describedby': isHovered && ariaLive !== 'off' ? labelId : undefined,
  };

  // The smooth transition waits for isPositioned, so that the label does not glide in from its
  // starting spot. It is made invisible when the reference is reported as hidden.
  return (
    <>
      {shouldWrapTrigger ? (
        <div
          {...triggerProps}
          ref={setTrigger}
          tabIndex={-1}
          className={kitClassNames('rck-tooltip__trigger', props.triggerClassName)}
        >
          {props.children}
        </div>
      ) : (
        bindTrigger(props.children, triggerProps, setTrigger)
      )}
      {isShown && (
        <AutoPortal id={id ?? 'tooltip-portal'}>
          <div
            ref={mergeRefs<HTMLDivElement>(refs.setFloating, props.ref)}
            id={labelId}
            role="tooltip"
            tabIndex={-1}
            aria-live={ariaLive}
            className={kitClassNames(
              'rck-tooltip',
              keepMounted && !isHovered && 'rck-tooltip--hidden',
              className,
              isPositioned && transitionClassName(props.smoothTransition),
            )}
            style={{
              ...(enabled && floatingStyles),
              visibility: middlewareData.hide?.referenceHidden ? 'hidden' : undefined,
            }}
            data-testid={kitTestId('Tooltip', testId)}
          >
            {title && <div className="rck-tooltip__title">{title}</div>}
            {typeof label === 'string' ? <div className="rck-tooltip__label">{label}</div> : label}
            {hasArrow && (
              <div
                ref={setArrow}
                className="rck-tooltip__arrow"
                style={positionArrow(placement, middlewareData.arrow)}
              />
            )}
          </div>
        </AutoPortal>
      )}
    </>
  );
}

function bindTrigger(
  children: TooltipProps['children'],
  triggerProps: object,
  setTrigger: (element: HTMLElement | null) => void,
): ReactNode {
  if (!children) return null;
  // Throws unless there is exactly one element, since the handlers and the reference need a single
  // target.
  const child = Children.only(children) as TriggerElement;
  // mergeProps chains handlers, so the child's own onFocus still runs beside the tooltip's, and
  // mergeRefs keeps the child's reference filled. The child must pass both on to a DOM element.
  return cloneElement(child, {
    ...mergeProps(child.props, triggerProps),
    ref: mergeRefs(setTrigger, child.props.ref),
  });
}

/**
 * Without text, or when disabled, the trigger is returned bare, with neither wrapper nor handlers.
 * Switching between the two cases changes the tree and so remounts a wrapped trigger.
 */
export function Tooltip(props: TooltipProps) {
  const { label, title, isDisabled, children } = props;
  const hasText = Boolean(label) || Boolean(title);
  return hasText && !isDisabled ? <ShownTooltip {...props} /> : children;
}
