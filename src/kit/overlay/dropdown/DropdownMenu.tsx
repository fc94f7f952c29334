/* oxlint-disable jsx-a11y/prefer-tag-over-role, jsx-a11y/no-noninteractive-element-to-interactive-role --
   a native select holds neither icons nor a footer */
import {
  useEffect,
  useId,
  useRef,
  type AriaAttributes,
  type CSSProperties,
  type FocusEvent,
  type ReactElement,
  type ReactNode,
  type RefObject,
} from 'react';
import { pickAriaProps } from '~/kit/base/ariaProps';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { DropdownFooter } from './DropdownFooter';
import { DropdownHeader } from './DropdownHeader';
import { DropdownOption, type DropdownOptionProps, type DropdownValue } from './DropdownOption';
import { DropdownMenuOrientation, type DropdownMenuPlacement } from './dropdownTypes';
import { FocusTrap } from '~/kit/overlay/FocusTrap';
import { useOpenLayer } from '~/kit/overlay/openLayers';
import { useDropdownKeys } from './useDropdownKeys';
import { useHighlight } from './useHighlight';
import { useListPosition } from './useListPosition';
import { findTriggerControl, useTriggerAttributes } from './useTriggerAttributes';

/**
 * The settings that shape the list's appearance and behaviour, kept apart from the state and
 * callbacks that DropdownMenuProps adds.
 */
export interface DropdownMenuLook extends AriaAttributes {
  /** The id of the list element. */
  id?: string;
  asModal?: boolean;
  header?: ReactNode;
  footer?: ReactNode;
  /** In pixels, give or take half a row; the list scrolls beyond it. */
  maxHeight?: number;
  /** In pixels; the trigger's width unless given. */
  minWidth?: number;
  maxWidth?: number;
  showScrollbars?: boolean;
  showSelectedOption?: boolean;
  enableRemoveScroll?: boolean;
  /** The trigger is a text field, which keeps the focus. */
  isTriggerEditable?: boolean;
  attachedMenuOriention?: DropdownMenuOrientation;
  fixedMenuPlacement?: boolean;
  /** The id of the host element. */
  portalId?: string;
  /** Shares one portal container with other dropdowns. */
  useSinglePortalHook?: boolean;
  classNameList?: string;
  testId?: string;
}

export interface DropdownMenuProps extends DropdownMenuLook {
  /**
   * The menu reads value, disabled and assignKey straight from these elements' props and renders a
   * DropdownOption of its own for each. A wrapper component put here would therefore not be
   * rendered itself; only its props would count.
   */
  options: readonly ReactElement<DropdownOptionProps>[];
  selectedValue?: DropdownValue;
  trigger: HTMLElement;
  containerRef: RefObject<HTMLDivElement | null>;
  /**
   * The parent holds the side. The menu reports a better one through onPlacementChange and expects
   * it back in this prop.
   */
  placement: DropdownMenuPlacement;
  onPlacementChange: (placement: DropdownMenuPlacement) => void;
  onSelect: (value: DropdownValue) => void;
  onClose: () => void;
  onBlur: (event: FocusEvent) => void;
}

/** The list itself takes the focus, where a trap would give it to the first control: the footer. */
function FocusTaker({ target }: { target: RefObject<HTMLElement | null> }) {
  // The ref is filled before effects run, so the list is there on mount. Without preventScroll,
  // the browser could scroll the page to bring the newly mounted list into view.
  useEffect(() => target.current?.focus({ preventScroll: true }), [target]);
  return null;
}

function listClassNames(props: DropdownMenuProps): string {
  const { asModal, placement, attachedMenuOriention, showScrollbars = true } = props;
  // A modal list has no side to line up with, so it gets the not-set class whatever orientation
  // was given.
  const orientation = asModal ? DropdownMenuOrientation.notSet : attachedMenuOriention;
  return kitClassNames(
    'rck-dropdown__list',
    `rck-dropdown__list--${placement}`,
    'rck-dropdown__list--attached',
    `rck-dropdown__list--${orientation}`,
    !showScrollbars && 'rck-dropdown__list--no-scrollbar',
  );
}

/**
 * Joins the hooks that run an open list: useHighlight holds the current row, useListPosition
 * measures and places the container, and useDropdownKeys turns keys into moves and choices.
 * Options never receive the focus from these hooks. It stays on the list or, with an editable
 * trigger, in the text field, and aria-activedescendant names the current row instead.
 */
