import type { ReactNode } from 'react';

export type SlotName =
  | 'main'
  | 'before-pullrefresh'
  | 'after-pullrefresh'
  | 'topbar'
  | 'card-banner'
  | 'page-title'
  | 'before-page-title'
  | 'after-page-title'
  | 'before-card'
  | 'after-card';

export interface PlaceholderSlotProps {
  readonly placeholder?: SlotName;
  readonly side?: 'main' | 'right';
  readonly children?: ReactNode;
}

/** Names the place in the page's frame where its children belong. */
export function PlaceholderSlot({ children }: PlaceholderSlotProps) {
  return children;
}
