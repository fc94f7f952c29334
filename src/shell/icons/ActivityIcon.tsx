import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import './ActivityIcon.css';

export type ActivityIconColor = 'primary' | 'success' | 'danger' | 'neutral' | 'warning';

export interface ActivityIconProps {
  /** Big stands beside a row of the timeline, small in the lists of a summary. */
  readonly size?: 'big' | 'small';
  readonly className?: string;
}

interface ActivityBadgeProps extends ActivityIconProps {
  /** What it looks like: "ActivityIcon--<look>" for each. */
  readonly looks: readonly (string | undefined)[];
  readonly children: ReactNode;
}

/** The square badge that says what kind of activity it stands beside. */
export function ActivityIcon({ size = 'big', className, looks, children }: ActivityBadgeProps) {
  const modifiers = [size, ...looks].flatMap((look) => (look ? [`ActivityIcon--${look}`] : []));
  return <div className={kitClassNames('ActivityIcon', ...modifiers, className)}>{children}</div>;
}
