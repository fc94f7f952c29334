/*
 * Finds which of the three resolved sizes the window has and shares it through ScreenSizeContext.
 * RenderWhen mounts a SizeReporter only under the size that matches, and its layout effect stores
 * that size in the provider's state. When the window crosses a breakpoint, the old reporter goes,
 * another mounts and the state follows.
 */
import { useContext, useLayoutEffect, useMemo, useState, type ReactNode } from 'react';
import { RenderWhen } from './RenderWhen';
import { ScreenSize, type ResolvedScreenSize } from './screenSize';
import { ScreenSizeContext } from './useScreenSize';

const RESOLVED_SIZES = [ScreenSize.Mobile, ScreenSize.Tablet, ScreenSize.Desktop] as const;

interface SizeReporterProps {
  readonly size: ResolvedScreenSize;
  readonly onSize: (size: ResolvedScreenSize) => void;
}

function SizeReporter({ size, onSize }: SizeReporterProps) {
  // Before the browser paints, so that nobody sees the layout of another size.
  useLayoutEffect(() => onSize(size), [size, onSize]);
  return null;
}

function RenderWhenObserver() {
  const context = useContext(ScreenSizeContext);
  if (!context) throw new Error('RenderWhenObserver must be used within a RenderWhenProvider');
  return RESOLVED_SIZES.map((size) => (
    <RenderWhen key={size} screenSize={size}>
      <SizeReporter size={size} onSize={context.setSize} />
    </RenderWhen>
  ));
}

/** Resolves the size of the window once for everything below it. */
export function RenderWhenProvider({ children }: { readonly children?: ReactNode }) {
  const [size, setSize] = useState<ResolvedScreenSize | null>(null);
  // Memoized so that readers of the context render again only when the size changes, not with each
  // render of the provider.
  const context = useMemo(() => ({ size, setSize }), [size]);
  return (
    <ScreenSizeContext value={context}>
      <RenderWhenObserver />
      {children}
    </ScreenSizeContext>
  );
}
