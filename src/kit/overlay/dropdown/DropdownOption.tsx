/* oxlint-disable jsx-a11y/prefer-tag-over-role, jsx-a11y/no-noninteractive-element-to-interactive-role --
   a native select holds neither icons nor a footer */
import type { KeyboardEvent, MouseEvent, ReactNode, Ref } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import './Dropdown.css';

/**
 * Compared with ===, so the number 1 and the string "1" are different options.
 */
export type DropdownValue = string | number;
type DropdownOptionEvent = MouseEvent<HTMLLIElement> | KeyboardEvent<HTMLLIElement>;

export interface DropdownOptionProps {
  value: DropdownValue;
  text?: ReactNode;
  icon?: ReactNode;
  selected?: boolean;
  disabled?: boolean;
  /** Together with Ctrl, this key chooses the option. */
  assignKey?: string;
  /**
   * Has an effect only together with assignKey: with "k" the row ends in [ctrl+k]. The key itself
   * works without the hint.
   */
  showAssignKey?: boolean;
  onClick?: (value: DropdownValue, event: DropdownOptionEvent) => void;
  onMouseEnter?: (event: MouseEvent<HTMLLIElement>, value: DropdownValue) => void;
  onMouseLeave?: (event: MouseEvent<HTMLLIElement>, value: DropdownValue) => void;
  className?: string;
  /** In place of icon, text and key. */
  children?: ReactNode;
  ref?: Ref<HTMLLIElement>;

  /** Set by the dropdown. */
  id?: string;
  /**
   * The row under the highlight, which moves with keys and pointer; selected marks the value
   * chosen earlier. One row can be both.
   */
  active?: boolean;
  /**
   * When false, only the selected styling goes; aria-selected still reports the choice.
   */
  showAsSelected?: boolean;
  testId?: string;
}

/**
 * The class of the text span matters beyond styling: useHighlight reads a row's name from it when
 * letters are typed, so that neither the icon nor the key hint becomes part of the name. Rows with
 * custom children lack the span and are matched by their whole text.
 */
function OptionContent({ icon, text, showAssignKey, assignKey }: DropdownOptionProps) {
  return (
    <>
      {icon && <span className="rck-dropdown-option__icon">{icon}</span>}
      <span className="rck-dropdown-option__text">{text}</span>
      {showAssignKey && assignKey && (
        <span className="rck-dropdown-option__key-assign">[ctrl+{assignKey}]</span>
      )}
    </>
  );
}

/**
 * Disabled removes the click handler but not the hover handlers, so the highlight can still rest
 * on such a row. Children replace the standard content only when they are neither null nor
 * undefined; an empty string or false counts as content and leaves the row blank.
 */
export function DropdownOption(props: DropdownOptionProps) {
  const {
    value,
    selected = false,
    disabled = false,
    active = false,
    showAsSelected = true,
  } = props;
  const { onClick, onMouseEnter, onMouseLeave, testId, children } = props;

  return (
    // The list has the focus and turns its keys into clicks.
    // oxlint-disable-next-line jsx-a11y/click-events-have-key-events
    <li
      ref={props.ref}
      id={props.id}
      role="option"
      aria-selected={selected}
      aria-disabled={disabled || undefined}
      className={kitClassNames(
        'rck-dropdown-option',
        active && 'rck-dropdown-option--active',
        showAsSelected && selected && 'rck-dropdown-option--selected',
        disabled && 'rck-dropdown-option--disabled',
        props.className,
      )}
      data-testid={kitTestId('DropdownOption', testId, String(value))}
      onClick={disabled ? undefined : (event) => onClick?.(value, event)}
      onMouseEnter={onMouseEnter && ((event) => onMouseEnter(event, value))}
      onMouseLeave={onMouseLeave && ((event) => onMouseLeave(event, value))}
    >
      {children ?? <OptionContent {...props} />}
    </li>
  );
}
