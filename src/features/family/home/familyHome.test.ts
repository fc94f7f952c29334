/*
 * Checks the rules of the family home: the status and order of the children, the stability of
 * their rows, their actions and badges, the greeting and the map markers. Tests about children
 * describe them as short Child records, which receiveChildren turns into device and profile
 * payloads and dispatches to a real store before the selectors are read. That store is shared
 * through one variable but made anew before each test. The greeting and marker tests call their
 * functions directly.
 */
import { shallowEqual } from 'react-redux';
import { beforeEach, expect, it } from 'vitest';
import type { DevicePayload } from '~/api/payloads/devices';
import type { ProfilePayload } from '~/api/payloads/profiles';
import { receiveUnreadCount } from '~/state/alerts/notifications/notificationsSlice';
import { createAppStore } from '~/state/core/createAppStore';
import type { AppStore } from '~/state/core/growingStore';
import { receiveDevices } from '~/state/devices/devicesSlice';
import { ProfileStatusRecord } from '~/state/profiles/profileStatusRecord';
import { receiveProfileStatus } from '~/state/profiles/profileStatusSlice';
import { receiveProfiles } from '~/state/profiles/profilesSlice';
import type { MapMarker } from '~/state/places/map/mapMarkers';
import { getMarkerIcon, toNativeMarker } from './overview/familyMarkers';
import { getFamilyGreeting, getTimeOfDay } from './familyGreeting';
import { getFamilyProfileInfo } from './overview/familyProfileInfo';
import {
  getFamilyProfile,
  getFamilyProfileIds,
  getFamilyProfileStatus,
} from './overview/familyProfileStatus';

const PHONE = 2;
/**
 * Kept apart from PHONE because a keyboard that is off counts as a missing permission on this
 * platform and not on the other.
 */
const IPHONE = 4;
const COMPUTER = 0;
/**
 * Used as the location type in a profile's status, not in a device. The cases below expect it to
 * matter for a child with a phone and not for one with only a computer.
 */
const PERMISSIONS_REVOKED = 12;

interface Child {
  /**
   * One device is made for each entry; left out, the child has no device.
   */
  readonly platforms?: readonly number[];
  /**
   * How many devices, counted from the first, carry the alert for unauthorized removal. With two
   * devices and a value of 1, only the one at index 0 has it.
   */
  readonly tampered?: number;
  readonly isKeyboardOff?: boolean;
  readonly locationType?: number;
  readonly isOnline?: boolean;
  readonly isOfSchool?: boolean;
}

let store: AppStore;

function makeDevices(child: Child, id: number): DevicePayload[] {
  // Child 1 gets the device ids 10, 11 and so on, child 2 gets 20, 21. They stay unique for up to
  // ten devices per child.
  return (child.platforms ?? []).map((platform, index) => ({
    id: id * 10 + index,
    uid: `device-${id}-${index}`,
    name: 'Device',
    platform,
    type: platform === COMPUTER ? 'DESKTOP' : 'MOBILE',
    users: [],
    default_profile_id: id,
    hide_trayicon: 0,
    lastseen: '',
    created: null,
    version: '1.0.0',
    is_delegated: false,
    alerts: {
      unauthorized_remove: index < (child.tampered ?? 0),
      keyboard_monitoring_off: child.isKeyboardOff ?? false,
    },
    location_latitude: null,
    location_longitude: null,
    location_time: null,
    location_type: null,
    location_address: null,
  }));
}

function makeProfile(child: Child, id: number): ProfilePayload {
  // Derived from the same helper that makes the devices, so the ids in the profile match the
  // devices in the store.
  const deviceIds = makeDevices(child, id).map((device) => device.id);
  return {
    id,
    uid: `child-${id}`,
    name: `Child ${id}`,
    picture_url: null,
    device_count: deviceIds.length,
    gender: 'MALE',
    birth_date: null,
    lastseen: '',
    created: '',
    device_ids: deviceIds,
    active_routine: null,
    is_corvadelstudent_linked: child.isOfSchool ?? false,
    school_uid: null,
    place_name: null,
    status: {
      is_online: child.isOnline ?? false,
      location: {
        latitude: 52,
        longitude: 13,
        accuracy: 10,
        time: '2026-03-18T16:00:00',
        type: child.locationType ?? 1,
        device: 1,
        address: '',
      },
    },
  };
}

