import { createAction } from '@reduxjs/toolkit';
import { serviceNow } from '~/config/dates/serviceClock';
import { createReducer } from '~/state/core/createReducer';

export interface TimesState {
  /** The app's "now" in ISO form. It moves once a minute, and when a page wants it exact. */
  readonly currentTime: string;
}

/** The clock's pulse. It is no sign of a parent at the screen. */
export const tick = createAction('TICK');
export const updateCurrentTime = createAction(
  'UPDATE_CURRENT_TIME',
  (time: Date | number = serviceNow()) => ({ payload: new Date(time).toISOString() }),
);

function startNow(): TimesState {
  return { currentTime: new Date(serviceNow()).toISOString() };
}

export const timesReducer = createReducer(startNow, (builder) => {
  builder.addCase(updateCurrentTime, (_state, { payload }) => ({ currentTime: payload }));
});
