/*
 * Holds the props shared by the plain and flex boxes, and the helpers that turn some of them into
 * classes or styles. Position, background and text alignment become class names, while offsets can
 * be any CSS length and so go into an inline style.
 */
import type { AriaAttributes, CSSProperties, ElementType, ReactNode, Ref } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import type { SpacingProps, TextFlowProps } from './spacing';

/** What `Layout` and `FlexLayout` share. */
export interface BoxProps extends SpacingProps, TextFlowProps, AriaAttributes {
  position?: 'inherit' | 'relative' | 'absolute' | 'fixed';
  left?: CSSProperties['left'];
  right?: CSSProperties['right'];
  top?: CSSProperties['top'];
  bottom?: CSSProperties['bottom'];
  scrollY?: boolean;
  backgroundColor?: 'white' | 'gray-ligther' | 'transparent';
  textAlignement?: 'left' | 'center' | 'right' | 'revert';
  renderAs?: ElementType;
  className?: string;
  testId?: string;
  children?: ReactNode;
  ref?: Ref<HTMLElement>;
}

/**
 * Boolean() keeps an undefined position from leaking into the return type; inherit adds no class,
 * the same as leaving position out.
 */
export function positionClassName(position: BoxProps['position']): string | false {
  return Boolean(position) && position !== 'inherit' && `rck-layout--position-${position}`;
}

export function groundClassNames({
  backgroundColor,
  textAlignement,
}: Pick<BoxProps, 'backgroundColor' | 'textAlignement'>): string {
  return kitClassNames(
    backgroundColor && `rck-layout--bck-color-${backgroundColor}`,
    textAlignement && `rck-layout--text-alignement-${textAlignement}`,
  );
}

export function offsetStyle({
  left,
  right,
  top,
  bottom,
}: Pick<BoxProps, 'left' | 'right' | 'top' | 'bottom'>): CSSProperties | undefined {
  // Compares with null rather than testing truthiness, so left: 0 counts as placed. With no offset
  // at all the result is undefined, and the box gets no style attribute.
  const isPlaced = [left, right, top, bottom].some((offset) => offset != null);
  return isPlaced ? { left, right, top, bottom } : undefined;
}
