import type { KeyboardEvent } from 'react';

/** The place that a key moves the focus to, counted from the focused one. */
function targetOf(key: string, index: number, count: number): number | undefined {
  switch (key) {
    case 'Home':
      return 0;
    case 'End':
      return count - 1;
    case 'ArrowLeft':
    case 'ArrowUp':
      return (index - 1 + count) % count;
    case 'ArrowRight':
    case 'ArrowDown':
      return (index + 1) % count;
    default:
      return undefined;
  }
}

/** For controls that are one stop for Tab: moves the focus among those of a role in their group. */
export function moveByArrows(event: KeyboardEvent<HTMLElement>, group: string, role: string): void {
  const focused = event.currentTarget;
  const list = focused.closest(`[role="${group}"]`);
  const items = [...(list?.querySelectorAll<HTMLElement>(`[role="${role}"]`) ?? [])];
  const target = targetOf(event.key, items.indexOf(focused), items.length);
  if (target === undefined) return;
  event.preventDefault();
  event.stopPropagation();
  items[target]?.focus();
}
