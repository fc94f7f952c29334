import { afterEach, describe, expect, it, vi } from 'vitest';
import { api } from '~/api/client';
import type { DevicePayload } from '~/api/payloads/devices';
import { json } from '~/api/testService';
import { createTestStore } from '~/state/core/testStore';
import {
  removeParentDevice,
  sendLockScreenOption,
  sendPushPermissionOption,
} from '~/state/devices/parentDevice/thisPhoneThunks';
import { saveDeviceSettings } from '~/state/devices/saving/saveDeviceThunks';
import { receiveProfiles } from '~/state/profiles/profilesSlice';
import { removeDevice, requestProfileLocationUpdate } from './deviceCommandsThunks';
import {
  areAllProfileDevicesTampered,
  areSomeProfileDevicesTampered,
  getAccountDevices,
  getDeviceById,
  getNextProfileDevice,
  getPreviousProfileDevice,
  getProfileDevices,
  getProfileDevicesByName,
  getProfileMobileDevices,
  isLocationRequestDisabled,
} from './deviceSelectors';
import { devicesFlows } from './devicesFlows';
import { receiveDevices } from './devicesSlice';
import { fetchDeviceList, fetchDevices } from './devicesThunks';
import { getProfilesWithMobileDevices } from './familyDeviceSelectors';

const DEVICES = 'v1/accounts/7/devices';
const SETTINGS = { platform: { lock_android_settings: true } };

function makeUser(uid: string, profileId: number | null) {
  return { id: 1, uid, name: uid, profile_id: profileId, is_online: true, lastseen: null };
}

function makeDevice(id: number, fields: Partial<DevicePayload> = {}): DevicePayload {
  return {
    id,
    uid: `d${id}`,
    name: `Device ${id}`,
    platform: 2,
    type: 'MOBILE',
    users: [makeUser('ann', 12)],
    default_profile_id: 12,
    hide_trayicon: 0,
    lastseen: '',
    created: null,
    version: '1.0.0',
    is_delegated: false,
    location_latitude: null,
    location_longitude: null,
    location_time: null,
    location_type: null,
    location_address: null,
    ...fields,
  };
}

function makeProfile(id: number, deviceIds: number[]) {
  return {
    id,
    uid: `p${id}`,
    name: `Child ${id}`,
    picture_url: null,
    device_count: deviceIds.length,
    gender: 'FEMALE',
    birth_date: null,
    lastseen: '',
    created: '',
    device_ids: deviceIds,
    active_routine: null,
    is_corvadelstudent_linked: false,
    school_uid: null,
    place_name: null,
  } as const;
}

/** A store that knows these devices, all of them used by child 12. */
function openStore(
  devices: DevicePayload[],
  answers: Parameters<typeof createTestStore>[0] = {},
  flows: Parameters<typeof createTestStore>[1] = [],
) {
  const opened = createTestStore(answers, flows);
  const deviceIds = devices.map(({ id }) => id);
  opened.store.dispatch(receiveProfiles([makeProfile(12, deviceIds)]));
  opened.store.dispatch(receiveDevices(devices));
  return opened;
}

afterEach(() => void vi.useRealTimers());

describe('the devices of the family', () => {
  it('come in the service’s order, each with its settings and, if mobile, its options', async () => {
    const { store, callsMade } = createTestStore({
      'GET v2/accounts/own/devices': [makeDevice(31), makeDevice(30, { platform: 0 })],
      [`GET ${DEVICES}/d31/settings`]: SETTINGS,
      [`GET ${DEVICES}/d30/settings`]: SETTINGS,
      [`GET ${DEVICES}/d31/users/1/options`]: [
        { key: 'enabledCallsAndMessagesMonitoring', value: 'True' },
      ],
    });
    await store.dispatch(fetchDevices());
    const state = store.getState();
    expect(state.devices).toMatchObject({ result: [31, 30], isFetching: false });
    expect(getDeviceById(state, '31')).toMatchObject({
      settings: { platform: { lockAndroidSettings: true } },
      options: { enabledCallsAndMessagesMonitoring: true },
    });
    expect(callsMade()).toHaveLength(4);
  });

  it('show what is new of all when one can’t tell its settings, which it keeps', async () => {
    const alerts = { unauthorized_remove: true, keyboard_monitoring_off: false };
    let isDown = false;
    const { store } = createTestStore({
      'GET v2/accounts/own/devices': () =>
        json([makeDevice(30, isDown ? { alerts } : {}), makeDevice(31, { platform: 0 })]),
      [`GET ${DEVICES}/d30/settings`]: () => (isDown ? json({}, 500) : json(SETTINGS)),
      [`GET ${DEVICES}/d30/users/1/options`]: [],
    });
    await store.dispatch(fetchDevices());
    isDown = true;
    api.clearCache();
    await store.dispatch(fetchDevices());
    expect(getDeviceById(store.getState(), 30)).toMatchObject({
      alerts: { unauthorizedRemove: true },
      settings: { platform: { lockAndroidSettings: true } },
    });
    await expect(
      store.dispatch(saveDeviceSettings(31, { lockAndroidSettings: true })),
    ).rejects.toThrow('not loaded');
  });

  it('are there at the start without their settings, which can’t be overwritten then', async () => {
    const { store, asked } = createTestStore({
      'GET v2/accounts/own/devices': [makeDevice(30)],
    });
    await store.dispatch(fetchDeviceList());
    await expect(
      store.dispatch(saveDeviceSettings(30, { lockAndroidSettings: true })),
    ).rejects.toThrow('not loaded');
    expect(asked.filter(({ call }) => call.startsWith('PUT'))).toEqual([]);
  });

  it('that can’t be loaded leave the known ones and end the wait', async () => {
    const { store } = openStore([makeDevice(30)]);
    await expect(store.dispatch(fetchDevices())).rejects.toThrow('500');
    expect(getAccountDevices(store.getState())).toHaveLength(1);
    expect(store.getState().devices.isFetching).toBe(false);
  });

  it('leave the list when removed, while their record stays for the screen that shows it', async () => {
    // Another parent may have been quicker.
    const { store } = openStore([makeDevice(30)], {
      [`DELETE ${DEVICES}/d30`]: () => json({}, 404),
    });
    await store.dispatch(removeDevice({ uid: 'd30', id: 30 }));
    expect(getAccountDevices(store.getState())).toEqual([]);
    expect(getDeviceById(store.getState(), 30)).toBeDefined();
  });
});

