/** Both ways at once: the same menu stands upright on a desktop and lies flat on a phone. */
const STEPS: Readonly<Record<string, number>> = {
  ArrowRight: 1,
  ArrowDown: 1,
  ArrowLeft: -1,
  ArrowUp: -1,
};

function findNext(items: readonly HTMLElement[], { key, target }: KeyboardEvent) {
  if (key === 'Home') return items[0];
  if (key === 'End') return items.at(-1);
  const step = STEPS[key];
  const position = items.findIndex((item) => item.contains(target as Node));
  return step && position >= 0 ? items.at((position + step) % items.length) : undefined;
}

function moveFocus(event: KeyboardEvent): void {
  if (event.altKey || event.ctrlKey || event.metaKey || event.shiftKey) return;
  const menu = event.currentTarget as HTMLElement;
  const next = findNext([...menu.querySelectorAll<HTMLElement>('[role="menuitem"]')], event);
  if (!next) return;
  event.preventDefault();
  next.focus();
}

/** The `ref` of a menu bar: lets the arrow, Home and End keys walk through its items. */
export function menuKeys(menu: HTMLElement | null): () => void {
  menu?.addEventListener('keydown', moveFocus);
  return () => menu?.removeEventListener('keydown', moveFocus);
}
