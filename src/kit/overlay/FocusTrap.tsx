import { Children, useEffect, useRef, useState, type ReactNode } from 'react';
import { FocusScope } from 'react-aria/FocusScope';
import { findFocusHeir } from './focusHeirs';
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

/** The heading of a dialog, or the dialog itself. */
function findStart(dialog: Element | null | undefined): HTMLElement | null {
  if (!dialog?.isConnected) return null;
  const heading = document.getElementById(dialog.getAttribute('aria-labelledby') ?? '');
  const start = heading ?? (dialog as HTMLElement);
  if (!start.hasAttribute('tabindex')) start.tabIndex = -1;
  return start;
}

/**
 * Says where the focus goes when the trap ends. What had it may be gone by then, such as the row that
 * a dialog was asked to delete. The scope alone would go on to what opened the dialog around that: it
 * is still there, but behind the dialog.
 */
function useReturnTarget() {
  const [opener] = useState(() => {
    const element = document.activeElement;
    return { element, dialog: element?.closest('[aria-modal="true"]') };
  });
  return () => {
    const { element, dialog } = opener;
    if (!element || element.isConnected) return true;
    return findFocusHeir(element) ?? findStart(dialog) ?? true;
  };
}

function FilledFocusTrap({
  children,
  contain = true,
  restoreFocus = true,
  autoFocus = true,
}: FocusTrapProps) {
  const fallbackRef = useFieldRelease(contain);
  const findReturnTarget = useReturnTarget();
  const scope = { contain, autoFocus, restoreFocus: restoreFocus && findReturnTarget };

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

export function FocusTrap(props: FocusTrapProps) {
  const hasContent = Children.toArray(props.children).length > 0;
  return hasContent ? <FilledFocusTrap {...props} /> : props.children;
}
