/*
 * Serves the devices of the children and the phones of the parents, all held in one mutable family
 * object. Calls about a child's device go through ofDevice, which authorizes, finds the device and
 * hands it on; those about a parent's device look it up with findParentDevice. Bodies pass a check
 * before anything is stored, and the stored objects are then changed in place, so later calls see
 * the result. Rules are not stored on the device: they are worked out for the child who has it, at
 * the time of the call.
 */
import type {
  DeviceOptionPayload,
  DevicePayload,
  DeviceSettingsPayload,
  ParentDeviceBody,
  ParentDeviceOptionsBody,
  ParentDevicePayload,
} from '~/api/payloads/devices';
import {
  anything,
  checkedBody,
  filledText,
  flag,
  nullable,
  number,
  oneOf,
  partial,
  refuseField,
  shape,
  text,
} from '../../checks';
import { PLATFORM } from '../../family/apps';
import type { Family } from '../../family/makeFamily';
import { limitsOf, rulesOf } from '../../family/rules/rules';
import { settleProfileDevices } from '../../family/settleDevices';
import { takeId } from '../../family/takeId';
import { serviceTime } from '../../family/times';
import { json, noContent, type Call, type Handler } from '../../http';
import { route, type Route } from '../../routes';
import type { World } from '../../world';
import { authorized, notFound } from '../authorized';

/**
 * The answer for a device whose settings were never saved. It is shared between devices and only
 * read: saving puts a new object into the map instead of changing this one.
 */
const DEFAULT_SETTINGS: DeviceSettingsPayload = {
  platform: {
    lock_android_settings: false,
    lock_brevanta_configuration: false,
    lock_incognito_browser: false,
  },
};

/** A device goes back whole; only its name, its icon and who gets new users can be changed so. */
const isDevice = shape<DevicePayload>({
  id: number,
  uid: text,
  name: filledText,
  hide_trayicon: oneOf(0, 1),
  platform: anything,
  type: anything,
  users: anything,
  default_profile_id: nullable(number),
  lastseen: anything,
  created: anything,
  version: anything,
  is_delegated: anything,
  alerts: anything,
  mdm: anything,
  location_latitude: anything,
  location_longitude: anything,
  location_time: anything,
  location_type: anything,
  location_address: anything,
});

const isSettings = shape<DeviceSettingsPayload>({
  platform: shape<DeviceSettingsPayload['platform']>({
    lock_android_settings: flag,
    lock_brevanta_configuration: flag,
    lock_incognito_browser: flag,
  }),
});

/**
 * Fields may be left out: a new device then takes the defaults of the POST handler, and an
 * existing one keeps its present values.
 */
const isParentDevice = partial<ParentDevicePayload>({
  id: number,
  account: number,
  name: text,
  platform: oneOf(PLATFORM.android, PLATFORM.ios),
  version: text,
  timezone: text,
  enabled: flag,
  created: text,
  modified: text,
  push_platform: nullable(text),
  push_token: nullable(text),
  registration_id: nullable(text),
  is_standalone: flag,
  visits: number,
  lastip: text,
  lastseen: text,
});

const isParentDeviceOptions = partial<ParentDeviceOptionsBody>({
  'permission-push': flag,
  'lockscreen-enabled': flag,
});

/** For calls about one device: some name it by its id, some by its uid. */
export function ofDevice(
  handler: (call: Call, world: World, device: DevicePayload) => Response,
): Handler {
  // The path parameter is text, so the numeric id is turned into text before comparing: '12' finds
  // the device with id 12, and a uid is compared as it is. The handler runs only when a device was
  // found, so it needs no check of its own.
  return authorized((call, world) => {
    const name = call.params['deviceId'];
    const device = world.family.devices.find(({ id, uid }) => String(id) === name || uid === name);
    return device ? handler(call, world, device) : notFound('The device');
  });
}

