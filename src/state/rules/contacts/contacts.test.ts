import { expect, it, vi } from 'vitest';
import { createSandboxStore } from '~sandbox/service/testing';
import { api } from '~/api/client';
import { APITimeoutRequestError } from '~/api/errors';
import { fetchAccount } from '~/state/account/accountThunks';
import { ContactRecord } from './contactRecord';
import { getContacts } from './contactSelectors';
import { addContact, deleteContact, fetchContacts, fetchContactsIfNeeded } from './contactsThunks';

const CONTACTS = '/v1/accounts/*/contacts*';
const grandma = ContactRecord.create({ name: 'Grandma', contact: '+49301234567' });

it('changes the trusted contacts only when the service agrees', async () => {
  const { store, service } = await createSandboxStore();
  await store.dispatch(fetchAccount());
  await store.dispatch(fetchContacts());
  const before = getContacts(store.getState());

  const saved = await store.dispatch(addContact(grandma));
  expect(saved).toMatchObject({ name: 'Grandma', status: 'PENDING' });
  expect(getContacts(store.getState())).toEqual([...before, saved]);

  await service.post('sandbox/faults', { path: CONTACTS, status: 500, times: 2 });
  expect(await store.dispatch(addContact(grandma))).toBeUndefined();
  expect(await store.dispatch(deleteContact(saved ?? grandma))).toBe(false);
  expect(getContacts(store.getState())).toHaveLength(before.length + 1);
  expect(await store.dispatch(deleteContact(saved ?? grandma))).toBe(true);
  expect(getContacts(store.getState())).toEqual(before);
});

it('invites nobody twice when the answer is lost', async () => {
  const { store } = await createSandboxStore();
  const { dispatch, getState } = store;
  await dispatch(fetchAccount());
  const post = api.contacts.post.bind(api.contacts);
  const get = api.contacts.get.bind(api.contacts);
  const sending = vi.spyOn(api.contacts, 'post').mockImplementation(async (...args) => {
    await post(...args);
    throw new APITimeoutRequestError('late', 'contacts', 'POST');
  });
  const saved = await dispatch(addContact(grandma));
  expect(saved).toMatchObject({ name: 'Grandma', status: 'PENDING' });
  // Who tries from another form reads that she is there already.
  expect(await dispatch(addContact(grandma))).toBeUndefined();

  // The service may take it only after the app has looked.
  const aunt = ContactRecord.create({ name: 'Aunt', contact: 'Aunt@a.example', type: 'EMAIL' });
  const reading = vi.spyOn(api.contacts, 'get');
  reading.mockImplementationOnce(get).mockRejectedValueOnce(new Error('offline'));
  const asked = new Set<string>();
  expect(await dispatch(addContact(aunt, asked))).toBeUndefined();
  expect(await dispatch(addContact(aunt, asked))).toMatchObject({ name: 'Aunt' });
  expect(sending).toHaveBeenCalledTimes(2);
  const names = getContacts(getState()).map(({ name }) => name);
  expect(names.filter((name) => /Grandma|Aunt/.test(name))).toEqual(['Grandma', 'Aunt']);
});

it('loads them once at a time, and again after a failure', async () => {
  const { store, service } = await createSandboxStore();
  await store.dispatch(fetchAccount());
  await service.post('sandbox/faults', { path: CONTACTS, status: 500, times: 1 });
  const failing = store.dispatch(fetchContactsIfNeeded());
  expect(await store.dispatch(fetchContactsIfNeeded())).toBe(false);
  await expect(failing).rejects.toBeDefined();
  expect(await store.dispatch(fetchContactsIfNeeded())).toBe(true);
});
