import { isIos } from '~/platform/platformId';
import { getAccountCreated } from '~/state/account/accountSelectors';
import type { RootState } from '~/state/core/rootState';
import { readServiceTime } from '~/state/core/serviceTime';
import { getProfilesCount, hasAnyProfileWithDevice } from '~/state/profiles/profileSelectors';
import { getPersistentStorageItem } from '~/state/session/storage/persistedKeysSlice';

const ONBOARDING_MS = 3 * 24 * 60 * 60 * 1000;

/** Whether a new parent should see on the lock screen that no child is protected yet. */
export function isOnboardingLiveActivityWanted(state: RootState): boolean {
  const age = Date.now() - readServiceTime(getAccountCreated(state));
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
