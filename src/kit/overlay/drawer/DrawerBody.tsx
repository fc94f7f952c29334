/*
 * Renders the main content of a drawer as a column section, with modifier classes for scrolling
 * and side padding. It reads no drawer context, and Drawer also uses it to wrap loose children.
 */
import { useRef, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { FlexLayout } from '~/kit/layout/FlexLayout';
import type { SpacingStep } from '~/kit/layout/layoutValues.generated';
import { useScrollTabStop } from '~/kit/overlay/useScrollTabStop';
import './Drawer.css';

interface DrawerBodyProps {
  noSidePaddings?: boolean;
  disableScroll?: boolean;
  /**
   * Defaults to '24'. Drawer passes '0' together with noSidePaddings when it wraps loose children,
   * so that content meets the edges.
   */
  paddingBottom?: SpacingStep;
  className?: string;
  testId?: string;
  children?: ReactNode;
}

export function DrawerBody({
  noSidePaddings,
  disableScroll,
  paddingBottom = '24',
  className,
  testId,
  children,
}: DrawerBodyProps) {
  // Shared by the hook and FlexLayout, so useScrollTabStop gets the section that carries the
  // scroll classes.
  const ref = useRef<HTMLElement>(null);
  useScrollTabStop(ref);

  return (
    <FlexLayout
      ref={ref}
      renderAs="section"
      mainaxis="column"
      paddingBottom={paddingBottom}
      className={kitClassNames(
        'rck-drawer__area--body',
        'rck-drawer__body',
        disableScroll && 'rck-drawer--no-scroll',
        noSidePaddings && 'rck-drawer--no-padding',
        className,
      )}
      testId={kitTestId('DrawerBody', testId)}
    >
      {children}
    </FlexLayout>
  );
}
