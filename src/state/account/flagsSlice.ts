/*
 * Holds flag values and experiments in the store, starting from fixed defaults without asking the
 * flags. Both reducers merge what arrives into what is there.
 */
import { createAction, createReducer } from '@reduxjs/toolkit';

/** The remote flags that selectors read, as they stood when they were last taken over. */
export interface FeatureFlagsState {
  readonly tmpSchoolOnboardingWithCoparent: boolean;
  readonly expDebugKid: string;
}

export interface ExperimentRecord {
  readonly name: string;
  /** The variant that the account was given. */
  readonly result: string;
  readonly startDate: string;
}

export type ExperimentsState = Readonly<Partial<Record<string, ExperimentRecord>>>;

/**
 * A payload may name only some flags: { expDebugKid: 'b' } changes that one, and
 * tmpSchoolOnboardingWithCoparent keeps its value.
 */
export const flagsReceived = createAction<Partial<FeatureFlagsState>>('SET_FLAGS');
export const receiveExperiments = createAction<ExperimentsState>('RECEIVE_EXPERIMENTS');

export const defaultFeatureFlags: FeatureFlagsState = {
  tmpSchoolOnboardingWithCoparent: false,
  expDebugKid: 'control',
};
const noExperiments: ExperimentsState = {};

/**
 * The payload is spread last, so it wins over the state.
 */
export const featureFlagsReducer = createReducer(defaultFeatureFlags, (builder) => {
  builder.addCase(flagsReceived, (state, { payload }) => ({ ...state, ...payload }));
});

export const experimentsReducer = createReducer(noExperiments, (builder) => {
  builder.addCase(receiveExperiments, (state, { payload }) => ({ ...state, ...payload }));
});
