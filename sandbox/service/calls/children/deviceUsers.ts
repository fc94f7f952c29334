/*
 * Assigns the users of a device to children and takes the status changes, events and commands sent
 * for them. The ofDevice and ofChild wrappers find the device or child first, checkedBody then
 * vets the body, and the handler changes the family's objects in place. Who a device belongs to is
 * held in the profile_id of its users, so both handlers that write that field call
 * settleProfileDevices afterwards, before they answer.
 */
import type {
  DeviceCommandBody,
  DeviceUserBody,
  DeviceUserProfileBody,
  DeviceUserStatusPayload,
} from '~/api/payloads/devices';
import {
  anything,
  checkedBody,
  filledText,
  flag,
  listOf,
  nullable,
  number,
  oneOf,
  optional,
  shape,
  tableOf,
} from '../../checks';
import { devicesOf, settleProfileDevices } from '../../family/settleDevices';
import { serviceTime } from '../../family/times';
import { json, noContent } from '../../http';
import { route, type Route } from '../../routes';
import { notFound } from '../authorized';
import { ofChild } from './child';
import { ofDevice } from './devices';

const isOn = optional(shape<{ status: boolean }>({ status: flag }));

const isStatus = shape<DeviceUserStatusPayload>({
  disable_protection: isOn,
  vpn_disable: isOn,
  safe_network: optional(shape<{ status: number | null }>({ status: nullable(number) })),
});

const isCommand = shape<DeviceCommandBody>({
  name: oneOf('update_location', 'disable_panic_mode'),
});

const DEVICE = 'v1/accounts/:accountId/devices/:deviceId';

export const deviceUserRoutes: readonly Route[] = [
  route(
    `POST ${DEVICE}/profiles`,
    ofDevice((call, { family }, device) => {
      // The allowed values are built for each call from the family as it is now. With children 3
      // and 4 the owners are null, 3 and 4, where null takes the user away from any child.
      const owners = oneOf(null, ...family.profiles.map(({ id }) => id));
      const users = oneOf(...device.users.map(({ uid }) => uid));
      const changes = checkedBody<DeviceUserBody[]>(
        call,
        listOf(shape<DeviceUserBody>({ profile_id: owners, user_uid: users })),
      );
      // The list has been checked by now, so each user_uid belongs to this device. If one user is
      // listed twice, the later entry wins.
      for (const { user_uid, profile_id } of changes) {
        for (const user of device.users) {
          if (user.uid === user_uid) user.profile_id = profile_id;
        }
      }
      settleProfileDevices(family);
      return json(device);
    }),
  ),
  route(
    `POST ${DEVICE}/users/:userUid/status`,
    ofDevice((call, _world, device) => {
      const user = device.users.find(({ uid }) => uid === call.params['userUid']);
      if (!user) return notFound('The user');
      // The merge is shallow: a body with only vpn_disable leaves disable_protection as it was,
      // while a key that is sent replaces its whole object.
      user.status = { ...user.status, ...checkedBody<DeviceUserStatusPayload>(call, isStatus) };
      return json(user.status);
    }),
  ),
  route(
    'POST v2/accounts/:accountUid/devices/:deviceId/users/:userUid/events',
    ofDevice((call, _world, device) => {
      if (!device.users.some(({ uid }) => uid === call.params['userUid'])) {
        return notFound('The user');
      }
      // The events are checked to be a table but are not kept.
      checkedBody(call, tableOf(anything));
      return noContent();
    }),
  ),
  // A phone that is asked where it is answers at once.
  route(
    `POST ${DEVICE}/notifications`,
    ofDevice((call, { family, now }, device) => {
      const time = serviceTime(now());
      const { name } = checkedBody<DeviceCommandBody>(call, isCommand);
      // A device without a location_time has no position to refresh; the call still answers with
      // no content.
      if (name === 'update_location' && device.location_time) {
        device.location_time = time;
        for (const { status } of family.profiles) {
          // A child last located by another device keeps the older time.
          if (status?.location?.device === device.id) status.location.time = time;
        }
      }
      return noContent();
    }),
  ),
  route(
    'GET v1/accounts/:accountId/profiles/:profileId/devices',
    ofChild((_call, { family }, profile) => json(devicesOf(profile, family.devices))),
  ),
  route(
    'POST v1/accounts/:accountId/profiles/:profileId/devices',
    ofChild((call, { family }, profile) => {
      const { mid, user_uid } = checkedBody<DeviceUserProfileBody>(
        call,
        shape<DeviceUserProfileBody>({ mid: filledText, user_uid: filledText }),
      );
      // Here mid is compared with the uid of a device, not with its numeric id.
      const device = family.devices.find(({ uid }) => uid === mid);
      const user = device?.users.find(({ uid }) => uid === user_uid);
      // This covers an unknown device as well, because the optional chain then leaves user
      // undefined.
      if (!user) return notFound('The user');
      user.profile_id = profile.id;
      settleProfileDevices(family);
      return json(device);
    }),
  ),
];
