import { isAnyOf, type Middleware } from '@reduxjs/toolkit';
import { serviceNow } from '~/config/dates/serviceClock';
import type { AppDispatch, AppThunk, RootState } from '~/state/core/rootState';
import { isLoadingInitialData } from '~/state/session/appSelectors';
import { tick, updateCurrentTime } from '~/state/session/clockSlice';
import { lastInteractionChanged } from '~/state/session/storage/persistedKeysSlice';

const QUIET_MS = 1000;
const isOwnDoing = isAnyOf(tick, updateCurrentTime, lastInteractionChanged);

/** Remembers when the parent last did something. Loading at the start is not their doing. */
export function updateLastInteraction(time = serviceNow()): AppThunk {
  return (dispatch, getState) => {
    if (isLoadingInitialData(getState())) return;
    const toTheSecond = new Date(time).toISOString().replace(/\.\d+Z$/, 'Z');
    dispatch(lastInteractionChanged(toTheSecond));
  };
}

/** Writes the time once after each burst of actions; the clock's own do not count. */
export function createLastInteractionMiddleware(): Middleware<object, RootState, AppDispatch> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  return ({ dispatch }) =>
    (next) =>
    (action) => {
      if (!isOwnDoing(action)) {
        clearTimeout(timer);
        timer = setTimeout(() => dispatch(updateLastInteraction()), QUIET_MS);
      }
      return next(action);
    };
}

const DOINGS = ['pointerdown', 'wheel', 'keydown'] as const;
const OFTEN_ENOUGH_MS = 10_000;

/** Who scrolls and reads does nothing that the store hears of, but is there. */
export function watchReading({ dispatch }: { readonly dispatch: AppDispatch }): void {
  let notedAt = 0;
  const note = () => {
    if (serviceNow() - notedAt < OFTEN_ENOUGH_MS) return;
    notedAt = serviceNow();
    setTimeout(() => dispatch(updateLastInteraction()), QUIET_MS);
  };
  for (const doing of DOINGS) {
    window.addEventListener(doing, note, { capture: true, passive: true });
  }
}
