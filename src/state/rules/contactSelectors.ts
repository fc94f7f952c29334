import type { RootState } from '~/state/core/rootState';
import type { ContactRecord } from './contactRecord';

/** The people whom the family trusts with a child's alarm. */
export function getContacts(state: RootState): readonly ContactRecord[] {
  return state.contacts.items;
}

export function getSelectedContact(state: RootState): ContactRecord | null {
  return state.contacts.selectedContact;
}

export function isUpdatingContacts(state: RootState): boolean {
  return state.contacts.isUpdating;
}
