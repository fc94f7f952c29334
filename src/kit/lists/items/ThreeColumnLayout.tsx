/*
 * Arranges cells in a grid of three columns, where a variant decides which named areas exist. The
 * cells attached to `ThreeColumnLayout` each claim one area by name, so their order in the markup
 * doesn't decide their place.
 */
import { Grid, type GridProps } from '~/kit/layout/grid/Grid';
import { GridCell, type GridCellProps } from '~/kit/layout/grid/GridCell';

/**
 * Each string is one grid row and a dot is an empty cell. In 'left-expanded', 'left' appears in
 * both rows, so that cell spans them.
 */
const AREAS = {
  base: ['left middle right', '. bottom .'],
  'single-row': ['left middle right'],
  'left-expanded': ['left middle right', 'left bottom .'],
  'right-expanded': ['left middle right', '. bottom right'],
} as const;

export interface ThreeColumnLayoutProps extends GridProps {
  variant?: keyof typeof AREAS;
}

/** The middle takes the free width; left and right are as wide as what they hold. */
export function ThreeColumnLayout({
  variant = 'base',
  alignItems = { y: 'center' },
  ...grid
}: ThreeColumnLayoutProps) {
  // Areas, columns and rows follow the spread, so a caller can't override them.
  return (
    <Grid
      {...grid}
      alignItems={alignItems}
      areas={AREAS[variant]}
      columns={['max-content', '1fr', 'max-content']}
      rows={['max-content', 'max-content']}
    />
  );
}

function Left(props: GridCellProps) {
  return <GridCell {...props} area="left" />;
}

function Middle(props: GridCellProps) {
  return <GridCell {...props} area="middle" />;
}

function Right(props: GridCellProps) {
  return <GridCell {...props} area="right" />;
}

function Bottom(props: GridCellProps) {
  return <GridCell {...props} area="bottom" />;
}

ThreeColumnLayout.Left = Left;
ThreeColumnLayout.Middle = Middle;
ThreeColumnLayout.Right = Right;
ThreeColumnLayout.Bottom = Bottom;
