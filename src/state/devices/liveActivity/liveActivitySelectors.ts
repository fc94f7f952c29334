import { serviceNow } from '~/config/dates/serviceClock';
import { isIos } from '~/platform/platformId';
import { getAccountCreated } from '~/state/account/accountSelectors';
import type { RootState } from '~/state/core/rootState';
import { readServiceTime } from '~/state/core/serviceTime';
import {
  getProfiles,
  getProfilesCount,
  hasAnyProfileWithDevice,
} from '~/state/profiles/profileSelectors';
import { getPersistentStorageItem } from '~/state/session/storage/persistedKeysSlice';

const HOUR_MS = 60 * 60 * 1000;
const ONBOARDING_MS = 3 * 24 * HOUR_MS;
const UPDATE_INTERVAL_MS = 6 * HOUR_MS;
const NO_PROFILE = -1;

/** Whether a new parent should see on the lock screen that no child is protected yet. */
export function isOnboardingLiveActivityWanted(state: RootState): boolean {
  const age = serviceNow() - readServiceTime(getAccountCreated(state));
  return (
    isIos() && age < ONBOARDING_MS && getProfilesCount(state) > 0 && !hasAnyProfileWithDevice(state)
  );
}

/** In milliseconds; null before the first update. */
export function getOnboardingLiveActivityLastUpdateAt(state: RootState): number | null {
  const stored = getPersistentStorageItem(state, 'onboardingLiveActivityLastSuccessfulUpdateAt');
  const time = Number(stored);
  return Number.isFinite(time) && time > 0 ? time : null;
}

export function isUpdatedWithinSixHours(lastUpdateAt: number | null): boolean {
  return lastUpdateAt !== null && serviceNow() - lastUpdateAt <= UPDATE_INTERVAL_MS;
}

/** The live activity is about one child: the last by name. */
export function getLiveActivityProfileId(state: RootState): number {
  return getProfiles(state).at(-1)?.id ?? NO_PROFILE;
}
