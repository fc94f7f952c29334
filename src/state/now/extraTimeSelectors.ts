/*
 * Reads today's extra time from the store, in the stored seconds or in minutes derived from them.
 */
import type { RootState } from '~/state/core/rootState';
import type { ExtraTimeRecord } from './extraTimeSlice';

export function getExtraTime(state: RootState): ExtraTimeRecord | null {
  return state.extraTime.item;
}

export function getExtraTimeSeconds(state: RootState): number | null {
  return getExtraTime(state)?.seconds ?? null;
}

/** Null when the child was given none today. */
export function getExtraTimeMinutes(state: RootState): number | null {
  const seconds = getExtraTimeSeconds(state);
  // Rounds up, so 61 seconds give 2 minutes. Zero seconds give null, as a missing record does.
  return seconds ? Math.ceil(seconds / 60) : null;
}

export function isFetchingExtraTime(state: RootState): boolean {
  return state.extraTime.isFetching;
}
