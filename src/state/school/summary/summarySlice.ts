/*
 * Holds the state of three parts of a student's summary that load apart from one another: daily
 * totals, signatures and categories. Each part has a request, a receive and an error action, and a
 * loading flag, a list and an error to match, so one can fail while the others stand. A request
 * raises the flag and clears the error but leaves the old list in place until an answer or an
 * error comes. The reset is an action of the activity summary's slice, so one dispatch there also
 * puts all three parts here back to their start.
 */
import { createAction } from '@reduxjs/toolkit';
import { resetSummary } from '~/state/activity/summary/summarySlice';
import { caseReducersOf } from '~/state/core/caseReducers';
import { createReducer } from '~/state/core/createReducer';
import type { CategoryUsageRecord, DailyUsageRecord, SignatureUsageRecord } from './usageRecords';

/**
 * The thunks tell a refusal from an answer by its being a string, so these values have to stay
 * strings.
 */
export const STUDENT_SUMMARY_ERROR = {
  Unlinked: 'unlinked',
  UnhandledServerError: 'UnhandledServerError',
  FeatureDisabled: 'FeatureDisabled',
} as const;
export type StudentSummaryError =
  (typeof STUDENT_SUMMARY_ERROR)[keyof typeof STUDENT_SUMMARY_ERROR];

/**
 * What the school tells of a child: of the one, and of the days, that the family's summary is about.
 * Until the school is asked, all of it counts as on its way.
 */
export interface StudentSummaryState {
  /**
   * Also read by the thunks: false means that an answer or an error has come, and only then does a
   * refresh count as having something to keep.
   */
  readonly isFetchingTotalUsage: boolean;
  /** The last days, the oldest first, whatever days are chosen. */
  readonly totalUsageData: readonly DailyUsageRecord[];
  /**
   * An error empties the list of its part, and a receive clears the error, so the two don't stand
   * side by side.
   */
  readonly summaryFetchError: StudentSummaryError | undefined;
  readonly isFetchingSignatures: boolean;
  readonly signaturesData: readonly SignatureUsageRecord[];
  readonly summaryFetchSignaturesError: StudentSummaryError | undefined;
  readonly isFetchingCategories: boolean;
  readonly categoriesData: readonly CategoryUsageRecord[];
  readonly summaryFetchCategoriesError: StudentSummaryError | undefined;
}

export const requestSummaryTotalUsage = createAction('REQUEST_SUMMARY_TOTAL_USAGE');
export const receiveSummaryTotalUsage = createAction<readonly DailyUsageRecord[]>(
  'RECEIVE_SUMMARY_TOTAL_USAGE',
);
/**
 * Belongs to the daily totals alone, in spite of its general name.
 */
export const receiveSummaryError = createAction<StudentSummaryError>('RECEIVE_SUMMARY_ERROR');

export const requestSummarySignatures = createAction('REQUEST_SUMMARY_SIGNATURES');
export const receiveSummarySignatures = createAction<readonly SignatureUsageRecord[]>(
  'RECEIVE_SUMMARY_SIGNATURES',
);
export const receiveSummaryFetchSignaturesError = createAction<StudentSummaryError>(
  'RECEIVE_SUMMARY_FETCH_SIGNATURES_ERROR',
);

export const requestSummaryCategories = createAction('REQUEST_SUMMARY_CATEGORIES');
export const receiveSummaryCategories = createAction<readonly CategoryUsageRecord[]>(
  'RECEIVE_SUMMARY_CATEGORIES',
);
export const receiveSummaryFetchCategoriesError = createAction<StudentSummaryError>(
  'RECEIVE_SUMMARY_FETCH_CATEGORIES_ERROR',
);

/**
 * With the flags raised from the start, an empty list without an error reads as still loading, not
 * as a child without activity.
 */
const defaultState: StudentSummaryState = {
  isFetchingTotalUsage: true,
  totalUsageData: [],
  summaryFetchError: undefined,
  isFetchingSignatures: true,
  signaturesData: [],
  summaryFetchSignaturesError: undefined,
  isFetchingCategories: true,
  categoriesData: [],
  summaryFetchCategoriesError: undefined,
};

const { assign, keepIn } = caseReducersOf<StudentSummaryState>();

export const studentSummaryReducer = createReducer(defaultState, (builder) => {
  // For example, a signatures error of 'FeatureDisabled' lowers isFetchingSignatures, empties
  // signaturesData and stores the code, while the six fields of the other two parts stay as they
  // were.
  builder
    .addCase(resetSummary, () => defaultState)
    .addCase(
      requestSummaryTotalUsage,
      assign({ isFetchingTotalUsage: true, summaryFetchError: undefined }),
    )
    .addCase(
      receiveSummaryTotalUsage,
      keepIn('totalUsageData', { isFetchingTotalUsage: false, summaryFetchError: undefined }),
    )
    .addCase(
      receiveSummaryError,
      keepIn('summaryFetchError', { isFetchingTotalUsage: false, totalUsageData: [] }),
    )
    .addCase(
      requestSummarySignatures,
      assign({ isFetchingSignatures: true, summaryFetchSignaturesError: undefined }),
    )
    .addCase(
      receiveSummarySignatures,
      keepIn('signaturesData', {
        isFetchingSignatures: false,
        summaryFetchSignaturesError: undefined,
      }),
    )
    .addCase(
      receiveSummaryFetchSignaturesError,
      keepIn('summaryFetchSignaturesError', { isFetchingSignatures: false, signaturesData: [] }),
    )
    .addCase(
      requestSummaryCategories,
      assign({ isFetchingCategories: true, summaryFetchCategoriesError: undefined }),
    )
    .addCase(
      receiveSummaryCategories,
      keepIn('categoriesData', {
        isFetchingCategories: false,
        summaryFetchCategoriesError: undefined,
      }),
    )
    .addCase(
      receiveSummaryFetchCategoriesError,
      keepIn('summaryFetchCategoriesError', { isFetchingCategories: false, categoriesData: [] }),
    );
});
