import type { DevicePlatform } from '~/config/codes/devices';
import type { LocationRecord } from '~/state/places/locationRecord';

export interface DeviceAlertsRecord {
  readonly unauthorizedRemove: boolean;
  readonly keyboardMonitoringOff: boolean;
}

export interface DeviceOptionsRecord {
  readonly enabledCallsAndMessagesMonitoring: boolean;
}

export interface DeviceMdmRecord {
  readonly status: { readonly isSupervised: boolean; readonly isMdmRemovable: boolean };
}

export interface DeviceSettingsRecord {
  readonly platform: {
    readonly lockAndroidSettings: boolean;
    readonly lockBrevantaConfiguration: boolean;
    readonly lockIncognitoBrowser: boolean;
  };
}

export interface DeviceUserStatus {
  readonly disableProtection?: { readonly status: boolean };
  readonly vpnDisable?: { readonly status: boolean };
  readonly safeNetwork?: { readonly status: number | null };
}

export interface DeviceUserRecord {
  readonly id: number;
  readonly uid: string;
  readonly name: string;
  readonly status: DeviceUserStatus | null;
  readonly profileId: number;
  readonly isOnline: boolean | null;
  readonly lastseen: string | null;
}

export interface DeviceRecord {
  readonly id: number;
  readonly uid: string;
  readonly name: string;
  readonly platform: DevicePlatform;
  readonly location: LocationRecord;
  readonly type: string;
  readonly users: readonly DeviceUserRecord[];
  readonly defaultProfileId: number | null;
  readonly settings: DeviceSettingsRecord;
  readonly hideTrayicon: number;
  readonly lastseen: string;
  readonly created: string;
  readonly alerts: DeviceAlertsRecord;
  readonly version: string;
  readonly options: DeviceOptionsRecord;
  readonly isDelegated: boolean;
  readonly mdm: DeviceMdmRecord;
}
