/*
 * Lays out the closing section of an action sheet as a centred column, usually for its buttons.
 * The sheet's context decides the default space below it.
 */
import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { FlexLayout } from '~/kit/layout/FlexLayout';
import type { SpacingStep } from '~/kit/layout/layoutValues.generated';
import { useActionSheet } from './actionSheetContext';

interface ActionSheetFooterProps {
  gap?: SpacingStep;
  paddingTop?: SpacingStep;
  /**
   * When unset it becomes '16' in a modal and '32' in a sheet. The fallback uses ??, so an
   * explicit '0' is kept.
   */
  paddingBottom?: SpacingStep;
  className?: string;
  testId?: string;
  children?: ReactNode;
}

export function ActionSheetFooter({
  gap = '16',
  paddingTop = '24',
  paddingBottom,
  className,
  testId,
  children,
}: ActionSheetFooterProps) {
  // Throws outside the sheet's provider, so unlike the body this part cannot be rendered alone.
  const { asModal } = useActionSheet();

  return (
    <FlexLayout
      renderAs="footer"
      mainaxis="column"
      crossaxisAlignment="center"
      gap={gap}
      paddingX="16"
      paddingTop={paddingTop}
      paddingBottom={paddingBottom ?? (asModal ? '16' : '32')}
      className={kitClassNames('rck-action-sheet__footer', className)}
      testId={kitTestId('ActionSheetFooter', testId)}
    >
      {children}
    </FlexLayout>
  );
}
