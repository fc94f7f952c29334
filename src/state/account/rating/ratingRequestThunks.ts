/*
 * Asks for a rating through the native plugin and remembers when that happened. The attempt is
 * tracked first, then the plugin gets its settings, the date is recorded and the question opens.
 * An error on the way is reported and goes no further.
 */
import { api } from '~/api/client';
import { serviceNow } from '~/config/dates/serviceClock';
import { tenant } from '~/config/tenant';
import { EventNames } from '~/observers/names/events';
import { trackEvent } from '~/observers/track';
import { reportError } from '~/platform/report';
import { getPlugin } from '~/platform/shell';
import { setRatingPopupLastDate } from '~/state/account/accountSlice';
import type { AppThunk } from '~/state/core/rootState';
import { getAppRateScenario } from './appRatingSlice';

const REVIEW_INSIDE_THE_APP = 'InAppReview';

/** As in "Sat Dec 19 2026 15:45:04 GMT+0000": what the service keeps has no name of the zone. */
function writeNow(): string {
  // "Sat Dec 19 2026 15:45:04 GMT+0000 (Coordinated Universal Time)" loses everything from the
  // space before the bracket.
  return new Date(serviceNow()).toString().replace(/ \(.*\)$/, '');
}

function recordRatingPopupDate(): AppThunk {
  return (dispatch) => {
    const now = writeNow();
    // Not awaited: the store gets the date at once and keeps it even if the post fails, which is
    // only reported.
    api.guestAccountOptions.post({ rating_popup_last_date: now }).catch(reportError);
    dispatch(setRatingPopupLastDate(now));
  };
}

/** The store decides whether the parent sees its question, and doesn't say what they answer. */
export function openNativeAppRating(): AppThunk {
  return (dispatch, getState) => {
    try {
      trackEvent(EventNames.TryToOpenRateNativeModal, { scenario: getAppRateScenario(getState()) });
      const plugin = getPlugin('AppRate');
      // Caught below, before the date is recorded, so a missing plugin doesn't count as having
      // asked.
      if (!plugin) throw new Error('AppRate plugin is not available');
      const { android, ios } = tenant.tenant.parents_app.platforms;
      // Has to happen before navigateToAppStore, which takes no arguments and relies on these
      // settings.
      plugin.setPreferences({
        ...plugin.preferences,
        openUrl: (link: string) => getPlugin('InAppBrowser')?.open(link, '_blank', 'location=yes'),
        storeLinks: { android: `market://details?id=${android.bundle_id}`, ios: ios.app_id },
        reviewTypes: { android: REVIEW_INSIDE_THE_APP, ios: REVIEW_INSIDE_THE_APP },
      });
      dispatch(recordRatingPopupDate());
      plugin.navigateToAppStore();
    } catch (error) {
      reportError(error);
    }
  };
}
