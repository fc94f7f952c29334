/*
 * Reads the student summary and the signature details from the state, mostly one field at a time,
 * for screens that show a child's use at school. The review lookup is the exception: it joins the
 * summary's signatures with the timeline's events.
 */
import { createDateIntervalSelector } from '~/state/activity/summarySelectors';
import type { RootState } from '~/state/core/rootState';

/**
 * Ties the return type to the name passed in, so a field renamed in the state fails to compile
 * here.
 */
function field<Field extends keyof RootState['studentSummary']>(name: Field) {
  return (state: RootState): RootState['studentSummary'][Field] => state.studentSummary[name];
}

export const getStudentSummaryTotalUsage = field('totalUsageData');
export const getStudentSummaryCategories = field('categoriesData');
export const getStudentSummarySignatures = field('signaturesData');
export const getStudentSummaryDateRange = field('activeDateRange');
export const isFetchingStudentSummarySignatures = field('isFetchingSignatures');
export const getStudentSummaryFetchError = field('summaryFetchError');

export const getStudentSummaryDateInterval = createDateIntervalSelector(
  getStudentSummaryDateRange,
  field('selectedPastDate'),
);

/**
 * True as long as one of the parts is under way, so it turns false when the slowest has come.
 */
export function isStudentSummaryLoading({ studentSummary }: RootState): boolean {
  return (
    studentSummary.initialLoading ||
    studentSummary.isFetchingTotalUsage ||
    studentSummary.isFetchingSignatures ||
    studentSummary.isFetchingCategories
  );
}

export function getSignatureDetails(state: RootState): RootState['signatureDetails']['result'] {
  return state.signatureDetails.result;
}

export function hasSignatureDetailsError(state: RootState): boolean {
  return state.signatureDetails.isError;
}

export function getSignatureDetailsFetchStatus(
  state: RootState,
): RootState['signatureDetails']['fetchStatus'] {
  return state.signatureDetails.fetchStatus;
}

/** Whether experts have reviewed an app or website; nothing when that isn't known. */
export function getSignatureHasReview(
  state: RootState,
  signatureId: string | number | null | undefined,
): boolean | undefined {
  // 0 and the empty string count as no id, too.
  if (!signatureId) return undefined;
  const id = String(signatureId);
  // Events may carry numeric ids while the summary's are compared as strings: 70 becomes '70' and
  // matches.
  const used = getStudentSummarySignatures(state).find((signature) => signature.id === id);
  if (used) return used.hasReview;
  // The summary comes first; the events are searched when it doesn't list the id.
  const events = Object.values(state.records.corvadelEvents);
  // A null hasReview becomes undefined, so callers have one value for not known.
  return events.find((event) => String(event?.signatureId) === id)?.hasReview ?? undefined;
}
