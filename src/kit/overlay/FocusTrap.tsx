import { Children, useEffect, useRef, type ReactNode } from 'react';
import { FocusScope } from 'react-aria/FocusScope';
import './FocusTrap.css';

interface FocusTrapProps {
  children?: ReactNode;
  /** Tab cycles inside and focus may not leave. */
  contain?: boolean;
  /** Focus returns to where it was when the trap goes. */
  restoreFocus?: boolean;
  autoFocus?: boolean;
}

function isTextInput(target: EventTarget | null): boolean {
  return target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement;
}

/**
 * A text field that loses focus to nothing (a tap beside it, the keyboard put away) must stay
 * without focus, or the keyboard comes back. The scope would focus it again unless something else
 * inside has focus by then.
 */
function useFieldRelease(isActive: boolean) {
  const fallbackRef = useRef<HTMLSpanElement>(null);

  useEffect(() => {
    const content = fallbackRef.current?.parentElement;
    if (!isActive || !content) return undefined;

    const holdFocus = (event: FocusEvent) => {
      if (event.relatedTarget || !isTextInput(event.target)) return;
      requestAnimationFrame(() => {
        if (document.activeElement !== document.body) return;
        fallbackRef.current?.focus({ preventScroll: true });
      });
    };
    // Before the scope's own listeners, so that this frame callback comes first too.
    content.addEventListener('focusout', holdFocus, true);
    return () => content.removeEventListener('focusout', holdFocus, true);
  }, [isActive]);

  return fallbackRef;
}

export function FocusTrap({
  children,
  contain = true,
  restoreFocus = true,
  autoFocus = true,
}: FocusTrapProps) {
  const scope = { contain, restoreFocus, autoFocus };
  const hasContent = Children.toArray(children).length > 0;
  const fallbackRef = useFieldRelease(contain && hasContent);

  if (!hasContent) return children;
  return (
    <FocusScope {...scope}>
      {children}
      <span
        ref={fallbackRef}
        tabIndex={-1}
        data-rck-focus-trap-fallback
        className="rck-focus-trap"
      />
    </FocusScope>
  );
}
