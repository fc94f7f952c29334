import type {
  DeviceOptionPayload,
  DevicePayload,
  DeviceSettingsPayload,
} from '~/api/payloads/devices';
import {
  createLosslessRecord,
  type LosslessRecord,
} from '~/state/core/records/createLosslessRecord';
import { createRecord } from '~/state/core/records/createRecord';

export interface DeviceAlertsRecord {
  readonly unauthorizedRemove: boolean;
  readonly keyboardMonitoringOff: boolean;
}

export interface DeviceOptionsRecord {
  readonly enabledCallsAndMessagesMonitoring: boolean;
}

export interface DeviceMdmStatusRecord {
  readonly isSupervised: boolean;
  readonly isMdmRemovable: boolean;
}

export interface DeviceMdmRecord {
  readonly status: DeviceMdmStatusRecord;
}

export interface DeviceSettingsPlatformRecord extends LosslessRecord<
  DeviceSettingsPayload['platform']
> {
  readonly lockAndroidSettings: boolean;
  readonly lockBrevantaConfiguration: boolean;
  readonly lockIncognitoBrowser: boolean;
}

export interface DeviceSettingsRecord extends LosslessRecord<DeviceSettingsPayload> {
  readonly platform: DeviceSettingsPlatformRecord;
}

export const DeviceAlertsRecord = createRecord<
  DeviceAlertsRecord,
  NonNullable<DevicePayload['alerts']>
>({
  defaultFields: { unauthorizedRemove: false, keyboardMonitoringOff: false },
});

const DeviceMdmStatusRecord = createRecord<DeviceMdmStatusRecord>({
  defaultFields: { isSupervised: false, isMdmRemovable: false },
});

export const DeviceMdmRecord = createRecord<DeviceMdmRecord, NonNullable<DevicePayload['mdm']>>({
  defaultFields: { status: DeviceMdmStatusRecord.create() },
  recordDependencies: [{ field: 'status', dependencyRecordOperations: DeviceMdmStatusRecord }],
});

const DeviceSettingsPlatformRecord = createLosslessRecord<
  DeviceSettingsPlatformRecord,
  DeviceSettingsPayload['platform']
>({
  defaultFields: {
    lockAndroidSettings: false,
    lockBrevantaConfiguration: false,
    lockIncognitoBrowser: false,
  },
  read: (payload) => ({
    lockAndroidSettings: payload.lock_android_settings,
    lockBrevantaConfiguration: payload.lock_brevanta_configuration,
    lockIncognitoBrowser: payload.lock_incognito_browser,
  }),
  write: (record) => ({
    lock_android_settings: record.lockAndroidSettings,
    lock_brevanta_configuration: record.lockBrevantaConfiguration,
    lock_incognito_browser: record.lockIncognitoBrowser,
  }),
});

export const DeviceSettingsRecord = createLosslessRecord<
  DeviceSettingsRecord,
  DeviceSettingsPayload
>({
  defaultFields: { platform: DeviceSettingsPlatformRecord.create() },
  mayLack: ['platform'],
  read: ({ platform }) => ({ platform: DeviceSettingsPlatformRecord.fromPayload(platform) }),
  write: ({ platform }) => ({ platform: DeviceSettingsPlatformRecord.serialize(platform) }),
});

const { create: createOptions } = createRecord<DeviceOptionsRecord>({
  defaultFields: { enabledCallsAndMessagesMonitoring: false },
});

const OPTION_VALUES = new Map<unknown, unknown>([
  ['true', true],
  ['True', true],
  ['false', false],
  ['False', false],
]);

export const DeviceOptionsRecord = {
  create: createOptions,
  fromPayload: (
    options: readonly DeviceOptionPayload[] | object | undefined,
  ): DeviceOptionsRecord =>
    createOptions(
      Object.fromEntries(
        (Array.isArray(options) ? options : []).map(({ key, value }) => [
          key,
          OPTION_VALUES.has(value) ? OPTION_VALUES.get(value) : value,
        ]),
      ),
    ),
};
