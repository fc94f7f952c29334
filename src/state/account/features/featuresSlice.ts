/*
 * Keeps the features known for the account, by code, and whether a request for them is running. A
 * request raises the status to LOADING, and either its answer or its error brings it back to IDLE.
 */
import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import type { Feature, FeaturesByCode } from './featureRecord';

export interface FeaturesState {
  readonly status: 'IDLE' | 'LOADING';
  readonly features: FeaturesByCode;
}

/** Asks for what the service offers to the account; a flow answers it. */
export const requestFeatures = createAction('REQUEST_FEATURES');
/**
 * Leaves the features that are already known in place.
 */
export const requestFeaturesError = createAction('REQUEST_FEATURES_ERROR');
export const receiveFeatures = createAction<readonly Feature[]>('RECEIVE_FEATURES');

const defaultState: FeaturesState = { status: 'IDLE', features: {} };

export const featuresReducer = createReducer(defaultState, (builder) => {
  // An answer is merged by code: a feature it names replaces the old entry whole, while one it
  // omits stays. Within one answer the last entry with a code wins.
  builder
    .addCase(requestFeatures, (state) => ({ ...state, status: 'LOADING' }))
    .addCase(requestFeaturesError, (state) => ({ ...state, status: 'IDLE' }))
    .addCase(receiveFeatures, (state, { payload }) => ({
      status: 'IDLE',
      features: {
        ...state.features,
        ...Object.fromEntries(payload.map((feature) => [feature.code, feature])),
      },
    }));
});
