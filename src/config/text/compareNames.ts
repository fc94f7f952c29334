import { foldText } from './foldText';

const NOT_PLAIN = /[^ a-z\d]/;

/**
 * The order of names in a list. `localeCompare` has a slow phone load the rules of all languages, so it
 * is asked only where two names part at a letter that its code would misplace, such as Ł or Ø.
 */
export function compareNames(one: string, other: string): number {
  const [a, b] = [foldText(one), foldText(other)];
  if (a === b) return 0;
  let place = 0;
  while (a[place] === b[place]) place += 1;
  if (NOT_PLAIN.test(a.charAt(place) + b.charAt(place))) return a.localeCompare(b);
  return a < b ? -1 : 1;
}
