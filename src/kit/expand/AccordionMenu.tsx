/*
 * Renders the list that wraps accordion items. The children stay mounted whatever `isVisible`
 * says, since it only adds a modifier class; leaving it out counts as not visible.
 */
import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import './AccordionMenu.css';

interface AccordionMenuProps {
  isVisible?: boolean;
  children?: ReactNode;
  className?: string;
  testId?: string;
}

export function AccordionMenu({ isVisible, children, className, testId }: AccordionMenuProps) {
  return (
    <ul
      className={kitClassNames(
        'rck-accordionMenu',
        isVisible && 'rck-accordionMenu--is-visible',
        className,
      )}
      data-testid={kitTestId('AccordionMenu', testId)}
    >
      {children}
    </ul>
  );
}
