/*
 * Hands the context's toggle function to a render function and returns the result, adding no
 * element of its own.
 */
import type { ReactNode } from 'react';
import { useActionSheet } from './actionSheetContext';

interface ActionSheetTriggerProps {
  children: (toggle: () => void) => ReactNode;
}

export function ActionSheetTrigger({ children }: ActionSheetTriggerProps) {
  const { onToggle } = useActionSheet();
  return children(onToggle);
}
