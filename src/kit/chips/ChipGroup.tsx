/*
 * Lays chips out in a row and keeps which of them are chosen. The group holds the selection
 * itself: `showChip` clones each direct `Chip` child with its active state and wrapped handlers,
 * and a press or a removal tells the parent before the new list is stored. Other children are
 * rendered as they are. A new list also makes `useShownSelection` bring a chosen chip into view if
 * the row scrolls.
 */
import { Children, cloneElement, isValidElement, useLayoutEffect, useRef, useState } from 'react';
import type { ReactElement, ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { FlexLayout } from '~/kit/layout/FlexLayout';
import type { SpacingStep } from '~/kit/layout/layoutValues.generated';
import { Chip, type ChipProps, type ChipSize } from './Chip';
import './ChipGroup.css';

/** How much of the row fades out at its end. */
const EDGE = 40;

interface ChipGroupProps {
  variant?: 'single' | 'multi';
  /** A second press on a chip leaves it chosen. */
  isRequired?: boolean;
  size?: ChipSize;
  /** The selection to start from; to impose another one later, give the group a new key. */
  selectedIds?: readonly string[];
  onSelectionChange?: (selectedIds: string[], id: string, selected: boolean) => void;
  onRemove?: (id: string) => void;
  showRemoveButtons?: boolean;
  gap?: SpacingStep;
  /** One row that scrolls sideways, to the edges of the page, in place of several. */
  scrollable?: boolean;
  testId?: string;
  className?: string;
  children?: ReactNode;
}

/**
 * Compares the component itself, so a chip inside a fragment or a wrapper component gets nothing
 * from the group.
 */
function isChip(child: ReactNode): child is ReactElement<ChipProps> {
  return isValidElement(child) && child.type === Chip;
}

/** Scrolls only the row: the page stays where it is. */
function useShownSelection(selection: readonly string[], scrollable: boolean) {
  const rowRef = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const row = rowRef.current;
    const chip = scrollable && row?.querySelector('[aria-pressed="true"]');
    if (!row || !chip) return;
    const [view, target] = [row.getBoundingClientRect(), chip.getBoundingClientRect()];
    // Both distances include the margin. With a row from 0 to 300 and a chip from 280 to 360,
    // `left` is 240 and `right` is 100: the row scrolls by 100 and the chip ends at 260. For a
    // chip too wide to fit, the smaller distance keeps its start in view.
    const left = target.left - view.left - EDGE;
    const right = target.right - view.right + EDGE;
    if (left < 0) row.scrollLeft += left;
    else if (right > 0) row.scrollLeft += Math.min(left, right);
  }, [selection, scrollable]);
  return rowRef;
}

export function ChipGroup({
  variant = 'single',
  isRequired = false,
  size = 'large',
  selectedIds = [],
  onSelectionChange,
  onRemove,
  showRemoveButtons = false,
  gap = '8',
  scrollable = false,
  testId,
  className,
  children,
}: ChipGroupProps) {
  const [selection, setSelection] = useState<readonly string[]>(selectedIds);

  const rowRef = useShownSelection(selection, scrollable);

  const select = (id: string, selected: boolean) => {
    if (!onSelectionChange || (isRequired && !selected)) return;
    // Taking the id out first keeps it from being listed twice and puts the latest choice last.
    const others = variant === 'single' ? [] : selection.filter((other) => other !== id);
    const next = selected ? [...others, id] : others;
    onSelectionChange(next, id, selected);
    setSelection(next);
  };

  // Does not ask `isRequired`, so a removal can leave the selection empty.
  const remove = (id: string) => {
    const next = selection.filter((other) => other !== id);
    onRemove?.(id);
    onSelectionChange?.(next, id, false);
    setSelection(next);
  };

  const showChip = (chip: ReactElement<ChipProps>) => {
    const { id = '', onClick, onRemove: onRemoveChip } = chip.props;
    // What is set here replaces the chip's own `size`, `variant` and `active`. Its own `onClick`
    // still runs after `select`, even when that refused the change.
    return cloneElement(chip, {
      key: id,
      size,
      variant,
      active: selection.includes(id),
      onClick: (active: boolean) => {
        select(id, active);
        onClick?.(active);
      },
      onRemove:
        showRemoveButtons || onRemoveChip
          ? () => {
              remove(id);
              onRemoveChip?.();
            }
          : undefined,
    });
  };

  return (
    <FlexLayout
      ref={rowRef}
      mainaxis="row"
      wrap={scrollable ? 'nowrap' : 'wrap'}
      gap={gap}
      className={kitClassNames(scrollable && 'rck-chip-group--scrollable', className)}
      testId={kitTestId('ChipGroup', testId)}
    >
      {Children.map(children, (child) => (isChip(child) ? showChip(child) : child))}
    </FlexLayout>
  );
}

ChipGroup.Chip = Chip;
