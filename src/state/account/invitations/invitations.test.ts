/*
 * Runs the invitation thunks against a sandbox service and checks what the selectors show
 * afterwards. Before each test a store is created and the account fetched into it. Faults posted
 * to the sandbox delay, replace or fail later answers, which brings about the races and failures
 * under test.
 */
import { beforeEach, expect, it } from 'vitest';
import { createSandboxStore } from '~sandbox/service/testing';
import { fetchAccount } from '~/state/account/accountThunks';
import {
  getInvitationErrorStatus,
  getInvitations,
  getShownInvitation,
  hasInvitationsFirstFetchFailed,
} from './invitationsSelectors';
import { type AccessInvitation, fetchInvitationsSucceeded } from './invitationsSlice';
import { createInvitation, fetchInvitations, removeInvitation } from './invitationsThunks';

const INVITATIONS = '/v2/accounts/*/access-invitations';

let sandbox: Awaited<ReturnType<typeof createSandboxStore>>;

beforeEach(async () => {
  sandbox = await createSandboxStore();
  await sandbox.store.dispatch(fetchAccount());
});

/**
 * Throws on an empty list, so that a test stops with a clear message and the callers need not
 * handle undefined.
 */
function getShown(): AccessInvitation {
  const invitation = getShownInvitation(sandbox.store.getState());
  if (!invitation) throw new Error('There is no invitation');
  return invitation;
}

it('an old answer does not bring back who was removed meanwhile', async () => {
  const { store, service } = sandbox;
  await store.dispatch(createInvitation('Papa@brevanta.example'));
  expect(getShown().invitationEmail).toBe('papa@brevanta.example');

  // Taken while the invitation still exists, so that the fault below can serve this list after the
  // removal.
  const old = await service.get<object>('v2/~/access-invitations');
  await service.post('sandbox/faults', {
    method: 'GET',
    path: INVITATIONS,
    body: old,
    delayMs: 100,
    times: 1,
  });
  // Not awaited, because the fetch has to start before the removal and be answered after it. When
  // the old list arrives, the thunk finds another array in the state and fetches again, this time
  // without the fault.
  const isFetched = store.dispatch(fetchInvitations());
  await store.dispatch(removeInvitation(getShown()));
  await isFetched;
  expect(getInvitations(store.getState())).toEqual([]);
});

it('an invitation that was accepted meanwhile is not taken for a cancelled one', async () => {
  const { store, service } = sandbox;
  await store.dispatch(createInvitation('papa@brevanta.example'));
  await service.post('sandbox/invitation', { status: 'accepted' });
  await store.dispatch(removeInvitation(getShown()));
  // The profile can only come from the fetch that follows the failed removal, and removeInvitation
  // does not wait for that fetch, hence the polling.
  await expect.poll(() => getShown().invitedAccessProfile?.name).toBe('Matthias');

  // The shown invitation is now an accepted one, so this call deletes the access profile instead
  // of the invitation.
  await store.dispatch(removeInvitation(getShown()));
  expect(getInvitations(store.getState())).toEqual([]);
  expect(await service.get('v2/~/access-invitations')).toEqual({ items_list: [] });
});

it('only a taken address counts as a conflict', async () => {
  const { store, service } = sandbox;
  const getStatus = () => getInvitationErrorStatus(store.getState());
  expect(await store.dispatch(createInvitation('taken@brevanta.example'))).toBe(false);
  expect(getStatus()).toBe('existingAccount');
  // A 500 is not the 409 that createInvitation takes for a taken address, so it ends as
  // genericError.
  await service.post('sandbox/faults', { method: 'POST', path: INVITATIONS, status: 500 });
  expect(await store.dispatch(createInvitation('papa@brevanta.example'))).toBe(false);
  expect(getStatus()).toBe('genericError');
});

it('a list that did not come is a failure only until one has come', async () => {
  const { store, service } = sandbox;
  const hasFailed = () => hasInvitationsFirstFetchFailed(store.getState());
  await service.post('sandbox/faults', { path: INVITATIONS, status: 500, times: 1 });
  await store.dispatch(fetchInvitations());
  expect(hasFailed()).toBe(true);
  // This success marks the list as fetched, so the failure after it no longer counts as a first
  // one.
  await store.dispatch(fetchInvitations());
  await service.post('sandbox/faults', { path: INVITATIONS, status: 500, times: 1 });
  await store.dispatch(fetchInvitations());
  expect(hasFailed()).toBe(false);
});

it('who has joined is shown before older and newer invitations', () => {
  const invitation = { uid: 'a', status: 'pending', invitationEmail: 'a@b.cd' } as const;
  const joined = { ...invitation, uid: 'b', status: 'accepted' } as const;
  sandbox.store.dispatch(fetchInvitationsSucceeded([invitation, joined]));
  // The accepted invitation wins although it is second in the list.
  expect(getShown()).toBe(joined);
});
