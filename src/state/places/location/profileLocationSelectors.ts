/*
 * Works out a single location status for one child from two parts of the state, the rules and the
 * profile, and the texts that a parent reads. The status follows a fixed order: unknown, tracking
 * off, trouble on the device, and then whether there is an address. Titles in the history don't
 * use that status, as they depend on the event alone.
 */
import { translate } from '~/config/translate';
import type { RootState } from '~/state/core/rootState';
import { getProfileById, getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { getProfileRules } from '~/state/rules/ruleSelectors';
import { LOCATION_EVENT_TYPE, type LocationRecord } from './locationRecord';
import {
  getLocationAddressLabel,
  isLocationDisabledOnDevice,
  LOCATION_STATUS,
  type LocationStatus,
} from './locationStatusSelectors';

type ProfileId = string | number;

const { LOCATION_SERVICES_DISABLED, PERMISSIONS_REVOKED } = LOCATION_EVENT_TYPE;

export function getProfileLocationStatus(state: RootState, profileId: ProfileId): LocationStatus {
  const rules = getProfileRules(state, profileId);
  const location = getProfileById(state, profileId)?.location;
  // Either part may be missing, such as rules that have not been loaded. This check also lets the
  // next lines read both without a guard.
  if (!rules || !location) return LOCATION_STATUS.UNKNOWN_STATUS;
  // The family's own setting outranks the device: while tracking is off, revoked permissions are
  // not reported.
  if (!rules.location.enabled) return LOCATION_STATUS.LOCATION_TRACKING_OFF;
  if (location.type === LOCATION_SERVICES_DISABLED) {
    return LOCATION_STATUS.LOCATION_SERVICES_DISABLED;
  }
  if (location.type === PERMISSIONS_REVOKED) return LOCATION_STATUS.PERMISSIONS_REVOKED;
  return location.addressLines.length > 0
    ? LOCATION_STATUS.LAST_LOCATION_ADDRESS_VALID
    : LOCATION_STATUS.LAST_LOCATION_ADDRESS_UNAVAILABLE;
}

/**
 * Also false while the rules are unknown, because the status is then UNKNOWN_STATUS.
 */
export function isProfileLocationTrackingOff(state: RootState, profileId: ProfileId): boolean {
  return getProfileLocationStatus(state, profileId) === LOCATION_STATUS.LOCATION_TRACKING_OFF;
}

/** Whether something on the child's device keeps it from telling where it is. */
export function hasLocationTrouble(state: RootState, profileId: ProfileId): boolean {
  const { location } = getProfileOrEmpty(state, profileId);
  // Only tracking known to be off silences the trouble. With revoked permissions and no rules yet,
  // this is true.
  return isLocationDisabledOnDevice(location) && !isProfileLocationTrackingOff(state, profileId);
}

/** What a parent is told of where a child is, or of why that can't be known. */
export function getLocationDescription(state: RootState, profileId: ProfileId): string {
  // The rules must be asked first, as the address label knows nothing of them.
  return isProfileLocationTrackingOff(state, profileId)
    ? translate('Location tracking is OFF')
    : getLocationAddressLabel(getProfileOrEmpty(state, profileId).location);
}

/** One stop of a child's location history. */
export function getLocationEventTitle(location: LocationRecord): string {
  const { type, placeName } = location;
  // An arrival without a place name falls through to the address label, and so does a departure.
  if (placeName && type === LOCATION_EVENT_TYPE.ENTER_PLACE) {
    return translate('Arrived to {{location}}', { location: placeName });
  }
  if (placeName && type === LOCATION_EVENT_TYPE.LEAVE_PLACE) {
    return translate('Left {{location}}', { location: placeName });
  }
  return getLocationAddressLabel(location);
}