export function DropdownMenu(props: DropdownMenuProps) {
  const { options, selectedValue, trigger, containerRef, onSelect, onClose, testId } = props;
  const { asModal = false, isTriggerEditable = false, header, footer, maxHeight } = props;
  const { attachedMenuOriention = DropdownMenuOrientation.left } = props;

  const listRef = useRef<HTMLUListElement>(null);
  const ownId = useId();
  const listId = props.id ?? ownId;
  // Is -1 when no option has the selected value. The highlight then starts at row 0, while no row
  // is marked as selected, because the comparison below uses the unclamped index.
  const selectedIndex = options.findIndex((option) => option.props.value === selectedValue);
  const highlight = useHighlight(listRef, Math.max(0, selectedIndex), options.length);
  // One fixed id that moves from row to row with the highlight, so aria-activedescendant keeps its
  // text while the element behind it changes. An empty list has no row to name, hence undefined.
  const highlightId = options.length > 0 ? `${ownId}option` : undefined;

  // For a modal list isAttached is false, so the hook measures nothing and position stays null.
  // For an attached list it is null only until the first measurement, which runs in a layout
  // effect before the browser paints.
  const position = useListPosition({
    trigger,
    containerRef,
    listRef,
    orientation: attachedMenuOriention,
    placement: props.placement,
    isFixed: props.fixedMenuPlacement ?? false,
    onPlacementChange: props.onPlacementChange,
    maxHeight,
    isAttached: !asModal,
  });

  // With an editable trigger the focus stays in the field, so the field must name the highlighted
  // row. Otherwise the value is undefined and the attribute is not set.
  useTriggerAttributes(trigger, isTriggerEditable, {
    'aria-controls': listId,
    'aria-activedescendant': isTriggerEditable ? highlightId : undefined,
  });
  /** What a choice opens gives the focus back to who has it now, and the list is about to go. */
  const leaveList = () =>
    findTriggerControl(trigger, isTriggerEditable)?.focus({ preventScroll: true });
  useDropdownKeys({
    move: highlight.move,
    seek: highlight.seek,
    // Clicks the highlighted row's element, so that Enter takes the same path as the mouse. A
    // disabled row has no click handler and an empty list has no row; in both cases nothing is
    // chosen, though the key is still consumed.
    choose: () => highlight.optionRef.current?.click(),
    chooseByKey: (key) => {
      const option = options.find(({ props: { assignKey } }) => assignKey === key);
      // False leaves the key to the browser: Ctrl+C still copies when no option has "c" as its
      // key, or when the one that has it is disabled.
      if (!option || option.props.disabled) return false;
      leaveList();
      onSelect(option.props.value);
      return true;
    },
    close: onClose,
    isTyping: isTriggerEditable,
    // True for a target in the container other than the list itself, such as a button in the
    // footer. Enter then presses that button instead of choosing the highlighted row. The list
    // must be excluded, since it normally has the focus and is inside the container too.
    isOwnControl: (target) =>
      target !== listRef.current &&
      target instanceof Node &&
      Boolean(containerRef.current?.contains(target)),
  });

  useOpenLayer(true, onClose);

  // Both limits fall back to the trigger's width, so by default the list is exactly as wide as the
  // trigger. If only minWidth is given, it still wins over the smaller fallback: with a 200 pixel
  // trigger and minWidth 260 the list is 260 wide, as CSS puts min-width above max-width.
  const triggerWidth = trigger.offsetWidth;
  const listStyle: CSSProperties = asModal
    ? { maxHeight }
    : {
        maxHeight: position?.maxHeight ?? maxHeight,
        minWidth: props.minWidth ?? triggerWidth,
        maxWidth: props.maxWidth ?? triggerWidth,
      };

  return (
    <div className={asModal ? 'rck-dropdown__modal-overlay' : undefined}>
      <div
        ref={containerRef}
        className={kitClassNames(
          'rck-dropdown-list-container',
          asModal
            ? 'rck-dropdown-list-container--modal'
            : `rck-dropdown-list-container--${props.placement}`,
          props.classNameList,
        )}
        style={asModal ? undefined : { top: position?.top, left: position?.left }}
        data-testid={kitTestId('Dropdown', testId)}
        onBlur={isTriggerEditable ? undefined : props.onBlur}
      >
        <FocusTrap contain={false} autoFocus={false}>
          {!isTriggerEditable && <FocusTaker target={listRef} />}
          <ul
            ref={listRef}
            id={listId}
            role="listbox"
            // Whoever went on to the footer finds back.
            tabIndex={isTriggerEditable ? -1 : 0}
            aria-labelledby={props['aria-label'] ? undefined : trigger.id}
            {...pickAriaProps(props)}
            aria-activedescendant={highlightId}
            className={listClassNames({ ...props, attachedMenuOriention })}
            style={listStyle}
          >
            {header && <DropdownHeader testId={testId}>{header}</DropdownHeader>}
            {options.map((option, index) => {
              // The highlighted row alone gets optionRef, which useHighlight measures for
              // scrolling and Enter clicks. It keeps ref and id even while isShown is false, so
              // keys work before any highlight is visible.
              const isActive = index === highlight.index;
              const { value, onClick } = option.props;
              return (
                <DropdownOption
                  key={option.key}
                  {...option.props}
                  ref={isActive ? highlight.optionRef : undefined}
                  id={isActive ? highlightId : undefined}
                  selected={index === selectedIndex}
                  active={isActive && highlight.isShown}
                  showAsSelected={props.showSelectedOption ?? true}
                  testId={testId}
                  onMouseEnter={() => highlight.point(index)}
                  onClick={(_, event) => {
                    // The focus moves first, then the option's own handler runs, then onSelect. A
                    // disabled row gets none of this, because DropdownOption attaches no click
                    // handler to it.
                    leaveList();
                    onClick?.(value, event);
                    onSelect(value);
                  }}
                />
              );
            })}
          </ul>
          {footer && (
            <DropdownFooter testId={testId} onClick={onClose}>
              {footer}
            </DropdownFooter>
          )}
        </FocusTrap>
      </div>
    </div>
  );
}
