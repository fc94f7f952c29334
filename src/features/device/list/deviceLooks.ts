/*
 * Maps a device's platform and protection status to the icon, color and words that the list shows.
 * The functions and tables are plain lookups without state.
 */
import {
  type DevicePlatform,
  PLATFORM_ANDROID,
  PLATFORM_IOS,
  PLATFORM_MAC,
} from '~/config/codes/devices';
import { translate } from '~/config/translate';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { DeviceProtectionStatus } from '~/state/devices/protectionSelectors';

/**
 * Partial on purpose of the lookup below: a platform without an entry gets the Windows icon, also
 * one added later.
 */
const PLATFORM_ICONS: Readonly<Partial<Record<DevicePlatform, IconType>>> = {
  [PLATFORM_ANDROID]: IconType.android,
  [PLATFORM_IOS]: IconType.apple,
  [PLATFORM_MAC]: IconType.apple,
};

export function getPlatformIcon(platform: DevicePlatform): IconType {
  return PLATFORM_ICONS[platform] ?? IconType.windows;
}

/**
 * The full Record makes a new status a compile error until it has a color, whereas getStatusWords
 * would accept it silently.
 */
export const STATUS_COLORS: Readonly<Record<DeviceProtectionStatus, IconColor>> = {
  [DeviceProtectionStatus.ProtectionEnabled]: IconColor.success,
  [DeviceProtectionStatus.ProtectionUnprotected]: IconColor.error,
  [DeviceProtectionStatus.ProtectionTampered]: IconColor.error,
  [DeviceProtectionStatus.ProtectionDisabled]: IconColor.neutral,
  [DeviceProtectionStatus.SafeNetwork]: IconColor.success,
};

export function getStatusWords(status: DeviceProtectionStatus): string {
  switch (status) {
    case DeviceProtectionStatus.ProtectionEnabled:
      return translate('Protection Enabled');
    case DeviceProtectionStatus.ProtectionUnprotected:
      return translate('Not protecting anyone');
    case DeviceProtectionStatus.ProtectionTampered:
      return translate('Device Tampered');
    case DeviceProtectionStatus.ProtectionDisabled:
      return translate('Protection Disabled');
    // SafeNetwork ends up here: it has a color but no words, so its status line in the list is
    // empty.
    default:
      return '';
  }
}
