/** "Study", or "Study 2" when that is taken. */
export function makeNameUnique(name: string, taken: readonly (string | null)[]): string {
  let unique = name;
  for (let count = 2; taken.includes(unique); count += 1) unique = `${name} ${count}`;
  return unique;
}
