import { useEffect, useState, type FocusEvent } from 'react';
import { hasVisibleFocus } from '~/kit/base/hasVisibleFocus';

export interface TooltipVisitOptions {
  /** Shown regardless of pointer and focus. */
  isOpen?: boolean;
  disableForHoverTouch?: boolean;
  disableForFocusBlur?: boolean;
  /** Shown while touched, not while pointed at. */
  isMobile?: boolean;
  /** Once shown, the label is only hidden. */
  keepMounted?: boolean;
}

/** Pointer, finger or focus on the trigger. */
export function useTooltipVisit({ keepMounted = false, ...props }: TooltipVisitOptions) {
  const [isShown, setIsShown] = useState(false);
  const [isHovered, setIsHovered] = useState(false);

  const enter = () => {
    setIsShown(true);
    setIsHovered(true);
  };
  const leave = () => {
    setIsHovered(false);
    if (!keepMounted) setIsShown(false);
  };

  // A press focuses as well, and so does a dialog that closes: neither asks for a label.
  const enterByKeyboard = ({ target }: FocusEvent) => {
    if (hasVisibleFocus(target)) enter();
  };

  useEffect(() => {
    if (!isHovered) return undefined;
    const leaveOnEscape = (event: KeyboardEvent) => {
      if (event.key !== 'Escape') return;
      event.preventDefault();
      setIsHovered(false);
      if (!keepMounted) setIsShown(false);
    };
    document.addEventListener('keydown', leaveOnEscape);
    return () => document.removeEventListener('keydown', leaveOnEscape);
  }, [isHovered, keepMounted]);

  const hasPointer = !props.isOpen && !props.disableForHoverTouch;
  const hasFocus = !props.isOpen && !props.disableForFocusBlur;
  const handlers = {
    ...(hasPointer && props.isMobile && { onTouchStart: enter, onTouchEnd: leave }),
    ...(hasPointer && !props.isMobile && { onPointerEnter: enter, onPointerLeave: leave }),
    ...(hasFocus && { onFocus: enterByKeyboard, onBlur: leave }),
  };
  return { isShown: props.isOpen || isShown, isHovered: props.isOpen || isHovered, handlers };
}
