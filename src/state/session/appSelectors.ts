import { api } from '~/api/client';
import { isHostEmbedded } from '~/config/build';
import { findClockJump, serviceNow } from '~/config/dates/serviceClock';
import { LOCK_SCREEN_INACTIVITY_SECONDS } from '~/config/screens/timings';
import { isBrowser } from '~/platform/platformId';
import type { RootState } from '~/state/core/rootState';
import { getPersistentStorageItem } from './storage/persistedKeysSlice';

function appField<Field extends keyof RootState['app']>(field: Field) {
  return (state: RootState): RootState['app'][Field] => state.app[field];
}

export const isAppReloading = appField('isReloading');
export const isLoadingInitialData = appField('isLoadingInitialData');
export const isContentHidden = appField('isContentHidden');
export const isRootLoaded = appField('loadedRoot');
export const isOpenedFromBackground = appField('openedFromBackground');
export const isKeyboardVisibleAtPlaces = appField('isKeyboardVisibleAtPlaces');
export const isLoggingOut = appField('isLoggingOut');
export const getAccessType = appField('accessType');
export const hasSsoStatusFailed = appField('ssoStatusFailed');
export const isRedirectingToSSOLogin = appField('isRedirectingToSSOLogin');
export const getAppLocale = appField('locale');

/** Whether the app holds what it needs to ask the service in the parent's name. */
export function hasAuthTokens(state: RootState): boolean {
  if (isHostEmbedded() || api.isCookieAuthPlatform()) return api.hasAccessToken();
  return Boolean(
    getPersistentStorageItem(state, 'accessToken') &&
    getPersistentStorageItem(state, 'refreshToken'),
  );
}

export function isParentAppStandaloneConfirmed(state: RootState): boolean {
  return getPersistentStorageItem(state, 'parentAppStandaloneConfirmed') === 'true';
}

export type LockStateValue = 'disabled' | 'unlocked' | 'locked';

interface LockState {
  readonly state: LockStateValue;
  /** When it was stored, in milliseconds since 1970. */
  readonly timestamp: number;
}

function isLockState(value: unknown): value is LockState {
  const { state, timestamp } = { ...(value as Partial<LockState> | null) };
  return (
    (state === 'disabled' || state === 'unlocked' || state === 'locked') &&
    typeof timestamp === 'number'
  );
}

/** A record that can't be read counts as locked: signing in again writes a good one. */
export function getLockState(state: RootState): LockState {
  const text = getPersistentStorageItem(state, 'lockState');
  if (!text) return { state: 'disabled', timestamp: serviceNow() };
  try {
    const stored: unknown = JSON.parse(text);
    if (isLockState(stored)) return stored;
  } catch {
    // falls through to the locked state
  }
  return { state: 'locked', timestamp: 0 };
}

export function getLockStateValue(state: RootState): LockStateValue {
  return getLockState(state).state;
}

export function isAppLockEnabled(state: RootState): boolean {
  return !isBrowser() && getLockStateValue(state) !== 'disabled';
}

export function isAppLocked(state: RootState): boolean {
  return isAppLockEnabled(state) && getLockStateValue(state) === 'locked';
}

/** A clock that was set back says nothing about the time away, so the parent is asked again. */
function isLockTimedOut(state: RootState): boolean {
  const seconds = Math.trunc((serviceNow() - getLockState(state).timestamp) / 1000);
  return seconds > LOCK_SCREEN_INACTIVITY_SECONDS || seconds < 0 || findClockJump() < 0;
}

export function shouldLockApp(state: RootState): boolean {
  return isAppLockEnabled(state) && (isLockTimedOut(state) || isAppLocked(state));
}
