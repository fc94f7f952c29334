export type CodeType = 'numeric' | 'alphanumeric';

export interface CodeFormat {
  type: CodeType;
  fragments: number;
  charactersByInput: number;
}

/** Full-width digits and letters, as Japanese and Chinese keyboards type them, count as plain ones. */
export function keepAdmitted(text: string, type: CodeType): string {
  return text.normalize('NFKC').replace(type === 'numeric' ? /[^0-9]/g : /[^A-Za-z0-9]/g, '');
}

/** Exactly `fragments` slots, whatever the caller holds. */
export function toSlots(values: readonly string[], fragments: number): readonly string[] {
  return Array.from({ length: fragments }, (_, index) => values[index] ?? '');
}

/** Spreads a whole code over the slots, from the first one on; none when the text fits into one slot. */
export function spreadCode(text: string, format: CodeFormat): readonly string[] | undefined {
  const { type, fragments, charactersByInput } = format;
  const code = keepAdmitted(text, type);
  if (code.length <= charactersByInput) return undefined;
  return Array.from({ length: fragments }, (_, index) =>
    code.slice(index * charactersByInput, (index + 1) * charactersByInput),
  );
}

export function firstShortSlot(slots: readonly string[], charactersByInput: number): number {
  const index = slots.findIndex((slot) => slot.length < charactersByInput);
  return index === -1 ? slots.length - 1 : index;
}

export function replaceSlot(
  slots: readonly string[],
  index: number,
  text: string,
): readonly string[] {
  if (slots[index] === text) return slots;
  return slots.map((slot, position) => (position === index ? text : slot));
}

export function areSameSlots(a: readonly string[], b: readonly string[]): boolean {
  return a.length === b.length && a.every((slot, index) => slot === b[index]);
}
