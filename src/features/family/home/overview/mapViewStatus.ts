import { isParentsHomeMapShown } from '~/state/account/options/sharedOptionsSlice';
import type { RootState } from '~/state/core/rootState';
import { hasProfilesWithMobileDevices } from '~/state/devices/familyDeviceSelectors';
import { getFamilyLocationState } from '~/state/places/location/locationStatusSelectors';
import { hasProfilesWithLocationAddress } from '~/state/profiles/profileSelectors';

/** Why the family's map shows nothing, or not everybody. */
export type MapViewStatus =
  | 'opt_out_map_view'
  | 'no_device_with_location_feature'
  | 'no_device_with_permissions'
  | 'some_devices_with_missing_permissions'
  | null;

export type MapTab = 'map-view' | 'list-view';

export function getMapViewStatus(state: RootState): MapViewStatus {
  if (!isParentsHomeMapShown(state)) return 'opt_out_map_view';
  if (!hasProfilesWithMobileDevices(state)) return 'no_device_with_location_feature';
  const locationState = getFamilyLocationState(state);
  if (locationState === 'disabled' || !hasProfilesWithLocationAddress(state)) {
    return 'no_device_with_permissions';
  }
  return locationState === 'partial' ? 'some_devices_with_missing_permissions' : null;
}

/** The map comes first where it has something to show. Only phones can draw it. */
export function getInitialMapTab(status: MapViewStatus, hasNativeMaps: boolean): MapTab {
  const hasPositions = status === null || status === 'some_devices_with_missing_permissions';
  return hasPositions && hasNativeMaps ? 'map-view' : 'list-view';
}
