import { expect, it } from 'vitest';
import type { DevicePayload } from '~/api/payloads/devices';
import { json } from '~/api/testService';
import { createTestStore } from '~/state/core/testStore';
import { getDeviceById } from '~/state/devices/deviceSelectors';
import { receiveDevices } from '~/state/devices/devicesSlice';
import { assignDeviceProfile } from './assignment/assignmentThunks';
import { setDeviceVpnEnabled } from './deviceSettingThunks';

const [ANN, BEN] = [12, 7];
const DEVICES = 'GET v2/accounts/own/devices';

function makeDevice(...owners: readonly number[]): DevicePayload {
  const users = owners.map((profile_id, index) => ({
    id: index,
    uid: `u${index}`,
    profile_id,
    status: { vpn_disable: { status: true } },
  }));
  return { id: 30, uid: 'd30', platform: 5, users } as unknown as DevicePayload;
}

it('the VPN goes on for every user of the device', async () => {
  const path = 'POST v1/accounts/7/devices/d30/users';
  const { store, asked } = createTestStore({
    [DEVICES]: [makeDevice(ANN, BEN)],
    [`${path}/u0/status`]: {},
    [`${path}/u1/status`]: {},
  });
  store.dispatch(receiveDevices([makeDevice(ANN, BEN)]));
  await store.dispatch(setDeviceVpnEnabled(30, true));
  const body = { vpn_disable: { status: false } };
  expect(asked.filter(({ call }) => call.startsWith('POST'))).toMatchObject([
    { call: `${path}/u0/status`, body },
    { call: `${path}/u1/status`, body },
  ]);
});

it('an assignment that is refused for one user ends with the children whom the service has', async () => {
  const owners = [ANN, ANN];
  const { store } = createTestStore({
    [DEVICES]: () => json([makeDevice(...owners)]),
    [`POST v1/accounts/7/profiles/${BEN}/devices`]: () => {
      if (owners.includes(BEN)) return json({}, 500);
      owners[0] = BEN;
      return json({});
    },
  });
  store.dispatch(receiveDevices([makeDevice(ANN, ANN)]));
  await store.dispatch(assignDeviceProfile(30, null, BEN));
  const { users } = getDeviceById(store.getState(), 30) ?? {};
  expect(users?.map(({ profileId }) => profileId)).toEqual([BEN, ANN]);
});
