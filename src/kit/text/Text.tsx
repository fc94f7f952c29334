/*
 * Renders text in one of the kit's variants, either in a tag or in an element supplied by the
 * caller. Class names and test id are worked out first and are the same for both routes; then
 * `renderAs` decides where they go. A tag name overrides the variant's usual element without
 * altering its look.
 */
import { cloneElement, isValidElement, type ReactElement, type ReactNode } from 'react';
import type { JSX } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import type { SpacingStep } from '~/kit/layout/layoutValues.generated';
import { toTextColor, type LegacyTextColor, type TextColor } from './textColor';
import { TextVariantElement, type TextVariant } from './textVariant';
import './Text.css';

interface RenderedProps {
  className?: string;
  testId?: string;
  'data-testid'?: string;
  children?: ReactNode;
}

export interface TextProps {
  variant?: TextVariant;
  color?: TextColor | LegacyTextColor;
  align?: 'left' | 'center' | 'right';
  noWrap?: boolean;
  marginTop?: SpacingStep;
  marginBottom?: SpacingStep;
  /** A tag name, or an element that keeps its own properties and takes the text. */
  renderAs?: keyof JSX.IntrinsicElements | ReactElement<RenderedProps>;
  id?: string;
  /** A complete test id, which replaces the text's own. */
  parentTestId?: string;
  testId?: string;
  className?: string;
  children?: ReactNode;
}

/**
 * The default variant is repeated in `Text`, where it picks the tag; the two must stay equal, or
 * the class and the tag would disagree.
 */
function textClassNames(props: TextProps): string {
  const { variant = 'body-1-regular', color, align, noWrap, marginTop, marginBottom } = props;
  return kitClassNames(
    'rck-text',
    `rck-text--type-${variant}`,
    color && `rck-text--color-${toTextColor(color)}`,
    align && `rck-text--align-${align}`,
    noWrap && 'rck-text--no-wrap',
    marginTop && `rck-text--margin-top-${marginTop}`,
    marginBottom && `rck-text--margin-bottom-${marginBottom}`,
    props.className,
  );
}

export function Text(props: TextProps) {
  const { variant = 'body-1-regular', renderAs, id, parentTestId, testId, children } = props;
  const className = textClassNames(props);
  const ownTestId = parentTestId || kitTestId('Text', testId);

  // The element keeps its own id, as `id` isn't handed on. Its children are replaced by those of
  // the text, even when the text has none, and its `testId` takes precedence over the text's.
  if (isValidElement<RenderedProps>(renderAs)) {
    return cloneElement(
      renderAs,
      {
        className: kitClassNames(className, renderAs.props.className),
        'data-testid': renderAs.props.testId || ownTestId,
      },
      children,
    );
  }

  // The cast only gives JSX one set of props to check; the tag at run time can be another.
  const Root = (renderAs ?? TextVariantElement[variant]) as 'div';
  return (
    <Root id={id} className={className} data-testid={ownTestId}>
      {children}
    </Root>
  );
}
