import type { KeyboardEvent } from 'react';

/** The place that a key moves the focus to, counted from the focused tab. */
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

/** Arrows only move the focus; Enter and Space choose the tab that has it. */
export function moveTabFocus(event: KeyboardEvent<HTMLElement>): void {
  const focused = event.currentTarget;
  const list = focused.closest('[role="tablist"]');
  const tabs = [...(list?.querySelectorAll<HTMLElement>('[role="tab"]') ?? [])];

  const isPress = event.key === 'Enter' || event.key === ' ';
  const target = targetOf(event.key, tabs.indexOf(focused), tabs.length);
  if (!isPress && target === undefined) return;

  event.preventDefault();
  event.stopPropagation();
  if (isPress) focused.click();
  else if (target !== undefined) tabs[target]?.focus();
}
