/*
 * Describes the student summary as one flat state: a loading flag, a list and an error for each of
 * totals, signatures and categories, next to the chosen range and date and the marks of the last
 * load. The start value is built by a function that the reducer is given, not by a constant.
 */
import { createReducer } from '~/state/core/createReducer';
import { DATE_RANGE, type DateRange } from '~/config/codes/events';
import { getLocalDate } from '~/state/core/localDate';
import type { CategoryUsageRecord, DailyUsageRecord, SignatureUsageRecord } from './usageRecords';

export const STUDENT_SUMMARY_ERROR = {
  Unlinked: 'unlinked',
  UnhandledServerError: 'UnhandledServerError',
  FeatureDisabled: 'FeatureDisabled',
} as const;
/**
 * Derived from the object above, so a new code added there joins the union by itself.
 */
export type StudentSummaryError =
  (typeof STUDENT_SUMMARY_ERROR)[keyof typeof STUDENT_SUMMARY_ERROR];

export interface StudentSummaryState {
  /**
   * Starts as true while the three isFetching flags start as false, so the state can tell "nothing
   * loaded yet" from "a request is running".
   */
  readonly initialLoading: boolean;
  readonly lastUpdated: string | undefined;
  readonly isFetchingTotalUsage: boolean;
  readonly totalUsageData: readonly DailyUsageRecord[];
  readonly isFetchingSignatures: boolean;
  readonly signaturesData: readonly SignatureUsageRecord[];
  readonly isFetchingCategories: boolean;
  readonly categoriesData: readonly CategoryUsageRecord[];
  readonly summaryFetchError: StudentSummaryError | undefined;
  readonly summaryFetchCategoriesError: StudentSummaryError | undefined;
  readonly summaryFetchSignaturesError: StudentSummaryError | undefined;
  readonly activeDateRange: DateRange;
  readonly lastFetched: number | undefined;
  readonly resultProfileUid: string | undefined;
  readonly selectedPastDate: string;
}

/**
 * selectedPastDate is read from the clock, so it is worked out when this function is called and
 * not once when the module loads.
 */
function createDefaultState(): StudentSummaryState {
  return {
    initialLoading: true,
    lastUpdated: undefined,
    isFetchingTotalUsage: false,
    totalUsageData: [],
    isFetchingSignatures: false,
    signaturesData: [],
    isFetchingCategories: false,
    categoriesData: [],
    summaryFetchError: undefined,
    summaryFetchCategoriesError: undefined,
    summaryFetchSignaturesError: undefined,
    activeDateRange: DATE_RANGE.Today,
    lastFetched: undefined,
    resultProfileUid: undefined,
    selectedPastDate: getLocalDate(),
  };
}

export const studentSummaryReducer = createReducer(createDefaultState, () => undefined);
