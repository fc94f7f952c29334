/*
 * Compares two versions of a routine and gives back the fields that differ, looking into filter
 * and style one by one. If just the style's name has changed, `style` holds the name alone and
 * `contentFilter` is empty.
 */
import { sameValue } from '~/state/core/sameValue';
import type { RoutineEditorChanges, RoutineEditorData } from '~/state/routines/editor/editorData';

function pickChanged<Data extends object>(before: Data, after: Data): Partial<Data> {
  // Names come from `after`, so a field missing there isn't reported as removed.
  const names = Object.keys(after) as (keyof Data)[];
  const changed = names.filter((name) => !sameValue(before[name], after[name]));
  return Object.fromEntries(changed.map((name) => [name, after[name]])) as Partial<Data>;
}

/** What has become of a routine, and only that: what a parent is changing elsewhere stays. */
export function getChangedParts(
  { contentFilter: filterBefore, style: styleBefore, ...before }: RoutineEditorData,
  { contentFilter, style, ...after }: RoutineEditorData,
): RoutineEditorChanges {
  return {
    ...pickChanged(before, after),
    contentFilter: pickChanged(filterBefore, contentFilter),
    style: pickChanged(styleBefore, style),
  };
}
