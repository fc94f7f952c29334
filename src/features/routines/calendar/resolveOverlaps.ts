/** Minutes of one day; the end no longer belongs to it. */
export interface Stretch {
  readonly start: number;
  readonly end: number;
}

/** A part of the day with all that runs in it. */
export interface SharedStretch<T extends Stretch> extends Stretch {
  readonly items: readonly [T, ...T[]];
}

function byStart(a: Stretch, b: Stretch): number {
  return a.start - b.start;
}

function findOverlaps<T extends Stretch>(items: readonly T[]): readonly SharedStretch<T>[] {
  return items
    .flatMap((one, index) =>
      items.slice(index + 1).map((other) => ({
        items: [one, other] as const,
        start: Math.max(one.start, other.start),
        end: Math.min(one.end, other.end),
      })),
    )
    .filter(({ start, end }) => start < end)
    .sort(byStart);
}

function joinOverlaps<T extends Stretch>(items: readonly T[]): readonly SharedStretch<T>[] {
  const groups: SharedStretch<T>[] = [];
  for (const overlap of findOverlaps(items)) {
    const last = groups.at(-1);
    if (!last || overlap.start > last.end) {
      groups.push(overlap);
      continue;
    }
    const others = overlap.items.filter((item) => !last.items.includes(item));
    groups[groups.length - 1] = {
      items: [...last.items, ...others],
      start: last.start,
      end: Math.max(last.end, overlap.end),
    };
  }
  return groups;
}

/**
 * Puts together what runs at the same time. Beside it stays what each has for itself: what begins
 * before and ends after the others is whole, and they lie on it.
 */
export function resolveOverlaps<T extends Stretch>(
  unsorted: readonly T[],
): readonly SharedStretch<T>[] {
  const items = [...unsorted].sort(byStart);
  const groups = joinOverlaps(items);
  const rests = items.map((item) => {
    const atStart = groups.find(({ start, end }) => start <= item.start && item.start < end);
    const atEnd = groups.find(({ start, end }) => start < item.end && item.end <= end);
    return {
      items: [item] as const,
      start: atStart?.end ?? item.start,
      end: atEnd?.start ?? item.end,
    };
  });
  return [...groups, ...rests.filter(({ start, end }) => start < end)].sort(byStart);
}
