/*
 * Wraps content that the parent can pull down to refresh. followPull listens for touches on the
 * scrolling element and reports a damped offset, which PullRefresh keeps as state and uses to
 * shift the content. On release the offset returns to zero, and onRefresh is called if the pull
 * went far enough and nothing is being fetched. While fetching, the content stays shifted to leave
 * room for the loader.
 */
import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { useScrollTabStop } from '~/kit/overlay/useScrollTabStop';
import { useScrollRestoration } from './scrollElements';
import { onAnyScroll } from './onAnyScroll';
import { ParLoader } from '~/shell/widgets/loading/ParLoader';
import './PullRefresh.css';

/**
 * Compared with the damped offset, not with the path of the finger: an offset of 10 takes about 23
 * pixels of pulling.
 */
const DISTANCE_TO_REFRESH = 10;
/** How far the content follows the finger at most. */
const DAMPING = 40;

export interface PullRefreshProps {
  readonly isFetching: boolean;
  readonly onRefresh: () => void;
  readonly isDisabled?: boolean;
  /** Hears the scrolling of any element of the page. */
  readonly onScroll?: (event: { readonly target: Element }) => void;
  /** Without it, the content scrolls in a box of its own. */
  readonly getScrollContainer?: () => HTMLElement | null;
  readonly className?: string;
  readonly children?: ReactNode;
}

/**
 * Starts at half the finger's speed and slows down towards DAMPING without passing it: 80 pixels
 * of pulling give about 25.
 */
function damp(distance: number): number {
  return DAMPING * (1 - Math.exp(-distance / (2 * DAMPING)));
}

interface PullHandlers {
  readonly onPull: (offset: number) => void;
  readonly onRelease: () => void;
}

/** Follows a finger that draws a list down from its top. */
function followPull(scroller: HTMLElement, { onPull, onRelease }: PullHandlers): () => void {
  let start: Touch | undefined;
  let isPulling = false;

  const begin = ({ touches }: TouchEvent) => {
    // A pull can begin only with a single finger and with the scroller at its top. A second finger
    // clears the start, so later moves are ignored.
    start = touches.length === 1 && scroller.scrollTop <= 0 ? touches[0] : undefined;
  };
  const move = (event: TouchEvent) => {
    const [touch] = event.touches;
    if (!start || !touch) return;
    const down = touch.clientY - start.clientY;
    const isAside = Math.abs(touch.clientX - start.clientX) > Math.abs(down);
    // The first movement decides whose gesture it is.
    if (!isPulling && (down <= 0 || isAside)) {
      // Without a start, the rest of this touch is left to the browser as an ordinary scroll.
      start = undefined;
      return;
    }
    isPulling = true;
    if (event.cancelable) event.preventDefault();
    // A finger that goes back above its start holds the offset at zero; the gesture remains a
    // pull.
    onPull(damp(Math.max(down, 0)));
  };
  const end = () => {
    if (isPulling) onRelease();
    start = undefined;
    isPulling = false;
  };

  scroller.addEventListener('touchstart', begin, { passive: true });
  // Must not be passive, or preventDefault in move would have no effect and the page would scroll
  // along with the pull.
  scroller.addEventListener('touchmove', move, { passive: false });
  scroller.addEventListener('touchend', end);
  scroller.addEventListener('touchcancel', end);
  return () => {
    scroller.removeEventListener('touchstart', begin);
    scroller.removeEventListener('touchmove', move);
    scroller.removeEventListener('touchend', end);
    scroller.removeEventListener('touchcancel', end);
  };
}

export function PullRefresh({
  isFetching,
  onRefresh,
  isDisabled = false,
  onScroll,
  getScrollContainer,
  className,
  children,
}: PullRefreshProps) {
  const area = useRef<HTMLDivElement>(null);
  const [pulled, setPulled] = useState(0);
  const hasOwnScroll = !getScrollContainer;

  const findScroller = useEffectEvent(() => getScrollContainer?.() ?? area.current);
  // As an effect event it reads the pulled and isFetching of the latest render, so the touch
  // listeners need not be attached again during a pull.
  const release = useEffectEvent(() => {
    setPulled(0);
    if (pulled >= DISTANCE_TO_REFRESH && !isFetching) onRefresh();
  });
  // The scroller is looked up when this effect runs, which is after mounting and when one of the
  // dependencies changes. A new getScrollContainer function alone does not attach the listeners
  // again.
  useEffect(() => {
    const scroller = findScroller();
    return scroller && !isDisabled
      ? followPull(scroller, { onPull: setPulled, onRelease: () => release() })
      : undefined;
  }, [hasOwnScroll, isDisabled]);

  // Only whether there is a listener matters to the effect below; a new onScroll function with
  // each render does not subscribe again.
  const hearsScroll = Boolean(onScroll);
  const tellScroll = useEffectEvent((target: Element) => onScroll?.({ target }));
  useScrollRestoration('pullRefresh', area, hearsScroll && hasOwnScroll);
  useScrollTabStop(area);
  useEffect(
    () => (hearsScroll ? onAnyScroll((target) => tellScroll(target)) : undefined),
    [hearsScroll],
  );

  // The finger's offset goes first. Without a pull, fetching holds the content 40 pixels down, and
  // otherwise the shift is zero and no indicator is drawn.
  const shift = pulled || (isFetching ? DAMPING : 0);
  return (
    <div className={kitClassNames('PullRefresh', className)}>
      <div
        ref={area}
        className={kitClassNames(
          'PullRefresh__scrollable-area',
          hasOwnScroll && 'PullRefresh__scrollable-area--scrolls',
        )}
      >
        {shift > 0 && (
          <div className="PullRefresh__indicator">
            {isFetching ? (
              <ParLoader className="PullRefresh__loader" />
            ) : (
              <div className="PullRefresh__message">{translate('Pull down to refresh')}</div>
            )}
          </div>
        )}
        <div
          className={kitClassNames(
            'PullRefresh__target',
            pulled > 0 && 'PullRefresh__target--pulled',
          )}
          style={shift > 0 ? { transform: `translateY(${shift}px)` } : undefined}
        >
          {children}
        </div>
      </div>
    </div>
  );
}
