/*
 * Loads the school's totals, signatures and categories for one student, each through
 * loadSummaryPart, which is handed the start action, the request and the actions for an answer or
 * a failure. A refusal by the school is turned into a string code on the way and so travels as an
 * answer, while other errors travel as failures. fetchParts stands before the loads: it checks the
 * link and the sharing, works out the options and waits for all of them to end.
 */
import { CACHE_TTL_60S } from '~/api/cache';
import { api } from '~/api/client';
import { readEntries } from '~/state/activity/readEntries';
import {
  loadSummaryPart,
  type LoadOptions,
  readCacheOptions,
} from '~/state/activity/summaryThunks';
import type { AppThunk } from '~/state/core/rootState';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import {
  fetchStudentPolicies,
  isFeatureDisabledError,
  isStudentUnlinkedError,
} from './policiesThunks';
import { isSharingRefused } from './sharingSelectors';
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
    // Awaited inside the try, as otherwise a rejection would reach the caller without being turned
    // into a code.
    return await request;
  } catch (error) {
    if (isStudentUnlinkedError(error)) return Unlinked;
    if (isFeatureDisabledError(error)) return FeatureDisabled;
    // What is neither refusal stays a rejection, and the fail of each part gives it the code
    // UnhandledServerError.
    throw error;
  }
}

/** The school's hits of the last days, whatever days are chosen. */
export function fetchStudentTotalUsage(
  profileUid: string,
  options?: LoadOptions,
): AppThunk<Promise<void>> {
  return loadSummaryPart({
    profileUid,
    options,
    start: requestSummaryTotalUsage(),
    // Takes no interval, unlike the other two parts: these days don't depend on the chosen range,
    // which is also what outlivesRange says below.
    ask: () =>
      orRefusal(
        api.summaryStudentTotalUsage
          .withCache(CACHE_TTL_60S, readCacheOptions(options))
          .get({ profileUid }),
      ),
    // Answers are objects and refusals are strings, so typeof is enough to part them. 'unlinked',
    // for instance, goes to receiveSummaryError and never reaches readEntries.
    receive: (answer) =>
      typeof answer === 'string'
        ? receiveSummaryError(answer)
        : receiveSummaryTotalUsage(
            readEntries('school day', answer.total_usage, (day) =>
              DailyUsageRecord.fromPayload({ ...day }),
            ),
          ),
    fail: () => receiveSummaryError(UnhandledServerError),
    outlivesRange: () => true,
  });
}

/** The apps and websites that the school saw. */
export function fetchStudentSignatures(
  profileUid: string,
  options?: LoadOptions,
): AppThunk<Promise<void>> {
  return loadSummaryPart({
    profileUid,
    options,
    start: requestSummarySignatures(),
    // The interval is spread into the query next to profileUid, so the answer holds for those days
    // only.
    ask: (interval) =>
      orRefusal(
        api.summaryStudentSignatures
          .withCache(CACHE_TTL_60S, readCacheOptions(options))
          .get({ profileUid, ...interval }),
      ),
    receive: (answer) =>
      typeof answer === 'string'
        ? receiveSummaryFetchSignaturesError(answer)
        : receiveSummarySignatures(
            readEntries('school app', answer.usage, (usage) =>
              SignatureUsageRecord.fromPayload({ ...usage }),
            ),
          ),
    // Signatures have an error action of their own, so a failure here leaves the errors of totals
    // and categories alone.
    fail: () => receiveSummaryFetchSignaturesError(UnhandledServerError),
  });
}

export function fetchStudentCategories(
  profileUid: string,
  options?: LoadOptions,
): AppThunk<Promise<void>> {
  return loadSummaryPart({
    profileUid,
    options,
    start: requestSummaryCategories(),
    // Handles cache and refusals as the signatures do, with the same interval, so that both lists
    // speak of the same days.
    ask: (interval) =>
      orRefusal(
        api.summaryStudentCategories
          .withCache(CACHE_TTL_60S, readCacheOptions(options))
          .get({ profileUid, ...interval }),
      ),
    receive: (answer) =>
      typeof answer === 'string'
        ? receiveSummaryFetchCategoriesError(answer)
        : receiveSummaryCategories(
            readEntries('school category', answer.usage, (usage) =>
              CategoryUsageRecord.fromPayload({ ...usage }),
            ),
          ),
    fail: () => receiveSummaryFetchCategoriesError(UnhandledServerError),
  });
}

/**
 * Taken from one of the fetches, so the others must keep the same parameters and result to be
 * accepted in a list of parts.
 */
type PartLoad = typeof fetchStudentTotalUsage;
type Student = Pick<ProfileRecord, 'id' | 'uid' | 'isCorvadelstudentLinked'>;

/** Asks for nothing that the school doesn't share. Rejects once all have ended, with the first failure. */
function fetchParts(
  parts: readonly PartLoad[],
  { id, uid, isCorvadelstudentLinked: isLinked }: Student,
  { isRefresh = false }: LoadOptions = {},
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    // Only a refresh looks again at a refusal: sharing may have been turned on since. A failure to
    // get the policies is swallowed, and the refusal that is known then still stands.
    if (isLinked && isRefresh && isSharingRefused(getState(), id)) {
      await dispatch(fetchStudentPolicies(id, true)).catch(() => undefined);
    }
    // A second look at the store, after the policies may have changed it. A child who isn't linked
    // is left out before any request, and the caller sees a normal end.
    if (!isLinked || isSharingRefused(getState(), id)) return;
    // Where nothing has come yet, there is nothing to keep.
    const hasData = !getState().studentSummary.isFetchingTotalUsage;
    // isForced follows the refresh alone, while isRefresh also needs data: a refresh with
    // isFetchingTotalUsage still true gives true and false. The totals' flag speaks for all parts
    // here, even when only the lists are loaded.
    const options = { isForced: isRefresh, isRefresh: isRefresh && hasData };
    const loads = parts.map((load) => dispatch(load(uid, options)));
    // Waits for the slowest load without rejecting. The next line then passes on a failure, if
    // there is one: when signatures and categories both fail, the signatures' error is thrown, as
    // it stands earlier in parts.
    await Promise.allSettled(loads);
    await Promise.all(loads);
  };
}

/** The parts that are about exactly the days on screen. */
export function fetchStudentLists(student: Student): AppThunk<Promise<void>> {
  // Leaves out the totals, which don't change with the chosen days, and passes no options, so both
  // flags of a refresh are false.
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
