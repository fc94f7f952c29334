import { createReducer } from '@reduxjs/toolkit';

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

const defaultState: AppCategoriesState = { status: 'IDLE', appCategories: [] };

export const appCategoriesReducer = createReducer(defaultState, () => undefined);
