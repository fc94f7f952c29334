/*
 * Wraps a drawing in a span and translates the size and color props into class names; the drawing
 * itself is passed through untouched.
 */
import { memo, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import type { DrawingSize } from './textValues.generated';
import './Svgs.css';

/**
 * Height, width and color are independent: one that is left out adds no class, so setting only
 * `height` says nothing about the width.
 */
interface SvgsProps {
  height?: DrawingSize;
  width?: DrawingSize;
  color?:
    | 'primary'
    | 'secondary'
    | 'success'
    | 'warning'
    | 'error'
    | 'neutral'
    | 'gray-light'
    | 'contrast';
  className?: string;
  testId?: string;
  children?: ReactNode;
}

/** Sizes and colours the inline drawing that it holds. */
export const Svgs = memo(function Svgs({
  height,
  width,
  color,
  className,
  testId,
  children,
}: SvgsProps) {
  return (
    <span
      className={kitClassNames(
        'rck-svg',
        height && `rck-svg--size-height-${height}`,
        width && `rck-svg--size-width-${width}`,
        color && `rck-svg--color-${color}`,
        className,
      )}
      data-testid={kitTestId('Svg', testId)}
    >
      {children}
    </span>
  );
});
