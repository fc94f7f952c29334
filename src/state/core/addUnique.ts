/** Adds what is not there yet. With nothing new it gives the same list, so nobody redraws. */
export function addUnique<T>(list: readonly T[], added: readonly T[]): readonly T[] {
  const present = new Set(list);
  const fresh = added.filter((entry) => {
    if (present.has(entry)) return false;
    present.add(entry);
    return true;
  });
  return fresh.length === 0 ? list : [...list, ...fresh];
}
