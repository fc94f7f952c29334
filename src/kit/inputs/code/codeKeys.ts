/*
 * Works out the effect of one key press on a row of code slots, as plain functions that hold no
 * state. The key goes through a single switch, and the answer is the next slots together with the
 * slot to focus, or undefined to leave the key to the browser. Slot lists are never changed in
 * place; a result that alters nothing carries the same array.
 */
import { keepAdmitted, replaceSlot, type CodeFormat } from './codeSlots';

export interface SlotKey {
  key: string;
  /** Ctrl, Meta or Alt is held. */
  hasModifier: boolean;
  isCaretAtStart: boolean;
  isCaretAtEnd: boolean;
}

interface SlotKeyResult {
  slots: readonly string[];
  focus: number;
}

/** What a key pressed in slot `index` does; none when it is the browser's to handle. */
export function pressSlotKey(
  pressed: SlotKey,
  slots: readonly string[],
  index: number,
  format: CodeFormat,
): SlotKeyResult | undefined {
  const last = slots.length - 1;

  switch (pressed.key) {
    case 'ArrowLeft':
      return index > 0 && pressed.isCaretAtStart ? { slots, focus: index - 1 } : undefined;
    case 'ArrowRight':
      return index < last && pressed.isCaretAtEnd ? { slots, focus: index + 1 } : undefined;
    case 'Home':
      return { slots, focus: 0 };
    case 'End':
      return { slots, focus: last };
    case 'Backspace':
      return deleteBackwards(slots, index);
    case 'Delete':
      return { slots: replaceSlot(slots, index, ''), focus: index };
    default:
      return typeOver(pressed, slots, index, format);
  }
}

function deleteBackwards(slots: readonly string[], index: number): SlotKeyResult {
  const text = slots[index] ?? '';
  if (text) return { slots: replaceSlot(slots, index, text.slice(0, -1)), focus: index };
  if (index === 0) return { slots, focus: index };
  // An empty slot passes the deletion on to its left neighbour: ['1', '2', ''] at index 2 becomes
  // ['1', '', ''] with focus on 1.
  return { slots: replaceSlot(slots, index - 1, ''), focus: index - 1 };
}

/** A full slot takes no more text, so the browser would ignore the key. */
function typeOver(
  { key, hasModifier }: SlotKey,
  slots: readonly string[],
  index: number,
  { type, charactersByInput }: CodeFormat,
): SlotKeyResult | undefined {
  const isFull = (slots[index] ?? '').length >= charactersByInput;
  // Named keys such as 'Tab' have more than one character and stay with the browser, as do
  // shortcuts and typing into a slot with room left.
  if (hasModifier || key.length !== 1 || !isFull) return undefined;
  if (!keepAdmitted(key, type)) return { slots, focus: index };
  // With one character per slot, pressing '5' on a filled slot 0 of six overwrites it and focuses
  // slot 1; the last slot keeps the focus.
  const movesOn = charactersByInput === 1 && index < slots.length - 1;
  return { slots: replaceSlot(slots, index, key), focus: movesOn ? index + 1 : index };
}
