import { CACHE_TTL_3S } from '~/api/cache';
import { api } from '~/api/client';
import type { DevicePayload } from '~/api/payloads/devices';
import type { AppThunk, RootState } from '~/state/core/rootState';
import type { DeviceRecord, JoinedDevicePayload } from './deviceRecord';
import { getDeviceById } from './deviceSelectors';
import { DeviceSettingsRecord } from './deviceSettingsRecord';
import { getPlatformFromCode, isMobilePlatform } from './platforms';

type Details = Pick<JoinedDevicePayload, 'settings' | 'options'>;

function toKnownDetails(device: DeviceRecord | undefined): Details {
  if (!device?.settings.received) return {};
  const options = Object.entries(device.options).map(([key, value]) => ({ key, value }));
  return { settings: DeviceSettingsRecord.serialize(device.settings), options };
}

export function joinKnownDetails(state: RootState, device: DevicePayload): JoinedDevicePayload {
  return { ...device, ...toKnownDetails(getDeviceById(state, device.id)) };
}

/**
 * Adds what the service tells of a device only when asked for it. Where it can't, the device keeps
 * what is known of it: the others, and what else is new of this one, must not wait for that.
 */
export function joinDeviceDetails(device: DevicePayload): AppThunk<Promise<JoinedDevicePayload>> {
  return async (_dispatch, getState) => {
    const params = { deviceId: device.uid };
    const hasOptions = isMobilePlatform(getPlatformFromCode(device.platform));
    const [settings, options] = await Promise.allSettled([
      api.deviceSettings.withCache(CACHE_TTL_3S).get(params),
      hasOptions ? api.deviceOptions.withCache(CACHE_TTL_3S).get(params) : [],
    ]);
    const known = toKnownDetails(getDeviceById(getState(), device.id));
    return {
      ...device,
      settings: settings.status === 'fulfilled' ? settings.value : known.settings,
      options: options.status === 'fulfilled' ? options.value : known.options,
    };
  };
}
