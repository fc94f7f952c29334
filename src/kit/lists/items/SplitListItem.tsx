/*
 * Splits a row into a button spanning the first two columns and a free right side. `SplitListItem`
 * sorts its children by component type and puts the pressable ones in a `SubGrid` rendered as the
 * button. `onClick` and `disabled` are held back from `BaseListItem`, which would otherwise turn
 * the whole row into a button.
 */
import { Children, isValidElement, type ReactNode } from 'react';
import type { GridProps } from '~/kit/layout/grid/Grid';
import { SubGrid } from '~/kit/layout/grid/SubGrid';
import { asRowButton } from './asRowButton';
import { BaseListItem, type BaseListItemProps } from './BaseListItem';
import { ThreeColumnLayout } from './ThreeColumnLayout';

interface SplitListItemProps extends Omit<BaseListItemProps, 'gap' | 'variant'> {
  /** Between the columns. */
  gap?: GridProps['columnGap'];
}

/**
 * Compares the element's own type, so a `Left` wrapped in a fragment or another component lands
 * outside the button.
 */
const isPressable = (child: ReactNode) =>
  isValidElement(child) &&
  (child.type === ThreeColumnLayout.Left || child.type === ThreeColumnLayout.Middle);

/** A row whose left and title make one button, so that its right side can hold controls of its own. */
export function SplitListItem({ onClick, disabled, gap, children, ...row }: SplitListItemProps) {
  // Drops null and booleans and gives each element a key, which the filtered arrays need.
  const cells = Children.toArray(children);

  return (
    <BaseListItem {...row} variant="single-row" columnGap={gap}>
      <SubGrid
        row="span-all"
        column={{ start: 1, span: 2 }}
        inheritAlignments
        className="rck-split-list-item__button"
        renderAs={asRowButton(onClick, disabled)}
      >
        {cells.filter(isPressable)}
      </SubGrid>
      {cells.filter((cell) => !isPressable(cell))}
    </BaseListItem>
  );
}

SplitListItem.displayName = 'BaseListItem';
SplitListItem.Left = ThreeColumnLayout.Left;
SplitListItem.Title = ThreeColumnLayout.Middle;
SplitListItem.Right = ThreeColumnLayout.Right;