/**
 * Ids follow the position, starting at 1, so the first argument is child 1 in every call. A later
 * call with fewer children therefore stands for the removal of the last ones.
 */
function receiveChildren(...children: readonly Child[]): void {
  store.dispatch(receiveDevices(children.flatMap((child, index) => makeDevices(child, index + 1))));
  store.dispatch(receiveProfiles(children.map((child, index) => makeProfile(child, index + 1))));
}

function receiveAlerts(unreadAlertsByProfile: Readonly<Record<string, number>>): void {
  // The totals stay at 0 because the status tested here follows from the counts per profile.
  const unreadCountByFilter = { all: 0, alerts: 0, requests: 0, other: 0 };
  store.dispatch(receiveUnreadCount({ unreadCountByFilter, unreadAlertsByProfile }));
}

beforeEach(() => {
  store = createAppStore();
});

// Each row holds a title, the child, its unread alerts and the expected status. The rows also fix
// the precedence: a missing device and tampering win over 3 unread alerts, and a single unread
// alert wins over a missing permission.
it.each<[string, Child, number, string | null]>([
  ['nothing to protect', {}, 3, 'has_no_device'],
  ['its only device tampered with', { platforms: [PHONE], tampered: 1 }, 3, 'all_devices_tampered'],
  [
    'one of two tampered with',
    { platforms: [PHONE, COMPUTER], tampered: 1 },
    3,
    'some_devices_tampered',
  ],
  ['one of two computers tampered with', { platforms: [COMPUTER, COMPUTER], tampered: 1 }, 0, null],
  ['unread alerts', { platforms: [PHONE], locationType: PERMISSIONS_REVOKED }, 1, 'has_alerts'],
  [
    'no permission',
    { platforms: [PHONE], locationType: PERMISSIONS_REVOKED },
    0,
    'has_missing_permissions',
  ],
  [
    'no permission, and only a computer',
    { platforms: [COMPUTER], locationType: PERMISSIONS_REVOKED },
    0,
    null,
  ],
  ['its keyboard off', { platforms: [IPHONE], isKeyboardOff: true }, 0, 'has_missing_permissions'],
  ['a keyboard as on every Android phone', { platforms: [PHONE], isKeyboardOff: true }, 0, null],
])('a child with %s', (_case, child, alerts, status) => {
  receiveChildren(child);
  // The key is the uid from makeProfile, not the numeric id. No alerts are given as a missing
  // entry rather than as a 0.
  receiveAlerts(alerts > 0 ? { 'child-1': alerts } : {});
  expect(getFamilyProfileStatus(store.getState(), 1)).toBe(status);
});

it('children whose protection has a gap stand first, the others keep their order', () => {
  receiveChildren(
    { platforms: [PHONE] },
    { platforms: [PHONE], locationType: PERMISSIONS_REVOKED },
    {},
    { platforms: [PHONE], tampered: 1 },
  );
  // Child 2 lacks a permission and child 4 has a tampered device, so they lead in the order they
  // came. Child 3 has no device at all, which does not count as a gap here, so it stays behind
  // child 1.
  expect(getFamilyProfileIds(store.getState())).toEqual([2, 4, 1, 3]);
});

it('a child whom the other parent has removed is gone', () => {
  receiveChildren({}, {});
  receiveChildren({});
  expect(getFamilyProfileIds(store.getState())).toEqual([1]);
});

it('what happens to one child of nine leaves the rows of the others as they are', () => {
  const family: Child[] = Array.from({ length: 9 }, () => ({ platforms: [PHONE] }));
  // Reads all nine rows from one state, so that the two readings can be compared row by row.
  const readRows = () => {
    const state = store.getState();
    return family.map((_child, index) => getFamilyProfile(state, index + 1));
  };
  receiveChildren(...family);
  const before = readRows();
  const order = getFamilyProfileIds(store.getState());

  // All payloads are built anew, so equal rows cannot come from reused payload objects. Only index
  // 4, which is child 5, differs in content.
  receiveChildren(
    ...family.map((child, index) => (index === 4 ? { ...child, isOnline: true } : child)),
  );
  // A row counts as unchanged when its fields are identical, even if the row object itself is new.
  // Exactly one true is expected, at index 4.
  const changed = readRows().map((row, index) => !shallowEqual(row, before[index]));
  expect(changed).toEqual(family.map((_child, index) => index === 4));
  expect(shallowEqual(getFamilyProfileIds(store.getState()), order)).toBe(true);
});

