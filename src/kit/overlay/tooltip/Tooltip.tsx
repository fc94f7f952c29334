import { useFloating } from '@floating-ui/react-dom';
import {
  useId,
  useMemo,
  useState,
  type AriaAttributes,
  type ReactElement,
  type ReactNode,
  type Ref,
} from 'react';
import { mergeRefs } from 'react-aria/mergeRefs';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { AutoPortal } from '~/kit/overlay/AutoPortal';
import {
  followTrigger,
  positionArrow,
  tooltipModifiers,
  type TooltipPositionOptions,
} from './tooltipPosition';
import { TooltipTrigger } from './TooltipTrigger';
import { useTooltipVisit, type TooltipVisitOptions } from './useTooltipVisit';
import { useVirtualAnchor, type Point } from './useVirtualAnchor';
import './Tooltip.css';

interface TooltipProps extends TooltipPositionOptions, TooltipVisitOptions {
  label?: ReactNode;
  title?: ReactNode;
  /** The trigger. */
  children?: ReactElement | null;
  hasArrow?: boolean;
  /** The label glides to its next place: true is 500 ms, a number is its own. */
  smoothTransition?: boolean | 100 | 200 | 300 | 400 | 500;
  isDisabled?: boolean;
  /** A point of the window to stand at in place of the trigger. */
  coords?: Point;
  'aria-live'?: AriaAttributes['aria-live'];
  /** False hands the trigger its handlers and reference directly. */
  shouldWrapTrigger?: boolean;
  triggerClassName?: string;
  id?: string;
  className?: string;
  testId?: string;
  ref?: Ref<HTMLDivElement>;
}

function transitionClassName(smooth: TooltipProps['smoothTransition']): string | false {
  if (!smooth) return false;
  return `rck-tooltip--smooth-transition-${smooth === true ? 500 : smooth}`;
}

function ShownTooltip(props: TooltipProps) {
  const { label, title, hasArrow = true, keepMounted, id, testId, className } = props;
  const { 'aria-live': ariaLive = 'off', enabled = true } = props;

  const ownId = useId();
  const labelId = kitTestId('Tooltip', id) ?? ownId;
  const [arrow, setArrow] = useState<HTMLElement | null>(null);
  const { isShown, isHovered, handlers } = useTooltipVisit(props);
  const virtualAnchor = useVirtualAnchor(props.coords);
  const [trigger, setTrigger] = useState<HTMLElement | null>(null);

  const { refs, floatingStyles, isPositioned, placement, middlewareData } = useFloating({
    open: isShown,
    placement: props.placement ?? 'top',
    strategy: props.strategy ?? 'absolute',
    elements: { reference: virtualAnchor ?? trigger },
    middleware: tooltipModifiers(props, arrow),
    whileElementsMounted: enabled ? followTrigger(props.eventListeners) : undefined,
  });

  const { setFloating } = refs;
  const ownRef = props.ref;
  const labelRef = useMemo(
    () => mergeRefs<HTMLDivElement>(setFloating, ownRef),
    [setFloating, ownRef],
  );
  const bindings = {
    ...handlers,
    'aria-describedby': isHovered && ariaLive !== 'off' ? labelId : undefined,
  };

  return (
    <>
      <TooltipTrigger
        bindings={bindings}
        anchorRef={setTrigger}
        isWrapped={props.shouldWrapTrigger ?? true}
        className={props.triggerClassName}
      >
        {props.children}
      </TooltipTrigger>
      {isShown && (
        <AutoPortal id={id ?? 'tooltip-portal'}>
          <div
            ref={labelRef}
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

export function Tooltip(props: TooltipProps) {
  const { label, title, isDisabled, children } = props;
  const hasText = Boolean(label) || Boolean(title);
  return hasText && !isDisabled ? <ShownTooltip {...props} /> : children;
}
