import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import type { RootState } from '~/state/core/rootState';

/**
 * What the service last confirmed of each thing that shows a change which it has not confirmed
 * yet. Its kind and key name it, so a failure of one child never brings back the rules of another.
 */
export type PrevState = Readonly<Record<string, unknown>>;

export const updatePrevState = createAction(
  'UPDATE_PREV_STATE',
  (name: string, value: unknown) => ({
    payload: { name, value },
  }),
);
export const clearPrevState = createAction<string>('CLEAR_PREV_STATE');

export const prevStateReducer = createReducer<PrevState>({}, (builder) => {
  builder
    .addCase(updatePrevState, (state, { payload: { name, value } }) => ({
      ...state,
      [name]: value,
    }))
    .addCase(clearPrevState, (state, { payload: name }) => {
      const { [name]: _cleared, ...rest } = state;
      return rest;
    });
});

/** Nothing while the service has confirmed all that is shown. */
export function getPrevState(state: RootState, name: string): unknown {
  return state.prevState[name];
}
