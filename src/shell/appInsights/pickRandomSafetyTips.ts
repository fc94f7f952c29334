/**
 * Draws a few random entries from a list without taking the same position twice.
 */
const SHOWN = 3;

function pickIndex(length: number): number {
  const [random = 0] = crypto.getRandomValues(new Uint32Array(1));
  return random % length;
}

/** At most three, and not always the same. */
export function pickRandomSafetyTips<Tip>(tips: readonly Tip[]): readonly Tip[] {
  if (tips.length <= SHOWN) return tips;
  const left = [...tips];
  // Each splice removes the drawn tip from the copy: 5 tips leave 4, then 3 to draw from.
  return Array.from({ length: SHOWN }).flatMap(() => left.splice(pickIndex(left.length), 1));
}
