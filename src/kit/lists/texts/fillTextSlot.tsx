import type { ComponentType, ReactElement, ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { cloneWithProps } from '~/kit/lists/items/cloneWithProps';

/** One of a row's texts: a string takes the row's own type, an element adds the slot's properties to its own. */
export type TextSlot = string | ReactElement;

export function fillTextSlot<Props extends object>(
  content: TextSlot | undefined,
  Text: ComponentType<Props>,
  textProps: Props,
  elementProps: Readonly<Record<string, unknown>>,
): ReactNode {
  if (!content) return null;
  if (typeof content !== 'string') {
    const own = content.props as { className?: string };
    const className = kitClassNames(elementProps['className'] as string | undefined, own.className);
    return cloneWithProps(content, { ...elementProps, ...own, className });
  }
  return <Text {...textProps}>{content}</Text>;
}
