import { expect, it, vi } from 'vitest';
import type { DevicePayload } from '~/api/payloads/devices';
import { json } from '~/api/testService';
import { createTestStore } from '~/state/core/testStore';
import { getDeviceById } from '~/state/devices/deviceSelectors';
import { receiveDevices } from '~/state/devices/devicesSlice';
import { fetchDevices } from '~/state/devices/devicesThunks';
import { saveDevice, saveDeviceSettings, saveDeviceUserStatuses } from './saveDeviceThunks';

const DEVICES = 'v1/accounts/7/devices';
const DEVICE = {
  id: 30,
  uid: 'd30',
  name: 'Phone',
  platform: 3,
  users: [{ id: 1, uid: 'ann', name: 'Ann', status: null, profile_id: 12 }],
} as unknown as DevicePayload;
const SETTINGS = {
  platform: {
    lock_android_settings: false,
    lock_brevanta_configuration: true,
    lock_incognito_browser: false,
  },
};

it('each part of a device is saved by its own call, and a refusal takes back that part alone', async () => {
  const { store, asked } = createTestStore({
    [`PUT ${DEVICES}/30`]: {},
    [`PUT ${DEVICES}/d30/settings`]: () => json({}, 500),
    [`POST ${DEVICES}/d30/users/ann/status`]: {},
  });
  store.dispatch(receiveDevices([{ ...DEVICE, settings: SETTINGS }]));

  const saved = Promise.allSettled([
    store.dispatch(saveDeviceSettings(30, { lockAndroidSettings: true })),
    store.dispatch(saveDeviceUserStatuses(30, { vpnDisable: { status: true } })),
    store.dispatch(saveDevice(30, { name: 'Tablet' })),
  ]);
  expect(getDeviceById(store.getState(), 30)?.settings.platform.lockAndroidSettings).toBe(true);
  expect((await saved).map(({ status }) => status)).toEqual(['rejected', 'fulfilled', 'fulfilled']);

  expect(asked.flatMap(({ body }) => body ?? [])).toMatchObject([
    { platform: { ...SETTINGS.platform, lock_android_settings: true } },
    { vpn_disable: { status: true } },
    { id: 30, name: 'Tablet' },
  ]);
  expect(getDeviceById(store.getState(), 30)).toMatchObject({
    name: 'Tablet',
    settings: { platform: { lockAndroidSettings: false, lockBrevantaConfiguration: true } },
    users: [{ uid: 'ann', status: { vpnDisable: { status: true } } }],
  });
});

it('takes back nothing that was changed in another window meanwhile', async () => {
  const { store, asked } = createTestStore({
    'GET v2/accounts/own/devices': [
      { ...DEVICE, name: 'Tablet', users: [{ ...DEVICE.users[0], profile_id: 13 }] },
    ],
    [`GET ${DEVICES}/d30/settings`]: {
      platform: { ...SETTINGS.platform, lock_incognito_browser: true, lock_clock: true },
      mood: 1,
    },
    [`PUT ${DEVICES}/30`]: {},
    [`PUT ${DEVICES}/d30/settings`]: {},
  });
  store.dispatch(receiveDevices([{ ...DEVICE, settings: SETTINGS }]));
  await store.dispatch(saveDevice(30, { hideTrayicon: 1 }));
  expect(asked.at(-1)?.body).toMatchObject({
    name: 'Tablet',
    hide_trayicon: 1,
    users: [{ profile_id: 13 }],
    alerts: { unauthorized_remove: false, keyboard_monitoring_off: false },
  });
  await store.dispatch(saveDeviceSettings(30, { lockAndroidSettings: true }));
  expect(asked.at(-1)?.body).toEqual({
    platform: {
      lock_android_settings: true,
      lock_brevanta_configuration: true,
      lock_incognito_browser: true,
    },
  });
  expect(getDeviceById(store.getState(), 30)).toMatchObject({
    name: 'Tablet',
    hideTrayicon: 1,
    settings: { platform: { lockAndroidSettings: true, lockIncognitoBrowser: true } },
  });
});

it('switches a lock off again, also where the service leaves out what is off', async () => {
  const { store, asked } = createTestStore({
    [`GET ${DEVICES}/d30/settings`]: {},
    [`PUT ${DEVICES}/d30/settings`]: {},
  });
  store.dispatch(receiveDevices([{ ...DEVICE, settings: {} as typeof SETTINGS }]));
  const changes = [true, false].map((lockAndroidSettings) =>
    store.dispatch(saveDeviceSettings(30, { lockAndroidSettings })),
  );
  await Promise.all(changes);
  expect(asked.at(-1)?.body).toEqual({
    platform: { ...SETTINGS.platform, lock_brevanta_configuration: false },
  });
});

it('a list of devices from before a change does not undo it', async () => {
  const lists: ((list: Response) => void)[] = [];
  const { store } = createTestStore({
    'GET v2/accounts/own/devices': () => new Promise((resolve) => lists.push(resolve)),
    [`GET ${DEVICES}/d30/settings`]: SETTINGS,
    [`GET ${DEVICES}/d30/users/1/options`]: [],
    [`PUT ${DEVICES}/30`]: {},
  });
  store.dispatch(receiveDevices([{ ...DEVICE, settings: SETTINGS }]));
  const loaded = store.dispatch(fetchDevices());
  const saved = store.dispatch(saveDevice(30, { name: 'Tablet' }));
  await vi.waitFor(() => expect(lists).toHaveLength(2));
  lists[1]?.(json([DEVICE]));
  await saved;
  lists[0]?.(json([{ ...DEVICE, version: '9' }]));
  await loaded;
  expect(getDeviceById(store.getState(), 30)).toMatchObject({ name: 'Tablet', version: '9' });
});
