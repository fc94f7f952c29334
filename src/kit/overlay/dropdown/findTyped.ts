/**
 * The place of the option that begins with what was typed, or -1. One letter, also when it is typed
 * again and again, goes round the options that begin with it.
 */
export function findTyped(texts: readonly string[], typed: string, current: number): number {
  const { compare } = new Intl.Collator(undefined, { usage: 'search', sensitivity: 'base' });
  const findFrom = (first: number, start: string) =>
    texts
      .map((_, step) => (first + step) % texts.length)
      .find((index) => compare(texts[index]?.slice(0, start.length) ?? '', start) === 0);

  const byName = typed.length > 1 ? findFrom(current, typed) : undefined;
  const byLetter = new Set(typed).size === 1 ? findFrom(current + 1, typed.charAt(0)) : undefined;
  return byName ?? byLetter ?? -1;
}
