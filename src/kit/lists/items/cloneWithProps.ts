import { cloneElement, type ReactElement } from 'react';

const isAttribute = (name: string) => name === 'className' || name.startsWith('data-');

/**
 * Copies an element that a caller handed in. A tag takes only the attributes among the properties,
 * and a fragment nothing at all: React warns of anything else.
 */
export function cloneWithProps(
  element: ReactElement,
  props: Readonly<Record<string, unknown>>,
): ReactElement {
  if (typeof element.type === 'symbol') return element;
  if (typeof element.type !== 'string') return cloneElement(element, props);
  return cloneElement(
    element,
    Object.fromEntries(Object.entries(props).filter(([name]) => isAttribute(name))),
  );
}
