import { useEffect, useRef, useState, type ReactNode } from 'react';
import { findScroller } from '~/shell/scroll/findScroller';

/** So that what a parent scrolls to is there when they arrive. */
const AHEAD = '400px 0px';

interface InSightProps {
  readonly className?: string;
  /** Told whether the parent is, or was, near this place. */
  readonly children: (isNear: boolean) => ReactNode;
}

export function InSight({ className, children }: InSightProps) {
  const box = useRef<HTMLDivElement>(null);
  const [isNear, setIsNear] = useState(false);

  useEffect(() => {
    const element = box.current;
    if (!element || isNear) return undefined;
    const observer = new IntersectionObserver(
      (entries) => {
        if (entries.some(({ isIntersecting }) => isIntersecting)) setIsNear(true);
      },
      // Of the page's own scrolling box, or the margin would not count.
      { root: findScroller(element), rootMargin: AHEAD },
    );
    observer.observe(element);
    return () => observer.disconnect();
  }, [isNear]);

  return (
    <div ref={box} className={className}>
      {children(isNear)}
    </div>
  );
}
