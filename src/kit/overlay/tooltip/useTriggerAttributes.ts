import { useEffect } from 'react';

/** The trigger is the caller's element; what assistive technology needs is set on its control. */
export function useTriggerAttributes(
  trigger: HTMLElement | null,
  isEditable: boolean,
  attributes: Readonly<Record<string, string | undefined>>,
): void {
  useEffect(() => {
    const control = trigger?.querySelector(isEditable ? 'input' : 'button, [role="button"]');
    if (!control) return undefined;

    const names = Object.keys(attributes);
    for (const name of names) {
      const value = attributes[name];
      if (value !== undefined) control.setAttribute(name, value);
    }
    return () => {
      for (const name of names) control.removeAttribute(name);
    };
  });
}
