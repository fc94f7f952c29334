import { getProfileActivityPageNames } from '~/observers/helpers/activity';
import { GenericPageNames } from '~/observers/names/pages';
import type { RootState } from '~/state/core/rootState';
import { getCurrentProfileId } from '~/state/profiles/profileSelectors';
import {
  getDashboardKind,
  isCombinedProfile,
  isSchoolOnlyProfile,
} from '~/state/school/policySelectors';

/** What events call the page of the child on screen. */
export function getTrackingPageName(state: RootState): GenericPageNames {
  const profileId = getCurrentProfileId(state);
  if (profileId === null) return GenericPageNames.Profile;
  const kind = getDashboardKind(
    isSchoolOnlyProfile(state, profileId),
    isCombinedProfile(state, profileId),
  );
  return getProfileActivityPageNames(kind).genericPageName;
}
