import type { ComponentType, ReactElement, ReactNode } from 'react';
import { cloneWithProps } from '~/kit/lists/items/cloneWithProps';

/** One of a row's texts: a string takes the row's own type, an element is copied with the slot's properties. */
export type TextSlot = string | ReactElement;

export function fillTextSlot<Props extends object>(
  content: TextSlot | undefined,
  Text: ComponentType<Props>,
  textProps: Props,
  elementProps: Readonly<Record<string, unknown>>,
): ReactNode {
  if (!content) return null;
  if (typeof content !== 'string') return cloneWithProps(content, elementProps);
  return <Text {...textProps}>{content}</Text>;
}
