import type { DeviceSettingsPayload, ParentDeviceBody } from '~/api/payloads/devices';
import type { Family } from '../family/makeFamily';
import { serviceTime } from '../family/times';
import { bodyOf, json, noContent, type Call } from '../http';
import { route, type Route } from '../routes';
import { authorized, notFound } from './authorized';

const DEFAULT_SETTINGS: DeviceSettingsPayload = {
  platform: {
    lock_android_settings: false,
    lock_brevanta_configuration: false,
    lock_incognito_browser: false,
  },
};

/** Some calls name a device by its id, some by its uid. */
function findDevice(call: Call, family: Family) {
  const name = call.params['deviceId'] ?? '';
  return family.devices.find(({ id, uid }) => String(id) === name || uid === name);
}

function findParentDevice(call: Call, family: Family) {
  return family.parentDevices.find(({ id }) => String(id) === call.params['parentDeviceId']);
}

export const deviceRoutes: readonly Route[] = [
  route(
    'GET v2/accounts/:accountUid/devices',
    authorized((_call, { family }) => json(family.devices)),
  ),
  route(
    'GET v1/accounts/:accountId/devices/:deviceId/settings',
    authorized((call, { family }) => {
      const device = findDevice(call, family);
      if (!device) return notFound('The device');
      return json(family.deviceSettings.get(device.id) ?? DEFAULT_SETTINGS);
    }),
  ),
  route(
    'PUT v1/accounts/:accountId/devices/:deviceId/settings',
    authorized((call, { family }) => {
      const device = findDevice(call, family);
      if (!device) return notFound('The device');
      family.deviceSettings.set(device.id, bodyOf<DeviceSettingsPayload>(call));
      return json(bodyOf<DeviceSettingsPayload>(call));
    }),
  ),
  route(
    'GET v1/accounts/:accountId/devices/:deviceId/users/1/options',
    authorized((call, { family }) =>
      findDevice(call, family)
        ? json([{ key: 'enabledCallsAndMessagesMonitoring', value: 'True' }])
        : notFound('The device'),
    ),
  ),
  route(
    'GET v1/accounts/:accountId/parent-devices',
    authorized((_call, { family }) => json(family.parentDevices)),
  ),
  route(
    'GET v1/accounts/:accountId/parent-devices/:parentDeviceId',
    authorized((call, { family }) => {
      const device = findParentDevice(call, family);
      return device ? json(device) : notFound('The parent device');
    }),
  ),
  route(
    'POST v1/accounts/:accountId/parent-devices',
    authorized((call, { family, now }) => {
      family.nextId += 1;
      const time = serviceTime(now());
      const device = {
        id: family.nextId,
        account: family.account.id,
        name: '',
        platform: 2,
        version: '',
        timezone: '',
        enabled: true,
        created: time,
        modified: time,
        push_token: null,
        registration_id: null,
        visits: 1,
        lastip: '127.0.0.1',
        lastseen: time,
        ...bodyOf<ParentDeviceBody>(call),
      };
      family.parentDevices.push(device);
      return json(device, 201);
    }),
  ),
  route(
    'PUT v1/accounts/:accountId/parent-devices/:parentDeviceId',
    authorized((call, { family }) => {
      const device = findParentDevice(call, family);
      if (!device) return notFound('The parent device');
      return json(Object.assign(device, bodyOf<ParentDeviceBody>(call), { id: device.id }));
    }),
  ),
  route(
    'DELETE v1/accounts/:accountId/parent-devices/:parentDeviceId',
    authorized((call, { family }) => {
      const device = findParentDevice(call, family);
      family.parentDevices = family.parentDevices.filter((other) => other !== device);
      return device ? noContent() : notFound('The parent device');
    }),
  ),
  route(
    'POST v1/accounts/:accountId/parent-devices/:parentDeviceId/options',
    authorized(() => noContent()),
  ),
];
