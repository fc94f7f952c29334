/*
 * Saves one shared option at a time, showing the new value before the service has answered. The
 * saving helper gets the steps: how to read the shown value, show another, send it and tell a
 * failure. Sending yields a function that settles the shown value once the answer is there.
 */
import { api } from '~/api/client';
import { toError } from '~/config/values';
import { reportError } from '~/platform/report';
import { readOption } from '~/state/core/optionEntries';
import type { AppThunk } from '~/state/core/rootState';
import { sameValue } from '~/state/core/sameValue';
import { lookAgain } from '~/state/core/saving/changeSurely';
import { createSaving } from '~/state/core/saving/savingThunks';
import { showRefusal } from '~/state/navigation/toasts/refusalToastThunks';
import {
  getSharedAccountOption,
  sharedOptionsError,
  sharedOptionsUpdating,
  updateSharedOption,
} from './sharedOptionsSlice';

const optionSaving = createSaving<unknown, string>({
  name: 'SHARED_OPTION',
  answer: 'sharedOptions',
  read: getSharedAccountOption,
  show: (value, key) => updateSharedOption({ key, value }),
  send: (value, key) => async (dispatch) => {
    dispatch(sharedOptionsUpdating());
    // Gives undefined when the service has no entry for the key.
    const read = async () =>
      (await api.sharedAccountOptions.get()).find((option) => readOption(option)[0] === key);
    try {
      // When the put fails, lookAgain gets a way to read the option back and a test whether the
      // service holds the sent value after all.
      const answer = await api.sharedAccountOption
        .put({ optionKey: key }, { value: JSON.stringify(value) })
        .catch(lookAgain(read, (saved) => sameValue(readOption(saved)[1], value)));
      const [, stored] = readOption(answer);
      // Takes the stored value only while the sent one still shows. If 1 was sent and the parent
      // has chosen 2 since, 2 stays.
      return (shown) => (sameValue(shown, value) ? stored : shown);
    } catch (error) {
      const message = `Error updating shared account options: ${toError(error).message}`;
      reportError(error, { extra: { message, key, value } });
      throw error;
    }
  },
  tellFailure: (error) => (dispatch) => {
    dispatch(sharedOptionsError());
    void dispatch(showRefusal(error));
  },
});

/**
 * Shows the option at once and saves it; then the store has what the service says it has stored. A
 * refusal brings the old value back and is told.
 */
export function updateSharedAccountOption(key: string, value: unknown): AppThunk<Promise<void>> {
  // The promise resolves even after a refusal, so callers can't tell from it whether the value was
  // saved.
  return (dispatch) => dispatch(optionSaving.save(key, () => value)).catch(() => undefined);
}
