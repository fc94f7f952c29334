import { answers, type EndpointFactory, takes } from '~/api/endpoint';
import type {
  DeviceCommandBody,
  DeviceOptionPayload,
  DevicePayload,
  DeviceSettingsPayload,
  DeviceUserBody,
  DeviceUserProfileBody,
  ParentDeviceBody,
  ParentDeviceOptionsBody,
  ParentDevicePayload,
} from '~/api/payloads/devices';

/** The children's devices and the parents' phones. */
export function createDeviceEndpoints(endpoint: EndpointFactory) {
  return {
    devices: endpoint(
      'devices',
      'v2/accounts/{accountUid}/devices?include_lastseen_info=true&include_delegated_devices=true&include_mdm_status=true',
      { get: answers<DevicePayload[]>() },
    ),
    device: endpoint(
      'device',
      'v1/accounts/{accountId}/devices/{deviceId}?include_lastseen_info=true',
      { put: takes<object>(), delete: answers<null>() },
    ),
    deviceSettings: endpoint(
      'deviceSettings',
      'v1/accounts/{accountId}/devices/{deviceId}/settings',
      { get: answers<DeviceSettingsPayload>(), put: takes<object>() },
    ),
    deviceOptions: endpoint(
      'deviceOptions',
      'v1/accounts/{accountId}/devices/{deviceId}/users/1/options',
      { get: answers<DeviceOptionPayload[]>() },
    ),
    deviceRules: endpoint('deviceRules', 'v2/accounts/{accountUid}/devices/{deviceUId}/rules', {
      get: answers<unknown>(),
    }),
    deviceUser: endpoint('deviceUser', 'v1/accounts/{accountId}/devices/{deviceUId}/profiles', {
      post: takes<DeviceUserBody[]>(),
    }),
    deviceUserProfile: endpoint(
      'deviceUserProfile',
      'v1/accounts/{accountId}/profiles/{profileId}/devices?include_lastseen_info=true',
      { post: takes<DeviceUserProfileBody>(), get: answers<DevicePayload[]>() },
    ),
    deviceUserStatus: endpoint(
      'deviceUserStatus',
      'v1/accounts/{accountId}/devices/{deviceUId}/users/{userUId}/status',
      { post: takes<object>() },
    ),
    deviceUserEvents: endpoint(
      'deviceUserEvents',
      'v2/accounts/{accountUid}/devices/{deviceUId}/users/{userUId}/events',
      { post: takes<object>() },
    ),
    pushNotification: endpoint(
      'pushNotification',
      'v1/accounts/{accountId}/devices/{deviceUId}/notifications',
      { post: takes<DeviceCommandBody>() },
    ),
    parentDevices: endpoint(
      'parentDevices',
      'v1/accounts/{accountId}/parent-devices/{parentDeviceId?}',
      {
        get: answers<ParentDevicePayload[], ParentDevicePayload>(),
        post: takes<ParentDeviceBody, ParentDevicePayload>(),
        put: takes<ParentDeviceBody, ParentDevicePayload>(),
        delete: answers<null>(),
      },
    ),
    parentDevicesOptions: endpoint(
      'parentDevicesOptions',
      'v1/accounts/{accountId}/parent-devices/{parentDeviceId}/options',
      { post: takes<ParentDeviceOptionsBody>() },
    ),
  };
}
