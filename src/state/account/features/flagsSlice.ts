/*
 * Keeps a copy of two remote flags and the received experiments in the store, so that selectors
 * read plain state. The flags are read while the SET_FLAGS action is being built, and its payload
 * replaces the old copy as a whole.
 */
import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import type { ExperimentRecord } from './experimentRecord';

/** The remote flags that selectors read, as they stood when they were last taken over. */
export interface FeatureFlagsState {
  readonly tmpSchoolOnboardingWithCoparent: boolean;
  readonly expDebugKid: string;
}

/** By name. */
export type ExperimentsState = Readonly<Partial<Record<string, ExperimentRecord>>>;

function readFlags(): FeatureFlagsState {
  const { tmpSchoolOnboardingWithCoparent, expDebugKid } = FEATURE_FLAG_REGISTRY;
  return {
    tmpSchoolOnboardingWithCoparent: tmpSchoolOnboardingWithCoparent.isEnabled(),
    expDebugKid: expDebugKid.getValue(),
  };
}

/** Takes over what the flags answer now. */
export const setFlags = createAction('SET_FLAGS', () => ({ payload: readFlags() }));
export const receiveExperiments = createAction<ExperimentsState>('RECEIVE_EXPERIMENTS');

/**
 * Read once, when this module loads; a later change of the flags reaches the store only through
 * setFlags.
 */
const defaultFlags = readFlags();
const noExperiments: ExperimentsState = {};

export const featureFlagsReducer = createReducer(defaultFlags, (builder) => {
  builder.addCase(setFlags, (_state, { payload }) => payload);
});

export const experimentsReducer = createReducer(noExperiments, (builder) => {
  // Merged by name: a received experiment replaces its namesake, and those absent from the payload
  // stay.
  builder.addCase(receiveExperiments, (state, { payload }) => ({ ...state, ...payload }));
});
