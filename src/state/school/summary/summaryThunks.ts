/*
 * Asks the school for the parts of a student's summary and turns the answers into the slice's
 * actions. Each part is described by what to ask, how to receive and how to refuse, and
 * createSchoolLoad makes a load of it on top of the activity summary's createSummaryLoad. The
 * exported fetches at the end pick which loads to run, and fetchParts decides whether to run them
 * at all, from the link and the sharing that the store knows of.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { api } from '~/api/client';
import { readEntries } from '~/state/activity/readEntries';
import {
  createSummaryLoad,
  type LoadOptions,
  type SummaryLoad,
  type SummaryPart,
} from '~/state/activity/summary/summaryThunks';
import type { AppThunk } from '~/state/core/rootState';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import {
  fetchStudentPolicies,
  isFeatureDisabledError,
  isStudentUnlinkedError,
} from '~/state/school/policies/policiesThunks';
import { isSharingRefused } from '~/state/school/sharingSelectors';
import {
  receiveSummaryCategories,
  receiveSummaryError,
  receiveSummaryFetchCategoriesError,
  receiveSummaryFetchSignaturesError,
  receiveSummarySignatures,
  receiveSummaryTotalUsage,
  requestSummaryCategories,
  requestSummarySignatures,
  requestSummaryTotalUsage,
  STUDENT_SUMMARY_ERROR,
  type StudentSummaryError,
} from './summarySlice';
import { CategoryUsageRecord, DailyUsageRecord, SignatureUsageRecord } from './usageRecords';

const { FeatureDisabled, UnhandledServerError, Unlinked } = STUDENT_SUMMARY_ERROR;

/** A school that refuses has answered: that also replaces what a refresh would have kept. */
async function orRefusal<Answer extends object>(
  request: Promise<Answer>,
): Promise<Answer | StudentSummaryError> {
  try {
    // The await is needed: a bare return of the promise would let its rejection pass by the catch
    // below.
    return await request;
  } catch (error) {
    if (isStudentUnlinkedError(error)) return Unlinked;
    if (isFeatureDisabledError(error)) return FeatureDisabled;
    throw error;
  }
}

/**
 * A part gives no fail of its own, since createSchoolLoad derives it from refuse.
 */
interface SchoolPart<Answer> extends Omit<SummaryPart<Answer>, 'fail'> {
  readonly refuse: (reason: StudentSummaryError) => UnknownAction;
}

function createSchoolLoad<Answer extends object>({
  ask,
  receive,
  refuse,
  ...part
}: SchoolPart<Answer>): SummaryLoad {
  return createSummaryLoad<Answer | StudentSummaryError>({
    ...part,
    ask: (query) => orRefusal(ask(query)),
    // Answer is bound to object, so a string here can only be one of the refusal codes.
    receive: (answer, state) =>
      typeof answer === 'string' ? refuse(answer) : receive(answer, state),
    // Reached by what orRefusal throws on, so known refusals and other failures end in the same
    // error action, with different codes.
    fail: () => refuse(UnhandledServerError),
  });
}

/** The school's hits of the last days, whatever days are chosen. */
export const fetchStudentTotalUsage = createSchoolLoad({
  start: requestSummaryTotalUsage,
  ask: ({ profileUid, cache }) =>
    api.summaryStudentTotalUsage.withCache(...cache).get({ profileUid }),
  receive: ({ total_usage }) =>
    receiveSummaryTotalUsage(
      readEntries('school day', total_usage, (day) => DailyUsageRecord.fromPayload({ ...day })),
    ),
  refuse: receiveSummaryError,
  // The request above sends no interval, so another choice of days would ask for the very same
  // thing.
  outlivesRange: () => true,
});

/** The apps and websites that the school saw. */
export const fetchStudentSignatures = createSchoolLoad({
  start: requestSummarySignatures,
  ask: ({ profileUid, interval, cache }) =>
    api.summaryStudentSignatures.withCache(...cache).get({ profileUid, ...interval }),
  receive: ({ usage }) =>
    receiveSummarySignatures(
      readEntries('school app', usage, (app) => SignatureUsageRecord.fromPayload({ ...app })),
    ),
  refuse: receiveSummaryFetchSignaturesError,
});

export const fetchStudentCategories = createSchoolLoad({
  start: requestSummaryCategories,
  ask: ({ profileUid, interval, cache }) =>
    api.summaryStudentCategories.withCache(...cache).get({ profileUid, ...interval }),
  receive: ({ usage }) =>
    receiveSummaryCategories(
      readEntries('school category', usage, (category) =>
        CategoryUsageRecord.fromPayload({ ...category }),
      ),
    ),
  refuse: receiveSummaryFetchCategoriesError,
});

type Student = Pick<ProfileRecord, 'id' | 'uid' | 'isCorvadelstudentLinked'>;

/** Asks for nothing that the school doesn't share. Rejects once all have ended, with the first failure. */
function fetchParts(
  parts: readonly SummaryLoad[],
  { id, uid, isCorvadelstudentLinked: isLinked }: Student,
  { isRefresh = false }: LoadOptions = {},
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    // The refusal in the store may be out of date by the time a parent refreshes, so the policies
    // are asked for first. If that fails, the check below goes by what the store already has.
    if (isLinked && isRefresh && isSharingRefused(getState(), id)) {
      await dispatch(fetchStudentPolicies(id, true)).catch(() => undefined);
    }
    // Reads the state anew, because the policies may just have changed it. Ending here counts as
    // success: the promise resolves and no request action is sent.
    if (!isLinked || isSharingRefused(getState(), id)) return;
    // Where nothing has come yet, there is nothing to keep.
    const hasData = !getState().studentSummary.isFetchingTotalUsage;
    // A refresh during the very first load finds isFetchingTotalUsage still true and gives {
    // isForced: true, isRefresh: false }. The flag has to be read before the loads start, as their
    // request action raises it.
    const options = { isForced: isRefresh, isRefresh: isRefresh && hasData };
    // All loads are started before the first is awaited, so they run side by side.
    const loads = parts.map((load) => dispatch(load(uid, options)));
    // Promise.all alone would reject while other loads are still running. As all have settled by
    // the next line, it rejects with the failure that stands first in parts, not the one that came
    // first in time.
    await Promise.allSettled(loads);
    await Promise.all(loads);
  };
}

/** The parts that are about exactly the days on screen. */
export function fetchStudentLists(student: Student): AppThunk<Promise<void>> {
  // Without options this is never a refresh, so a known refusal ends it without asking for the
  // policies again.
  return fetchParts([fetchStudentSignatures, fetchStudentCategories], student);
}

/** All that the school tells of a child. */
export function fetchStudentSummary(
  student: Student,
  options?: LoadOptions,
): AppThunk<Promise<void>> {
  return fetchParts(
    [fetchStudentTotalUsage, fetchStudentSignatures, fetchStudentCategories],
    student,
    options,
  );
}
