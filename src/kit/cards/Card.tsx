/*
 * Draws a box from up to three parts, in the order header, body and footer, and leaves out those
 * that are not given. Its look comes from class names put together out of the props, while width
 * and height go into the inline style. The card's type is also handed to the header, so that both
 * take their colours from one value.
 */
import type { CSSProperties, ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { ColorType } from '~/kit/base/colorType';
import { kitTestId } from '~/kit/base/testIds';
import { CardFooter, type CardFooterProps } from './CardFooter';
import { CardHeader, type CardHeaderProps } from './CardHeader';
import './Card.css';

export interface CardProps {
  /**
   * A type given in here wins over the card's own, because the header's props are spread after it.
   */
  header?: CardHeaderProps;
  footer?: CardFooterProps;
  children?: ReactNode;
  type?: ColorType;
  /** The type's full colour, with white text. */
  backgroundGradient?: boolean;
  /** Half discs that rise behind the content. */
  backgroundShapes?: boolean;
  displayAll?: boolean;
  fullHeight?: boolean;
  fullWidth?: boolean;
  /**
   * Becomes part of a class name on the body, 200 as rck-card__body--min-height-200, so it does
   * nothing for a card without children.
   */
  minHeight?: string | number;
  width?: CSSProperties['width'];
  height?: CSSProperties['height'];
  className?: string;
  testId?: string;
}

export function Card({
  header,
  footer,
  children,
  type = ColorType.default,
  backgroundGradient = false,
  backgroundShapes = false,
  displayAll = false,
  fullHeight = false,
  fullWidth = false,
  minHeight,
  width,
  height,
  className,
  testId,
}: CardProps) {
  // The only-header class depends on the absence of footer and children, so a card with no parts
  // at all carries it too.
  return (
    <div
      className={kitClassNames(
        'rck-card',
        displayAll && 'rck-card--display-all',
        fullHeight && 'rck-card--full-height',
        fullWidth && 'rck-card--full-width',
        `rck-card--${type}`,
        `rck-card--bck-color-${type}${backgroundGradient ? '-gradient' : ''}`,
        backgroundShapes && 'rck-card--with-shapes',
        !footer && !children && 'rck-card--only-header',
        className,
      )}
      style={{ width, height }}
      data-testid={kitTestId('Card', testId)}
    >
      {header && <CardHeader type={type} {...header} />}
      {children && (
        <div
          className={kitClassNames(
            'rck-card__body',
            minHeight && `rck-card__body--min-height-${minHeight}`,
          )}
          data-testid={kitTestId('Card', testId, 'CardBody')}
        >
          {children}
        </div>
      )}
      {footer && <CardFooter {...footer} />}
    </div>
  );
}
