/*
 * Opens the school signatures drawer for a profile and reports the button click.
 */
import { ButtonNames } from '~/observers/names/buttons';
import { format, trackButtonClick } from '~/observers/track';
import type { AppThunk } from '~/state/core/rootState';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { getDashboardPageName } from '~/state/now/trackingPageSelectors';

export function openSchoolSignatures(profileId: number): AppThunk {
  return (dispatch, getState) => {
    // Tracked before the drawer opens, so the page name is taken from the state in which the click
    // happened.
    trackButtonClick(
      getDashboardPageName(getState(), profileId),
      ButtonNames.AppAndWebsiteActivityWidget,
      format({ options: { profileId } }),
    );
    dispatch(openDrawer({ drawer: 'SchoolSignaturesActivity', params: { profileId } }));
  };
}
