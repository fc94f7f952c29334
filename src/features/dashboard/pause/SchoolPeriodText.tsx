import { useSelector } from 'react-redux';
import type { RootState } from '~/state/core/rootState';
import { getSchoolHoursText } from './schoolPauseSelectors';
import './SchoolPeriodText.css';

/** The school hours that run or come next, kept on one line where that has room. */
export function SchoolPeriodText({ profileId }: { readonly profileId: number }) {
  const hours = useSelector((state: RootState) => getSchoolHoursText(state, profileId));
  return <span className="par-school-period">{hours}</span>;
}
