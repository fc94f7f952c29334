/*
 * Tracks the loading of school policies: whether an answer is awaited, when the last one came,
 * which profile it was about, and the error of each profile. A request raises isFetching and
 * forgets the last result; an answer, a clear, a finish or an error lowers it again. The policies
 * themselves aren't kept in this state: the actions carry them as records, of which the reducer
 * reads no more than a profile id.
 */
import { createAction, createReducer } from '@reduxjs/toolkit';
import type { ReceivedRecords } from '~/state/core/recordStore';

/** Why a student's policies cannot be shown. */
export const STUDENT_POLICY_ERROR = {
  Unlinked: 'unlinked',
  UnhandledServerError: 'UnhandledServerError',
  FeatureDisabled: 'FeatureDisabled',
} as const;
export type StudentPolicyError = (typeof STUDENT_POLICY_ERROR)[keyof typeof STUDENT_POLICY_ERROR];

export interface StudentPoliciesState {
  readonly isFetching: boolean;
  readonly lastUpdated: number | undefined;
  /** The profile that the last answer was about. */
  readonly resultProfileId: number | undefined;
  /**
   * Keyed by profile id, so one child's error stays while another child's policies load.
   */
  readonly studentPoliciesError: Readonly<Partial<Record<string, StudentPolicyError>>>;
}

/**
 * Reads the clock while the action is made, which keeps the reducer free of side effects.
 */
function receivedNow<P>(payload: P) {
  return { payload: { ...payload, receivedAt: Date.now() } };
}

export const requestStudentPolicies = createAction('REQUEST_STUDENT_POLICIES');
export const receiveStudentPolicies = createAction(
  'RECEIVE_STUDENT_POLICIES',
  (records: ReceivedRecords) => receivedNow({ records }),
);
export const receiveDelegationStudentPolicies = createAction(
  'RECEIVE_DELEGATION_STUDENT_POLICIES',
  (records: ReceivedRecords) => receivedNow({ records }),
);
export const finishLoadingStudentPolicies = createAction('FINISH_LOADING_STUDENT_POLICIES', () =>
  receivedNow({}),
);
export const clearStudentPolicy = createAction('CLEAR_STUDENT_POLICY', () => receivedNow({}));
export const receiveStudentPolicyError = createAction<{
  profileId: number;
  error: StudentPolicyError;
}>('RECEIVE_STUDENT_POLICY_ERROR');
export const resetStudentPolicyError = createAction<{ profileId: number }>(
  'RESET_STUDENT_POLICY_ERROR',
);

const defaultState: StudentPoliciesState = {
  isFetching: false,
  lastUpdated: undefined,
  resultProfileId: undefined,
  studentPoliciesError: {},
};

function firstProfileId({ studentPolicies = {} }: ReceivedRecords): number | undefined {
  // Keys that are whole numbers come in ascending order, so records for 13 and 12 give 12,
  // whichever was added first. No records give undefined.
  const [id] = Object.keys(studentPolicies);
  return id === undefined ? undefined : Number(id);
}

export const studentPoliciesReducer = createReducer(defaultState, (builder) => {
  // Leaves resultProfileId as it is; the cases that change it do so after spreading this result.
  const endLoading = (
    state: StudentPoliciesState,
    { payload }: { payload: { receivedAt: number } },
  ): StudentPoliciesState => ({ ...state, isFetching: false, lastUpdated: payload.receivedAt });

  builder
    .addCase(requestStudentPolicies, (state) => ({
      ...state,
      isFetching: true,
      resultProfileId: undefined,
    }))
    .addCase(receiveStudentPolicies, (state, action) => ({
      ...endLoading(state, action),
      resultProfileId: firstProfileId(action.payload.records),
    }))
    .addCase(receiveDelegationStudentPolicies, endLoading)
    .addCase(finishLoadingStudentPolicies, endLoading)
    .addCase(clearStudentPolicy, (state, action) => ({
      ...endLoading(state, action),
      resultProfileId: undefined,
    }))
    .addCase(receiveStudentPolicyError, (state, { payload: { profileId, error } }) => ({
      ...state,
      isFetching: false,
      resultProfileId: profileId,
      studentPoliciesError: { ...state.studentPoliciesError, [profileId]: error },
    }))
    .addCase(resetStudentPolicyError, (state, { payload: { profileId } }) => {
      // Takes the profile's entry out by copying the rest, so the old state isn't changed. An id
      // without an error is no problem.
      const { [profileId]: _reset, ...studentPoliciesError } = state.studentPoliciesError;
      return { ...state, studentPoliciesError };
    });
});
