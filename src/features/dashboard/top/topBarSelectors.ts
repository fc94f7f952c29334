/*
 * Condenses the store into the plain facts from which a top bar is chosen. It reads devices,
 * alerts, profile options, school policies and safe networks, and leaves ranking them to the
 * chooser.
 */
import { getUnreadAlertsCountByProfile } from '~/state/alerts/notifications/notificationsSelectors';
import type { RootState } from '~/state/core/rootState';
import {
  getProfileDevices,
  getProfileTamperedDevices,
  hasIosKeyboardMonitoringOff,
} from '~/state/devices/deviceSelectors';
import { countDevicesWithSchoolDevice } from '~/state/now/card/nowCardTree';
import {
  getProfileOption,
  getProfileOptions,
  getProfileOptionsStatus,
} from '~/state/profiles/profileOptionsSlice';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import {
  hasProfileSafeNetworkStatus,
  shouldShowSafeNetworkOptInCampaign,
} from '~/state/rules/safeNetworks/safeNetworkSelectors';
import {
  isProfileDelegationEnabled,
  isProfileDelegationOptedIn,
} from '~/state/school/policies/policySelectors';
import type { TopBarFacts } from './chooseProfileTopBar';

export const KEYBOARD_BAR_DISMISSED = 'keyboardTamperingTopbarDismissed';

/** Until it is known, the bar waits: one that was dismissed must not come up for a moment. */
function isKeyboardBarDismissed(state: RootState, uid: string): boolean {
  // No options yet counts as dismissed, unless loading them failed: then the answer is false and
  // the bar may show, so an error can't hide the warning for good.
  if (!getProfileOptions(state, uid)) return getProfileOptionsStatus(state) !== 'error';
  return Boolean(getProfileOption(state, uid, KEYBOARD_BAR_DISMISSED));
}

/**
 * The result is a new object on every call, so compare it by value when subscribing.
 */
export function getTopBarFacts(state: RootState, profileId: number): TopBarFacts {
  const profile = getProfileOrEmpty(state, profileId);
  const { uid, isCorvadelstudentLinked } = profile;
  const profileDevices = getProfileDevices(state, profileId);
  const tampered = getProfileTamperedDevices(state, profileId);
  // Only a fetch before any device data has arrived counts as loading; a later refresh leaves the
  // bar in place.
  const { lastUpdated, isFetching } = state.devices;
  // The now card tells of tampering when the tampered devices equal the count used by that card: 2
  // of 2 gives true, 1 of 2 false and leaves it to the bar. With 0 and 0 it is true as well, which
  // changes nothing, as the bar needs a tampered device.
  return {
    isLoading: lastUpdated === undefined && isFetching,
    alertsCount: getUnreadAlertsCountByProfile(state, uid),
    tamperedDevices: tampered.map(({ name }) => name),
    doesNowCardTellTampering:
      tampered.length === countDevicesWithSchoolDevice({ profile, profileDevices }),
    hasIosKeyboardMonitoringOff: hasIosKeyboardMonitoringOff(state, profileId),
    isKeyboardTamperingTopbarDismissed: isKeyboardBarDismissed(state, uid),
    isDelegationEnabledForTheProfile:
      isCorvadelstudentLinked && isProfileDelegationEnabled(state, profileId),
    isDelegated: isProfileDelegationOptedIn(state, profileId),
    hasBeenInSafeNetwork: hasProfileSafeNetworkStatus(state, profileId),
    isEligibleForOptInCampaign: shouldShowSafeNetworkOptInCampaign(state, uid),
  };
}
