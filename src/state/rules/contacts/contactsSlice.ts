import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import { caseReducersOf } from '~/state/core/caseReducers';
import type { ContactRecord } from './contactRecord';

export interface ContactsState {
  readonly items: readonly ContactRecord[];
  readonly isFetching: boolean;
  readonly isLoaded: boolean;
  readonly hasError: boolean;
  readonly isUpdating: boolean;
  readonly selectedContact: ContactRecord | null;
}

export const requestContacts = createAction('REQUEST_CONTACTS');
export const receiveContacts = createAction<readonly ContactRecord[]>('RECEIVE_CONTACTS');
export const requestContactsError = createAction('REQUEST_CONTACTS_ERROR');
export const requestModifyContacts = createAction('REQUEST_MODIFY_CONTACTS');
export const receiveModifyContacts = createAction('RECEIVE_MODIFY_CONTACTS');
export const requestModifyContactsError = createAction('REQUEST_MODIFY_CONTACTS_ERROR');
export const selectContact = createAction<ContactRecord | null>('SET_SELECTED_CONTACT');

const defaultState: ContactsState = {
  items: [],
  isFetching: false,
  isLoaded: false,
  hasError: false,
  isUpdating: false,
  selectedContact: null,
};
const { assign, keepIn } = caseReducersOf<ContactsState>();

export const contactsReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(requestContacts, assign({ isFetching: true, hasError: false }))
    .addCase(receiveContacts, (state, { payload }) => ({
      ...state,
      isFetching: false,
      isLoaded: true,
      hasError: false,
      items: payload,
    }))
    .addCase(requestContactsError, assign({ isFetching: false, hasError: true }))
    .addCase(requestModifyContacts, assign({ isUpdating: true }))
    .addCase(receiveModifyContacts, assign({ isUpdating: false }))
    .addCase(requestModifyContactsError, assign({ isUpdating: false }))
    .addCase(selectContact, keepIn('selectedContact'));
});
