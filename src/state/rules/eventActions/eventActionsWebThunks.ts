import {
  ACTION_VIEW_DETAILS,
  ACTION_VIEW_YOUTUBE_SETTINGS,
  ACTION_VISIT,
} from '~/config/codes/events';
import type { WebDomainAction } from '~/config/codes/rules';
import { translate } from '~/config/translate';
import { trackWebRuleSetup } from '~/observers/helpers/ruleChanges';
import { EventNames } from '~/observers/names/events';
import { WebRuleChanges } from '~/observers/names/options';
import { trackEvent } from '~/observers/track';
import type { EventRecord } from '~/state/activity/timeline/eventRecord';
import { openEventUrlDetails } from '~/state/activity/urlDetails/openEventUrl';
import type { AppThunk } from '~/state/core/rootState';
import { goTo } from '~/state/navigation/navigate';
import { openExternal } from '~/state/navigation/openers/outside';
import { showToast, TOAST_ICON_TICK } from '~/state/navigation/toasts/toastSlice';
import { getCurrentProfile } from '~/state/profiles/profileSelectors';
import { updateProfileRules } from '~/state/rules/saveRulesThunks';
import { setWebException } from '~/state/rules/web/webRuleChanges';

function addWebException(host: string, action: WebDomainAction): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const profile = getCurrentProfile(getState());
    if (!profile || !host) return;
    if (!(await dispatch(updateProfileRules(profile.id, setWebException(host, action))))) return;
    trackWebRuleSetup(WebRuleChanges.WEBSITE_EXCEPTION_CHANGE);
    const text = translate('{{domain}} rule updated and added to your exception list', {
      domain: host,
    });
    dispatch(showToast(text, TOAST_ICON_TICK));
  };
}

type WebEventAction =
  | WebDomainAction
  | typeof ACTION_VISIT
  | typeof ACTION_VIEW_DETAILS
  | typeof ACTION_VIEW_YOUTUBE_SETTINGS;

/** For visits of websites and videos. */
export function applyWebEventAction(event: EventRecord, action: WebEventAction): AppThunk<unknown> {
  return (dispatch, getState) => {
    const profileId = getCurrentProfile(getState())?.id;
    if (!profileId) return undefined;
    switch (action) {
      case ACTION_VISIT:
        trackEvent(EventNames.ClickedWebActionVisit);
        return dispatch(openExternal(event.url));
      case ACTION_VIEW_DETAILS:
        trackEvent(EventNames.ClickedWebActionViewDetails);
        return dispatch(openEventUrlDetails(profileId, event.key));
      case ACTION_VIEW_YOUTUBE_SETTINGS:
        return dispatch(goTo(`/profiles/${profileId}/rules/youtube-rules`));
      default:
        return dispatch(addWebException(event.host, action));
    }
  };
}
