/*
 * Holds the context for the window's size and turns it into flags for components. While the size
 * is null, all three size flags are false, so isScreenSizeResolved is what tells "not known yet"
 * from a real size.
 */
import { createContext, useContext } from 'react';
import { ScreenSize, type ResolvedScreenSize } from './screenSize';

interface ScreenSizeContextValue {
  /** Nothing until the first render is done. */
  readonly size: ResolvedScreenSize | null;
  readonly setSize: (size: ResolvedScreenSize) => void;
}

export const ScreenSizeContext = createContext<ScreenSizeContextValue | null>(null);

export function useScreenSize() {
  const context = useContext(ScreenSizeContext);
  if (!context) throw new Error('useScreenSize must be used within a RenderWhenProvider');
  const { size } = context;
  return {
    isMobile: size === ScreenSize.Mobile,
    isTablet: size === ScreenSize.Tablet,
    isDesktop: size === ScreenSize.Desktop,
    isScreenSizeResolved: size !== null,
  };
}
