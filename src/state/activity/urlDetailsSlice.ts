import { createReducer } from '@reduxjs/toolkit';
import type { UrlDetailsItemRecord, UrlDetailsVideoRecord } from './urlDetailsRecord';

export interface UrlDetailsState {
  /** Event keys whose details have come. */
  readonly result: readonly string[];
  readonly isFetching: boolean | undefined;
  readonly lastUpdated: number | undefined;
  readonly showDetailsAction: UrlDetailsItemRecord | UrlDetailsVideoRecord | undefined;
}

const defaultState: UrlDetailsState = {
  result: [],
  isFetching: undefined,
  lastUpdated: undefined,
  showDetailsAction: undefined,
};

export const urlDetailsReducer = createReducer(defaultState, () => undefined);
