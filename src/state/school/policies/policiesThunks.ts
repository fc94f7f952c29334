import { CACHE_TTL_1H, CACHE_TTL_3S } from '~/api/cache';
import { api } from '~/api/client';
import { APIError } from '~/api/errors';
import type { StudentPolicyPayload } from '~/api/payloads/school';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { readNewest } from '~/state/core/saving/readingThunks';
import { getProfileById, isProfileLinkedToSchool } from '~/state/profiles/profileSelectors';
import { fetchProfiles } from '~/state/profiles/profilesThunks';
import {
  type PoliciesTrigger,
  receiveStudentPolicies,
  receiveStudentPolicyError,
  requestStudentPolicies,
  resetStudentPolicyError,
  STUDENT_POLICY_ERROR,
} from './policiesSlice';
import { getStudentPolicyForProfile, isSchoolSwitchedOff } from './policySelectors';
import { StudentPolicyRecord } from './studentPolicyRecord';

/** The school's service answers so for a child whom it no longer knows. */
const UNLINKED_STATUSES: readonly number[] = [403, 410, 502];
/** Of these, the one that also comes while the school's service is down for a moment. */
const UNREACHABLE_STATUS = 502;
const FEATURE_DISABLED_STATUS = 412;

export function isStudentUnlinkedError(error: unknown): boolean {
  return APIError.is(error) && UNLINKED_STATUSES.includes(error.status);
}

function isUnreachableError(error: unknown): boolean {
  return APIError.is(error) && error.status === UNREACHABLE_STATUS;
}

export function isFeatureDisabledError(error: unknown): boolean {
  return APIError.is(error) && error.status === FEATURE_DISABLED_STATUS;
}

/** What holds for a child without a school. */
export function getDefaultStudentPoliciesPayload(): Partial<StudentPolicyPayload> {
  return {
    school_times: {
      current_start_datetime: null,
      current_end_datetime: null,
      next_start_datetime: null,
      next_end_datetime: null,
    },
    pause: { enabled: false, active: false, end_datetime: null },
  };
}

/** What holds for a child whom the school doesn't seem to know. One that is only down takes nothing back. */
export function getUnlinkedPoliciesPayload(
  state: RootState,
  profileId: number,
  error: unknown,
): Partial<StudentPolicyPayload> {
  const known = getStudentPolicyForProfile(state, profileId);
  return known && isUnreachableError(error)
    ? StudentPolicyRecord.serialize(known)
    : getDefaultStudentPoliciesPayload();
}

interface PoliciesOptions {
  readonly invokedBy?: PoliciesTrigger;
  /** All who ask as a child's page opens get one answer, at most a few seconds old. */
  readonly isShared?: boolean;
}

/**
 * What the school allows and has set for a linked child. What is known stays until the school answers;
 * a refusal is an answer, a failure is none.
 */
export function fetchStudentPolicies(
  profileId: string | number,
  isForced = false,
  { isShared = false, ...options }: PoliciesOptions = {},
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const profileUid = getProfileById(getState(), profileId)?.uid;
    if (!profileUid) throw new Error('could not find a valid profile uid');
    const id = Number(profileId);
    const receive = (policies: Partial<StudentPolicyPayload>) => {
      const isOnScreen = getState().studentPolicies.requestedProfileId === id;
      dispatch(resetStudentPolicyError({ profileId: id }));
      dispatch(receiveStudentPolicies(id, policies, { ...options, isOnScreen }));
    };
    if (!isSchoolSwitchedOff(getState(), id)) dispatch(resetStudentPolicyError({ profileId: id }));
    dispatch(requestStudentPolicies({ profileId: id }));
    try {
      await dispatch(
        readNewest(`schoolPolicies ${id}`, async () => {
          const policies = await api.studentPolicies
            .withCache(isShared ? CACHE_TTL_3S : CACHE_TTL_1H, { removeWhen: () => isForced })
            .get({ profileUid });
          return () => receive(policies);
        }),
      );
    } catch (error) {
      const isUnlinked = isStudentUnlinkedError(error);
      const isDisabled = isFeatureDisabledError(error);
      if (isUnlinked) receive(getUnlinkedPoliciesPayload(getState(), id, error));
      if (isDisabled) receive(getDefaultStudentPoliciesPayload());
      if (isUnlinked && !isUnreachableError(error)) {
        // Only the list of children says so everywhere.
        if (isProfileLinkedToSchool(getState(), id)) {
          await dispatch(fetchProfiles()).catch(() => undefined);
        }
        return;
      }
      const { FeatureDisabled, UnhandledServerError } = STUDENT_POLICY_ERROR;
      const reason = isDisabled ? FeatureDisabled : UnhandledServerError;
      dispatch(receiveStudentPolicyError({ profileId: id, error: reason }));
      if (!isUnlinked) throw error;
    }
  };
}
