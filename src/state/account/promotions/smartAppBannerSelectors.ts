import { daysBetween } from '~/config/dates/days';
import { serviceNow } from '~/config/dates/serviceClock';
import { isBrowser } from '~/platform/platformId';
import { isMobileOS } from '~/platform/userAgent';
import type { RootState } from '~/state/core/rootState';
import { getPersistentStorageItem } from '~/state/session/storage/persistedKeysSlice';

/** A parent who used the app this recently knows of it. */
const DAYS_WITHOUT_APP = 30;

/** Whole days since a parent used the app on a phone; infinite when none ever did. */
export function getMinDaysSinceParentDeviceLastSeen({ parentDevices, records }: RootState): number {
  const days = parentDevices.result.flatMap((id) => {
    const device = records.parentDevices[id];
    return device ? [daysBetween(device.lastseen, serviceNow())] : [];
  });
  return Math.min(...days);
}

export function isSmartAppBannerVisible(state: RootState): boolean {
  return (
    isBrowser() &&
    isMobileOS() &&
    getPersistentStorageItem(state, 'userClosedSmartAppBanner') !== 'true' &&
    state.parentDevices.lastUpdated !== undefined &&
    getMinDaysSinceParentDeviceLastSeen(state) >= DAYS_WITHOUT_APP
  );
}
