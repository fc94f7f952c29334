import { isBrowser } from '~/platform/platformId';
import { isFamilyLocatorVisited } from '~/state/account/accountSelectors';
import type { RootState } from '~/state/core/rootState';
import { createSelector } from '~/state/core/selectorTools';
import { getProfiles, hasProfilesWithLocationAddress } from '~/state/profiles/profileSelectors';
import { getOwnDevices } from './deviceSelectors';
import { isMobilePlatform } from './platforms';

/** The children who have a phone or tablet of the family, and so can be found. */
export const getProfilesWithMobileDevices = createSelector(
  [getProfiles, getOwnDevices],
  (profiles, devices) => {
    const mobile = devices.filter(({ platform }) => isMobilePlatform(platform));
    return profiles.filter(({ deviceIds }) => mobile.some(({ id }) => deviceIds.includes(id)));
  },
);

export function hasProfilesWithMobileDevices(state: RootState): boolean {
  return getProfilesWithMobileDevices(state).length > 0;
}

/** Whether there is anything to show on a map of the family. */
export function hasMappableProfiles(state: RootState): boolean {
  return hasProfilesWithLocationAddress(state) && hasProfilesWithMobileDevices(state);
}

/** Points out the family locator in the apps until a parent has been there. */
export function shouldShowFamilyLocatorAccent(state: RootState): boolean {
  return !isBrowser() && hasProfilesWithMobileDevices(state) && !isFamilyLocatorVisited(state);
}
