/*
 * Finds the focusable control inside a trigger and keeps ARIA attributes on it while the calling
 * component is mounted.
 */
import { useEffect } from 'react';

export function findTriggerControl(
  trigger: HTMLElement | null,
  isEditable: boolean,
): HTMLElement | null {
  // Searches descendants only: a trigger that is itself the button yields null, and then no
  // attributes are set.
  return trigger?.querySelector(isEditable ? 'input' : 'button, [role="button"]') ?? null;
}

/** The trigger is the caller's element; what assistive technology needs is set on its control. */
export function useTriggerAttributes(
  trigger: HTMLElement | null,
  isEditable: boolean,
  attributes: Readonly<Record<string, string | undefined>>,
): void {
  // Without a dependency list this runs after every render, so a control that has been replaced
  // gets the attributes too.
  useEffect(() => {
    const control = findTriggerControl(trigger, isEditable);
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
