/*
 * Renders the drawer's footer as a centred column in the footer area of the panel. It reads no
 * drawer context.
 */
import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { FlexLayout } from '~/kit/layout/FlexLayout';
import type { SpacingStep } from '~/kit/layout/layoutValues.generated';
import './Drawer.css';

interface DrawerFooterProps {
  /**
   * The space between the children, '24' when unset. The action sheet's footer defaults to '16'.
   */
  gap?: SpacingStep;
  className?: string;
  testId?: string;
  children?: ReactNode;
}

export function DrawerFooter({ gap = '24', className, testId, children }: DrawerFooterProps) {
  return (
    <FlexLayout
      renderAs="footer"
      mainaxis="column"
      crossaxisAlignment="center"
      gap={gap}
      className={kitClassNames('rck-drawer__area--footer', 'rck-drawer__footer', className)}
      testId={kitTestId('DrawerFooter', testId)}
    >
      {children}
    </FlexLayout>
  );
}
