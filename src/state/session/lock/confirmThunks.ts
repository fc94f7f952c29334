import { CONFIRM_YES, showConfirmDialog } from '~/platform/dialogs';
import type { AppThunk } from '~/state/core/rootState';
import { isAppLocked } from '~/state/session/appSelectors';

/**
 * Asks with the phone's own dialog, and gives whether the parent said yes. One that was left open stays
 * above the lock, where anybody can answer it.
 */
export function confirmWithParent(
  ...question: Parameters<typeof showConfirmDialog>
): AppThunk<Promise<boolean>> {
  return async (_dispatch, getState) =>
    (await showConfirmDialog(...question)) === CONFIRM_YES && !isAppLocked(getState());
}
