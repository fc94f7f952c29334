/*
 * Loads the shared account options from the service and saves them one at a time, marking the
 * slice as busy before each request and passing it the result or the failure afterwards. Both
 * thunks catch a failed request themselves, so the promise they return doesn't tell a caller that
 * it failed; the slice does.
 */
import { api } from '~/api/client';
import { toError } from '~/config/values';
import { reportError } from '~/platform/report';
import { readOption, readOptions } from '~/state/core/optionEntries';
import type { AppThunk } from '~/state/core/rootState';
import { showAccountUpdateError } from './accountToastThunks';
import {
  receiveSharedOptions,
  requestSharedOptions,
  sharedOptionsError,
  sharedOptionsUpdating,
  updateSharedOption,
} from './sharedOptionsSlice';

export function fetchSharedAccountOptions(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(requestSharedOptions());
    try {
      const options = readOptions(await api.sharedAccountOptions.get());
      dispatch(receiveSharedOptions({ options }));
    } catch {
      dispatch(sharedOptionsError());
    }
  };
}

/** Saves one option. The store takes over what the service says it has stored. */
export function updateSharedAccountOption(key: string, value: unknown): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(sharedOptionsUpdating());
    try {
      // The value travels as JSON text inside the body: true goes out as the string true, and a
      // string keeps its quotes.
      const stored = await api.sharedAccountOption.put(
        { optionKey: key },
        { value: JSON.stringify(value) },
      );
      const [storedKey, storedValue] = readOption(stored);
      dispatch(updateSharedOption({ key: storedKey, value: storedValue }));
    } catch (error) {
      dispatch(sharedOptionsError());
      await dispatch(showAccountUpdateError(error));
      const message = `Error updating shared account options: ${toError(error).message}`;
      reportError(error, { extra: { message, key, value } });
    }
  };
}
