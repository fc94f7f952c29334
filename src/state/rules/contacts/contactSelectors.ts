import type { RootState } from '~/state/core/rootState';
import type { ContactRecord } from './contactRecord';

/** The people whom the family trusts with a child's alarm. */
export function getContacts(state: RootState): readonly ContactRecord[] {
  return state.contacts.items;
}

/** Whether the list has arrived: until then, its emptiness says nothing. */
export function areContactsLoaded(state: RootState): boolean {
  return state.contacts.isLoaded;
}

export function hasContactsError(state: RootState): boolean {
  return state.contacts.hasError;
}

export function getSelectedContact(state: RootState): ContactRecord | null {
  return state.contacts.selectedContact;
}

export function isUpdatingContacts(state: RootState): boolean {
  return state.contacts.isUpdating;
}
