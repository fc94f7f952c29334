/*
 * Reads the student summary, tells a refusal by the school from an ordinary failure, and looks up
 * whether an app or website has been reviewed. A refusal counts for the child whom the summary is
 * about, and the lookup goes from the summary's signatures to the timeline's events.
 */
import type { RootState } from '~/state/core/rootState';
import { getProfileById } from '~/state/profiles/profileSelectors';
import { STUDENT_SUMMARY_ERROR, type StudentSummaryError } from './summarySlice';

export function getStudentSummarySignatures({
  studentSummary,
}: RootState): RootState['studentSummary']['signaturesData'] {
  return studentSummary.signaturesData;
}

export function getStudentTotalUsage({
  studentSummary,
}: RootState): RootState['studentSummary']['totalUsageData'] {
  return studentSummary.totalUsageData;
}

export function getStudentSummaryCategories({
  studentSummary,
}: RootState): RootState['studentSummary']['categoriesData'] {
  return studentSummary.categoriesData;
}

/** Why the school tells nothing of a child at all: whichever part it refuses, it means the child. */
export function getStudentSummaryRefusal(
  state: RootState,
  profileId: string | number,
): StudentSummaryError | undefined {
  const { summary, studentSummary } = state;
  // The state holds one child's summary at a time. Without this check, one child's refusal would
  // be shown for a sibling.
  if (summary.profileUid !== getProfileById(state, profileId)?.uid) return undefined;
  // The first refusal wins, in this order. A server error is passed over and doesn't hide a
  // refusal behind it: UnhandledServerError, then Unlinked, gives Unlinked.
  return [
    studentSummary.summaryFetchError,
    studentSummary.summaryFetchSignaturesError,
    studentSummary.summaryFetchCategoriesError,
  ].find((error) => error !== undefined && error !== STUDENT_SUMMARY_ERROR.UnhandledServerError);
}

/** Whether experts have reviewed an app or website; nothing when that isn't known. */
export function getSignatureHasReview(
  state: RootState,
  signatureId: string | number | null | undefined,
): boolean | undefined {
  // Covers 0 and the empty string as well as null and undefined.
  if (!signatureId) return undefined;
  const id = String(signatureId);
  const used = getStudentSummarySignatures(state).find((signature) => signature.id === id);
  if (used) return used.hasReview;
  const events = Object.values(state.records.corvadelEvents);
  // Both sides are compared as strings, since an event's id may be a number. A null hasReview
  // comes out as undefined.
  return events.find((event) => String(event?.signatureId) === id)?.hasReview ?? undefined;
}
