import { useEffect, useEffectEvent } from 'react';

/**
 * For a layer whose script is still on its way. Who presses something else meanwhile no longer waits
 * for it: it would open over what that has brought, or under it and with the focus.
 */
export function useAwaitedLayer(isAwaited: boolean, giveUp: () => void): void {
  const leave = useEffectEvent(giveUp);
  useEffect(() => {
    if (!isAwaited) return undefined;
    const press = ({ target }: MouseEvent) => {
      if (target instanceof Element && target.closest('a, button')) leave();
    };
    // Before what was pressed answers.
    window.addEventListener('click', press, true);
    return () => window.removeEventListener('click', press, true);
  }, [isAwaited]);
}
