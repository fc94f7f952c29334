import { createAction } from '@reduxjs/toolkit';
import type { StudentPolicyPayload } from '~/api/payloads/school';
import { serviceNow } from '~/config/dates/serviceClock';
import { createReducer } from '~/state/core/createReducer';
import type { ReceivedRecords } from '~/state/core/records/recordStore';
import { StudentPolicyRecord } from './studentPolicyRecord';

/** Why a student's policies cannot be shown. */
export const STUDENT_POLICY_ERROR = {
  Unlinked: 'unlinked',
  UnhandledServerError: 'UnhandledServerError',
  FeatureDisabled: 'FeatureDisabled',
} as const;
export type StudentPolicyError = (typeof STUDENT_POLICY_ERROR)[keyof typeof STUDENT_POLICY_ERROR];

/** What made the app ask for the policies. */
export type PoliciesTrigger = 'fetch_pause' | 'create_pause' | 'delete_pause';

type ProfileId = string | number;
type PoliciesPayload = Partial<StudentPolicyPayload>;

export interface StudentPoliciesState {
  readonly isFetching: boolean;
  readonly lastUpdated: number | undefined;
  /** The profile that the last answer was about. */
  readonly resultProfileId: number | undefined;
  /** The profile whose pages are open, as far as they have asked. */
  readonly requestedProfileId: number | undefined;
  readonly studentPoliciesError: Readonly<Partial<Record<string, StudentPolicyError>>>;
}

function receivedNow<P>(payload: P) {
  return { payload: { ...payload, receivedAt: serviceNow() } };
}

/** The part of a child's policies that is also kept for the child who is on screen. */
function getCurrentStudentRecords(policy: StudentPolicyRecord) {
  return {
    schoolTimes: policy.schoolTimes,
    studentPause: { ...policy.pause, pause247: policy.pause247.enabled },
    studentDelegation: policy.delegation,
    studentActiveClass: policy.activeClass,
  };
}

interface PoliciesAnswerOptions {
  readonly invokedBy?: PoliciesTrigger;
  /** False for an answer that comes when another child is on screen. */
  readonly isOnScreen?: boolean;
}

export const requestStudentPolicies = createAction<{ profileId: number }>(
  'REQUEST_STUDENT_POLICIES',
);
export const receiveStudentPolicies = createAction(
  'RECEIVE_STUDENT_POLICIES',
  (
    profileId: ProfileId,
    policies: PoliciesPayload,
    { invokedBy = 'fetch_pause', isOnScreen = true }: PoliciesAnswerOptions = {},
  ) => {
    const policy = StudentPolicyRecord.fromPayload(policies);
    const studentPolicies = { [profileId]: policy };
    return receivedNow({
      records: { ...(isOnScreen && getCurrentStudentRecords(policy)), studentPolicies },
      profileId: Number(profileId),
      invokedBy,
      isOnScreen,
    });
  },
);
/** Policies of a child who need not be the one on screen. */
export const receiveLinkedProfileStudentPolicies = createAction(
  'RECEIVE_LINKED_PROFILE_STUDENT_POLICIES',
  (profileId: ProfileId, policies: PoliciesPayload) => ({
    payload: {
      records: { studentPolicies: { [profileId]: StudentPolicyRecord.fromPayload(policies) } },
    },
  }),
);
export const receiveDelegationStudentPolicies = createAction(
  'RECEIVE_DELEGATION_STUDENT_POLICIES',
  (records: Pick<ReceivedRecords, 'studentDelegation'>) => receivedNow({ records }),
);
export const finishLoadingStudentPolicies = createAction('FINISH_LOADING_STUDENT_POLICIES', () =>
  receivedNow({}),
);

const studentPolicyCleared = createAction('CLEAR_STUDENT_POLICY', (records: ReceivedRecords) =>
  receivedNow({ records }),
);

export function clearStudentPolicy(profileId: ProfileId) {
  return studentPolicyCleared({ studentPolicies: { [profileId]: StudentPolicyRecord.create() } });
}

/** Forgets the student who was on screen. */
export function clearCurrentStudentPolicies() {
  return studentPolicyCleared(getCurrentStudentRecords(StudentPolicyRecord.create()));
}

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
  requestedProfileId: undefined,
  studentPoliciesError: {},
};

export const studentPoliciesReducer = createReducer(defaultState, (builder) => {
  const endLoading = (
    state: StudentPoliciesState,
    { payload }: { payload: { receivedAt: number } },
  ): StudentPoliciesState => ({ ...state, isFetching: false, lastUpdated: payload.receivedAt });

  builder
    .addCase(requestStudentPolicies, (state, { payload }) => ({
      ...state,
      isFetching: true,
      resultProfileId: undefined,
      requestedProfileId: payload.profileId,
    }))
    .addCase(receiveStudentPolicies, (state, action) =>
      action.payload.isOnScreen
        ? { ...endLoading(state, action), resultProfileId: action.payload.profileId }
        : state,
    )
    .addCase(receiveDelegationStudentPolicies, endLoading)
    .addCase(finishLoadingStudentPolicies, endLoading)
    .addCase(studentPolicyCleared, (state, action) => ({
      ...endLoading(state, action),
      resultProfileId: undefined,
      // Without a child's own policies, it tells that nobody is on screen any more.
      requestedProfileId: action.payload.records.studentPolicies && state.requestedProfileId,
    }))
    .addCase(receiveStudentPolicyError, (state, { payload: { profileId, error } }) => {
      const { requestedProfileId = profileId } = state;
      return {
        ...state,
        ...(requestedProfileId === profileId && { isFetching: false, resultProfileId: profileId }),
        studentPoliciesError: { ...state.studentPoliciesError, [profileId]: error },
      };
    })
    .addCase(resetStudentPolicyError, (state, { payload: { profileId } }) => {
      const { [profileId]: _reset, ...studentPoliciesError } = state.studentPoliciesError;
      return { ...state, studentPoliciesError };
    });
});
