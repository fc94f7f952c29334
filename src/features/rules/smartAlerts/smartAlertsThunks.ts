/*
 * Holds the actions behind the smart alerts page and its settings. The setters describe a change
 * as a function from the old rules to new ones and hand it to changeSmartAlerts, which starts the
 * save for the profile. The openers report a click where they track one, read what they need from
 * the store or the tenant, and dispatch the opening of a drawer or an outside page.
 */
import { tenant } from '~/config/tenant';
import {
  getSocialMonitoringRuleName,
  trackSocialMonitoringRuleSetup,
} from '~/observers/helpers/ruleChanges';
import { ButtonNames } from '~/observers/names/buttons';
import { SocialMonitoringRuleChanges } from '~/observers/names/options';
import { GenericPageNames } from '~/observers/names/pages';
import { trackButtonClick } from '~/observers/track';
import { openAppInsightsDrawer } from '~/state/activity/appInsights/openAppInsights';
import type { AppThunk } from '~/state/core/rootState';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { openExternal } from '~/state/navigation/openers/outside';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { getApplicationList } from '~/state/rules/apps/appRuleSelectors';
import { updateProfileRules } from '~/state/rules/saveRulesThunks';
import { changeSmartAlertRules } from '~/state/rules/smartAlerts/smartAlertRuleChanges';
import type { SocialMonitoringRulesRecord } from '~/state/rules/smartAlerts/smartAlertRulesRecord';
import { findServicePackage } from './servicePackage';
import type { ServiceRow } from './serviceRows';

type ProfileId = string | number;

/**
 * The change must return a new object and leave the given rules untouched. The save is started but
 * not awaited, so callers get no promise and can't tell from this when it ends.
 */
function changeSmartAlerts(
  profileId: ProfileId,
  change: (rules: SocialMonitoringRulesRecord) => SocialMonitoringRulesRecord,
): AppThunk {
  return (dispatch) => {
    void dispatch(updateProfileRules(profileId, changeSmartAlertRules(change)));
  };
}

/**
 * Tracking runs when this function is called, not when the returned thunk is dispatched, so call
 * it only to dispatch the result at once.
 */
export function setSmartAlertsEnabled(profileId: ProfileId, isAlertsEnabled: boolean): AppThunk {
  const { ENABLE_ALERTS_MONITORING, DISABLE_ALERTS_MONITORING } = SocialMonitoringRuleChanges;
  trackSocialMonitoringRuleSetup(
    isAlertsEnabled ? ENABLE_ALERTS_MONITORING : DISABLE_ALERTS_MONITORING,
  );
  return changeSmartAlerts(profileId, (rules) => ({ ...rules, isAlertsEnabled }));
}

/** Whether the parents are sent a message about what the monitored apps flag. */
export function setSmartAlertsNotified(profileId: ProfileId, isNotifyAlerts: boolean): AppThunk {
  // Tracks nothing itself; the settings drawer reports the click before it dispatches this.
  return changeSmartAlerts(profileId, (rules) => ({ ...rules, isNotifyAlerts }));
}

export function setServiceActive(profileId: ProfileId, code: string, active: boolean): AppThunk {
  trackSocialMonitoringRuleSetup(getSocialMonitoringRuleName(code, active));
  return changeSmartAlerts(profileId, (rules) => {
    const service = rules.services[code];
    // An unknown code returns the same rules, so no service with nothing but an active field is
    // added. Otherwise only the objects on the way to that service are copied, and the other
    // services are kept as they are.
    return service
      ? { ...rules, services: { ...rules.services, [code]: { ...service, active } } }
      : rules;
  });
}

export function openIosCallsHelp(): AppThunk {
  return (dispatch) => {
    trackButtonClick(GenericPageNames.SmartAlertsRules, ButtonNames.SetupIOSCallsMessages);
    const { help_ios_how_to_setup_calls_sms: help } = tenant.tenant.marketing.public_site;
    dispatch(openExternal(help));
  };
}

export function openKeyboardSetup(profileId: ProfileId): AppThunk {
  return (dispatch, getState) => {
    trackButtonClick(GenericPageNames.SmartAlertsRules, ButtonNames.SetupIOSKeyboardMonitoring);
    // The drawer is addressed by the profile's uid, while the caller knows its id.
    const { uid: profileUid } = getProfileOrEmpty(getState(), profileId);
    dispatch(openDrawer({ drawer: 'KeyboardSetupInstructions', params: { profileUid } }));
  };
}

export function openServiceInsights(
  profileId: ProfileId,
  { service, platform }: Pick<ServiceRow, 'service' | 'platform'>,
): AppThunk {
  return (dispatch, getState) => {
    const state = getState();
    // Without a loaded list the search goes on with no apps, so a package is picked from the
    // service's own names.
    const apps = getApplicationList(state, profileId) ?? [];
    const app = findServicePackage(service.packageNamesByPlatform, platform, apps);
    // Without a package name for the platform there is nothing to open, and the click has no
    // effect.
    if (!app) return;
    // The spread brings in both platform and packageName, so the two always come from the same
    // choice.
    dispatch(
      openAppInsightsDrawer({
        ...app,
        profileUid: getProfileOrEmpty(state, profileId).uid,
        pageName: GenericPageNames.SmartAlertsRules,
        name: service.prettyName,
        iconUrl: service.iconUrl,
      }),
    );
  };
}
