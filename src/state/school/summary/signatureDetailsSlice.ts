import { createAction } from '@reduxjs/toolkit';
import { caseReducersOf } from '~/state/core/caseReducers';
import { createReducer } from '~/state/core/createReducer';
import type { RootState } from '~/state/core/rootState';
import type { SignatureDetailsRecord } from './signatureDetailsRecord';
import type { StudentSummaryError } from './summarySlice';

export interface SignatureTarget {
  readonly profileUid: string;
  readonly signatureId: string;
}

export interface SignatureDetailsState {
  /** What was asked for last. Answers to older requests don't count. */
  readonly requested: SignatureTarget | null;
  readonly fetchStatus: 'idle' | 'fetching' | 'settled';
  /** Settled without one, nobody has reviewed it. */
  readonly result: SignatureDetailsRecord | null;
  readonly error: StudentSummaryError | undefined;
}

export const requestSignatureDetails = createAction<SignatureTarget>('REQUEST_SIGNATURE_DETAILS');
export const receiveSignatureDetails = createAction<SignatureDetailsRecord | null>(
  'RECEIVE_SIGNATURE_DETAILS',
);
export const signatureDetailsError = createAction<StudentSummaryError>(
  'REQUEST_SIGNATURE_DETAILS_ERROR',
);

const defaultState: SignatureDetailsState = {
  requested: null,
  fetchStatus: 'idle',
  result: null,
  error: undefined,
};

/** What is known of one app or website, whichever another drawer has asked for. */
export function getSignatureDetails(
  { signatureDetails }: Pick<RootState, 'signatureDetails'>,
  signatureId: string,
): SignatureDetailsState {
  return signatureDetails.requested?.signatureId === signatureId ? signatureDetails : defaultState;
}

const { keepIn } = caseReducersOf<SignatureDetailsState>();

export const signatureDetailsReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(requestSignatureDetails, (signatureDetails, { payload }) => ({
      // A review that is opened again stays while it is loaded anew.
      result: getSignatureDetails({ signatureDetails }, payload.signatureId).result,
      requested: payload,
      fetchStatus: 'fetching',
      error: undefined,
    }))
    .addCase(receiveSignatureDetails, keepIn('result', { fetchStatus: 'settled' }))
    .addCase(signatureDetailsError, keepIn('error', { fetchStatus: 'settled' }));
});
