import { createReducer } from '~/state/core/createReducer';
import type {
  UrlDetailsItemRecord,
  UrlDetailsRecord,
  UrlDetailsVideoRecord,
} from './urlDetailsRecord';
import type { RootState } from '~/state/core/rootState';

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

export function isUrlDetailsFetching(state: RootState): boolean | undefined {
  return state.urlDetails.isFetching;
}

export function getUrlDetailsByEventKey(
  state: RootState,
  eventKey: string,
): UrlDetailsRecord | undefined {
  return state.records.urlDetails[eventKey];
}

export function getShowDetailsAction(state: RootState): UrlDetailsState['showDetailsAction'] {
  return state.urlDetails.showDetailsAction;
}
