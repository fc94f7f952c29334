import type { RootState } from '~/state/core/rootState';
import { type ExtraTimeRecord, toExtraMinutes } from './extraTimeSlice';

export function getExtraTime(state: RootState): ExtraTimeRecord | null {
  return state.extraTime.item;
}

/** Null when the child was given none today. */
export function getExtraTimeMinutes(state: RootState): number | null {
  return toExtraMinutes(getExtraTime(state)) || null;
}
