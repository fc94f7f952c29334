import { createAction } from '@reduxjs/toolkit';
import { serviceNow } from '~/config/dates/serviceClock';
import { caseReducersOf } from '~/state/core/caseReducers';
import { createReducer } from '~/state/core/createReducer';
import type { RootState } from '~/state/core/rootState';
import type { UrlDetailsEntry, UrlDetailsRecord } from './urlDetailsRecord';

export interface UrlDetailsState {
  /** The event whose details came last. */
  readonly result: readonly string[];
  readonly isFetching: boolean | undefined;
  readonly hasError: boolean;
  readonly lastUpdated: number | undefined;
  /** The event that was asked about last: the flags are about its details. */
  readonly requestKey: string | null;
  /** The page or video whose menu is open. */
  readonly showDetailsAction: UrlDetailsEntry | undefined;
}

interface EventTarget {
  readonly key: string;
}

export const fetchingUrlDetails = createAction<EventTarget>('FETCHING_URL_DETAILS');
export const receiveUrlDetails = createAction(
  'RECEIVE_URL_DETAILS',
  (key: string, details: UrlDetailsRecord) => ({
    payload: { key, result: [key], records: { urlDetails: { [key]: details } } },
    meta: { receivedAt: serviceNow() },
  }),
);
export const urlDetailsError = createAction<EventTarget & { readonly error: unknown }>(
  'REQUEST_URL_DETAILS_ERROR',
);

/** Opens the menu of a page or video, and closes it without one. */
export const setShowDetailsAction = createAction<UrlDetailsEntry | undefined>(
  'SHOW_DETAILS_ACTIONS',
);

const defaultState: UrlDetailsState = {
  result: [],
  isFetching: undefined,
  hasError: false,
  lastUpdated: undefined,
  requestKey: null,
  showDetailsAction: undefined,
};

const { keepIn } = caseReducersOf<UrlDetailsState>();

export const urlDetailsReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(fetchingUrlDetails, (state, { payload: { key } }) => ({
      ...state,
      isFetching: true,
      hasError: false,
      requestKey: key,
    }))
    .addCase(receiveUrlDetails, (state, { payload: { key, result }, meta }) => ({
      ...state,
      isFetching: state.isFetching && key !== state.requestKey,
      result,
      lastUpdated: meta.receivedAt,
    }))
    .addCase(urlDetailsError, (state, { payload: { key } }) =>
      key === state.requestKey ? { ...state, isFetching: false, hasError: true } : state,
    )
    .addCase(setShowDetailsAction, keepIn('showDetailsAction'));
});

export function isUrlDetailsFetching(state: RootState): boolean | undefined {
  return state.urlDetails.isFetching;
}

/** Whether the details of this event, and not of another, could not be loaded. */
export function hasUrlDetailsFailed({ urlDetails }: RootState, eventKey: string): boolean {
  return urlDetails.hasError && urlDetails.requestKey === eventKey;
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
