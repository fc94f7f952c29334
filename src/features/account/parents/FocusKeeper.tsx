import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { setFocusHeir } from '~/kit/overlay/focusHeirs';

/**
 * Within a place that changes what it shows: who worked with what goes, or comes back to it from a
 * dialog, stays at that place. Each content needs a key of its own.
 */
export function FocusKeeper({ children }: { readonly children: ReactNode }) {
  const content = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const element = content.current;
    const place = element?.parentElement;
    if (!element || !place) return undefined;
    return () => {
      if (element.contains(document.activeElement)) place.focus({ preventScroll: true });
      setFocusHeir(element, () => place);
    };
  }, []);
  return <div ref={content}>{children}</div>;
}
