/*
 * Draws the box in which freely placed items sit, as a tag, a component or the result of a
 * function.
 */
import { createElement, type ElementType, type HTMLAttributes, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { FreePositionItem } from './FreePositionItem';
import './FreePosition.css';

interface FreePositionProps extends HTMLAttributes<HTMLElement> {
  /** A tag, a component, or a function that draws the box from the properties it is given. */
  renderAs?: ElementType;
  testId?: string;
}

export function FreePosition({
  renderAs: Root = 'div',
  className,
  testId,
  ...others
}: FreePositionProps) {
  const ownTestId = kitTestId('FreePosition', testId);
  const rootProps = { ...others, className: kitClassNames('rck-free-position', className) };

  // A function is called during this render, not mounted as a component, so any hooks in it run as
  // FreePosition's own.
  if (typeof Root === 'function') {
    const draw = Root as (props: object) => ReactNode;
    return draw({ ...rootProps, 'data-testid': ownTestId });
  }
  // A tag takes the test id as a DOM attribute. Component objects, such as those from memo or
  // forwardRef, get it as testId and have to apply it themselves.
  const testIdProps =
    typeof Root === 'string' ? { 'data-testid': ownTestId } : { testId: ownTestId };
  return createElement<object>(Root, { ...rootProps, ...testIdProps });
}

FreePosition.Item = FreePositionItem;
