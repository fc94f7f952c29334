import type { AriaAttributes, CSSProperties, ElementType, ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import {
  spacingClassNames,
  textFlowClassNames,
  type SpacingProps,
  type TextFlowProps,
} from '~/kit/layout/spacing';

/** One keyword for both directions, or one for each. */
export type GridAlignment = string | { x?: string; y?: string };

/** What a grid and its cells share. */
export interface GridBoxProps extends SpacingProps, TextFlowProps, AriaAttributes {
  textAlign?: 'left' | 'center' | 'right' | 'revert';
  /** A tag, a component, or a function that draws the root from the properties it is given. */
  renderAs?: ElementType;
  id?: string;
  role?: string;
  tabIndex?: number;
  className?: string;
  testId?: string;
  children?: ReactNode;
}

export function gridBoxClassNames(props: GridBoxProps): string {
  return kitClassNames(
    spacingClassNames(props),
    textFlowClassNames(props),
    props.textAlign && `rck-layout--text-alignement-${props.textAlign}`,
  );
}

export function alignmentVariables(
  name: string,
  alignment?: GridAlignment,
): Record<string, string | undefined> {
  const { x, y } = typeof alignment === 'object' ? alignment : { x: alignment, y: alignment };
  return { [`--grid-${name}-row`]: x, [`--grid-${name}-column`]: y };
}

/** Custom properties as an inline style, without those that have no value. */
export function styleVariables(
  variables: Record<string, string | number | undefined>,
): CSSProperties {
  return Object.fromEntries(
    Object.entries(variables).filter(([, value]) => value !== undefined && value !== ''),
  );
}
