import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import './ListCompactText.css';

export interface ListCompactTextProps {
  className?: string;
  /** Set as it is given: the row has already built it. */
  testId?: string;
  children?: ReactNode;
}

interface Props extends ListCompactTextProps {
  block: string;
}

/** What the four texts of a compact row have in common. */
export function ListCompactText({ block, className, testId, children }: Props) {
  return (
    <p className={kitClassNames(block, className)} data-testid={testId}>
      {children}
    </p>
  );
}
