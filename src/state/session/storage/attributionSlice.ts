import { createReducer } from '~/state/core/createReducer';

/** Where the installation came from, as the service last knew it. */
export interface AttributionState {
  readonly lastSource: Readonly<Record<string, unknown>>;
  readonly isFetching: boolean;
}

const defaultState: AttributionState = { lastSource: {}, isFetching: false };

export const attributionReducer = createReducer(defaultState, () => undefined);
