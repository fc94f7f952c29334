/*
 * Serves the children's devices with their settings, and the parents' own devices. ofDevice is the
 * shared entrance for calls about one child's device: it authorizes, looks the device up and
 * answers not found by itself. Handlers change the family's objects and lists directly, so each
 * change shows in the next call. Where a body is merged into a stored device, its identity is
 * written last so that it survives.
 */
import type {
  DevicePayload,
  DeviceSettingsPayload,
  ParentDeviceBody,
} from '~/api/payloads/devices';
import type { Family } from '../family/makeFamily';
import { settleProfileDevices } from '../family/settleDevices';
import { serviceTime } from '../family/times';
import { bodyOf, json, noContent, type Call, type Handler } from '../http';
import { route, type Route } from '../routes';
import type { World } from '../world';
import { authorized, notFound } from './authorized';

/**
 * Sent for a device that has no entry in deviceSettings. Reading does not store it, so the map
 * holds only settings that were really saved.
 */
const DEFAULT_SETTINGS: DeviceSettingsPayload = {
  platform: {
    lock_android_settings: false,
    lock_brevanta_configuration: false,
    lock_incognito_browser: false,
  },
};

/** For calls about one device: some name it by its id, some by its uid. */
export function ofDevice(
  handler: (call: Call, world: World, device: DevicePayload) => Response,
): Handler {
  // Path parameters are text, so id 12 is compared as '12'; a uid is compared directly. The search
  // covers only the devices of the family in this world.
  return authorized((call, world) => {
    const name = call.params['deviceId'];
    const device = world.family.devices.find(({ id, uid }) => String(id) === name || uid === name);
    return device ? handler(call, world, device) : notFound('The device');
  });
}

/**
 * The result may be undefined, so callers have to check it before they use the device.
 */
function findParentDevice(call: Call, family: Family) {
  return family.parentDevices.find(({ id }) => String(id) === call.params['parentDeviceId']);
}

const DEVICE = 'v1/accounts/:accountId/devices/:deviceId';

export const deviceRoutes: readonly Route[] = [
  route(
    'GET v2/accounts/:accountUid/devices',
    authorized((_call, { family }) => json(family.devices)),
  ),
  route(
    `PUT ${DEVICE}`,
    ofDevice((call, _world, device) => {
      const { id, uid } = device;
      // The sources apply from left to right: a body with id 9 sent to device 7 changes its other
      // fields but leaves id and uid alone, and the paths that name the device go on working.
      return json(Object.assign(device, bodyOf<Partial<DevicePayload>>(call), { id, uid }));
    }),
  ),
  route(
    `DELETE ${DEVICE}`,
    ofDevice((_call, { family }, device) => {
      // Objects are compared by identity, so exactly this device leaves the list. Settling comes
      // after, so that it sees the family without the device.
      family.devices = family.devices.filter((other) => other !== device);
      settleProfileDevices(family);
      return noContent();
    }),
  ),
  route(
    `GET ${DEVICE}/settings`,
    ofDevice((_call, { family }, { id }) =>
      json(family.deviceSettings.get(id) ?? DEFAULT_SETTINGS),
    ),
  ),
  route(
    `PUT ${DEVICE}/settings`,
    ofDevice((call, { family }, { id }) => {
      const settings = bodyOf<DeviceSettingsPayload>(call);
      // The whole object is replaced, not merged, and the key is the numeric id even if the path
      // used the uid.
      family.deviceSettings.set(id, settings);
      return json(settings);
    }),
  ),
  route(
    `GET ${DEVICE}/users/1/options`,
    ofDevice(() => json([{ key: 'enabledCallsAndMessagesMonitoring', value: 'True' }])),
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
      // The counter goes up before it is used, so nextId holds the last number given out: from 40,
      // the new device gets 41.
      family.nextId += 1;
      const time = serviceTime(now());
      // The body is spread over the defaults, so only what the phone leaves out is filled in here.
      // One time is used for created, modified and lastseen, which therefore agree at the start.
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
      // The id is set again at the end, so that the body can't move the device to another number.
      return json(Object.assign(device, bodyOf<ParentDeviceBody>(call), { id: device.id }));
    }),
  ),
  route(
    'DELETE v1/accounts/:accountId/parent-devices/:parentDeviceId',
    authorized((call, { family }) => {
      const device = findParentDevice(call, family);
      // If nothing was found, comparing with undefined keeps every device, and the answer is not
      // found.
      family.parentDevices = family.parentDevices.filter((other) => other !== device);
      return device ? noContent() : notFound('The parent device');
    }),
  ),
  route(
    'POST v1/accounts/:accountId/parent-devices/:parentDeviceId/options',
    authorized(() => noContent()),
  ),
];
