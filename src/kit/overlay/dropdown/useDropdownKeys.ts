import { useEffect, useEffectEvent } from 'react';

interface DropdownKeyActions {
  move: (key: 'ArrowUp' | 'ArrowDown') => void;
  choose: () => void;
  /** Tells whether an option has the key. */
  chooseByKey: (key: string) => boolean;
  close: () => void;
  /** Text is being typed: Space is a blank. */
  isTyping: boolean;
  /** A control inside the list that has its own use for Enter and Space. */
  isOwnControl: (target: EventTarget | null) => boolean;
}

function pressKey(event: KeyboardEvent, actions: DropdownKeyActions): boolean {
  const { key, ctrlKey, target, isComposing } = event;
  if (isComposing) return false;
  if (ctrlKey) return actions.chooseByKey(key);

  switch (key) {
    case 'ArrowUp':
    case 'ArrowDown':
      actions.move(key);
      return true;
    case 'Escape':
      actions.close();
      return true;
    case ' ':
    case 'Enter':
      if (actions.isOwnControl(target) || (key === ' ' && actions.isTyping)) return false;
      actions.choose();
      return true;
    default:
      return false;
  }
}

/** The keys of an open list, wherever the focus is: in the list or in its trigger. */
export function useDropdownKeys(actions: DropdownKeyActions): void {
  const press = useEffectEvent((event: KeyboardEvent) => {
    if (!pressKey(event, actions)) return;
    event.preventDefault();
    event.stopPropagation();
  });

  useEffect(() => {
    const onKeyDown = (event: KeyboardEvent) => press(event);
    document.addEventListener('keydown', onKeyDown, true);
    return () => document.removeEventListener('keydown', onKeyDown, true);
  }, []);
}
