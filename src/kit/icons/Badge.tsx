/*
 * Renders a small label whose type and size become class names. It is memoized by shallow
 * comparison, so a `text` given as an element created on each render is drawn again each time.
 */
import { memo, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import type { BadgeType } from './badgeType';
import './Badge.css';

interface BadgeProps {
  type: BadgeType;
  text: ReactNode;
  size?: 'regular' | 'small';
  testId?: string;
  className?: string;
}

export const Badge = memo(function Badge({
  type,
  text,
  size = 'regular',
  testId,
  className,
}: BadgeProps) {
  return (
    <div
      className={kitClassNames('rck-badge', `rck-badge--${type}`, `rck-badge--${size}`, className)}
      data-testid={kitTestId('Badge', testId)}
    >
      {text}
    </div>
  );
});
