/*
 * Renders caller content as a row inside the dropdown's listbox. The presentation role keeps it
 * from counting as an option, and useHighlight, which collects rows by role="option", passes over
 * it.
 */
import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';

interface DropdownHeaderProps {
  className?: string;
  testId?: string;
  children?: ReactNode;
}

export function DropdownHeader({ className, testId, children }: DropdownHeaderProps) {
  return (
    <li
      role="presentation"
      className={kitClassNames('rck-dropdown__list__header', className)}
      data-testid={kitTestId('DropdownHeader', testId)}
    >
      {children}
    </li>
  );
}
