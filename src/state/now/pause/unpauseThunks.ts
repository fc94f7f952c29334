import type { AppThunk } from '~/state/core/rootState';
import { changePauseInOrder, removePause, tellPauseRefusal } from './changePauseThunks';
import { fetchPauseStatus } from './pauseThunks';

type ProfileId = string | number;

/** Gives one child the internet back. A pause that holds after all is on screen again. */
export function unpauseProfile(profileId: ProfileId): AppThunk<Promise<void>> {
  return (dispatch) =>
    changePauseInOrder(profileId, async () => {
      try {
        await dispatch(removePause(profileId));
      } finally {
        await dispatch(fetchPauseStatus(profileId, 'delete_pause'));
      }
    });
}

/** What the "Resume" button of a child does: a refusal is told, and the pause stays on screen. */
export function resumeInternet(profileId: ProfileId): AppThunk<Promise<void>> {
  return async (dispatch) => {
    try {
      await dispatch(unpauseProfile(profileId));
    } catch (error) {
      await dispatch(tellPauseRefusal(profileId, error));
    }
  };
}
