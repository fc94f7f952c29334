/*
 * Describes how the school drawers load their data and read its progress from the student summary
 * state. Each source pairs a status selector with the thunk that fetches the same data, so a retry
 * acts on what the status reports.
 */
import type { SummarySource } from '~/features/dashboard/summary/summaryLists';
import { toLoadStatus } from '~/shell/widgets/loading/loadStatus';
import {
  fetchStudentCategories,
  fetchStudentSignatures,
} from '~/state/school/summary/summaryThunks';

export const SIGNATURES: SummarySource = {
  getStatus: ({ studentSummary }) =>
    toLoadStatus({
      isFetching: studentSummary.isFetchingSignatures,
      hasError: studentSummary.summaryFetchSignaturesError !== undefined,
    }),
  load: fetchStudentSignatures,
};

export const CATEGORIES: SummarySource = {
  getStatus: ({ studentSummary }) =>
    toLoadStatus({
      isFetching: studentSummary.isFetchingCategories,
      hasError: studentSummary.summaryFetchCategoriesError !== undefined,
    }),
  load: fetchStudentCategories,
};

/**
 * Used where categories and signatures are shown together: it is fetching while either request
 * runs and has failed if either left an error.
 */
export const SIGNATURES_BY_CATEGORY: SummarySource = {
  getStatus: ({ studentSummary }) =>
    toLoadStatus({
      isFetching: studentSummary.isFetchingSignatures || studentSummary.isFetchingCategories,
      hasError:
        (studentSummary.summaryFetchSignaturesError ??
          studentSummary.summaryFetchCategoriesError) !== undefined,
    }),
  // Both requests start at once, and the promise settles successfully only when both have. A retry
  // therefore fetches both again, even if one of them had succeeded.
  load: (profileUid, options) => async (dispatch) => {
    await Promise.all([
      dispatch(fetchStudentSignatures(profileUid, options)),
      dispatch(fetchStudentCategories(profileUid, options)),
    ]);
  },
};
