/** What a parent has changed in a list that the wizard proposes. */
export interface ListChanges<Id> {
  readonly added: readonly Id[];
  readonly removed: readonly Id[];
}

/** The list as the parent wants it, also when what is proposed has changed since. */
export function applyListChanges<Id>(
  proposed: readonly Id[],
  { added, removed }: ListChanges<Id> = { added: [], removed: [] },
): readonly Id[] {
  const gone = new Set(removed);
  return [...new Set([...proposed, ...added])].filter((id) => !gone.has(id));
}

export function findListChanges<Id>(
  proposed: readonly Id[],
  wanted: readonly Id[],
): ListChanges<Id> {
  const [before, after] = [new Set(proposed), new Set(wanted)];
  return {
    added: wanted.filter((id) => !before.has(id)),
    removed: proposed.filter((id) => !after.has(id)),
  };
}
