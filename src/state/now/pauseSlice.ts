/*
 * Keeps the pauses the store knows of, one list per child, and whether the family pause is
 * loading. Reading runs from request to receive or error, and an error leaves the lists alone, so
 * a failed read loses nothing that was known. A created pause enters the state the same way as a
 * read one, and a deleted one is filtered out by its uid. Beside that, unpauseStarted and
 * unpauseEnded mark a child while its pause is being taken back, without touching the lists.
 */
import { createAction, createReducer } from '@reduxjs/toolkit';
import { caseReducersOf } from '~/state/core/caseReducers';
import type { StudentPolicyRecord } from '~/state/school/studentPolicyRecord';
import type { CalendarRestrictionPauseRecord } from './pauseRecord';

type ProfileId = string | number;
type Pauses = readonly CalendarRestrictionPauseRecord[];

/** The internet pauses of today, by profile id. */
export interface CalendarRestrictionPauseState {
  readonly byProfileId: Readonly<Partial<Record<string, Pauses>>>;
  /**
   * One flag for the children together: with two reads under way, the first to end already sets it
   * to false.
   */
  readonly isFetching: boolean;
  /** The children whose pause is being taken back. */
  readonly deletingByProfileId: Readonly<Partial<Record<string, true>>>;
}

export interface FamilyPauseState {
  readonly isLoading: boolean;
}

export const requestCalendarRestrictionPause = createAction('REQUEST_CALENDAR_RESTRICTION_PAUSE');
export const receiveCalendarRestrictionPause = createAction<{
  items: Pauses;
  profileId: ProfileId;
}>('REQUEST_CALENDAR_RESTRICTION_PAUSE_SUCCESS');
export const calendarRestrictionPauseError = createAction(
  'REQUEST_CALENDAR_RESTRICTION_PAUSE_ERROR',
);

/** The service confirmed a new pause. */
export const calendarRestrictionPauseCreated = createAction<{
  items: Pauses;
  profileId: ProfileId;
}>('CREATE_REQUEST_CALENDAR_RESTRICTION_PAUSE_SUCCESS');
/** A pause was taken back. */
export const calendarRestrictionPauseDeleted = createAction<{
  calendarRestrictionUid: string;
  profileId: ProfileId;
}>('DELETE_REQUEST_CALENDAR_RESTRICTION_PAUSE_SUCCESS');

export const unpauseStarted = createAction<{ profileId: ProfileId }>(
  'DELETE_CALENDAR_RESTRICTION_PAUSE_START',
);
export const unpauseEnded = createAction<{ profileId: ProfileId }>(
  'DELETE_CALENDAR_RESTRICTION_PAUSE_END',
);

/** What the school's side of a child is known to be, before or without an answer of the school. */
export const keepStudentPolicy = createAction(
  'KEEP_STUDENT_POLICY',
  (profileId: ProfileId, policy: StudentPolicyRecord) => ({
    payload: { records: { studentPolicies: { [profileId]: policy } } },
  }),
);

export const setFamilyPauseLoading = createAction<boolean>('SET_FAMILY_PAUSE_LOADING');

const defaultPauses: CalendarRestrictionPauseState = {
  byProfileId: {},
  isFetching: false,
  deletingByProfileId: {},
};

const { assign } = caseReducersOf<CalendarRestrictionPauseState>();

function keepPauses(
  state: CalendarRestrictionPauseState,
  profileId: ProfileId,
  pauses: Pauses,
): CalendarRestrictionPauseState {
  // The given list replaces the child's earlier one rather than joining it. An empty list is kept
  // as such, and the lists of other children are carried over.
  return {
    ...state,
    isFetching: false,
    byProfileId: { ...state.byProfileId, [profileId]: pauses },
  };
}

export const calendarRestrictionPauseReducer = createReducer(defaultPauses, (builder) => {
  builder
    .addCase(requestCalendarRestrictionPause, assign({ isFetching: true }))
    .addCase(calendarRestrictionPauseError, assign({ isFetching: false }))
    .addCase(receiveCalendarRestrictionPause, (state, { payload: { items, profileId } }) =>
      keepPauses(state, profileId, items),
    )
    .addCase(calendarRestrictionPauseCreated, (state, { payload: { items, profileId } }) =>
      keepPauses(state, profileId, items),
    )
    .addCase(calendarRestrictionPauseDeleted, (state, { payload }) => {
      const pauses = state.byProfileId[payload.profileId] ?? [];
      // With uids a and b kept, deleting a leaves b. A uid that isn't there removes nothing, so
      // hearing of the same deletion twice does no harm.
      const left = pauses.filter(({ uid }) => uid !== payload.calendarRestrictionUid);
      return keepPauses(state, payload.profileId, left);
    })
    .addCase(
      unpauseStarted,
      (state, { payload: { profileId } }): CalendarRestrictionPauseState => ({
        ...state,
        deletingByProfileId: { ...state.deletingByProfileId, [profileId]: true as const },
      }),
    )
    .addCase(unpauseEnded, (state, { payload: { profileId } }) => {
      // The key is dropped rather than set to false, as the type allows nothing but true there.
      // _ended only serves to take it out of the rest.
      const { [String(profileId)]: _ended, ...deletingByProfileId } = state.deletingByProfileId;
      return { ...state, deletingByProfileId };
    });
});

const defaultFamilyPause: FamilyPauseState = { isLoading: false };

export const familyPauseReducer = createReducer(defaultFamilyPause, (builder) => {
  builder.addCase(setFamilyPauseLoading, (_state, { payload }) => ({ isLoading: payload }));
});
