/*
 * Places one cell in a grid, either in an area or at column and row lines, and hands the values
 * over as custom properties like Grid does. The modifier classes tell which kind of placement was
 * asked for, and both can be present together.
 */
import { memo } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import {
  alignmentVariables,
  gridBoxClassNames,
  styleVariables,
  type GridAlignment,
  type GridBoxProps,
} from './gridBox';
import { GridRoot } from './GridRoot';
import { gridLinePlacement, type GridPlacement } from './gridTracks';
import '~/kit/layout/Layout.css';
import './Grid.css';

export interface GridCellProps extends GridBoxProps {
  /** The name of an area, or its lines. */
  area?: string | readonly (string | number)[];
  column?: GridPlacement;
  row?: GridPlacement;
  alignSelf?: GridAlignment;
  alignItems?: GridAlignment;
  zIndex?: number;
  order?: number;
}

/**
 * memo compares props shallowly, so an inline column object or fresh children cause a new render.
 */
export const GridCell = memo(function GridCell(props: GridCellProps) {
  const { area, column, row, alignSelf, alignItems, zIndex, order, className } = props;
  const isAtLines = column !== undefined || row !== undefined;

  // An area given as a list is joined with slashes: [1, 2, 3, 4] becomes '1 / 2 / 3 / 4'. A zIndex
  // or order of 0 is kept, as only undefined and empty strings are filtered out.
  return (
    <GridRoot
      box={props}
      testIdPrefix="GridCell"
      className={kitClassNames(
        'rck-grid__cell',
        area && 'rck-grid__cell--at-area',
        isAtLines && 'rck-grid__cell--at-xy',
        gridBoxClassNames(props),
        className,
      )}
      style={styleVariables({
        '--grid-cell-area': typeof area === 'object' ? area.join(' / ') : area,
        '--grid-cell-column': gridLinePlacement(column),
        '--grid-cell-row': gridLinePlacement(row),
        '--grid-cell-z-index': zIndex,
        '--grid-cell-order': order,
        ...alignmentVariables('cell-align-self', alignSelf),
        ...alignmentVariables('cell-align-items', alignItems),
      })}
    />
  );
});
