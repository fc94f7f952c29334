import { useLayoutEffect, useRef } from 'react';
import { MAIN_CONTENT_ID } from './mainContent';

/** Another child's page starts at its top, also where the page element stays the same. */
export function useScrollMainContentToTop(value: unknown): void {
  const seen = useRef(value);

  useLayoutEffect(() => {
    if (seen.current === value) return;
    seen.current = value;
    document.getElementById(MAIN_CONTENT_ID)?.scrollTo({ top: 0, behavior: 'instant' });
  }, [value]);
}