it('a child without a device is led to one, unless a school protects some child', () => {
  receiveChildren({});
  // A function rather than a value, so that each expectation reads the store as it is after the
  // latest dispatch.
  const info = () => getFamilyProfileInfo(getFamilyProfile(store.getState(), 1));
  expect(info()).toMatchObject({ action: 'navigate_to_protect_device' });
  // The school is set on child 2, yet the expected action changes for child 1, since one such
  // child in the family is enough.
  receiveChildren({}, { isOfSchool: true });
  expect(info()).toEqual({ action: 'navigate_to_dashboard' });
});

it('on the child’s picture, a pause takes the place of all being well, and a lock takes it away', () => {
  receiveChildren({ platforms: [PHONE], isOnline: true });
  const badge = () => getFamilyProfileInfo(getFamilyProfile(store.getState(), 1)).badge;
  expect(badge()).toBe('status_online');
  const receiveStatus = (status: Partial<ProfileStatusRecord>) => {
    // Each call makes a new record from only the fields given, so the second status is sent
    // without repeating the pause from the first.
    const record = ProfileStatusRecord.create({ type: 'family', ...status });
    store.dispatch(receiveProfileStatus({ records: { profileStatus: { 1: record } } }));
  };
  receiveStatus({ isFamilyPaused: true });
  expect(badge()).toBe('status_paused');
  receiveStatus({ isFamilyBlocked: true });
  expect(badge()).toBeUndefined();
});

// The hours 11 and 12, and 17 and 18, stand on either side of the two changes; 0 and 23 are the
// ends of the day.
it.each([
  [0, 'Good morning!'],
  [11, 'Good morning!'],
  [12, 'Good afternoon!'],
  [17, 'Good afternoon!'],
  [18, 'Good evening!'],
  [23, 'Good evening!'],
])('greets at %i:59', (hour, greeting) => {
  // Built from local parts, written as UTC and read back as local time, so the expected hour does
  // not depend on the time zone of the test run.
  const time = new Date(2026, 2, 18, hour, 59).toISOString();
  expect(getFamilyGreeting(getTimeOfDay(time), 'Katharina', true)).toBe(greeting);
});

const MARKER: MapMarker = {
  latitude: 52.5326,
  longitude: 13.4133,
  accuracy: 10,
  title: 'Jonas',
  snippet: '',
  label: 'J',
  icon: 'https://pictures.example/avatars/boy.svg',
  id: 302,
  time: null,
  timestamp: '2026-03-18 16:00:00',
  safetyStatus: 'neutral',
};

it('a position older than an hour is drawn pale', () => {
  // Months count from 0, so this is 17:00 UTC on 18 March, one hour after the marker's timestamp
  // read as UTC. Exactly 60 minutes still gives the enabled picture, 61 minutes the disabled one.
  const now = Date.UTC(2026, 2, 18, 17);
  const iconAfter = (minutes: number) => getMarkerIcon(MARKER, now + minutes * 60_000);
  expect(iconAfter(0)).toBe('https://pictures.example/avatars/enabled/boy.png');
  expect(iconAfter(1)).toBe('https://pictures.example/avatars/disabled/boy.png');
});

it('children at one place stand beside each other, a child alone at the very place', () => {
  // The second marker lies about a metre north of the first, which counts as the same place. The
  // third is some 800 metres away.
  const markers = [
    MARKER,
    { ...MARKER, id: 303, latitude: 52.53261 },
    { ...MARKER, id: 304, latitude: 52.54 },
  ];
  const anchors = markers.map((marker) => toNativeMarker(marker, markers).icon.anchor);
  // The neighbours are moved by 14 to either side of the middle, 25 + 14 = 39 and 25 - 14 = 11,
  // while the lone child keeps 25.
  expect(anchors).toEqual([
    [39, 25],
    [11, 25],
    [25, 25],
  ]);
});
