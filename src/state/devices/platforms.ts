/*
 * Translates between the service's platform codes and the app's platforms by searching one table
 * in both directions, and sorts platforms into mobile and desktop.
 */
import {
  type DevicePlatform,
  getPlatformDisplayName,
  PLATFORM_ANDROID,
  PLATFORM_CHROME,
  PLATFORM_IOS,
  PLATFORM_MAC,
  PLATFORM_UNKNOWN,
  PLATFORM_WINDOWS,
} from '~/config/codes/devices';
import { translate } from '~/config/translate';

/** The service's codes, in rising order. */
export const PLATFORM_CODES = [
  ['0', PLATFORM_WINDOWS],
  ['1', PLATFORM_MAC],
  ['2', PLATFORM_ANDROID],
  ['4', PLATFORM_IOS],
  ['5', PLATFORM_CHROME],
] as const;

/**
 * Codes are compared as text, so 4 and '4' both give PLATFORM_IOS. Null turns into 'null', which
 * matches no entry and gives PLATFORM_UNKNOWN, as the unlisted code 3 does.
 */
export function getPlatformFromCode(code: number | string | null | undefined): DevicePlatform {
  return PLATFORM_CODES.find(([known]) => known === String(code))?.[1] ?? PLATFORM_UNKNOWN;
}

/** The code as text; an unknown platform has none. */
export function getPlatformCode(platform: DevicePlatform | null | undefined): string | undefined {
  return PLATFORM_CODES.find(([, known]) => known === platform)?.[0];
}

export function getPlatformName(platform: DevicePlatform): string | undefined {
  return platform === PLATFORM_UNKNOWN ? translate('device') : getPlatformDisplayName({ platform });
}

/**
 * The element type is unknown so that includes accepts null and undefined. PLATFORM_UNKNOWN is in
 * neither list, so "not mobile" does not imply "desktop".
 */
const MOBILE_PLATFORMS: readonly unknown[] = [PLATFORM_ANDROID, PLATFORM_IOS];
const DESKTOP_PLATFORMS: readonly unknown[] = [PLATFORM_MAC, PLATFORM_WINDOWS, PLATFORM_CHROME];

export function isMobilePlatform(platform: DevicePlatform | null | undefined): boolean {
  return MOBILE_PLATFORMS.includes(platform);
}

export function isDesktopPlatform(platform: DevicePlatform | null | undefined): boolean {
  return DESKTOP_PLATFORMS.includes(platform);
}
