/*
 * Pairs, for each kind of school activity, a selector for the load status with the thunk that
 * loads it. The status is derived from the fetching flags and error fields of the student summary
 * state, while the thunks take the profile and optional load options.
 */
import { type LoadStatus, toLoadStatus } from '~/shell/widgets/loading/loadStatus';
import type { LoadOptions } from '~/state/activity/summaryThunks';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { fetchStudentCategories, fetchStudentSignatures } from '~/state/school/summaryThunks';

/** What a drawer lists of a child's activity at school. */
export interface SchoolList {
  readonly getStatus: (state: RootState) => LoadStatus;
  /**
   * The promise resolves when loading has ended, so a caller can wait for it.
   */
  readonly load: (profileUid: string, options?: LoadOptions) => AppThunk<Promise<void>>;
}

export const SIGNATURES: SchoolList = {
  getStatus: ({ studentSummary }) =>
    toLoadStatus({
      isFetching: studentSummary.isFetchingSignatures,
      hasError: studentSummary.summaryFetchSignaturesError !== undefined,
    }),
  load: fetchStudentSignatures,
};

export const CATEGORIES: SchoolList = {
  getStatus: ({ studentSummary }) =>
    toLoadStatus({
      isFetching: studentSummary.isFetchingCategories,
      hasError: studentSummary.summaryFetchCategoriesError !== undefined,
    }),
  load: fetchStudentCategories,
};

/**
 * Shows as loading until neither request is running, and takes an error from signatures first,
 * then from categories.
 */
export const SIGNATURES_BY_CATEGORY: SchoolList = {
  getStatus: ({ studentSummary }) =>
    toLoadStatus({
      isFetching: studentSummary.isFetchingSignatures || studentSummary.isFetchingCategories,
      hasError:
        (studentSummary.summaryFetchSignaturesError ??
          studentSummary.summaryFetchCategoriesError) !== undefined,
    }),
  // The same options go to both requests, so that the two halves cover the same selection. They
  // run side by side, not one after the other.
  load: (profileUid, options) => async (dispatch) => {
    await Promise.all([
      dispatch(fetchStudentSignatures(profileUid, options)),
      dispatch(fetchStudentCategories(profileUid, options)),
    ]);
  },
};
