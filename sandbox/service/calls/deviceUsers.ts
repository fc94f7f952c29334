/*
 * Links device users to children, stores their protection status and answers the command to update
 * a location. ofDevice or ofChild finds the subject of the call, and the handler then writes the
 * fields of the body straight into the family's objects. After a profile_id has changed,
 * settleProfileDevices has to run before the answer, because the listing of a child's devices
 * reads device_ids and not the users.
 */
import type {
  DeviceCommandBody,
  DeviceUserBody,
  DeviceUserProfileBody,
  DeviceUserStatusPayload,
} from '~/api/payloads/devices';
import { settleProfileDevices } from '../family/settleDevices';
import { serviceTime } from '../family/times';
import { bodyOf, json, noContent } from '../http';
import { route, type Route } from '../routes';
import { notFound } from './authorized';
import { ofChild } from './child';
import { ofDevice } from './devices';

const DEVICE = 'v1/accounts/:accountId/devices/:deviceId';

export const deviceUserRoutes: readonly Route[] = [
  route(
    `POST ${DEVICE}/profiles`,
    ofDevice((call, { family }, device) => {
      for (const { user_uid, profile_id } of bodyOf<DeviceUserBody[]>(call)) {
        const user = device.users.find(({ uid }) => uid === user_uid);
        if (!user) return notFound('The user');
        user.profile_id = profile_id;
      }
      // Once after the loop is enough, since it works on the whole family and not on a single
      // user.
      settleProfileDevices(family);
      return json(device);
    }),
  ),
  route(
    `POST ${DEVICE}/users/:userUid/status`,
    ofDevice((call, _world, device) => {
      const user = device.users.find(({ uid }) => uid === call.params['userUid']);
      if (!user) return notFound('The user');
      // Keys missing from the body keep their stored value; a key that is sent replaces its whole
      // object.
      user.status = { ...user.status, ...bodyOf<DeviceUserStatusPayload>(call) };
      return json(user.status);
    }),
  ),
  // A phone that is asked where it is answers at once.
  route(
    `POST ${DEVICE}/notifications`,
    ofDevice((call, { family, now }, device) => {
      const time = serviceTime(now());
      // Other commands, and devices that never had a location_time, change nothing and still get
      // the empty answer.
      if (bodyOf<DeviceCommandBody>(call).name === 'update_location' && device.location_time) {
        device.location_time = time;
        for (const { status } of family.profiles) {
          // The time moves only for children whose location came from this device, so the child
          // and the device show the same moment.
          if (status?.location?.device === device.id) status.location.time = time;
        }
      }
      return noContent();
    }),
  ),
  route(
    'GET v1/accounts/:accountId/profiles/:profileId/devices',
    ofChild((_call, { family }, { device_ids }) =>
      json(family.devices.filter(({ id }) => device_ids.includes(id))),
    ),
  ),
  route(
    'POST v1/accounts/:accountId/profiles/:profileId/devices',
    ofChild((call, { family }, profile) => {
      const { mid, user_uid } = bodyOf<DeviceUserProfileBody>(call);
      // The body names the device by its uid under the key mid.
      const device = family.devices.find(({ uid }) => uid === mid);
      const user = device?.users.find(({ uid }) => uid === user_uid);
      // An unknown device ends here too, since user is then undefined.
      if (!user) return notFound('The user');
      user.profile_id = profile.id;
      settleProfileDevices(family);
      return json(device);
    }),
  ),
];
