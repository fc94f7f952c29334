import { Children, cloneElement, isValidElement, useState } from 'react';
import type { ReactElement, ReactNode } from 'react';
import { kitTestId } from '~/kit/base/testIds';
import { FlexLayout } from '~/kit/layout/FlexLayout';
import type { SpacingStep } from '~/kit/layout/layoutValues.generated';
import { Chip, type ChipProps, type ChipSize } from './Chip';

export interface ChipGroupProps {
  variant?: 'single' | 'multi';
  size?: ChipSize;
  /** The selection to start from; to impose another one later, give the group a new key. */
  selectedIds?: readonly string[];
  onSelectionChange?: (selectedIds: string[], id: string, selected: boolean) => void;
  onRemove?: (id: string) => void;
  showRemoveButtons?: boolean;
  gap?: SpacingStep;
  testId?: string;
  className?: string;
  children?: ReactNode;
}

function isChip(child: ReactNode): child is ReactElement<ChipProps> {
  return isValidElement(child) && child.type === Chip;
}

export function ChipGroup({
  variant = 'single',
  size = 'large',
  selectedIds = [],
  onSelectionChange,
  onRemove,
  showRemoveButtons = false,
  gap = '8',
  testId,
  className,
  children,
}: ChipGroupProps) {
  const [selection, setSelection] = useState<readonly string[]>(selectedIds);

  const select = (id: string, selected: boolean) => {
    if (!onSelectionChange) return;
    const others = variant === 'single' ? [] : selection.filter((other) => other !== id);
    const next = selected ? [...others, id] : others;
    onSelectionChange(next, id, selected);
    setSelection(next);
  };

  const remove = (id: string) => {
    const next = selection.filter((other) => other !== id);
    onRemove?.(id);
    onSelectionChange?.(next, id, false);
    setSelection(next);
  };

  const showChip = (chip: ReactElement<ChipProps>) => {
    const { id = '', onClick, onRemove: onRemoveChip } = chip.props;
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
      mainaxis="row"
      wrap="wrap"
      gap={gap}
      className={className}
      testId={kitTestId('ChipGroup', testId)}
    >
      {Children.map(children, (child) => (isChip(child) ? showChip(child) : child))}
    </FlexLayout>
  );
}

ChipGroup.Chip = Chip;
