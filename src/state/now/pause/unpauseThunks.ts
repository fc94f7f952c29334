import type { AppThunk } from '~/state/core/rootState';
import { changePause, removePause } from './changePauseThunks';

type ProfileId = string | number;

/** Gives one child the internet back, or fails. A pause that holds after all is on screen again. */
export function unpauseProfile(profileId: ProfileId): AppThunk<Promise<boolean>> {
  return changePause(profileId, removePause(profileId), { readAs: 'delete_pause', rethrows: true });
}

/** What the "Resume" button of a child does: a refusal is told, and the pause stays on screen. */
export function resumeInternet(profileId: ProfileId): AppThunk<Promise<boolean>> {
  return changePause(profileId, removePause(profileId), { readAs: 'delete_pause' });
}
