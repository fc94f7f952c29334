import type { KeyboardEvent } from 'react';
import { moveByArrows } from '~/kit/base/moveByArrows';

/** Arrows only move the focus; Enter and Space choose the tab that has it. */
export function moveTabFocus(event: KeyboardEvent<HTMLElement>): void {
  if (event.key !== 'Enter' && event.key !== ' ') {
    moveByArrows(event, 'tablist', 'tab');
    return;
  }
  event.preventDefault();
  event.stopPropagation();
  event.currentTarget.click();
}
