import type { RootState } from '~/state/core/rootState';
import { getEnabledRoutinesList } from '~/state/routines/routinesSelectors';

export const MAX_NAME_LENGTH = 28;

export type RoutineNameError = 'EMPTY' | 'MAX_LENGTH' | 'INVALID';

/** Names that differ only in this are the same to a parent. */
export function normalizeName(name: string | null): string | undefined {
  return name?.trim().toLowerCase();
}

/** What is wrong with the name that a routine is to get. The one that has it already may keep it. */
export function findRoutineNameError(
  state: RootState,
  name: string,
  routineUid: string | undefined,
): RoutineNameError | null {
  const trimmed = name.trim();
  if (!trimmed) return 'EMPTY';
  if (trimmed.length > MAX_NAME_LENGTH) return 'MAX_LENGTH';
  const isTaken = getEnabledRoutinesList(state).some(
    (routine) => routine.uid !== routineUid && normalizeName(routine.name) === normalizeName(name),
  );
  return isTaken ? 'INVALID' : null;
}
