import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';

/** Pixels from the left and from the top. */
export type ScrollPosition = readonly [horizontal: number, vertical: number];

/** Positions by location key, then by the key of the element that scrolls. */
export type ScrollHistoryState = Readonly<
  Partial<Record<string, Readonly<Partial<Record<string, ScrollPosition>>>>>
>;

export const saveScrollPosition = createAction(
  'SCROLL_SAVE',
  (locationKey: string, elementKey: string, position: ScrollPosition) => ({
    payload: { locationKey, elementKey, position },
  }),
);
export const deleteScrollPositions = createAction<string>('SCROLL_DELETE');

const defaultState: ScrollHistoryState = {};

export const scrollHistoryReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(saveScrollPosition, (state, { payload: { locationKey, elementKey, position } }) => ({
      ...state,
      [locationKey]: { ...state[locationKey], [elementKey]: position },
    }))
    .addCase(deleteScrollPositions, (state, { payload }) => {
      if (!state[payload]) return state;
      const { [payload]: _deleted, ...rest } = state;
      return rest;
    });
});
