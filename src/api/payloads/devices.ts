/** 0 Windows, 1 Mac, 2 Android, 4 iOS, 5 Chromebook. */
export type PlatformCode = number;

export interface DevicePayload {
  id: number;
  uid: string;
  name: string;
  platform: PlatformCode;
  type: string;
  users: DeviceUserPayload[];
  default_profile_id: number | null;
  hide_trayicon: number;
  lastseen: string;
  created: string | null;
  version: string;
  is_delegated: boolean;
  alerts?: DeviceAlertsPayload | null;
  mdm?: DeviceMdmPayload | null;
  location_latitude: number | null;
  location_longitude: number | null;
  location_time: string | null;
  location_type: number | null;
  /** JSON text of an `AddressPayload`. */
  location_address: string | null;
}

interface DeviceAlertsPayload {
  unauthorized_remove: boolean;
  keyboard_monitoring_off: boolean;
}

interface DeviceMdmPayload {
  status: { is_supervised: boolean; is_mdm_removable: boolean };
}

export interface DeviceUserPayload {
  id: number;
  uid: string;
  name: string;
  profile_id: number | null;
  is_online: boolean | null;
  lastseen: string | null;
  status?: DeviceUserStatusPayload;
}

export interface DeviceUserStatusPayload {
  disable_protection?: { status: boolean };
  vpn_disable?: { status: boolean };
  /** An event code: 703 on a network that switches protection off, 704 after leaving it. */
  safe_network?: { status: number | null };
}

export interface DeviceSettingsPayload {
  platform: {
    lock_android_settings: boolean;
    lock_brevanta_configuration: boolean;
    lock_incognito_browser: boolean;
  };
}

/** Unlike other options, these have keys in camelCase, and "True" and "False" for values. */
export interface DeviceOptionPayload {
  key: string;
  value: string;
}

export interface DeviceUserProfileBody {
  user_uid: string;
  /** The device's uid. */
  mid: string;
}

/** A profile of null leaves the user of the device without protection. */
export interface DeviceUserBody {
  profile_id: number | null;
  user_uid: string;
}

export interface DeviceCommandBody {
  name: 'update_location' | 'disable_panic_mode';
}

/** A phone on which a parent uses this app. */
export interface ParentDevicePayload {
  id: number;
  account: number;
  name: string;
  platform: PlatformCode;
  version: string;
  timezone: string;
  enabled: boolean;
  created: string;
  modified: string;
  push_platform?: string | null;
  push_token: string | null;
  registration_id: string | null;
  is_standalone?: boolean;
  visits: number;
  lastip: string;
  lastseen: string;
}

export type ParentDeviceBody = Partial<ParentDevicePayload>;

export interface ParentDeviceOptionsBody {
  'permission-push'?: boolean;
  'lockscreen-enabled'?: boolean;
}
