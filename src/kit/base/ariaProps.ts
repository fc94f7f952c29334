import type { AriaAttributes } from 'react';

/** Of the properties that a component does not consume, only these reach its root element. */
export function pickAriaProps(props: object): AriaAttributes {
  return Object.fromEntries(
    Object.entries(props).filter(([name, value]) => name.startsWith('aria-') && value != null),
  );
}
