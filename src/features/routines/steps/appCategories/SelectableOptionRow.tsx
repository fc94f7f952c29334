/*
 * Draws one row that can be picked, with an icon, a title and a circle. It keeps no state: the
 * parent passes selected and changes it in onClick, so the same row serves for a single choice as
 * well as for several ticks.
 */
import type { ReactNode } from 'react';
import { IconSize } from '~/kit/icons/iconType';
import { BaseListItem } from '~/kit/lists/items/BaseListItem';
import { Text } from '~/kit/text/Text';
import { SelectionCircleIcon } from '~/shell/icons/SelectionCircleIcon';
import './SelectableOptionRow.css';

interface SelectableOptionRowProps {
  readonly title: string;
  readonly iconElement: ReactNode;
  readonly selected: boolean;
  readonly onClick: () => void;
  readonly testId?: string;
}

/** Something to choose, marked with a circle: looks as the kit's selectable rows. */
export function SelectableOptionRow({
  title,
  iconElement,
  selected,
  onClick,
  testId,
}: SelectableOptionRowProps) {
  // The choice is told in three ways that must agree: aria-pressed for assistive technology, the
  // weight of the title, and the circle.
  return (
    <BaseListItem
      aria-pressed={selected}
      className="par-selectable-option"
      onClick={() => onClick()}
      testId={testId}
    >
      <BaseListItem.Left marginRight="12">{iconElement}</BaseListItem.Left>
      <BaseListItem.Middle>
        <Text
          renderAs="span"
          variant={selected ? 'body-1-semibold' : 'body-1-regular'}
          color="neutral-500"
        >
          {title}
        </Text>
      </BaseListItem.Middle>
      <BaseListItem.Right>
        <SelectionCircleIcon selected={selected} size={IconSize.lg} />
      </BaseListItem.Right>
    </BaseListItem>
  );
}
