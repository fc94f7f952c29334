/*
 * Tells which routine is in the way, scrolls the message into view and, when the focus would
 * otherwise be lost, takes it over.
 */
import { useEffect, useRef } from 'react';
import { AlertBox } from '~/kit/cards/AlertBox';
import { IconType } from '~/kit/icons/iconType';
import { scrollElementIntoView } from '~/shell/scroll/smoothScroll';
import { describeRoutineOverlap } from '~/state/wizard/proposals/routineOverlap';

interface OverlapNoticeProps {
  readonly routineName: string;
  readonly nameInTheWay: string;
}

/** Why the parent can't go on. */
export function OverlapNotice({ routineName, nameInTheWay }: OverlapNoticeProps) {
  const ref = useRef<HTMLDivElement>(null);
  // Runs once, when the notice appears. Later changes of the names only change its text and don't
  // move the focus again.
  useEffect(() => {
    scrollElementIntoView(ref.current, { block: 'nearest' });
    // The button that was pressed can't be pressed any more.
    if (document.activeElement?.matches('body, :disabled')) {
      // The scrolling is done above, so focusing must not add a jump of its own.
      ref.current?.focus({ preventScroll: true });
    }
  }, []);

  return (
    <div ref={ref} role="alert" tabIndex={-1} className="par-routine-steps__overlap">
      <AlertBox fullWidth icon={IconType.exclamationCircle}>
        {describeRoutineOverlap(routineName, nameInTheWay)}
      </AlertBox>
    </div>
  );
}
