/*
 * Keeps the children's pauses and the marks that show a pause being made or taken back. Lists and
 * marks change by separate actions: an answer replaces or shortens a child's list, while the
 * started and ended actions set and clear the marks. Whoever dispatches a start must therefore
 * dispatch the matching end, after a failure too, or the mark stays. Profile ids may be numbers or
 * strings, since both lead to the same object key.
 */
import { createAction } from '@reduxjs/toolkit';
import { caseReducersOf } from '~/state/core/caseReducers';
import { createReducer } from '~/state/core/createReducer';
import type { StudentPolicyRecord } from '~/state/school/policies/studentPolicyRecord';
import type { CalendarRestrictionPauseRecord } from './pauseRecord';

type ProfileId = string | number;
type Pauses = readonly CalendarRestrictionPauseRecord[];
/**
 * A mark is present or absent, never false, so clearing one removes its key.
 */
type Marks = Readonly<Partial<Record<string, true>>>;

/** The internet pauses of today, by profile id. */
export interface CalendarRestrictionPauseState {
  readonly byProfileId: Readonly<Partial<Record<string, Pauses>>>;
  /**
   * One flag for all children, not one for each.
   */
  readonly isFetching: boolean;
  /** The children whose pause is on its way: asked for, and not yet confirmed. */
  readonly creatingByProfileId: Marks;
  /** The children whose pause is being taken back. */
  readonly deletingByProfileId: Marks;
}

export const requestCalendarRestrictionPause = createAction('REQUEST_CALENDAR_RESTRICTION_PAUSE');
export const receiveCalendarRestrictionPause = createAction<{
  /**
   * The child's whole list, which takes the place of the one kept before; an empty list clears it.
   */
  items: Pauses;
  profileId: ProfileId;
}>('REQUEST_CALENDAR_RESTRICTION_PAUSE_SUCCESS');
export const calendarRestrictionPauseError = createAction(
  'REQUEST_CALENDAR_RESTRICTION_PAUSE_ERROR',
);

/** The service confirmed a new pause. */
export const calendarRestrictionPauseCreated = createAction<{
  /**
   * This replaces the kept list as well and isn't added to it, so pauses left out here are gone
   * from the state.
   */
  items: Pauses;
  profileId: ProfileId;
}>('CREATE_REQUEST_CALENDAR_RESTRICTION_PAUSE_SUCCESS');
/** A pause was taken back. */
export const calendarRestrictionPauseDeleted = createAction<{
  calendarRestrictionUid: string;
  profileId: ProfileId;
}>('DELETE_REQUEST_CALENDAR_RESTRICTION_PAUSE_SUCCESS');

export const pauseStarted = createAction<{ profileId: ProfileId }>(
  'CREATE_CALENDAR_RESTRICTION_PAUSE_START',
);
export const pauseEnded = createAction<{ profileId: ProfileId }>(
  'CREATE_CALENDAR_RESTRICTION_PAUSE_END',
);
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

const defaultPauses: CalendarRestrictionPauseState = {
  byProfileId: {},
  isFetching: false,
  creatingByProfileId: {},
  deletingByProfileId: {},
};

const { assign } = caseReducersOf<CalendarRestrictionPauseState>();

/**
 * Puts a list in place for one child, leaves the other children's as they are and ends fetching.
 */
function keepPauses(
  state: CalendarRestrictionPauseState,
  profileId: ProfileId,
  pauses: Pauses,
): CalendarRestrictionPauseState {
  return {
    ...state,
    isFetching: false,
    byProfileId: { ...state.byProfileId, [profileId]: pauses },
  };
}

/**
 * Marks aren't counted: two starts for the same child leave one mark, and the first end clears it.
 */
function mark(field: 'creatingByProfileId' | 'deletingByProfileId') {
  return (
    state: CalendarRestrictionPauseState,
    { payload: { profileId } }: { payload: { profileId: ProfileId } },
  ): CalendarRestrictionPauseState => ({
    ...state,
    [field]: { ...state[field], [profileId]: true },
  });
}

function unmark(field: 'creatingByProfileId' | 'deletingByProfileId') {
  return (
    state: CalendarRestrictionPauseState,
    { payload: { profileId } }: { payload: { profileId: ProfileId } },
  ): CalendarRestrictionPauseState => {
    // The computed key takes this child's mark out and gathers the rest in a new object, so the
    // old state isn't changed. If there is no such mark, the others are kept all the same.
    const { [String(profileId)]: _ended, ...others } = state[field];
    return { ...state, [field]: others };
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
      // A child without a list is treated as having an empty one, so the filter has something to
      // work on.
      const pauses = state.byProfileId[payload.profileId] ?? [];
      // Only the named pause goes; an unknown uid leaves the same pauses in the list.
      const left = pauses.filter(({ uid }) => uid !== payload.calendarRestrictionUid);
      return keepPauses(state, payload.profileId, left);
    })
    .addCase(pauseStarted, mark('creatingByProfileId'))
    .addCase(pauseEnded, unmark('creatingByProfileId'))
    .addCase(unpauseStarted, mark('deletingByProfileId'))
    .addCase(unpauseEnded, unmark('deletingByProfileId'));
});
