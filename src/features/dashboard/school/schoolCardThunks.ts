import { getProfileActivityPageNames } from '~/observers/helpers/activity';
import { ButtonNames } from '~/observers/names/buttons';
import { format, trackButtonClick } from '~/observers/track';
import type { AppThunk } from '~/state/core/rootState';
import { openDrawer } from '~/state/navigation/drawerSlice';
import {
  getDashboardKind,
  isCombinedProfile,
  isSchoolOnlyProfile,
} from '~/state/school/policySelectors';

export function openSchoolSignatures(profileId: number): AppThunk {
  return (dispatch, getState) => {
    const kind = getDashboardKind(
      isSchoolOnlyProfile(getState(), profileId),
      isCombinedProfile(getState(), profileId),
    );
    trackButtonClick(
      getProfileActivityPageNames(kind).genericPageName,
      ButtonNames.AppAndWebsiteActivityWidget,
      format({ options: { profileId } }),
    );
    dispatch(openDrawer({ drawer: 'SchoolSignaturesActivity', params: { profileId } }));
  };
}
