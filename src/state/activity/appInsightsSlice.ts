/*
 * Gives the shape and the starting values of two separate parts of the state: insights of apps on
 * a child's devices, and the search in the catalogue. The search also keeps the key of its
 * request, so that an answer can be matched to it.
 */
import { createReducer } from '~/state/core/createReducer';
import type { Table } from '~/state/core/recordStore';
import type { AppDetailsRecord } from './appDetailsRecord';

type LoadStatus = 'idle' | 'loading' | 'success' | 'error';

export interface AppInsightsState {
  readonly status: LoadStatus;
  /** By profile uid, then by package name. */
  readonly appInsights: Table<Table<AppDetailsRecord>>;
}

export interface SearchAppInsightsState {
  readonly status: LoadStatus;
  /**
   * Null at the start, which equals no key that a search builds.
   */
  readonly requestKey: string | null;
}

const defaultInsights: AppInsightsState = { status: 'idle', appInsights: {} };
const defaultSearch: SearchAppInsightsState = { status: 'idle', requestKey: null };

export const appInsightsReducer = createReducer(defaultInsights, () => undefined);

export const searchAppInsightsReducer = createReducer(defaultSearch, () => undefined);
