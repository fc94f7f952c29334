import { useEffect, useState } from 'react';

type PointerType = 'mouse' | 'touch' | 'pen';

/** What the parent points with, for hints that a finger would cover. */
export function usePointerType(): PointerType {
  const [pointerType, setPointerType] = useState<PointerType>(() =>
    window.matchMedia('(any-pointer: coarse)').matches ? 'touch' : 'mouse',
  );

  useEffect(() => {
    const follow = (event: PointerEvent) => {
      if (event.pointerType) setPointerType(event.pointerType as PointerType);
    };
    // These events don't bubble; on their way down, the window hears them all.
    const options = { capture: true, passive: true };
    window.addEventListener('pointerenter', follow, options);
    window.addEventListener('pointerleave', follow, options);
    return () => {
      window.removeEventListener('pointerenter', follow, options);
      window.removeEventListener('pointerleave', follow, options);
    };
  }, []);

  return pointerType;
}
