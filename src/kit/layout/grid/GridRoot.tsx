import { cloneElement, isValidElement } from 'react';
import type { CSSProperties, ElementType, ReactNode } from 'react';
import { pickAriaProps } from '~/kit/base/ariaProps';
import { kitTestId } from '~/kit/base/testIds';
import type { GridBoxProps } from './gridBox';

interface RootProps {
  className: string;
  style: CSSProperties;
  children?: ReactNode;
}

type RenderRoot = (props: RootProps) => ReactNode;

/** A component may drop `style`; kit components also take it from their internal properties. */
function internalPropsFor(type: unknown, style: CSSProperties): object {
  return typeof type === 'string' ? {} : { $$internalProps: { style } };
}

/** Stands apart so that what a function uses (hooks) never mixes with the grid's own. */
function DrawnRoot({ draw, rootProps }: { draw: RenderRoot; rootProps: RootProps }) {
  const root = draw(rootProps);
  return isValidElement(root)
    ? cloneElement(root, internalPropsFor(root.type, rootProps.style))
    : root;
}

interface GridRootProps {
  box: GridBoxProps;
  testIdPrefix: string;
  className: string;
  style: CSSProperties;
}

/** The element of a grid or cell, which may be a tag, a component or a function's drawing. */
export function GridRoot({ box, testIdPrefix, className, style }: GridRootProps) {
  const Root: ElementType = box.renderAs ?? 'div';
  const rootProps = {
    ...pickAriaProps(box),
    id: box.id,
    role: box.role,
    tabIndex: box.tabIndex,
    className,
    style,
    'data-testid': kitTestId(testIdPrefix, box.testId),
    children: box.children,
  };

  if (typeof Root === 'function') {
    return <DrawnRoot draw={Root as RenderRoot} rootProps={rootProps} />;
  }
  return <Root {...rootProps} {...internalPropsFor(Root, style)} />;
}
