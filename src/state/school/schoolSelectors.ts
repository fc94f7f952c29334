import type { RootState } from '~/state/core/rootState';

/** Whether this parent's rules also hold on the devices that the school gave out. */
export function isDelegationOptedInByThisAccount(state: RootState): boolean {
  return state.records.studentDelegation?.optedInByThisAccount ?? false;
}
