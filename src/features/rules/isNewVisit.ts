import type { RootState } from '~/state/core/rootState';
import { getHistoryEntries } from '~/state/navigation/routingSelectors';

/** The parent came from another page, and not back to this one. */
export function isNewVisit(state: RootState): boolean {
  return getHistoryEntries(state).at(-1)?.action === 'PUSH';
}
