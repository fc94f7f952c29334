/*
 * Builds the class list of a flex box, which can be a container and an item of another flex box at
 * the same time. Container props become rck-flex-layout classes and item props
 * rck-flex-layout-item classes; spacing, position and background use the shared rck-layout ones.
 * No default but display is filled in, so everything else unset leaves no trace.
 */
import { kitClassNames } from '~/kit/base/classNames';
import { groundClassNames, positionClassName, type BoxProps } from './boxProps';
import type {
  AlignSelf,
  CrossAxisAlignment,
  CrossAxisLineSpacing,
  FlexBasis,
  FlexNumber,
  FlexWrap,
  MainAxis,
  MainAxisAlignment,
  SpacingStep,
} from './layoutValues.generated';
import { spacingClassNames, textFlowClassNames } from './spacing';

/**
 * The numbers here are strings, so order '0' or flexGrow '0' is truthy and still gets its class.
 */
interface FlexItemProps {
  order?: FlexNumber;
  flexBasis?: FlexBasis;
  flexGrow?: FlexNumber;
  flexShrink?: FlexNumber;
  alignSelf?: AlignSelf;
  /**
   * Written as an item class, though it is set on the same element as the container classes.
   */
  gap?: SpacingStep;
}

export interface FlexBoxProps extends BoxProps, FlexItemProps {
  mainaxis?: MainAxis;
  wrap?: FlexWrap;
  mainaxisAlignment?: MainAxisAlignment;
  crossaxisAlignment?: CrossAxisAlignment;
  crossaxisLineSpacing?: CrossAxisLineSpacing;
  matchParentHeight?: boolean;
  display?: 'flex' | 'contents' | 'display-inline';
  hasBox?: boolean;
}

/**
 * A percent sign is spelled out for the class name: flexBasis '50%' gives
 * rck-flex-layout-item--flex-basis-50pc.
 */
function flexItemClassNames(props: FlexItemProps): string {
  const { order, flexBasis, flexGrow, flexShrink, alignSelf, gap } = props;
  const modifiers = kitClassNames(
    order && `rck-flex-layout-item--order-${order}`,
    flexBasis && `rck-flex-layout-item--flex-basis-${flexBasis.replace('%', 'pc')}`,
    flexGrow && `rck-flex-layout-item--flex-grow-${flexGrow}`,
    flexShrink && `rck-flex-layout-item--flex-shrink-${flexShrink}`,
    alignSelf && `rck-flex-layout-item--flex-alignself-${alignSelf}`,
    gap && `rck-flex-layout-item--gap-${gap}`,
  );
  // The two base item classes come only with at least one modifier; without any, the empty string
  // passes through and the box is not marked as an item.
  return modifiers && `rck-layout-item rck-flex-layout-item ${modifiers}`;
}

export function flexLayoutClassNames(props: FlexBoxProps): string {
  const { mainaxis, wrap, mainaxisAlignment, crossaxisAlignment, crossaxisLineSpacing } = props;
  const { display = 'flex', matchParentHeight, position, scrollY, hasBox, className } = props;

  // layout.test.tsx compares the whole string, so moving an entry changes the expected order
  // there.
  return kitClassNames(
    'rck-layout',
    'rck-flex-layout',
    mainaxis && `rck-flex-layout--main-axis-${mainaxis}`,
    wrap && `rck-flex-layout--wrap-${wrap}`,
    mainaxisAlignment && `rck-flex-layout--main-axis-alignment-${mainaxisAlignment}`,
    crossaxisAlignment && `rck-flex-layout--cross-axis-alignment-${crossaxisAlignment}`,
    crossaxisLineSpacing && `rck-flex-layout--cross-axis-line-spacing-${crossaxisLineSpacing}`,
    matchParentHeight && 'rck-flex-layout--match-parent-height',
    spacingClassNames(props),
    flexItemClassNames(props),
    textFlowClassNames(props),
    `rck-flex-layout--${display}`,
    positionClassName(position),
    scrollY && 'rck-layout--scroll-y',
    hasBox && 'rck-layout--box',
    groundClassNames(props),
    className,
  );
}
