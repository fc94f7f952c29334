/*
 * Draws the button that a dropdown shows when the caller gives no trigger: text with an optional
 * icon on either side. Dropdown fills it with the selected option's text and icon. It keeps no
 * open state, as the element around it handles the toggling.
 */
import type { MouseEventHandler, ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import './Dropdown.css';

interface ActionElementProps {
  text?: ReactNode;
  icon?: ReactNode;
  iconRight?: ReactNode;
  /**
   * Sets the native attribute as well as the class, so the browser fires no click on the button.
   */
  disabled?: boolean;
  /**
   * Dropdown leaves this unset. Its own handler sits on the surrounding element and gets the click
   * by bubbling.
   */
  onClick?: MouseEventHandler<HTMLButtonElement>;
  className?: string;
  testId?: string;
}

/** The trigger of a dropdown that was given none. */
export function ActionElement({
  text,
  icon,
  iconRight,
  disabled = false,
  onClick,
  className,
  testId,
}: ActionElementProps) {
  // The explicit button type below matters inside a form, where a button without one would submit
  // it.
  return (
    <button
      type="button"
      disabled={disabled}
      className={kitClassNames(
        'rck-dropdown-action-name',
        disabled && 'rck-dropdown-action-name--disabled',
        className,
      )}
      data-testid={kitTestId('DropdownActionElement', testId)}
      onClick={onClick}
    >
      {icon && <span className="rck-dropdown-action-name__icon">{icon}</span>}
      <span className="rck-dropdown-action-name__text">{text}</span>
      {iconRight && (
        <span className="rck-dropdown-action-name__icon rck-dropdown-action-name__icon--right">
          {iconRight}
        </span>
      )}
    </button>
  );
}
