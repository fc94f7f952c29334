/*
 * Holds what a drawer's parts tell each other, as one state object that they add to through the
 * context.
 */
import { useCallback, useMemo, useState, type ReactNode } from 'react';
import { DrawerContext, type DrawerContent } from './drawerContext';

export function DrawerProvider({ children }: { children?: ReactNode }) {
  const [content, setContent] = useState<DrawerContent>({});
  // Merges into the latest state, so parts that write in the same pass keep each other's fields.
  // Its identity is stable, because the parts' effects depend on it.
  const setDrawerContext = useCallback(
    (part: DrawerContent) => setContent((known) => ({ ...known, ...part })),
    [],
  );
  const value = useMemo(() => ({ ...content, setDrawerContext }), [content, setDrawerContext]);

  return <DrawerContext value={value}>{children}</DrawerContext>;
}
