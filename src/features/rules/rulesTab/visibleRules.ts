/*
 * Decides which rule cards a family sees by filtering one fixed order with account state, static
 * flags and an experiment flag. Routines and restricted times exclude each other, so at most one
 * of them fills the place after the daily time limits.
 */
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { staticFeatureFlags } from '~/config/flags/staticFlags';
import type { RuleSection } from '~/config/screens/sections';
import { isRoutinesEnabledForAccount } from '~/state/account/accountSelectors';
import { areSmartAlertFeaturesNotAvailable } from '~/state/alerts/alertFeatureSelectors';
import type { RootState } from '~/state/core/rootState';

const RULE_SECTION_ORDER = [
  'webFiltering',
  'gamesAndApps',
  'dailyTimeLimits',
  'routines',
  'restrictedTimes',
  'location',
  'smartMonitoring',
  'callsAndSms',
  'panicButton',
  'youtube',
] as const satisfies readonly RuleSection[];

/** The rules that this family can set, in the order of their cards. */
export function getVisibleRules(state: RootState): readonly RuleSection[] {
  const hasRoutines = isRoutinesEnabledForAccount(state);
  const hasTimeLimits = !staticFeatureFlags.active('disable_time_limits');
  const visible: Partial<Record<RuleSection, boolean>> = {
    dailyTimeLimits: hasTimeLimits,
    // A routine restricts times too, and more.
    routines: hasRoutines,
    restrictedTimes: hasTimeLimits && !hasRoutines,
    callsAndSms: !staticFeatureFlags.active('disable_calls_sms_rules'),
    panicButton: !staticFeatureFlags.active('disable_panic_button_rules'),
    youtube: !FEATURE_FLAG_REGISTRY.useHideYoutubeRules.isEnabled(),
    smartMonitoring: !areSmartAlertFeaturesNotAvailable(state),
  };
  // Sections without an entry, such as webFiltering and location, are shown by default. The
  // fallback applies to undefined alone, so an explicit false still hides a rule.
  return RULE_SECTION_ORDER.filter((section) => visible[section] ?? true);
}
