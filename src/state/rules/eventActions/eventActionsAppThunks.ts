import {
  APPLICATION_ALLOWED,
  APPLICATION_BLOCKED,
  type ApplicationAction,
} from '~/config/codes/rules';
import { translate } from '~/config/translate';
import { trackTimelineAppRuleSetup } from '~/observers/helpers/ruleChanges';
import { AppRuleChanges } from '~/observers/names/options';
import { GenericPageNames } from '~/observers/names/pages';
import { openAppInsightsDrawer } from '~/state/activity/appInsights/openAppInsights';
import type { EventRecord } from '~/state/activity/timeline/eventRecord';
import type { AppThunk } from '~/state/core/rootState';
import { goTo } from '~/state/navigation/navigate';
import { toModalPath } from '~/state/navigation/openers/modals';
import { showRefusal } from '~/state/navigation/toasts/refusalToastThunks';
import { showToast, TOAST_ICON_TICK } from '~/state/navigation/toasts/toastSlice';
import { getCurrentProfile } from '~/state/profiles/profileSelectors';
import { getAppRuleForEvent, isAppRulesEnabled } from '~/state/rules/apps/appRuleSelectors';
import { AppRuleRecord, getAppKey, setAppQuotasInRules } from '~/state/rules/apps/appRulesRecord';
import { getBlockedQuotas, getUnlimitedQuotas } from '~/state/rules/apps/dailyQuotas';
import { fetchAppRulesIfNeeded } from '~/state/rules/loadRulesThunks';
import type { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import { updateProfileRules } from '~/state/rules/saveRulesThunks';
import { isBlockedUnsupportedBrowsers } from '~/state/rules/web/webRuleSelectors';

/** What can be done about the app of an event, beside setting its rule. */
export const VIEW_APP_INSIGHTS = 'VIEW_APP_INSIGHTS';

function setAppAction({ appName: exe, platform, name }: EventRecord, action: ApplicationAction) {
  const quotas = action === APPLICATION_BLOCKED ? getBlockedQuotas() : getUnlimitedQuotas();
  const appKey = getAppKey({ exe, platform });
  return (rules: ProfileRulesRecord): ProfileRulesRecord => {
    const { applicationList: apps } = rules.appRules;
    if (apps.some((app) => getAppKey(app) === appKey)) {
      return setAppQuotasInRules(rules, { appKey, quotas, action });
    }
    const added = AppRuleRecord.create({ exe, platform, name: name || exe, action, quotas });
    return { ...rules, appRules: { ...rules.appRules, applicationList: [...apps, added] } };
  };
}

function setAppRule(event: EventRecord, action: ApplicationAction): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const profile = getCurrentProfile(getState());
    if (!profile) return;
    const { id } = profile;
    try {
      await dispatch(fetchAppRulesIfNeeded(id));
    } catch (error) {
      // Without them the change would be lost.
      await dispatch(showRefusal(error));
      return;
    }
    const appsPage = `/profiles/${id}/rules/appRules`;
    const state = getState();
    const app = getAppRuleForEvent(state, id, event);
    const appName = event.name || event.appName;
    if (
      app?.isUnsupportedBrowser &&
      isBlockedUnsupportedBrowsers(state, id) &&
      action !== APPLICATION_BLOCKED
    ) {
      const modal = toModalPath('UnsupportedBrowsersBlockedModal', { appKey: getAppKey(app) });
      dispatch(goTo(`${appsPage}/${modal}`));
      return;
    }
    // Without its switch no app has a rule; the page says so and has the switch.
    if (isAppRulesEnabled(state, id) === false) {
      dispatch(goTo(appsPage));
      return;
    }
    if (!(await dispatch(updateProfileRules(id, setAppAction(event, action))))) return;
    trackTimelineAppRuleSetup(
      action === APPLICATION_ALLOWED ? AppRuleChanges.AllowApp : AppRuleChanges.BlockApp,
    );
    dispatch(
      showToast(translate('App rules updated for {{appName}}', { appName }), TOAST_ICON_TICK),
    );
  };
}

export function applyAppEventAction(
  event: EventRecord,
  action: ApplicationAction | typeof VIEW_APP_INSIGHTS,
): AppThunk<unknown> {
  return (dispatch, getState) => {
    if (action !== VIEW_APP_INSIGHTS) return dispatch(setAppRule(event, action));
    const { appName: packageName, platform, name } = event;
    const profileUid = getCurrentProfile(getState())?.uid;
    const pageName = GenericPageNames.Timeline;
    return dispatch(openAppInsightsDrawer({ packageName, platform, name, profileUid, pageName }));
  };
}
