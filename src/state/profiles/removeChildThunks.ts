import { translate } from '~/config/translate';
import { CONFIRM_YES, showConfirmDialog } from '~/platform/dialogs';
import { fetchAccount } from '~/state/account/accountThunks';
import type { AppThunk } from '~/state/core/rootState';
import { goTo } from '~/state/navigation/navigate';
import { handleApiError } from '~/state/navigation/toasts/apiErrorToastThunks';
import { removeProfile } from './saveProfileThunks';

export function deleteChildProfile(profileId: number): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(goTo('/', true));
    try {
      await dispatch(removeProfile(profileId));
      // Only counts the children anew: the child is gone whether this succeeds or not.
      dispatch(fetchAccount()).catch(() => undefined);
    } catch (error) {
      dispatch(handleApiError(error));
    }
  };
}

export function removeChildProfile(profileId: number): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const answer = await showConfirmDialog(
      translate('Remove child profile?'),
      translate(
        'This user will no longer be supervised and all their activity data will be deleted.',
      ),
      [translate('Remove'), translate('Cancel')],
    );
    if (answer === CONFIRM_YES) await dispatch(deleteChildProfile(profileId));
  };
}
