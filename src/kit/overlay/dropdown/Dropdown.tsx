/*
 * Lets the user pick one of several options from a list that opens at a trigger. Dropdown reads
 * the option elements as data, finds the selected one and passes the options to DropdownList while
 * open. The open flag and the placement live in two hooks here, and the list reports selection,
 * closing and placement back through callbacks. The selection itself is not stored: it comes from
 * the options' selected props, so the caller must update them after onChange.
 */
import {
  Children,
  isValidElement,
  useCallback,
  useEffect,
  useEffectEvent,
  useId,
  useRef,
  useState,
  type KeyboardEvent,
  type ReactElement,
  type ReactNode,
} from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { ActionElement } from './ActionElement';
import { DropdownList } from './DropdownList';
import type { DropdownMenuLook } from './DropdownMenu';
import { DropdownOption, type DropdownOptionProps, type DropdownValue } from './DropdownOption';
import { DropdownMenuPlacement, type DropdownAlignment } from './dropdownTypes';
import { useOutsidePress } from './useOutsidePress';
import { useTriggerAttributes } from './useTriggerAttributes';
import './Dropdown.css';

type Option = ReactElement<DropdownOptionProps>;

export interface DropdownProps extends DropdownMenuLook {
  /** `DropdownOption` elements. */
  children?: ReactNode;
  /** The trigger; without one the selected option is shown. */
  actionElement?: ReactElement;
  /**
   * Gets each value that the list reports, without a comparison with the current one.
   */
  onChange?: (value: DropdownValue) => void;
  /**
   * Called after a change of the open state has been committed, just before onOpen or onClose. A
   * dropdown that starts closed reports nothing.
   */
  onActiveChange?: (isOpen: boolean) => void;
  onOpen?: () => void;
  onClose?: () => void;
  /** The preferred side of the list. */
  menuPlacement?: DropdownMenuPlacement;
  alignment?: DropdownAlignment;
  /** Turning true opens the list, turning false closes it. */
  active?: boolean;
  disabled?: boolean;
  className?: string;
}

/**
 * Children.toArray drops null, undefined and booleans, so conditional options work. Text,
 * fragments and other components throw, because the option props are read straight from the
 * elements.
 */
function readOptions(children: ReactNode): Option[] {
  return Children.toArray(children).map((child) => {
    if (!isValidElement<DropdownOptionProps>(child) || child.type !== DropdownOption) {
      throw new Error('Dropdown must contain DropdownOptions');
    }
    return child;
  });
}

/**
 * Keeps the open state, which the user can change, and lets changes of active override it. An
 * unchanged active has no say: if it stays true after the user closes the list, the list stays
 * closed until active turns false and then true again.
 */
function useOpenFlag({
  active = false,
  disabled = false,
  onActiveChange,
  onOpen,
  onClose,
}: DropdownProps) {
  const [isOpen, setIsOpen] = useState(false);
  // The last state reported to the callbacks, not the state of the previous render.
  const wasOpen = useRef(false);

  // Starts as false, so active being true at mount already counts as a change and opens the list.
  const [wasActive, setWasActive] = useState(false);
  if (active !== wasActive) {
    setWasActive(active);
    setIsOpen(active);
  }
  // Disabled wins over active. If both are true at mount, the first pass sets isOpen to true and
  // the next sets it back to false. React repeats the render before committing, so the effect sees
  // false and reports neither an open nor a close.
  if (disabled && isOpen) setIsOpen(false);

  // Reads the latest callbacks when it runs, so new callback props do not trigger the effect.
  const report = useEffectEvent(() => {
    onActiveChange?.(isOpen);
    if (isOpen) onOpen?.();
    else onClose?.();
  });
  useEffect(() => {
    // Skips the closed state at mount and any repeat run of the effect with the same value.
    if (wasOpen.current === isOpen) return;
    wasOpen.current = isOpen;
    report();
  }, [isOpen]);

  return [isOpen, setIsOpen] as const;
}

