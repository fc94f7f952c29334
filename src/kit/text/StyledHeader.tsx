/*
 * Renders a heading through `Text`, keeping its look apart from its level in the document. `type`
 * picks the text variant and, unless `renderAs` is given, the tag as well.
 */
import { memo, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { Text } from './Text';
import type { TextVariant } from './textVariant';

type HeaderType = 'h1' | 'h2' | 'h3' | 'h4' | 'h5';

const VARIANTS: Record<HeaderType, TextVariant> = {
  h1: 'headline-1-semibold-responsive',
  h2: 'headline-2-semibold-responsive',
  h3: 'title-1-semibold-responsive',
  h4: 'title-2-semibold-responsive',
  h5: 'title-3-semibold-responsive',
};

interface StyledHeaderProps {
  type?: HeaderType;
  /** Its level among the headings around it, where that is not the one of its size. */
  renderAs?: HeaderType;
  id?: string;
  className?: string;
  testId?: string;
  children?: ReactNode;
}

/**
 * With `type` h3 and `renderAs` h2 the result is an h2 tag in the `title-1` look. The test id is
 * passed as `parentTestId` so that it names the header and not the inner text.
 */
export const StyledHeader = memo(function StyledHeader({
  type = 'h1',
  renderAs = type,
  id,
  className,
  testId,
  children,
}: StyledHeaderProps) {
  return (
    <Text
      variant={VARIANTS[type]}
      id={id}
      renderAs={renderAs}
      className={kitClassNames('rck-styled-header', className)}
      parentTestId={kitTestId('StyledHeader', testId)}
    >
      {children}
    </Text>
  );
});
