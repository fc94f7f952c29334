import type { RootState } from '~/state/core/rootState';
import { getCurrentProfileId, getProfileOrEmpty } from '~/state/profiles/profileSelectors';

/** Heads the news of a change with the child's name, unless the parent is still on the child's page. */
export function getChangeNewsTitle(state: RootState, profileId: string | number): string {
  const isOnPage = getCurrentProfileId(state) === String(profileId);
  return isOnPage ? '' : getProfileOrEmpty(state, profileId).name;
}
