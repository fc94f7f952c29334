import { createReducer } from '@reduxjs/toolkit';
import type { CalendarRestrictionPauseRecord } from './pauseRecord';

/** The internet pauses of today, by profile id. */
export interface CalendarRestrictionPauseState {
  readonly byProfileId: Readonly<
    Partial<Record<string, readonly CalendarRestrictionPauseRecord[]>>
  >;
  readonly isFetching: boolean;
  readonly deletingByProfileId: Readonly<Partial<Record<string, true>>>;
}

export interface FamilyPauseState {
  readonly isLoading: boolean;
}

const defaultPauses: CalendarRestrictionPauseState = {
  byProfileId: {},
  isFetching: false,
  deletingByProfileId: {},
};
const defaultFamilyPause: FamilyPauseState = { isLoading: false };

export const calendarRestrictionPauseReducer = createReducer(defaultPauses, () => undefined);

export const familyPauseReducer = createReducer(defaultFamilyPause, () => undefined);
