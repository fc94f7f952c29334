/*
 * Draws a CSS grid by writing its tracks, areas, gap and alignment into custom properties on the
 * root element, beside the rck-grid class. GridRoot picks the element and receives all props as
 * box, from which it takes children and attributes. Variables without a value are left out of the
 * style.
 */
import { kitClassNames } from '~/kit/base/classNames';
import {
  alignmentVariables,
  gridBoxClassNames,
  styleVariables,
  type GridAlignment,
  type GridBoxProps,
} from './gridBox';
import { GridCell } from './GridCell';
import { GridRoot } from './GridRoot';
import { gridTemplateValue, type GridTemplate } from './gridTracks';
import { SubGrid } from './SubGrid';
import '~/kit/layout/Layout.css';
import './Grid.css';

type Pixels = number | `${number}`;

interface GapProps {
  gap?: Pixels;
  rowGap?: Pixels;
  columnGap?: Pixels;
}

export interface GridProps extends GridBoxProps, GapProps {
  columns?: GridTemplate;
  rows?: GridTemplate;
  /** One string of area names for each row. */
  areas?: readonly string[];
  alignItems?: GridAlignment;
  alignGrid?: GridAlignment;
}

/**
 * A gap wins over both single gaps: gap '12' with rowGap 4 gives 12px. Zero counts as given, since
 * only undefined is skipped.
 */
function gapValue({ gap, rowGap, columnGap }: GapProps): string | undefined {
  if (gap !== undefined) return `${gap}px`;
  if (rowGap === undefined && columnGap === undefined) return undefined;
  const toPixels = (value?: Pixels) => (value === undefined ? '0' : `${value}px`);
  // CSS reads the row gap first, so columnGap 8 alone must become '0 8px'.
  return `${toPixels(rowGap)} ${toPixels(columnGap)}`;
}

export function Grid(props: GridProps) {
  const { columns, rows, areas, alignItems, alignGrid, className } = props;

  return (
    <GridRoot
      box={props}
      testIdPrefix="Grid"
      className={kitClassNames('rck-grid', gridBoxClassNames(props), className)}
      style={styleVariables({
        '--grid-columns': gridTemplateValue(columns),
        '--grid-rows': gridTemplateValue(rows),
        '--grid-template-areas': areas?.map((row) => `"${row}"`).join(' '),
        '--grid-gap': gapValue(props),
        ...alignmentVariables('align-items', alignItems),
        ...alignmentVariables('align-content', alignGrid),
      })}
    />
  );
}

// Lets callers write Grid.Cell and Grid.SubGrid with a single import.
Grid.Cell = GridCell;
Grid.SubGrid = SubGrid;
