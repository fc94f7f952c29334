import { useEffect, useEffectEvent, useRef, type FocusEvent } from 'react';

/**
 * Closes an open list on a click or a move of the focus outside `isInside`. Returns the handler for
 * the focus leaving. Some browsers give no focus to a pressed button, so a press inside that takes
 * the focus away from the list is not a reason to close it.
 */
export function useOutsidePress(
  isOpen: boolean,
  isInside: (target: EventTarget | null) => boolean,
  close: () => void,
) {
  const isPressInside = useRef(false);

  const notePress = useEffectEvent((event: MouseEvent) => {
    isPressInside.current = isInside(event.target);
  });
  const endPress = useEffectEvent((event: MouseEvent) => {
    isPressInside.current = false;
    if (!isInside(event.target)) close();
  });

  useEffect(() => {
    if (!isOpen) return undefined;
    const onMouseDown = (event: MouseEvent) => notePress(event);
    const onClick = (event: MouseEvent) => endPress(event);
    // Caught on the way down: dialogs keep their clicks from bubbling up to the window.
    window.addEventListener('mousedown', onMouseDown, true);
    window.addEventListener('click', onClick, true);
    return () => {
      window.removeEventListener('mousedown', onMouseDown, true);
      window.removeEventListener('click', onClick, true);
    };
  }, [isOpen]);

  return (event: FocusEvent) => {
    if (!isPressInside.current && !isInside(event.relatedTarget)) close();
  };
}
