import { useEffect, useEffectEvent } from 'react';
import type { MoveKey } from './useHighlight';

interface DropdownKeyActions {
  move: (key: MoveKey) => void;
  /** Tells whether the character is part of a name that is being typed. */
  seek: (character: string) => boolean;
  choose: () => void;
  /** Tells whether an option has the key. */
  chooseByKey: (key: string) => boolean;
  close: () => void;
  /** Text is being typed into the trigger: letters, Space, Home and End are the field's. */
  isTyping: boolean;
  /** A control inside the list that has its own use for Enter and Space. */
  isOwnControl: (target: EventTarget | null) => boolean;
}

function pressKey(event: KeyboardEvent, actions: DropdownKeyActions): boolean {
  const { key, ctrlKey, metaKey, target, isComposing } = event;
  if (isComposing) return false;
  if (ctrlKey) return actions.chooseByKey(key);

  switch (key) {
    case 'ArrowUp':
    case 'ArrowDown':
    case 'PageUp':
    case 'PageDown':
      actions.move(key);
      return true;
    case 'Home':
    case 'End':
      if (!actions.isTyping) actions.move(key);
      return !actions.isTyping;
    case 'Escape':
      actions.close();
      return true;
    case ' ':
    case 'Enter':
      if (actions.isOwnControl(target) || (key === ' ' && actions.isTyping)) return false;
      if (key === 'Enter' || !actions.seek(key)) actions.choose();
      return true;
    default:
      return key.length === 1 && !metaKey && !actions.isTyping && actions.seek(key);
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
