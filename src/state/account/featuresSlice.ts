/*
 * Holds the account's features, keyed by code, with a status that is LOADING from a request until
 * the next answer. An answer replaces the whole set, so a feature it leaves out is gone.
 */
import { createAction, createReducer } from '@reduxjs/toolkit';

/** Something that the service offers to some accounts. */
export interface Feature {
  readonly uid: string | null;
  readonly code: string | null;
  readonly status: string;
}

export interface FeaturesState {
  readonly status: 'IDLE' | 'LOADING';
  readonly features: Readonly<Partial<Record<string, Feature>>>;
}

export const requestFeatures = createAction('REQUEST_FEATURES');
/**
 * When two features in the list share a code, the later one stays.
 */
export const receiveFeatures = createAction<readonly Feature[]>('RECEIVE_FEATURES');

const defaultState: FeaturesState = { status: 'IDLE', features: {} };

export const featuresReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(requestFeatures, (state) => ({ ...state, status: 'LOADING' }))
    .addCase(receiveFeatures, (_state, { payload }) => ({
      status: 'IDLE',
      features: Object.fromEntries(payload.map((feature) => [feature.code, feature])),
    }));
});
