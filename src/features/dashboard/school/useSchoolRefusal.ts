import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { RootState } from '~/state/core/rootState';
import { arePoliciesSettledForProfile } from '~/state/school/policies/policySelectors';
import { getSchoolRefusal } from '~/state/school/sharingSelectors';

/** Why a school shows nothing of a child. While it is asked anew, what it said last holds. */
export function useSchoolRefusal(profileId: number) {
  const refusal = useSelector((state: RootState) => getSchoolRefusal(state, profileId));
  const isSettled = useSelector((state: RootState) =>
    arePoliciesSettledForProfile(state, profileId),
  );
  const [lastRefusal, setLastRefusal] = useState(refusal);
  if (isSettled && refusal !== lastRefusal) setLastRefusal(refusal);
  return refusal ?? (isSettled ? undefined : lastRefusal);
}
