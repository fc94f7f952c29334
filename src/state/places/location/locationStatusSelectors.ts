/*
 * Defines the possible location statuses and derives from the location records a state for the
 * whole family, an address label and the map markers. The type of a location decides whether it
 * counts as disabled on the device. The tracking rules are not looked at here, so whatever depends
 * on them is worked out by the selectors for a single child, which build on these constants and
 * functions.
 */
import { type DevicePlatform, PLATFORM_ANDROID, PLATFORM_IOS } from '~/config/codes/devices';
import { translate } from '~/config/translate';
import type { RootState } from '~/state/core/rootState';
import { createSelector } from '~/state/core/selectorTools';
import { getProfilesWithMobileDevices } from '~/state/devices/familyDeviceSelectors';
import type { ModalName } from '~/state/navigation/modalNames';
import { profileToMarker } from '~/state/places/map/mapMarkers';
import { getProfiles } from '~/state/profiles/profileSelectors';
import {
  formatLocationAddress,
  hasValidCoordinates,
  isLocationAvailable,
  LOCATION_EVENT_TYPE,
  type LocationRecord,
} from './locationRecord';

const { LOCATION_SERVICES_DISABLED, PERMISSIONS_REVOKED } = LOCATION_EVENT_TYPE;

/** What is known of where a child is, or why nothing is. */
export const LOCATION_STATUS = {
  LOCATION_TRACKING_OFF: 'LOCATION_TRACKING_OFF',
  LOCATION_SERVICES_DISABLED: 'LOCATION_SERVICES_DISABLED',
  LAST_LOCATION_ADDRESS_VALID: 'LAST_LOCATION_ADDRESS_VALID',
  LAST_LOCATION_ADDRESS_UNAVAILABLE: 'LAST_LOCATION_ADDRESS_UNAVAILABLE',
  PERMISSIONS_REVOKED: 'PERMISSIONS_REVOKED',
  UNKNOWN_STATUS: 'UNKNOWN_STATUS',
} as const;
/**
 * Taken from the values of the object above, so a status added there belongs to this type at once.
 */
export type LocationStatus = (typeof LOCATION_STATUS)[keyof typeof LOCATION_STATUS];

/** The map warns of these once the rules of all children are known. */
export const LOCATION_WARNING_STATUSES: readonly LocationStatus[] = [
  LOCATION_STATUS.LOCATION_TRACKING_OFF,
  LOCATION_STATUS.LOCATION_SERVICES_DISABLED,
  LOCATION_STATUS.PERMISSIONS_REVOKED,
  LOCATION_STATUS.UNKNOWN_STATUS,
];

/** The steps that bring a child's location back, by platform. */
export const LOCATION_INSTRUCTIONS_MODALS: Readonly<
  Partial<Record<DevicePlatform, Readonly<Partial<Record<LocationStatus, ModalName>>>>>
> = {
  [PLATFORM_ANDROID]: {
    PERMISSIONS_REVOKED: 'MissingPermissionsInstructionsAndroidModal',
    LOCATION_SERVICES_DISABLED: 'LocationServicesDisabledInstructionsAndroidModal',
  },
  [PLATFORM_IOS]: {
    PERMISSIONS_REVOKED: 'MissingPermissionsInstructionsIosModal',
    LOCATION_SERVICES_DISABLED: 'LocationServicesDisabledInstructionsIosModal',
  },
};

/**
 * Judges by the type alone: an address still in the record makes no difference, and neither does
 * tracking that a parent has turned off.
 */
export function isLocationDisabledOnDevice(location: Pick<LocationRecord, 'type'>): boolean {
  return !isLocationAvailable(location);
}

type FamilyLocationState = 'enabled' | 'partial' | 'disabled';

/** On how many of the children's devices a location can be had. */
export function getFamilyLocationState(state: RootState): FamilyLocationState {
  // Counts children rather than devices, since each profile carries one location.
  const profiles = getProfiles(state);
  const disabled = profiles.filter(({ location }) => isLocationDisabledOnDevice(location)).length;
  // This has to come before the comparison below. Without children both counts are 0, and an empty
  // family would otherwise be called disabled.
  if (disabled === 0) return 'enabled';
  // Of two children, one disabled gives 1 of 2 and so 'partial', and both give 2 of 2 and so
  // 'disabled'.
  return disabled === profiles.length ? 'disabled' : 'partial';
}

export function getLocationAddressLabel(
  location: Pick<LocationRecord, 'type' | 'addressLines' | 'locality'>,
): string {
  // The two reasons come before the address because a record can hold both. Formatting it first
  // would show an old address and hide that the device has stopped telling where it is.
  if (location.type === LOCATION_SERVICES_DISABLED) return translate('Location Services are OFF');
  if (location.type === PERMISSIONS_REVOKED) return translate('Location permissions needed');
  return formatLocationAddress(location);
}

/** The children on the family's map, by name. */
export const getProfileMarkers = createSelector([getProfilesWithMobileDevices], (profiles) =>
  profiles.filter(({ location }) => hasValidCoordinates(location)).map(profileToMarker),
);
