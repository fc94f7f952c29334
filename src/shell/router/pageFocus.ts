import { MAIN_CONTENT_ID } from '~/shell/chrome/mainContent';
import './pageFocus.css';

/** Pages outside the family's frame have no main content of their own, but a heading. */
function findStart(): HTMLElement | null {
  return (
    document.getElementById(MAIN_CONTENT_ID) ??
    document.querySelector<HTMLElement>('#root :is(h1, h2)')
  );
}

/** Whoever works with the keyboard or a screen reader would else start over from the address bar. */
export function focusStart(): void {
  const { activeElement, body } = document;
  if (activeElement && activeElement !== body) return;
  const start = findStart();
  if (!start) return;
  start.tabIndex = -1;
  start.focus({ preventScroll: true });
}

/**
 * Gives the function to call when a page has come. It takes the focus to a new page, unless something
 * that is still there holds it, such as the button of the child that was chosen.
 */
export function createPageFocus(): (path: string) => void {
  let shownPath: string | undefined;
  return (path) => {
    const isFirst = shownPath === undefined;
    const isSame = shownPath === path;
    shownPath = path;
    if (!isFirst && !isSame) requestAnimationFrame(focusStart);
  };
}
