/*
 * Describes the state kept for the details of one app or website: the result, its time, an error
 * flag and the progress of the fetch. The reducer starts from the defaults below.
 */
import { createReducer } from '~/state/core/createReducer';
import type { SignatureDetailsRecord } from './signatureDetailsRecord';

export interface SignatureDetailsState {
  readonly result: SignatureDetailsRecord | null;
  readonly lastUpdated: number | undefined;
  readonly isError: boolean;
  readonly fetchStatus: 'idle' | 'fetching' | 'settled';
}

const defaultState: SignatureDetailsState = {
  result: null,
  lastUpdated: undefined,
  isError: false,
  fetchStatus: 'idle',
};

export const signatureDetailsReducer = createReducer(defaultState, () => undefined);
