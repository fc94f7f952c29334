import { createReducer } from '@reduxjs/toolkit';
import type { ContactRecord } from './contactRecord';

export interface ContactsState {
  readonly items: readonly ContactRecord[];
  readonly isFetching: boolean;
  readonly isUpdating: boolean;
  readonly selectedContact: ContactRecord | null;
}

const defaultState: ContactsState = {
  items: [],
  isFetching: false,
  isUpdating: false,
  selectedContact: null,
};

export const contactsReducer = createReducer(defaultState, () => undefined);
