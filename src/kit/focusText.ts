/** Has whoever works with the keyboard or a screen reader go on from a heading. */
export function focusText(element: HTMLElement): void {
  element.tabIndex = -1;
  element.focus({ preventScroll: true });
}
