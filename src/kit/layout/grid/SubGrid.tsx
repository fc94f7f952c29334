import { memo } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { GridCell, type GridCellProps } from './GridCell';

interface SubGridProps extends GridCellProps {
  /** Aligns as the parent grid does. */
  inheritAlignments?: boolean;
}

/** A cell whose own cells stand in the tracks of the grid around it. */
export const SubGrid = memo(function SubGrid({
  inheritAlignments = false,
  className,
  ...cellProps
}: SubGridProps) {
  return (
    <GridCell
      {...cellProps}
      className={kitClassNames(
        'rck-grid__subgrid',
        inheritAlignments && 'rck-grid__subgrid--inherit-alignments',
        className,
      )}
    />
  );
});
