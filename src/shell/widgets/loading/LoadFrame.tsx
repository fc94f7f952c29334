import { useRef, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { ErrorScreen } from './ErrorScreen';
import { CardFailure } from './CardFailure';
import { LoadingStatus } from './LoadingStatus';
import { getLoadPhase, type LoadStatus } from './loadStatus';
import { Placeholders } from './Placeholders';
import './LoadFrame.css';

interface LoadFrameProps {
  readonly status: LoadStatus;
  /** Something is there already: it stays while it loads anew, and when that fails. */
  readonly hasData?: boolean;
  /** A page fails with a drawing, a card with a small sign. */
  readonly size?: 'page' | 'card';
  /** Grey shapes where the content will be, such as `PlaceholderRows`. */
  readonly placeholder: ReactNode;
  /** What did not load, and that the rules keep running where that is so. */
  readonly errorText: ReactNode;
  readonly onRetry?: () => void;
  readonly className?: string;
  readonly testId?: string;
  readonly children?: ReactNode;
}

/** Stands around what has to load: shows that it is on its way, that it failed, or the thing itself. */
export function LoadFrame({
  status,
  hasData = false,
  size = 'page',
  placeholder,
  errorText,
  onRetry,
  className,
  testId,
  children,
}: LoadFrameProps) {
  const frame = useRef<HTMLDivElement>(null);
  const phase = getLoadPhase(status, hasData);
  const isWaiting = phase === 'waiting';

  const retry =
    onRetry &&
    (() => {
      // The button goes: who works with the keyboard stays where the content will be.
      frame.current?.focus({ preventScroll: true });
      onRetry();
    });

  return (
    <div
      ref={frame}
      tabIndex={-1}
      aria-busy={isWaiting}
      className={kitClassNames(
        'par-load-frame',
        size === 'card' && phase === 'failed' && 'par-load-frame--centered',
        className,
      )}
      data-testid={testId}
    >
      <LoadingStatus isWaiting={isWaiting} isQuiet={size === 'card'} />
      {isWaiting && <Placeholders>{placeholder}</Placeholders>}
      {size === 'page' ? (
        phase === 'failed' && <ErrorScreen text={errorText} onRetry={retry} />
      ) : (
        <div aria-live="polite">
          {phase === 'failed' && <CardFailure text={errorText} onRetry={retry} />}
        </div>
      )}
      {phase === 'loaded' && children}
    </div>
  );
}
