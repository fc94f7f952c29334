/*
 * Renders one button that looks pressed or not. It keeps no state: `active` decides both
 * `aria-pressed` and the colour class, and a press is just passed to `onClick`.
 */
import type { MouseEvent } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import './Filter.css';

export type FilterSize = 'regular' | 'large';
export type FilterEvent = MouseEvent<HTMLButtonElement>;

export interface FilterProps {
  /** Tells the filters of a group apart. */
  id?: string;
  text: string;
  size?: FilterSize;
  active?: boolean;
  /** The colour of the active filter. */
  type?: 'primary' | 'secondary' | 'error';
  onClick?: (event: FilterEvent) => void;
  testId?: string;
  className?: string;
}

/**
 * `id` is not taken from the props, so it never reaches the button; `FilterGroup` reads it from
 * the element instead.
 */
export function Filter({
  text,
  size = 'regular',
  active = false,
  type = 'secondary',
  onClick,
  testId,
  className = '',
}: FilterProps) {
  // The explicit type keeps a press from submitting a form around it.
  return (
    <button
      type="button"
      aria-pressed={active}
      title={text}
      className={kitClassNames(
        'rck-filter',
        `rck-filter--size-${size}`,
        active && `rck-filter--active rck-filter--active-color-${type}`,
        className,
      )}
      data-testid={kitTestId('Filter', testId)}
      onClick={onClick}
    >
      {text}
    </button>
  );
}
