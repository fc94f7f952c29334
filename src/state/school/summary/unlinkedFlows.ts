import { isAnyOf } from '@reduxjs/toolkit';
import { filter, map, switchMap, take } from 'rxjs';
import { trackStudentUnlinked } from '~/observers/helpers/account';
import { GenericPageNames } from '~/observers/names/pages';
import { resetSummary } from '~/state/activity/summary/summarySlice';
import type { Flow } from '~/state/core/flow';
import type { AppThunk } from '~/state/core/rootState';
import { getCurrentProfile } from '~/state/profiles/profileSelectors';
import { fetchProfiles } from '~/state/profiles/profilesThunks';
import { isSchoolOnlyProfile } from '~/state/school/policies/policySelectors';
import {
  receiveSummaryError,
  receiveSummaryFetchCategoriesError,
  receiveSummaryFetchSignaturesError,
  STUDENT_SUMMARY_ERROR,
} from './summarySlice';

const isSummaryFailure = isAnyOf(
  receiveSummaryError,
  receiveSummaryFetchSignaturesError,
  receiveSummaryFetchCategoriesError,
);

/** The children say whether the link has ended or only can't be had now. */
function reportUnlinkedStudent(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const profile = getCurrentProfile(getState());
    if (profile && isSchoolOnlyProfile(getState(), profile.id)) {
      trackStudentUnlinked(GenericPageNames.ProfileSchoolActivity, profile);
    }
    await dispatch(fetchProfiles()).catch(() => undefined);
  };
}

/** All parts of a summary learn that a school no longer knows the child: one of them is enough. */
export const schoolUnlinkedEpic: Flow = (action$) =>
  action$.pipe(
    filter(resetSummary.match),
    switchMap(() =>
      action$.pipe(
        filter(isSummaryFailure),
        filter(({ payload }) => payload === STUDENT_SUMMARY_ERROR.Unlinked),
        take(1),
      ),
    ),
    map(reportUnlinkedStudent),
  );
