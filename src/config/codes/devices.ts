/** Platforms of a child's device. */
export const PLATFORM_WINDOWS = 'PLATFORM_WINDOWS';
export const PLATFORM_MAC = 'PLATFORM_MAC';
export const PLATFORM_ANDROID = 'PLATFORM_ANDROID';
export const PLATFORM_IOS = 'PLATFORM_IOS';
export const PLATFORM_CHROME = 'PLATFORM_CHROME';
export const PLATFORM_UNKNOWN = 'PLATFORM_UNKNOWN';
export type DevicePlatform =
  | typeof PLATFORM_WINDOWS
  | typeof PLATFORM_MAC
  | typeof PLATFORM_ANDROID
  | typeof PLATFORM_IOS
  | typeof PLATFORM_CHROME
  | typeof PLATFORM_UNKNOWN;

/** The platform that the parent picks when protecting a device. */
export const DEVICE_SETUP_PLATFORM = {
  None: 'none',
  Android: 'android',
  Ios: 'ios',
  Windows: 'windows',
  Mac: 'mac',
  Kindle: 'kindle',
  Chromebook: 'chromebook',
} as const;
export type DeviceSetupPlatform =
  (typeof DEVICE_SETUP_PLATFORM)[keyof typeof DEVICE_SETUP_PLATFORM];

export const DEVICE_TYPE_NONE = 'DEVICE_TYPE_NONE';
export const DEVICE_TYPE_ANDROID = 'DEVICE_TYPE_ANDROID';
export const DEVICE_TYPE_IOS = 'DEVICE_TYPE_IOS';
export const DEVICE_TYPE_LAPTOP = 'DEVICE_TYPE_LAPTOP';
export const DEVICE_TYPE_KINDLE = 'DEVICE_TYPE_KINDLE';

/** Three days unseen: offline. Thirty: inactive. */
export const DEVICE_OFFLINE_AFTER_MINUTES = 4320;
export const DEVICE_INACTIVE_AFTER_MINUTES = 43_200;

/** How long a device is given to answer before its location may be asked for again. */
export const LOCATION_UPDATE_REQUEST_INTERVAL_MS = 8000;

export const DEFAULT_PLACE_RADIUS_METERS = 100;
/** The ids of what is not saved yet. */
export const NEW_PLACE_UID = '';
export const NEW_PROFILE_ID = 0;

/** A missing birth date, as it shows and as the API sends it. */
export const NO_BIRTHDAY = {
  noBirthDayUI: '-',
  noBirthDayServerResponse: '1970-01-01',
} as const;

const PLATFORM_NAMES: Readonly<Partial<Record<DevicePlatform, string>>> = {
  [PLATFORM_IOS]: 'iOS',
  [PLATFORM_ANDROID]: 'Android',
  [PLATFORM_WINDOWS]: 'Windows',
  [PLATFORM_MAC]: 'Mac',
  [PLATFORM_CHROME]: 'Chromebook',
};

/** A device's platform as parents know it; an unknown one has no name. */
export function getPlatformDisplayName(device: {
  readonly platform: DevicePlatform;
}): string | undefined {
  return PLATFORM_NAMES[device.platform];
}
