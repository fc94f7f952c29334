import { PROFILE_RULES_OPTION } from '~/config/codes/rules';
import { trackAppRuleSetup, trackWebRuleSetup } from '~/observers/helpers/ruleChanges';
import { AppRuleChanges, WebRuleChanges } from '~/observers/names/options';
import { APP_RATE_RULE_TYPE } from '~/state/account/rating/appRatingSlice';
import type { AppThunk } from '~/state/core/rootState';
import type { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import { type RuleChangeOptions, updateProfileRules } from '~/state/rules/saveRulesThunks';

type ProfileId = string | number;

const { UnknownSites, SafeSearch, ReportBlockedSites } = PROFILE_RULES_OPTION;
const { BlockedUnsupportedBrowsers, IsSearchAlertsNotificationsEnabled } = PROFILE_RULES_OPTION;

/** The settings that stand within a part of the rules. */
export type RuleSetting =
  | typeof UnknownSites
  | typeof SafeSearch
  | typeof ReportBlockedSites
  | typeof BlockedUnsupportedBrowsers
  | typeof IsSearchAlertsNotificationsEnabled;

/** How switching a setting on and off is tracked. */
const TRACKED_AS: Readonly<
  Record<RuleSetting, readonly [on: WebRuleChanges, off: WebRuleChanges]>
> = {
  isSafeSearch: [WebRuleChanges.ENABLE_SAVE_SEARCH, WebRuleChanges.DISABLE_SAVE_SEARCH],
  isAllowUnknownSites: [
    WebRuleChanges.ALLOW_UNCATEGORIZED_WEBSITES,
    WebRuleChanges.DISALLOW_UNCATEGORIZED_WEBSITES,
  ],
  isReportBlockedSites: [
    WebRuleChanges.ENABLE_REPORT_BLOCKED_SITES_ALERT,
    WebRuleChanges.DISABLE_REPORT_BLOCKED_SITES_ALERT,
  ],
  isBlockedUnsupportedBrowsers: [
    WebRuleChanges.ENABLE_BLOCK_UNSUPPORTED_BROWSERS,
    WebRuleChanges.DISABLE_BLOCK_UNSUPPORTED_BROWSERS,
  ],
  isSearchAlertsNotificationsEnabled: [
    WebRuleChanges.ENABLE_SEARCH_ALERTS,
    WebRuleChanges.DISABLE_SEARCH_ALERTS,
  ],
};

function setRuleSetting(target: RuleSetting, isOn: boolean) {
  return (rules: ProfileRulesRecord): ProfileRulesRecord =>
    target === BlockedUnsupportedBrowsers
      ? { ...rules, unsupportedBrowsers: { ...rules.unsupportedBrowsers, [target]: isOn } }
      : { ...rules, web: { ...rules.web, [target]: isOn } };
}

interface RuleSettingChange extends Pick<RuleChangeOptions, 'ruleType'> {
  readonly target: RuleSetting;
  readonly toggleOn: boolean;
  readonly profileId: ProfileId;
  /** For whoever tracks the change as something else. */
  readonly skipRuleTracking?: boolean;
}

/** Resolves once the change is saved, or taken back; the parent knows then. */
export function toggleRuleSetting({
  target,
  toggleOn,
  profileId,
  skipRuleTracking = false,
  ...options
}: RuleSettingChange): AppThunk<Promise<boolean>> {
  if (!skipRuleTracking) trackWebRuleSetup(TRACKED_AS[target][toggleOn ? 0 : 1]);
  return updateProfileRules(profileId, setRuleSetting(target, toggleOn), options);
}

/** Whether the parents hear of it when a child uses an app for the first time. */
export function toggleAlertNewApps(
  profileId: ProfileId,
  isAlertNewApps: boolean,
): AppThunk<Promise<boolean>> {
  const { EnableNewAppAlert, DisableNewAppAlert } = AppRuleChanges;
  trackAppRuleSetup(isAlertNewApps ? EnableNewAppAlert : DisableNewAppAlert);
  return updateProfileRules(profileId, (rules) => ({ ...rules, isAlertNewApps }), {
    ruleType: APP_RATE_RULE_TYPE.GamesAndApps,
  });
}
