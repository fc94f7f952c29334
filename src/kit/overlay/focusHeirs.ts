const CONTROLS =
  'a[href], button:not(:disabled), input:not(:disabled), select:not(:disabled), textarea:not(:disabled), [tabindex="0"]';

type FindHeir = (gone: Element) => HTMLElement | null | undefined;

const heirs = new WeakMap<Element, FindHeir>();

export function findControls(area: ParentNode): readonly HTMLElement[] {
  return Array.from(area.querySelectorAll<HTMLElement>(CONTROLS));
}

/** Says who gets the focus that something in the removed element had, or would get back. */
export function setFocusHeir(removed: Element, find: FindHeir): void {
  heirs.set(removed, find);
}

/** What was removed still knows the elements that went with it. */
export function findFocusHeir(gone: Element): HTMLElement | null {
  for (let element: Element | null = gone; element; element = element.parentElement) {
    const heir = heirs.get(element)?.(gone);
    if (heir) return heir;
  }
  return null;
}
