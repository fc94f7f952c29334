import { useEffect, useState } from 'react';

const OPEN_LOOK_DELAY = 50;

interface MountTransition {
  /** The open look is applied. */
  isMounted: boolean;
  /** Nothing is rendered. */
  isClosed: boolean;
}

/**
 * An opening overlay is rendered in its closed look first, so that its transition has a start; a
 * closing one stays rendered for `duration` ms.
 */
export function useMountTransition(isOpen: boolean, duration = 300): MountTransition {
  const [isSettledOpen, setIsSettledOpen] = useState(false);

  useEffect(() => {
    const delay = isOpen ? OPEN_LOOK_DELAY : duration;
    const timer = setTimeout(() => setIsSettledOpen(isOpen), delay);
    return () => clearTimeout(timer);
  }, [isOpen, duration]);

  if (duration === 0) return { isMounted: isOpen, isClosed: !isOpen };
  return { isMounted: isOpen && isSettledOpen, isClosed: !isOpen && !isSettledOpen };
}
