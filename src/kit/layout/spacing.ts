/*
 * Turns spacing, size and text flow props into the rck-layout classes that boxes, grids and lists
 * share. One table maps each spacing prop to its class words, and a single loop reads it, so a new
 * prop needs a type entry and a table row but no new code.
 */
import { kitClassNames } from '~/kit/base/classNames';
import type { LayoutSize, LineHeight, SpacingStep } from './layoutValues.generated';

export interface SpacingProps {
  padding?: SpacingStep;
  margin?: SpacingStep;
  marginLeft?: SpacingStep;
  marginRight?: SpacingStep;
  marginTop?: SpacingStep;
  marginBottom?: SpacingStep;
  paddingLeft?: SpacingStep;
  paddingRight?: SpacingStep;
  paddingTop?: SpacingStep;
  paddingBottom?: SpacingStep;
  minHeight?: LayoutSize;
  maxHeight?: LayoutSize;
  minWidth?: LayoutSize;
  maxWidth?: LayoutSize;
  height?: LayoutSize;
  width?: LayoutSize;
  marginX?: SpacingStep;
  marginY?: SpacingStep;
  paddingX?: SpacingStep;
  paddingY?: SpacingStep;
}

export interface TextFlowProps {
  lineHeight?: LineHeight;
  noWrap?: boolean;
}

/**
 * Each row holds a prop name and then one or more class words; the X and Y props have two, one for
 * each side. Rows also set the order of the classes, whatever order the props come in.
 */
const CLASS_WORDS: readonly [keyof SpacingProps, ...string[]][] = [
  ['padding', 'padding-spacing'],
  ['margin', 'margin-spacing'],
  ['marginLeft', 'margin-left-spacing'],
  ['marginRight', 'margin-right-spacing'],
  ['marginTop', 'margin-top-spacing'],
  ['marginBottom', 'margin-bottom-spacing'],
  ['paddingLeft', 'padding-left-spacing'],
  ['paddingRight', 'padding-right-spacing'],
  ['paddingTop', 'padding-top-spacing'],
  ['paddingBottom', 'padding-bottom-spacing'],
  ['minHeight', 'min-height'],
  ['maxHeight', 'max-height'],
  ['minWidth', 'min-width'],
  ['maxWidth', 'max-width'],
  ['height', 'height'],
  ['width', 'width'],
  ['marginX', 'margin-left-spacing', 'margin-right-spacing'],
  ['marginY', 'margin-top-spacing', 'margin-bottom-spacing'],
  ['paddingX', 'padding-left-spacing', 'padding-right-spacing'],
  ['paddingY', 'padding-top-spacing', 'padding-bottom-spacing'],
];

/**
 * marginX '16' gives a left and a right class. If marginLeft '8' is set too, both left classes are
 * present and the stylesheet decides which one wins.
 */
export function spacingClassNames(props: SpacingProps): string {
  return kitClassNames(
    ...CLASS_WORDS.flatMap(([name, ...words]) => {
      const value = props[name];
      // Skips unset props; the string '0' is truthy and gets its class.
      if (!value) return [];
      return words.map((word) => `rck-layout--${word}-${String(value).replace('%', 'pc')}`);
    }),
  );
}

/**
 * A whole number such as '2' has no dot to replace and goes in as it is.
 */
export function textFlowClassNames({ lineHeight, noWrap }: TextFlowProps): string {
  return kitClassNames(
    lineHeight && `rck-layout--line-height-${lineHeight.replace('.', '-')}`,
    noWrap && 'rck-layout--nowrap',
  );
}
