import { useRef, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { useScrollTabStop } from '~/kit/overlay/useScrollTabStop';
import './StepWrapper.css';

interface StepWrapperProps {
  readonly header: ReactNode;
  readonly footer?: ReactNode;
  readonly className?: string;
  readonly testId?: string;
  readonly children?: ReactNode;
}

/**
 * The frame of one step of many: only what is between header and footer scrolls. Fills the height
 * of what it stands in. Give each step a `key`, so that the next one starts at its top.
 */
export function StepWrapper({ header, footer, className, testId, children }: StepWrapperProps) {
  const bodyRef = useRef<HTMLDivElement>(null);
  useScrollTabStop(bodyRef);

  return (
    <div className={kitClassNames('par-step-wrapper', className)} data-testid={testId}>
      <div className="par-step-wrapper__header">{header}</div>
      <div ref={bodyRef} className="par-step-wrapper__body">
        {children}
      </div>
      {footer && <div className="par-step-wrapper__footer">{footer}</div>}
    </div>
  );
}
