import { CACHE_TTL_1H } from '~/api/cache';
import { api } from '~/api/client';
import type { StudentPolicyPayload } from '~/api/payloads/school';
import type { AppThunk } from '~/state/core/rootState';
import { readNewest } from '~/state/core/saving/readingThunks';
import { receiveLinkedProfileStudentPolicies, resetStudentPolicyError } from './policiesSlice';
import { getUnlinkedPoliciesPayload, isStudentUnlinkedError } from './policiesThunks';

/**
 * The school's policies for a child of whom no page is open. Never rejects: who asks can do without.
 * Requests under way are shared, and only good answers kept, by the cache.
 */
export function fetchLinkedProfileStudentPolicies(
  profileId: number,
  profileUid: string,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const receive = (policies: Partial<StudentPolicyPayload>) => {
      dispatch(resetStudentPolicyError({ profileId }));
      dispatch(receiveLinkedProfileStudentPolicies(profileId, policies));
    };
    try {
      await dispatch(
        readNewest(`schoolPolicies ${profileId}`, async () => {
          const policies = await api.studentPolicies.withCache(CACHE_TTL_1H).get({ profileUid });
          return () => receive(policies);
        }),
      );
    } catch (error) {
      if (!isStudentUnlinkedError(error)) return;
      receive(getUnlinkedPoliciesPayload(getState(), profileId, error));
    }
  };
}