/**
 * Gives undefined when no id matches, and each caller turns that into its own not-found answer.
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
      // The other fields have to pass the check too, but they are dropped here, so a client can
      // send back the whole device it was given without changing, say, its users.
      const { id, name, hide_trayicon, default_profile_id } = checkedBody<DevicePayload>(
        call,
        isDevice,
      );
      // The path decides which device is meant. This has to come before the assign, so that a body
      // with id 8 sent to device 7 is caught before its name is copied over.
      if (id !== device.id) refuseField('id', 'is another device');
      return json(Object.assign(device, { name, hide_trayicon, default_profile_id }));
    }),
  ),
  route(
    `DELETE ${DEVICE}`,
    ofDevice((_call, { family }, device) => {
      // The list is replaced by one without this object, and it has to be replaced first, because
      // settleProfileDevices works on the family as it then stands.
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
      const settings = checkedBody<DeviceSettingsPayload>(call, isSettings);
      // The settings are stored whole under the numeric id, also when the path named the device by
      // its uid, so both spellings read the same entry.
      family.deviceSettings.set(id, settings);
      return json(settings);
    }),
  ),
  route(
    `GET ${DEVICE}/users/1/options`,
    ofDevice((_call, { family, now }, device) => {
      // If several children list this device, the first one in the family's order decides.
      const profile = family.profiles.find(({ device_ids }) => device_ids.includes(device.id));
      // The tests run from left to right: rulesOf needs a profile, so the undefined check must
      // stay in front of it. A device that isn't Android, or that no child has, gets 'False'.
      const isMonitored =
        device.platform === PLATFORM.android &&
        profile !== undefined &&
        rulesOf(family, profile, now()).call_sms_monitoring.enabled;
      // The value travels as the text 'True' or 'False', not as a boolean.
      const body: DeviceOptionPayload[] = [
        { key: 'enabledCallsAndMessagesMonitoring', value: isMonitored ? 'True' : 'False' },
      ];
      return json(body);
    }),
  ),
  route(
    'GET v2/accounts/:accountUid/devices/:deviceId/rules',
    ofDevice((_call, { family, now }, device) => {
      const profile = family.profiles.find(({ device_ids }) => device_ids.includes(device.id));
      // Rules belong to a child, so a device that nobody uses has none to send.
      if (!profile) return notFound('A child with this device');
      const rules = rulesOf(family, profile, now());
      // When the child's limits differ by device, only time_restrictions is swapped for the limits
      // of this one. The spread makes a new object, so the one from rulesOf is not changed.
      return json(
        rules.time_restrictions.is_multi_devices
          ? { ...rules, time_restrictions: limitsOf(family, profile, device.id, now()) }
          : rules,
      );
    }),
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
      const time = serviceTime(now());
      // Defaults come first and the checked body last, so a field that was sent wins: a body with
      // only a name replaces the blank name and keeps visits at 1.
      const device = {
        id: takeId(family),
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
        ...checkedBody<ParentDeviceBody>(call, isParentDevice),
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
      // Object.assign works from left to right, so the closing id wins over one in the body:
      // device 4 stays 4 even if the body says 9.
      return json(
        Object.assign(device, checkedBody<ParentDeviceBody>(call, isParentDevice), {
          id: device.id,
        }),
      );
    }),
  ),
  route(
    'DELETE v1/accounts/:accountId/parent-devices/:parentDeviceId',
    authorized((call, { family }) => {
      const device = findParentDevice(call, family);
      // With no match, device is undefined and the filter keeps the whole list; the next line then
      // answers that it was not found.
      family.parentDevices = family.parentDevices.filter((other) => other !== device);
      return device ? noContent() : notFound('The parent device');
    }),
  ),
  route(
    'POST v1/accounts/:accountId/parent-devices/:parentDeviceId/options',
    authorized((call, { family }) => {
      // The options are checked but not stored, so the answer depends only on whether the parent
      // device exists.
      checkedBody(call, isParentDeviceOptions);
      return findParentDevice(call, family) ? noContent() : notFound('The parent device');
    }),
  ),
];
