import { api } from '~/api/client';
import type { AppThunk } from '~/state/core/rootState';
import { deleteSurely } from '~/state/core/saving/createSurely';
import { readNewest, showConfirmed } from '~/state/core/saving/readingThunks';
import { showRefusal } from '~/state/navigation/toasts/refusalToastThunks';
import { ContactRecord } from './contactRecord';
import { getContacts } from './contactSelectors';
import {
  receiveContacts,
  receiveModifyContacts,
  requestContacts,
  requestContactsError,
  requestModifyContacts,
  requestModifyContactsError,
} from './contactsSlice';

async function askForContacts() {
  const contacts = await api.contacts.get();
  return receiveContacts(contacts.map((contact) => ContactRecord.fromPayload(contact)));
}

/** Loads the people whom the family trusts; rejects when they don't come. */
export function fetchContacts(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(requestContacts());
    try {
      await dispatch(readNewest('contacts', askForContacts));
    } catch (error) {
      dispatch(requestContactsError());
      throw error;
    }
  };
}

/** False when they are on their way already. */
export function fetchContactsIfNeeded(): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    if (getState().contacts.isFetching) return false;
    await dispatch(fetchContacts());
    return true;
  };
}

/** Gives nothing when the service refuses; the parent knows then, and the list is as it was. */
function modify<Answer>(
  send: () => Promise<Answer>,
  change: (contacts: readonly ContactRecord[], answer: Answer) => readonly ContactRecord[],
): AppThunk<Promise<Answer | undefined>> {
  return async (dispatch, getState) => {
    dispatch(requestModifyContacts());
    try {
      const answer = await send();
      const show = () => dispatch(receiveContacts(change(getContacts(getState()), answer)));
      dispatch(showConfirmed('contacts', show));
      dispatch(receiveModifyContacts());
      return answer;
    } catch (error) {
      dispatch(requestModifyContactsError());
      await dispatch(showRefusal(error));
      return undefined;
    }
  };
}

/** Tells contacts apart, however the service writes them. */
export function toAddress({ contact }: ContactRecord): string {
  return contact.replace(/\s/g, '').toLowerCase();
}

export function isSameContact(contact: ContactRecord): (other: ContactRecord) => boolean {
  const address = toAddress(contact);
  return (other) => toAddress(other) === address;
}

/** Asks the service whether it has the contact: what the app knows may be older. */
function findSaved(contact: ContactRecord): AppThunk<Promise<ContactRecord | undefined>> {
  return async (dispatch, getState) => {
    await dispatch(fetchContacts());
    return getContacts(getState()).find(isSameContact(contact));
  };
}

/**
 * Gives the contact as the service has saved it, and nothing when it was refused or was there before.
 * An answer may be lost or late although the contact was taken: nobody is invited twice for that. So
 * `asked` remembers whom the tries from one form have invited: the next one goes on from there.
 */
export function addContact(
  contact: ContactRecord,
  asked = new Set<string>(),
): AppThunk<Promise<ContactRecord | undefined>> {
  return (dispatch) => {
    const send = async () => {
      const earlier = await dispatch(findSaved(contact));
      if (earlier) return asked.has(toAddress(contact)) ? earlier : undefined;
      asked.add(toAddress(contact));
      try {
        const saved = await api.contacts.post(ContactRecord.serialize(contact));
        if (!saved?.id) throw new Error('The service did not confirm the contact');
        return ContactRecord.fromPayload(saved);
      } catch (error) {
        const arrived = await dispatch(findSaved(contact)).catch(() => undefined);
        if (!arrived) throw error;
        return arrived;
      }
    };
    return dispatch(
      modify(send, (contacts, saved) =>
        saved ? [...contacts.filter(({ id }) => id !== saved.id), saved] : contacts,
      ),
    );
  };
}

/** False when the service refused. */
export function deleteContact({ id }: Pick<ContactRecord, 'id'>): AppThunk<Promise<boolean>> {
  const send = async () => {
    await deleteSurely(api.contact.delete({ contactId: id }), async () =>
      (await api.contacts.get()).some((contact) => contact.id === id),
    );
    return true;
  };
  const remove = modify(send, (contacts) => contacts.filter((other) => other.id !== id));
  return async (dispatch) => (await dispatch(remove)) ?? false;
}
