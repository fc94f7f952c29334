/*
 * Holds two unrelated values of the page layout, each set by its own action and stored under its
 * own field.
 */
import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import { caseReducersOf } from '~/state/core/caseReducers';

export interface LayoutState {
  /** The last action that was chosen in a page's title. */
  readonly actionName: string;
  readonly isProfileHeaderEditable: boolean;
}

export const setLayoutActionName = createAction<string>('SET_LAYOUT_ACTION_NAME');
export const setProfileHeaderEditable = createAction<boolean>('SET_PROFILE_HEADER_EDITABLE');

/**
 * Until an action is chosen the name is the text 'none', which is truthy: compare with it rather
 * than testing for emptiness.
 */
const defaultState: LayoutState = { actionName: 'none', isProfileHeaderEditable: false };
const { keepIn } = caseReducersOf<LayoutState>();

export const layoutReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(setLayoutActionName, keepIn('actionName'))
    .addCase(setProfileHeaderEditable, keepIn('isProfileHeaderEditable'));
});
