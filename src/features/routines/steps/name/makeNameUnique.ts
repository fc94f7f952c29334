import { MAX_NAME_LENGTH, normalizeName } from './routineName';

/** "Study", or "Study 2" when that is taken. A long name makes room for its number. */
export function makeNameUnique(name: string, taken: readonly (string | null)[]): string {
  const names = taken.map(normalizeName);
  let unique = name;
  for (let count = 2; names.includes(normalizeName(unique)); count += 1) {
    const number = ` ${count}`;
    // Half of an emoji would be no letter at all.
    const start = name.slice(0, MAX_NAME_LENGTH - number.length).replace(/[\uD800-\uDBFF]$/, '');
    unique = `${start.trimEnd()}${number}`;
  }
  return unique;
}
