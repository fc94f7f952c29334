/**
 * For a press that makes its own button go: the next heading takes the focus, else whoever works with
 * the keyboard or a screen reader would start over.
 */
export function passFocusOn(): void {
  const { activeElement, body } = document;
  if (!activeElement || activeElement === body) return;
  const next = [...document.querySelectorAll<HTMLElement>('#root :is(h1, h2)')].find(
    (heading) =>
      activeElement.compareDocumentPosition(heading) & Node.DOCUMENT_POSITION_FOLLOWING &&
      heading.getClientRects().length > 0,
  );
  if (!next) return;
  next.tabIndex = -1;
  next.focus({ preventScroll: true });
}
