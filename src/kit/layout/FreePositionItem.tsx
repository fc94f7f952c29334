/*
 * Places its content at one of nine anchor points of a box. The anchor is chosen by class name,
 * while offset, rotation, scale and stacking are handed to the stylesheet as CSS variables.
 */
import type { HTMLAttributes } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { styleVariables } from './grid/gridBox';
import './FreePosition.css';

interface FreePositionItemProps extends HTMLAttributes<HTMLSpanElement> {
  position:
    | 'top-left'
    | 'top-center'
    | 'top-right'
    | 'center-left'
    | 'center'
    | 'center-right'
    | 'bottom-left'
    | 'bottom-center'
    | 'bottom-right';
  /** In pixels, from the anchor point. */
  offset?: { x: number; y: number };
  /** In degrees. */
  rotation?: number;
  scale?: number;
  zIndex?: number;
  testId?: string;
}

/**
 * Zero counts as no offset: 12 gives '12px', but 0 gives undefined, just like a missing value.
 */
const toPixels = (value?: number) => (value ? `${value}px` : undefined);

export function FreePositionItem({
  position,
  offset,
  rotation,
  scale,
  zIndex,
  style,
  className,
  testId,
  ...others
}: FreePositionItemProps) {
  // A rotation of 0, unlike an offset of 0, is still written, as '0deg'. The caller's style comes
  // after the variables and can override them, and the remaining attributes come last, so a
  // data-testid among them replaces the built one.
  return (
    <span
      className={kitClassNames(
        'rck-free-position__item',
        `rck-free-position__item--position-${position}`,
        className,
      )}
      style={{
        ...styleVariables({
          '--rck-free-position-offset-x': toPixels(offset?.x),
          '--rck-free-position-offset-y': toPixels(offset?.y),
          '--rck-free-position-rotation': rotation === undefined ? undefined : `${rotation}deg`,
          '--rck-free-position-scale': scale,
          '--rck-free-position-z-index': zIndex,
        }),
        ...style,
      }}
      data-testid={kitTestId('FreePosition', testId, 'item')}
      {...others}
    />
  );
}

// Matches how the item is reached, as a property of FreePosition, so React's developer tools show
// that name.
FreePositionItem.displayName = 'FreePosition.Item';