/** The side that the list was last shown on, until another one is asked for. */
function usePlacement(preferred: DropdownMenuPlacement) {
  const [placement, setPlacement] = useState(preferred);
  const [lastPreferred, setLastPreferred] = useState(preferred);
  // Resets during render only when the preference itself changes. If bottom is preferred and the
  // list has reported top, the next opening starts at top.
  if (preferred !== lastPreferred) {
    setLastPreferred(preferred);
    setPlacement(preferred);
  }
  return [placement, setPlacement] as const;
}

export function Dropdown(props: DropdownProps) {
  const { actionElement, onChange, alignment, disabled = false, className, testId } = props;
  const { menuPlacement = DropdownMenuPlacement.bottom, showSelectedOption = true } = props;
  const { isTriggerEditable = false } = props;

  const [isOpen, setIsOpen] = useOpenFlag(props);
  const [placement, setPlacement] = usePlacement(menuPlacement);
  // Held in state and not in a ref, so that mounting the element causes another render. The list
  // needs the trigger, and on the first render it is still null even if the dropdown is already
  // open.
  const [trigger, setTrigger] = useState<HTMLElement | null>(null);
  const containerRef = useRef<HTMLDivElement>(null);
  const triggerId = useId();

  const options = readOptions(props.children);
  // If several options are marked as selected, the first one counts.
  const selected = options.find((option) => option.props.selected)?.props;
  // With values a, b and c, b selected and showSelectedOption false, the list gets a and c. The
  // comparison is by value, so a second option with the same value is left out too.
  const listed = showSelectedOption
    ? options
    : options.filter((option) => option.props.value !== selected?.value);

  const close = useCallback(() => setIsOpen(false), [setIsOpen]);
  // The trigger counts as inside along with the list. Otherwise a press on it would close the list
  // and the click that follows would toggle it open again.
  const closeOnBlur = useOutsidePress(
    isOpen,
    (target) =>
      target instanceof Node &&
      Boolean(trigger?.contains(target) || containerRef.current?.contains(target)),
    close,
  );
  // aria-expanded is passed as the string "true" or "false", so the closed state is stated too.
  // The combobox role is only asked for when the trigger is editable.
  useTriggerAttributes(trigger, isTriggerEditable, {
    role: isTriggerEditable ? 'combobox' : undefined,
    'aria-haspopup': 'listbox',
    'aria-expanded': String(isOpen),
  });

  // Only opens the list. Once it is open, or while the dropdown is disabled, the key is left
  // alone.
  const openByArrow = (event: KeyboardEvent) => {
    if (isOpen || disabled || !['ArrowUp', 'ArrowDown'].includes(event.key)) return;
    // Stops the arrow key from also scrolling the page or moving the caret in an editable trigger.
    event.preventDefault();
    setIsOpen(true);
  };

  // The click handler on the trigger's wrapper toggles the list, and its blur handler is attached
  // only while an editable trigger has the list open.
  return (
    <div
      className={kitClassNames(
        'rck-dropdown',
        alignment && `rck-dropdown--${alignment}`,
        className,
      )}
      data-testid={kitTestId('Dropdown', testId, 'Dropdown__container')}
    >
      <div
        ref={setTrigger}
        id={triggerId}
        role="presentation"
        className="rck-dropdown__action-name-container"
        onClick={() => !disabled && setIsOpen(!isOpen)}
        onKeyDown={openByArrow}
        onBlur={isTriggerEditable && isOpen ? closeOnBlur : undefined}
      >
        {actionElement ?? (
          <ActionElement text={selected?.text} icon={selected?.icon} disabled={disabled} />
        )}
      </div>
      {isOpen && trigger && options.length > 0 && (
        <DropdownList
          {...props}
          options={listed}
          selectedValue={selected?.value}
          trigger={trigger}
          containerRef={containerRef}
          placement={placement}
          onPlacementChange={setPlacement}
          onSelect={(value) => {
            // Closing is only a state update, and onClose is reported later from an effect, so the
            // caller gets onChange before onClose.
            close();
            onChange?.(value);
          }}
          onClose={close}
          onBlur={closeOnBlur}
        />
      )}
    </div>
  );
}
