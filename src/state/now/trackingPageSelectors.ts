/*
 * Gives the page name that tracking events carry. The child's dashboard kind decides on it through
 * getProfileActivityPageNames, and getTrackingPageName asks the same for the current child.
 */
import { getProfileActivityPageNames } from '~/observers/helpers/activity';
import { GenericPageNames } from '~/observers/names/pages';
import type { RootState } from '~/state/core/rootState';
import { getCurrentProfileId } from '~/state/profiles/profileSelectors';
import { getDashboardKind } from '~/state/school/policies/policySelectors';

/** What events call the page of a child. */
export function getDashboardPageName(
  state: RootState,
  profileId: string | number,
): GenericPageNames {
  return getProfileActivityPageNames(getDashboardKind(state, profileId)).genericPageName;
}

/** The same for the child on screen. */
export function getTrackingPageName(state: RootState): GenericPageNames {
  const profileId = getCurrentProfileId(state);
  // With no current child there is no dashboard kind to ask for, so the general Profile name is
  // used.
  return profileId === null ? GenericPageNames.Profile : getDashboardPageName(state, profileId);
}
