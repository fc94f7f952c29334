/*
 * Loads the shared options into the store; a failure ends as a status there and doesn't reject.
 */
import { api } from '~/api/client';
import { readOptions } from '~/state/core/optionEntries';
import type { AppThunk } from '~/state/core/rootState';
import { startReading } from '~/state/core/saving/readingThunks';
import {
  receiveSharedOptions,
  requestSharedOptions,
  sharedOptionsError,
} from './sharedOptionsSlice';

export function fetchSharedAccountOptions(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(requestSharedOptions());
    // Has to come before the request, so that the wrapper for the received action covers the whole
    // wait for the answer.
    const keepChanges = startReading('sharedOptions');
    try {
      const options = readOptions(await api.sharedAccountOptions.get());
      dispatch(keepChanges(receiveSharedOptions({ options })));
    } catch {
      dispatch(sharedOptionsError());
    }
  };
}
