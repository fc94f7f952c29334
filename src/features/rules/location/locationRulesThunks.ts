import { translate } from '~/config/translate';
import { redirectToAddDeviceFlyover } from '~/features/rules/addDevice/addDeviceThunks';
import { trackLocationRuleSetup } from '~/observers/helpers/ruleChanges';
import { LocationRuleChanges } from '~/observers/names/options';
import { trackGaEvent } from '~/observers/webAnalytics';
import { showAlertDialog } from '~/platform/dialogs';
import type { AppThunk } from '~/state/core/rootState';
import { profileHasMobileDevices } from '~/state/devices/deviceSelectors';
import { goTo } from '~/state/navigation/navigate';
import { getLocationPathname } from '~/state/navigation/routingSelectors';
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

/** Leads to what is needed where the child has no device that could tell its location. */
export function leaveWithoutMobileDevice(profileId: string): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const page = `/profiles/${profileId}/rules/locationRules`;
    if (await dispatch(redirectToAddDeviceFlyover(profileId, `${page}/addDeviceFlyover`))) return;
    const state = getState();
    // The parent may have gone on meanwhile.
    if (getLocationPathname(state) !== page || profileHasMobileDevices(state, profileId)) return;
    dispatch(goTo(`${page}/mobileFlyover`, true));
  };
}