it.each([
  'unknown',
  // By a child's wrong clock.
  '2026-05-04 12:00:00',
])(
  'phones are asked where they are once in eight seconds, and not if they just told',
  async (told) => {
    vi.useFakeTimers({ now: Date.parse('2026-05-04T10:00:07Z') });
    const PUSH = `POST ${DEVICES}/d30/notifications`;
    const { store, callsMade } = openStore(
      [
        makeDevice(30, { location_time: told }),
        makeDevice(31, { location_time: '2026-05-04 10:00:00' }),
        makeDevice(32, { platform: 0, type: 'PC' }),
      ],
      { [PUSH]: () => json({}) },
      devicesFlows,
    );
    const ask = () => store.dispatch(requestProfileLocationUpdate('12'));
    await ask();
    await ask();
    expect(callsMade()).toEqual([PUSH]);
    expect(isLocationRequestDisabled(store.getState(), '12')).toBe(true);

    await vi.advanceTimersByTimeAsync(7_999);
    expect(isLocationRequestDisabled(store.getState(), 12)).toBe(true);
    await vi.advanceTimersByTimeAsync(1);
    expect(isLocationRequestDisabled(store.getState(), 12)).toBe(false);
  },
);

describe('the devices of a child', () => {
  const tampered = { unauthorized_remove: true, keyboard_monitoring_off: false };
  const devices = [
    makeDevice(30, { name: 'Zed', alerts: tampered }),
    makeDevice(31, { name: 'alpha', platform: 0 }),
    makeDevice(32, { name: 'Chromebook', is_delegated: true }),
  ];

  it('are the family’s own, and step by name without going round', () => {
    const { store } = openStore(devices);
    const state = store.getState();
    expect(getProfileDevicesByName(state, 12).map(({ name }) => name)).toEqual(['alpha', 'Zed']);
    expect(getProfileMobileDevices(state, '12').map(({ id }) => id)).toEqual([30]);
    expect(getProfilesWithMobileDevices(state).map(({ id }) => id)).toEqual([12]);
    expect([30, '31', 99].map((id) => getNextProfileDevice(state, 12, id)?.id)).toEqual([
      30, 30, 31,
    ]);
    expect([30, 31, 99].map((id) => getPreviousProfileDevice(state, 12, id)?.id)).toEqual([
      31, 31, 31,
    ]);
    expect(getNextProfileDevice(state, 99, 30)).toBeNull();
    expect(areSomeProfileDevicesTampered(state, 12)).toBe(true);
    expect(areAllProfileDevicesTampered(state, 12)).toBe(false);
  });

  it('stay the same lists for every child’s row until something changes', () => {
    const { store } = openStore(devices);
    store.dispatch(receiveProfiles([makeProfile(12, [30]), makeProfile(13, [31])]));
    const read = () =>
      [12, 13].flatMap((id) => [
        getProfileDevices(store.getState(), id),
        getProfileMobileDevices(store.getState(), id),
      ]);
    const before = read();
    store.dispatch({ type: 'TICK' });
    read().forEach((list, index) => expect(list).toBe(before[index]));
  });
});

it('a parent’s phone that the service doesn’t know changes none of the others', async () => {
  const { store, callsMade } = createTestStore();
  await store.dispatch(sendLockScreenOption(true));
  await store.dispatch(sendPushPermissionOption());
  await store.dispatch(removeParentDevice());
  expect(callsMade()).toEqual([]);
});
