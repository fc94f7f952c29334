/*
 * Turns what is chosen on the web filter pages into saved rules. Most functions build a change
 * with a helper from `webRuleChanges` and give it to `updateProfileRules`, whose promised boolean
 * tells whether the save worked. Around that they add tracking and, for adding and removing
 * websites, a toast. `chooseSectionOnArrival` saves no rules and only sets the tab.
 */
import {
  type WebCategoryAction,
  WEBFILTER_ALERT,
  WEBFILTER_ALLOW,
  WEBFILTER_BLOCK,
  WEBFILTER_CATEGORIES_SECTION,
  WEBFILTER_SETTINGS_SECTION,
  type WebDomainAction,
} from '~/config/codes/rules';
import { translate } from '~/config/translate';
import { isNewVisit } from '~/features/rules/isNewVisit';
import { trackWebRuleSetup } from '~/observers/helpers/ruleChanges';
import { WebRuleChanges } from '~/observers/names/options';
import { trackGaEvent } from '~/observers/webAnalytics';
import { APP_RATE_RULE_TYPE } from '~/state/account/rating/appRatingSlice';
import type { AppThunk } from '~/state/core/rootState';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { showToast, TOAST_ICON_TICK } from '~/state/navigation/toasts/toastSlice';
import { isProfileLinkedToSchool } from '~/state/profiles/profileSelectors';
import { setWebFiltersActiveSection } from '~/state/rules/profileRulesSlice';
import { getWebFiltersActiveSection } from '~/state/rules/rulePageSelectors';
import { updateProfileRules } from '~/state/rules/saveRulesThunks';
import { getWebCategoryList } from '~/state/rules/web/webCategories';
import {
  removeWebException,
  restoreWebCategories,
  setWebCategoryActions,
  setWebCategoryFiltering,
  setWebException,
} from '~/state/rules/web/webRuleChanges';
import { toWebsiteHost } from '~/state/rules/web/websiteHost';

type ProfileId = string | number;

const OPTIONS = { ruleType: APP_RATE_RULE_TYPE.WebFiltering };

/**
 * Covers the category actions alone; ignore, which only websites can have, has no entry.
 */
const TRACKED_AS: Readonly<Record<WebCategoryAction, WebRuleChanges>> = {
  [WEBFILTER_ALLOW]: WebRuleChanges.ALLOW_CATEGORY,
  [WEBFILTER_ALERT]: WebRuleChanges.ALERT_CATEGORY,
  [WEBFILTER_BLOCK]: WebRuleChanges.BLOCK_CATEGORY,
};

/** Who comes from another page begins with the categories; who comes back finds the tab that was left. */
export function chooseSectionOnArrival(profileId: ProfileId): AppThunk {
  return (dispatch, getState) => {
    // The settings section has no tab of its own. It works as a request to open the settings
    // drawer over the categories.
    const isWantingSettings = getWebFiltersActiveSection(getState()) === WEBFILTER_SETTINGS_SECTION;
    // With exceptions stored, a return to the page stops here and keeps that tab, while a new
    // visit goes on to the categories. A wish for the settings goes on in both cases.
    if (!isWantingSettings && !isNewVisit(getState())) return;
    // This also uses up the request for the settings. If the value stayed, the next arrival would
    // open the drawer again.
    dispatch(setWebFiltersActiveSection(WEBFILTER_CATEGORIES_SECTION));
    if (isWantingSettings) {
      dispatch(openDrawer({ drawer: 'WebFiltersSettings', params: { profileId } }));
    }
  };
}

export function toggleWebCategoryFiltering(
  profileId: ProfileId,
  isOn: boolean,
): AppThunk<Promise<boolean>> {
  const { ENABLE_WEBSITE_CATEGORY_RESTRICTIONS, DISABLE_WEBSITE_CATEGORY_RESTRICTIONS } =
    WebRuleChanges;
  // Runs when the function is called, not when the returned thunk is dispatched, so call it only
  // to dispatch the result at once.
  trackWebRuleSetup(
    isOn ? ENABLE_WEBSITE_CATEGORY_RESTRICTIONS : DISABLE_WEBSITE_CATEGORY_RESTRICTIONS,
  );
  return updateProfileRules(profileId, setWebCategoryFiltering(isOn), OPTIONS);
}

/** Leaves alone what the school keeps blocked. */
export function changeWebCategories(
  profileId: ProfileId,
  categoryIds: readonly number[],
  action: WebCategoryAction,
): AppThunk<Promise<boolean>> {
  return (dispatch, getState) => {
    trackWebRuleSetup(TRACKED_AS[action]);
    // Read when the thunk runs and handed to the change, which needs it to tell which categories
    // to leave alone.
    const isSchoolProfile = isProfileLinkedToSchool(getState(), profileId);
    const change = setWebCategoryActions(categoryIds, action, isSchoolProfile);
    return dispatch(updateProfileRules(profileId, change, OPTIONS));
  };
}

export function changeAllWebCategories(
  profileId: ProfileId,
  action: WebCategoryAction,
): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const all = getWebCategoryList().map(({ category }) => category);
    // Goes through the function for single categories, so the school's rule holds here too. The
    // whole list makes one change, with one tracked event and one save, not one for each category.
    const isSaved = await dispatch(changeWebCategories(profileId, all, action));
    trackGaEvent('web-filter', 'change-all', isSaved ? 'success' : 'error');
  };
}

export function restoreDefaultWebCategories(profileId: ProfileId): AppThunk<Promise<boolean>> {
  // `restoreWebCategories` is passed without being called: it needs no arguments and is itself the
  // change, while the other helpers return one.
  return updateProfileRules(profileId, restoreWebCategories, OPTIONS);
}

/**
 * Expects a host as it stands in the list, since it isn't converted here as in `addWebsite`.
 * Tracking happens at the call, before the save has a result.
 */
export function changeWebsite(
  profileId: ProfileId,
  host: string,
  action: WebDomainAction,
): AppThunk<Promise<boolean>> {
  trackWebRuleSetup(WebRuleChanges.WEBSITE_EXCEPTION_CHANGE);
  return updateProfileRules(profileId, setWebException(host, action), OPTIONS);
}

export function removeWebsite(profileId: ProfileId, host: string): AppThunk<Promise<void>> {
  return async (dispatch) => {
    trackWebRuleSetup(WebRuleChanges.WEBSITE_EXCEPTION_CHANGE);
    // A failed save ends here without the toast, though the attempt has been tracked by then.
    if (!(await dispatch(updateProfileRules(profileId, removeWebException(host), OPTIONS)))) return;
    dispatch(showToast(translate('Exception successfully removed'), TOAST_ICON_TICK));
  };
}

export function addWebsite(
  profileId: ProfileId,
  website: string,
  action: WebDomainAction,
): AppThunk<Promise<boolean>> {
  return async (dispatch) => {
    // Takes typed text, not a host. The form's check converts it in the same way, so text that
    // passed gives a host here; for any other caller, false means that nothing was saved or
    // tracked.
    const host = toWebsiteHost(website);
    if (!host) return false;
    // A copy, so that the shared options stay as they are for the other saves. This is the only
    // save here that sets `delayMs`.
    const options = { ...OPTIONS, delayMs: 0 };
    const isSaved = await dispatch(
      updateProfileRules(profileId, setWebException(host, action), options),
    );
    if (!isSaved) return false;
    // Unlike a change or a removal, an added website is tracked only once it is saved.
    trackWebRuleSetup(WebRuleChanges.WEBSITE_EXCEPTION_CHANGE);
    dispatch(showToast(translate('Exception successfully added'), TOAST_ICON_TICK));
    return true;
  };
}
