/*
 * Guards against a race between giving the rules back and reloading the rules page behind the
 * question. It uses a sandbox school that has delegated a child to this account.
 */
import { expect, it } from 'vitest';
import { createSandboxStore } from '~sandbox/service/testing';
import { fetchAccount } from '~/state/account/accountThunks';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { fetchProfiles } from '~/state/profiles/profilesThunks';
import { fetchStudentPolicies } from '~/state/school/policies/policiesThunks';
import { isProfileDelegationOptedInByThisAccount } from '~/state/school/policies/policySelectors';
import { changeDelegation, loadRulesAccess } from './rulesAccessThunks';

it('rules that are given back stay so while the page behind the question comes anew', async () => {
  const { store, service } = await createSandboxStore({ account: 'school' });
  await store.dispatch(fetchAccount());
  await store.dispatch(fetchProfiles());
  const { id = 0, name } = getProfiles(store.getState())[0] ?? {};
  await service.post('sandbox/school', { name, delegatedTo: 'here' });
  await store.dispatch(fetchStudentPolicies(id));
  const isTheirs = () => isProfileDelegationOptedInByThisAccount(store.getState(), id);
  expect(isTheirs()).toBe(true);

  // The delay keeps the change under way while the page loads; without it the two might not
  // overlap.
  await service.post('sandbox/faults', { path: '*/policies/delegate', delayMs: 100 });
  // Deliberately not awaited yet. The state is checked twice: after the reload, and again once the
  // change has finished.
  const change = store.dispatch(changeDelegation(id, false));
  await store.dispatch(loadRulesAccess(String(id)));
  expect(isTheirs()).toBe(false);
  await change;
  expect(isTheirs()).toBe(false);
});
