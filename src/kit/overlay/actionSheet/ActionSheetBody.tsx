/*
 * Renders the main content of an action sheet as a column section, with the spacing and scroll
 * behaviour set through props and modifier classes. It reads no sheet context, so it renders
 * without a provider.
 */
import { useRef, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { FlexLayout } from '~/kit/layout/FlexLayout';
import type { SpacingStep } from '~/kit/layout/layoutValues.generated';
import { useScrollTabStop } from '~/kit/overlay/useScrollTabStop';

interface ActionSheetBodyProps {
  disableScroll?: boolean;
  /**
   * Only adds a modifier class. paddingX is still passed on, so the default '16' and the class
   * reach the section together.
   */
  noSidePaddings?: boolean;
  paddingX?: SpacingStep;
  /**
   * Has no default, nor has paddingBottom: when unset, undefined goes to FlexLayout.
   */
  paddingTop?: SpacingStep;
  paddingBottom?: SpacingStep;
  className?: string;
  testId?: string;
  children?: ReactNode;
}

export function ActionSheetBody({
  disableScroll = false,
  noSidePaddings = false,
  paddingX = '16',
  paddingTop,
  paddingBottom,
  className,
  testId,
  children,
}: ActionSheetBodyProps) {
  // The same ref goes to the hook and to FlexLayout, so useScrollTabStop works on the section
  // itself, not on a wrapper.
  const ref = useRef<HTMLElement>(null);
  useScrollTabStop(ref);

  return (
    <FlexLayout
      ref={ref}
      renderAs="section"
      mainaxis="column"
      paddingX={paddingX}
      paddingTop={paddingTop}
      paddingBottom={paddingBottom}
      className={kitClassNames(
        'rck-action-sheet__body',
        disableScroll && 'rck-action-sheet__body--no-scroll',
        noSidePaddings && 'rck-action-sheet__body--no-padding',
        className,
      )}
      testId={kitTestId('ActionSheetBody', testId)}
    >
      {children}
    </FlexLayout>
  );
}
