import { useSelector } from 'react-redux';
import type { RootState } from '~/state/core/rootState';
import { getSchoolRulesRefusal } from '~/state/school/policies/policySelectors';
import { describeRulesRefusal } from '~/state/school/policies/rulesRefusal';
import { SchoolNote } from './SchoolNote';

/** Says why parents can't set the rules of a child's school device. */
export function SchoolRulesNote({ profileId }: { readonly profileId: number }) {
  const refusal = useSelector((state: RootState) => getSchoolRulesRefusal(state, profileId));
  return (
    refusal && <SchoolNote testId="school-rules-note">{describeRulesRefusal(refusal)}</SchoolNote>
  );
}
