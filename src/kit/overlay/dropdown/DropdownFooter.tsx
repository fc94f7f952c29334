/* oxlint-disable jsx-a11y/prefer-tag-over-role, jsx-a11y/no-noninteractive-element-to-interactive-role --
   a native select holds neither icons nor a footer */
import { useId, type KeyboardEvent, type MouseEvent, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { onPressKeys } from '~/kit/base/keys';
import { kitTestId } from '~/kit/base/testIds';

interface DropdownFooterProps {
  /**
   * Serves clicks and key presses alike, so the event can be of either kind. Without it no key
   * handler is attached.
   */
  onClick?: (event: MouseEvent<HTMLLIElement> | KeyboardEvent<HTMLLIElement>) => void;
  className?: string;
  testId?: string;
  children?: ReactNode;
}

/**
 * Puts the footer in a listbox of its own with a single option that is not selected. The option
 * has tabIndex 0, so it can be reached with the Tab key apart from the options above.
 */
export function DropdownFooter({ onClick, className, testId, children }: DropdownFooterProps) {
  // Set on the item and referred to by the list around it, so the listbox takes its name from the
  // footer's own content.
  const id = useId();

  return (
    <ul
      role="listbox"
      aria-labelledby={id}
      className={kitClassNames('rck-dropdown__footer', className)}
    >
      <li
        id={id}
        role="option"
        aria-selected={false}
        tabIndex={0}
        data-testid={kitTestId('DropdownFooter', testId)}
        onClick={onClick}
        onKeyDown={onClick && onPressKeys(onClick)}
      >
        {children}
      </li>
    </ul>
  );
}
