import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import type { RootState } from '~/state/core/rootState';

export interface AppCategoryRecord {
  readonly categoryId: string;
  readonly name: string;
  readonly icon: string;
}

export interface AppCategoriesState {
  readonly status: 'IDLE' | 'LOADING';
  /** A list, since its order shows. */
  readonly appCategories: readonly AppCategoryRecord[];
}

export const requestAppCategories = createAction('REQUEST_APP_CATEGORIES');
export const receiveAppCategories =
  createAction<readonly AppCategoryRecord[]>('RECEIVE_APP_CATEGORIES');
export const appCategoriesError = createAction('APP_CATEGORIES_ERROR');

const defaultState: AppCategoriesState = { status: 'IDLE', appCategories: [] };

/** A category that comes again keeps its place. */
function mergeCategories(
  known: readonly AppCategoryRecord[],
  received: readonly AppCategoryRecord[],
): readonly AppCategoryRecord[] {
  const byId = new Map([...known, ...received].map((category) => [category.categoryId, category]));
  return [...byId.values()];
}

export const appCategoriesReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(requestAppCategories, (state) => ({ ...state, status: 'LOADING' }))
    .addCase(receiveAppCategories, (state, { payload }) => ({
      status: 'IDLE',
      appCategories: mergeCategories(state.appCategories, payload),
    }))
    .addCase(appCategoriesError, (state) => ({ ...state, status: 'IDLE' }));
});

export function getAppCategories(state: RootState): readonly AppCategoryRecord[] {
  return state.appCategories.appCategories;
}

export function getAppCategoriesStatus(state: RootState): AppCategoriesState['status'] {
  return state.appCategories.status;
}
