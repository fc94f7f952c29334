/*
 * Fetches the review of one app or website and settles the slice with a result, with null or with
 * an error. Before an answer or a failure is dispatched, it is checked against the latest request,
 * so a slow one can't overwrite what was asked for later.
 */
import { api } from '~/api/client';
import { APIError } from '~/api/errors';
import { reportError } from '~/platform/report';
import type { AppThunk } from '~/state/core/rootState';
import {
  isFeatureDisabledError,
  isStudentUnlinkedError,
} from '~/state/school/policies/policiesThunks';
import { SignatureDetailsRecord } from './signatureDetailsRecord';
import {
  receiveSignatureDetails,
  requestSignatureDetails,
  signatureDetailsError,
  type SignatureTarget,
} from './signatureDetailsSlice';
import { STUDENT_SUMMARY_ERROR, type StudentSummaryError } from './summarySlice';

/**
 * The two refusals are expected answers and go unreported; other failures are reported.
 */
function readFailure(error: unknown): StudentSummaryError {
  if (isStudentUnlinkedError(error)) return STUDENT_SUMMARY_ERROR.Unlinked;
  if (isFeatureDisabledError(error)) return STUDENT_SUMMARY_ERROR.FeatureDisabled;
  reportError(error);
  return STUDENT_SUMMARY_ERROR.UnhandledServerError;
}

/** Loads what experts say of an app or website that a school saw. */
export function fetchSignatureDetails(target: SignatureTarget): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    // Compares by identity, which works because the reducer stores the target object itself. A
    // later request with equal ids but a new object still makes this one outdated.
    const isCurrent = () => getState().signatureDetails.requested === target;
    dispatch(requestSignatureDetails(target));
    try {
      const answer = await api.signatureDetails.get({ ...target });
      if (isCurrent())
        dispatch(receiveSignatureDetails(SignatureDetailsRecord.fromPayload(answer)));
    } catch (error) {
      // Comes before readFailure, so the failure of an outdated request isn't reported either.
      if (!isCurrent()) return;
      // A 404 means that nobody has reviewed it, which is a result and not an error.
      const isUnreviewed = APIError.is(error) && error.status === 404;
      dispatch(
        isUnreviewed ? receiveSignatureDetails(null) : signatureDetailsError(readFailure(error)),
      );
    }
  };
}
