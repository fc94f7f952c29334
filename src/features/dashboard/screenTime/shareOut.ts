/**
 * Writes amounts as whole numbers that make up a total, each less than one away from its exact
 * share. Rounded one by one, they would add up to something else.
 */
export function shareOut(total: number, amounts: readonly number[]): readonly number[] {
  const sum = amounts.reduce((result, amount) => result + amount, 0);
  if (sum <= 0) return amounts.map(() => 0);

  const exact = amounts.map((amount) => (amount * total) / sum);
  const shares = exact.map(Math.floor);
  const missing = total - shares.reduce((result, share) => result + share, 0);
  const byRest = exact
    .map((amount, index) => ({ index, rest: amount % 1 }))
    .sort((one, other) => other.rest - one.rest);
  for (const { index } of byRest.slice(0, missing)) shares[index] = (shares[index] ?? 0) + 1;
  return shares;
}
