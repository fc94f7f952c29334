import { createContext, use, useId, useLayoutEffect } from 'react';

export interface DrawerContent {
  /** The header's close action, which a press on the overlay uses too. */
  onClose?: () => void;
  overlay?: boolean;
  closeOnClickOverlay?: boolean;
  onClickOutside?: () => void;
  /** The heading that names the drawer. */
  titleId?: string;
}

interface DrawerContextValue extends DrawerContent {
  setDrawerContext: (content: DrawerContent) => void;
}

export const DrawerContext = createContext<DrawerContextValue | null>(null);

export function useDrawer(): DrawerContextValue {
  const drawer = use(DrawerContext);
  if (!drawer) throw new Error('useDrawer must be used within a DrawerProvider');
  return drawer;
}

/** An id for the heading that names the drawer around it; outside a drawer it is only an id. */
export function useDrawerTitleId(isShown = true): string {
  const titleId = useId();
  const setDrawerContext = use(DrawerContext)?.setDrawerContext;

  // Before it shows: a drawer that gets the focus without a name says nothing.
  useLayoutEffect(() => {
    if (!isShown || !setDrawerContext) return undefined;
    setDrawerContext({ titleId });
    return () => setDrawerContext({ titleId: undefined });
  }, [isShown, setDrawerContext, titleId]);

  return titleId;
}
