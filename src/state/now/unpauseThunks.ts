import { showAccountUpdateError } from '~/state/account/accountToastThunks';
import type { AppThunk } from '~/state/core/rootState';
import { changePauseInOrder, findProfileUid, removePause } from './changePauseThunks';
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

/** As above for several at once. Fails when one of them fails, after all have been tried. */
export function unpauseProfiles(profileIds: readonly ProfileId[]): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    for (const profileId of profileIds) findProfileUid(getState(), profileId);
    const unpauses = await Promise.allSettled(
      profileIds.map((profileId) => dispatch(unpauseProfile(profileId))),
    );
    const failure = unpauses.find(({ status }) => status === 'rejected');
    if (failure) throw (failure as PromiseRejectedResult).reason;
  };
}

/** What the "Resume" button of a child does: a refusal is told, and the pause stays on screen. */
export function resumeInternet(profileId: ProfileId): AppThunk<Promise<void>> {
  return async (dispatch) => {
    try {
      await dispatch(unpauseProfile(profileId));
    } catch (error) {
      await dispatch(showAccountUpdateError(error));
    }
  };
}
