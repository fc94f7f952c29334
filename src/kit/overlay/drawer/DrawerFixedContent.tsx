/*
 * Renders a drawer section in the fixed area of the panel, apart from the body. It is plain layout
 * and reads no drawer context.
 */
import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { Layout } from '~/kit/layout/Layout';
import type { SpacingStep } from '~/kit/layout/layoutValues.generated';
import './Drawer.css';

interface DrawerFixedContentProps {
  /**
   * The space between this section and what follows; '32' when unset.
   */
  marginBottom?: SpacingStep;
  className?: string;
  testId?: string;
  children?: ReactNode;
}

export function DrawerFixedContent({
  marginBottom = '32',
  className,
  testId,
  children,
}: DrawerFixedContentProps) {
  return (
    <Layout
      renderAs="section"
      marginBottom={marginBottom}
      className={kitClassNames('rck-drawer__area--fixed', className)}
      testId={kitTestId('DrawerFixedContent', testId)}
    >
      {children}
    </Layout>
  );
}
