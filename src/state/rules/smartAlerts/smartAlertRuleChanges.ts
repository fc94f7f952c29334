import type { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import type { SocialMonitoringRulesRecord } from './smartAlertRulesRecord';

/** For `updateProfileRules`. A child for whom the service keeps no such rules has none to change. */
export function changeSmartAlertRules(
  change: (rules: SocialMonitoringRulesRecord) => SocialMonitoringRulesRecord,
) {
  return (rules: ProfileRulesRecord): ProfileRulesRecord =>
    rules.socialMonitoring ? { ...rules, socialMonitoring: change(rules.socialMonitoring) } : rules;
}
