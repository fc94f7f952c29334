/*
 * Changes the web rules for YouTube and reports the choice to tracking. setYoutubeWebBlocked is
 * the entry for the switch: it either blocks directly or opens the confirmation, which then calls
 * setYoutubeWebAccess itself.
 */
import { VIDEO_PROVIDER, YOUTUBE_DOMAIN, YOUTUBE_MOBILE_DOMAIN } from '~/config/codes/events';
import { WEBFILTER_ALLOW, WEBFILTER_BLOCK } from '~/config/codes/rules';
import { trackVideoRuleSetup } from '~/observers/helpers/ruleChanges';
import { VideoRuleChanges } from '~/observers/names/options';
import { APP_RATE_RULE_TYPE } from '~/state/account/rating/appRatingSlice';
import type { AppThunk } from '~/state/core/rootState';
import { goTo } from '~/state/navigation/navigate';
import { updateProfileRules } from '~/state/rules/saveRulesThunks';
import { setWebException } from '~/state/rules/web/webRuleChanges';

type ProfileId = string | number;

/** Blocks or allows the website, in the form for phones too. */
export function setYoutubeWebAccess(profileId: ProfileId, isBlocked: boolean): AppThunk {
  return (dispatch) => {
    // Tracked before the save is started, so the choice is counted whatever becomes of the save.
    trackVideoRuleSetup(
      isBlocked ? VideoRuleChanges.DisableWeb : VideoRuleChanges.EnableWeb,
      VIDEO_PROVIDER.Youtube,
    );
    const action = isBlocked ? WEBFILTER_BLOCK : WEBFILTER_ALLOW;
    // Both changes are chained in one update: the mobile one works on the rules the first returns,
    // so the two domains are saved together with the same action.
    const setWeb = setWebException(YOUTUBE_DOMAIN, action);
    const setMobileWeb = setWebException(YOUTUBE_MOBILE_DOMAIN, action);
    void dispatch(
      updateProfileRules(profileId, (rules) => setMobileWeb(setWeb(rules)), {
        ruleType: APP_RATE_RULE_TYPE.YoutubeMonitoring,
      }),
    );
  };
}

/** Blocking holds at once; allowing asks first. */
export function setYoutubeWebBlocked(profileId: ProfileId, isBlocked: boolean) {
  // Both branches return something to dispatch; calling this function alone changes nothing.
  return isBlocked
    ? setYoutubeWebAccess(profileId, true)
    : goTo(
        `/profiles/${profileId}/rules/youtube-rules/modal/YoutubeAgreementWebBlockModal/toggleOn/false`,
      );
}
