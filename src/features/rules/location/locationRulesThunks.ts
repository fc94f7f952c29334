import { translate } from '~/config/translate';
import { trackLocationRuleSetup } from '~/observers/helpers/ruleChanges';
import { LocationRuleChanges } from '~/observers/names/options';
import { trackGaEvent } from '~/observers/webAnalytics';
import { showAlertDialog } from '~/platform/dialogs';
import type { AppThunk } from '~/state/core/rootState';
import { updateProfileRules } from '~/state/rules/saveRulesThunks';

export function setLocationTracking(profileId: string, enabled: boolean): AppThunk {
  return (dispatch) => {
    void dispatch(
      updateProfileRules(profileId, (rules) => ({
        ...rules,
        location: { ...rules.location, enabled },
      })),
    );
    trackGaEvent('location-rules', enabled ? 'on' : 'off', 'switch-enable');
    trackLocationRuleSetup(
      enabled
        ? LocationRuleChanges.ENABLE_LOCATION_MONITORING
        : LocationRuleChanges.DISABLE_LOCATION_MONITORING,
    );
  };
}

export function explainIosFrequency(): void {
  void showAlertDialog(
    translate('iOS Location Tracking'),
    translate(
      'iOS Location updating is automatic and occurs only while the device is in motion. The frequency of updates is about every 5 minutes.',
    ),
    translate('I got it'),
  );
}
