import type { AppDispatch, AppThunk } from './rootState';
import type { RootState } from './rootState';

type DirectThunk = (dispatch: AppDispatch, getState: () => RootState) => unknown;

/** Runs the thunks one after another; a failure keeps the rest from running. */
export function sequenceThunks(...thunks: readonly DirectThunk[]): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    for (const thunk of thunks) await thunk(dispatch, getState);
  };
}

/** Starts all thunks at once; the first failure is the outcome, while the others run on. */
export function parallelThunks(...thunks: readonly DirectThunk[]): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    await Promise.all(thunks.map((thunk) => thunk(dispatch, getState)));
  };
}
