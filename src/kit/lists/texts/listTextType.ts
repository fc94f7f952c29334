import type { ElementType, ReactNode } from 'react';

export interface ListTextProps {
  align?: 'left' | 'center' | 'right';
  /** Ends the text in an ellipsis after this many lines. */
  allowLines?: 1 | 2 | 3 | 4;
  renderAs?: ElementType;
  className?: string;
  testId?: string;
  parentTestId?: string;
  children?: ReactNode;
}

export type ListTextSize = 's' | 'small' | 'medium';
