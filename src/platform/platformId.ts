/*
 * Tells which platform the app runs on, from the id that the shell gives. The yes-or-no checks go
 * through getPlatform, so a test shell counts as a browser in all of them.
 */
import { getShell } from './shell';

export const PLATFORM_ID = { browser: 'browser', ios: 'ios', android: 'android' } as const;
type PlatformId = (typeof PLATFORM_ID)[keyof typeof PLATFORM_ID];

/** Shells under automated test call themselves so; the app treats them as a browser. */
const TEST_PLATFORM = 'test-platform';

export function getPlatform(): PlatformId {
  const { platformId } = getShell();
  // The cast checks nothing: an id outside the three passes through unchanged and makes every
  // check below false.
  return platformId === TEST_PLATFORM ? PLATFORM_ID.browser : (platformId as PlatformId);
}

export function isBrowser(): boolean {
  return getPlatform() === PLATFORM_ID.browser;
}

export function isIos(): boolean {
  return getPlatform() === PLATFORM_ID.ios;
}

export function isAndroid(): boolean {
  return getPlatform() === PLATFORM_ID.android;
}

export function isMobileApp(): boolean {
  return isAndroid() || isIos();
}
