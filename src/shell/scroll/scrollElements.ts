import { createContext, useContext, useEffect, type RefObject } from 'react';
import type { AppHistory } from '~/state/navigation/scrollHistory';

type RegisterScrollElement = AppHistory['registerScrollElement'];

/** Keeps where elements that scroll on their own were left, for when a page comes back. */
export const ScrollElementsContext = createContext<RegisterScrollElement>(() => undefined);

export function useScrollRestoration(
  key: string,
  element: RefObject<HTMLElement | null>,
  isEnabled = true,
): void {
  const register = useContext(ScrollElementsContext);
  useEffect(() => {
    if (!isEnabled) return undefined;
    register(key, element.current);
    return () => register(key, null);
  }, [register, key, element, isEnabled]);
}
