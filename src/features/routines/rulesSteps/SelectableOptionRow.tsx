/*
 * Draws one choice as a pressable row with an icon, a title and a circle that shows whether it is
 * chosen. The row does not remember the choice: the parent passes it in and changes it when the
 * row is pressed.
 */
import type { ReactNode } from 'react';
import { BaseListItem, type BaseListItemProps } from '~/kit/lists/items/BaseListItem';
import { Text } from '~/kit/text/Text';
import { SelectionCircleIcon } from '~/shell/icons/SelectionCircleIcon';
import './SelectableOptionRow.css';

interface SelectableOptionRowProps {
  readonly title: string;
  readonly iconElement: ReactNode;
  /**
   * Sets both the circle and aria-pressed, so what is seen and what a screen reader announces stay
   * the same.
   */
  readonly selected: boolean;
  readonly onClick: () => void;
  readonly disabled?: boolean;
  /**
   * Borrows its type from the list item, so only values that the item accepts will compile.
   */
  readonly padding?: BaseListItemProps['padding'];
  readonly testId?: string;
}

/** Something to choose, marked with a circle. */
export function SelectableOptionRow({
  title,
  iconElement,
  selected,
  onClick,
  disabled = false,
  padding = '24',
  testId,
}: SelectableOptionRowProps) {
  // The click is wrapped so that the handler is called without the event.
  return (
    <BaseListItem
      aria-pressed={selected}
      className="par-selectable-option"
      backgroundColor="brand-neutral-100"
      borderRadius="400"
      padding={padding}
      disabled={disabled}
      onClick={() => onClick()}
      testId={testId}
    >
      <BaseListItem.Left marginRight="8">{iconElement}</BaseListItem.Left>
      <BaseListItem.Middle>
        <Text renderAs="span" variant="body-1-regular" color="neutral-500">
          {title}
        </Text>
      </BaseListItem.Middle>
      <BaseListItem.Right>
        <SelectionCircleIcon selected={selected} />
      </BaseListItem.Right>
    </BaseListItem>
  );
}
