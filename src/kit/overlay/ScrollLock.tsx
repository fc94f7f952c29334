/*
 * Stops the page from scrolling while mounted, adding no element around its children.
 */
import type { ReactNode } from 'react';
import { usePreventScroll } from 'react-aria/usePreventScroll';

export function ScrollLock({ children }: { children: ReactNode }) {
  usePreventScroll();
  return children;
}
