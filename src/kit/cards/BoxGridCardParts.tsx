/*
 * Draws the title, text, link and button of a BoxGridCard. Each size is chosen by asking for
 * 'horizontal', so a missing orientation counts as vertical. The link and the button arrive as
 * finished elements and are cloned with the card's classes.
 */
import { cloneElement, type ReactElement, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { Text, type TextProps } from '~/kit/text/Text';

export type BoxGridOrientation = 'vertical' | 'horizontal';

interface PartProps {
  orientation?: BoxGridOrientation;
  align?: TextProps['align'];
}

interface TextPartProps extends PartProps {
  color?: TextProps['color'];
  children?: ReactNode;
}

export type BoxGridLink = ReactElement<{ className?: string }>;
export type BoxGridButton = ReactElement<{
  className?: string;
  block?: boolean;
  centered?: boolean;
  size?: ButtonSize;
}>;

export function BoxGridCardTitle({ orientation, align, color, children }: TextPartProps) {
  const isHorizontal = orientation === 'horizontal';
  return (
    <Text
      renderAs="p"
      variant={isHorizontal ? 'title-2-semibold' : 'title-1-semibold'}
      marginBottom={isHorizontal ? '8' : '12'}
      align={align}
      color={color}
      className="rck-box-grid-card__title"
    >
      {children}
    </Text>
  );
}

export function BoxGridCardBody({ align, color, children }: TextPartProps) {
  // Only a plain string gets the paragraph with its alignment and colour; other content is
  // returned untouched and brings its own. Text mixed with a value, such as `{n} days`, is an
  // array and so isn't wrapped either.
  if (typeof children !== 'string') return children;
  return (
    <Text
      renderAs="p"
      variant="body-1-regular"
      marginTop="0"
      marginBottom="0"
      align={align}
      color={color}
      className="rck-box-grid-card__body"
    >
      {children}
    </Text>
  );
}

/**
 * The link's own class is joined in by hand, because cloneElement would otherwise replace it.
 */
export function BoxGridCardLink({ orientation, align, link }: PartProps & { link: BoxGridLink }) {
  return (
    <Text
      renderAs="p"
      variant="body-1-semibold"
      marginTop={orientation === 'horizontal' ? '24' : '32'}
      marginBottom="0"
      align={align}
      className="rck-box-grid-card__link-wrapper"
    >
      {cloneElement(link, {
        className: kitClassNames('rck-box-grid-card__link', link.props.className),
      })}
    </Text>
  );
}

/**
 * The card has the last word on `block`, `centered` and `size`: a button given as small comes out
 * medium in a horizontal card and large in a vertical one. Its other props, such as `onClick`,
 * stay as they were.
 */
export function BoxGridCardButton({ orientation, button }: PartProps & { button: BoxGridButton }) {
  return cloneElement(button, {
    block: false,
    centered: true,
    size: orientation === 'horizontal' ? ButtonSize.medium : ButtonSize.large,
    className: kitClassNames('rck-box-grid-card__button', button.props.className),
  });
}
