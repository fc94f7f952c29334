/*
 * Describes the families that accounts start with, as plans of children, places and devices that
 * makeChildren turns into payloads. Most households are derived from CHILDREN by filtering,
 * slicing or overriding device fields. Times are given as spans before now, so the plans never
 * age. Order carries meaning: a child's id follows from its position, and device users refer to
 * children by that id, so new children belong at the end. Plans are shared between households and
 * have to be copied to be changed.
 */
import type { GenderPayload } from '~/api/payloads/profiles';
import { PLATFORM } from './apps';
import { DAY, HOUR, MINUTE } from './times';

export interface Spot {
  latitude: number;
  longitude: number;
  street: string;
  /**
   * Becomes the child's place_name; a spot without it has an address but no named place.
   */
  place?: string;
  /** In metres. */
  accuracy?: number;
}

/**
 * A spot that states no accuracy counts as accurate to 24 metres; SPORTS states 65.
 */
export function getAccuracy({ accuracy = 24 }: Spot): number {
  return accuracy;
}

/**
 * Gives JSON text, not an object, and the locality is the same for every spot.
 */
export function writeAddress({ street }: Spot): string {
  return JSON.stringify({ addressLines: [street], locality: 'Berlin' });
}

export const HOME: Spot = {
  latitude: 52.5326,
  longitude: 13.4133,
  street: 'Kollwitzstraße 12',
  place: 'Home',
};
export const SCHOOL: Spot = {
  latitude: 52.5391,
  longitude: 13.4266,
  street: 'Erich-Weinert-Straße 70',
};
export const PRIMARY_SCHOOL: Spot = {
  latitude: 52.5353,
  longitude: 13.4102,
  street: 'Senefelderstraße 6',
};
export const SPORTS: Spot = {
  latitude: 52.5441,
  longitude: 13.4049,
  street: 'Cantianstraße 24',
  accuracy: 65,
};

/**
 * A user whose child is null is assigned to nobody. If no user of a device is its child, the
 * device has no default profile either.
 */
interface DeviceUserPlan {
  name: string;
  /** By id; the first child of a household is 301, the next one 302. */
  child: number | null;
}

export interface DevicePlan {
  name: string;
  platform: number;
  type: string;
  /**
   * Milliseconds before now, subtracted when the device is made.
   */
  seenAgo: number;
  /**
   * Not derived from seenAgo, so a plan has to keep the two in agreement; phone() does so by
   * itself.
   */
  online?: boolean;
  /**
   * Shows up as the device's unauthorized_remove alert.
   */
  tampered?: boolean;
  delegated?: boolean;
  /** Has been on a network that protects by itself, or is on it now. */
  knowsSafeNetwork?: boolean;
  /**
   * Implies knowsSafeNetwork, so setting this one is enough.
   */
  isOnSafeNetwork?: boolean;
  isProtectionOff?: boolean;
  /**
   * Changes the type of the device's location, not its coordinates. The flag of the same name on
   * ChildPlan does this for the child's own location.
   */
  lacksLocationPermission?: boolean;
  /** An iPhone that the app manages; while that is being set up, little is known of it. */
  management?: 'settingUp' | 'removable' | 'fixed';
  /** The child alone, unless named. */
  users?: readonly DeviceUserPlan[];
}

export interface ChildPlan {
  name: string;
  age: number;
  gender: GenderPayload;
  /** Without one the child shows by the first letter of the name. */
  picture: string | null;
  /**
   * Also the location of the child's mobile devices. Without a device the child gets no location,
   * even if a spot is set.
   */
  spot?: Spot;
  /**
   * The child's own value, written separately from those of the devices; if missing, it counts as
   * just now.
   */
  seenAgo?: number;
  /**
   * Gives the profile the school's uid, and decides who is in the school household.
   */
  linkedToSchool?: boolean;
  lacksLocationPermission?: boolean;
  devices: DevicePlan[];
}

/**
 * By position, Mila is 301, Jonas 302, Élise 303 and Charlotte-Sophie 304. The user lists below
 * name 302 and 304, so inserting a child before them would hand their devices to somebody else.
 * Élise is the one child without a device.
 */
const CHILDREN: readonly ChildPlan[] = [
  {
    name: 'Mila',
    age: 9,
    gender: 'FEMALE',
    picture: 'small',
    spot: HOME,
    seenAgo: 25 * MINUTE,
    devices: [
      {
        name: "Mila's tablet",
        platform: PLATFORM.android,
        type: 'MOBILE',
        seenAgo: 25 * MINUTE,
        tampered: true,
      },
    ],
  },
  {
    name: 'Jonas',
    age: 16,
    gender: 'MALE',
    picture: 'boy',
    spot: SPORTS,
    seenAgo: 2 * MINUTE,
    devices: [
      {
        name: "Jonas's iPhone",
        platform: PLATFORM.ios,
        type: 'MOBILE',
        seenAgo: 2 * MINUTE,
        online: true,
      },
      {
        name: 'Desk',
        platform: PLATFORM.windows,
        type: 'PC',
        seenAgo: 20 * HOUR,
        users: [
          { name: 'jonas', child: 302 },
          { name: 'Katharina', child: null },
          { name: 'Guest', child: null },
        ],
      },
      {
        name: 'Old phone',
        platform: PLATFORM.android,
        type: 'MOBILE',
        seenAgo: 36 * DAY,
        users: [{ name: 'Old phone', child: null }],
      },
    ],
  },
  {
    name: 'Élise',
    age: 6,
    gender: 'FEMALE',
    picture: 'braids',
    devices: [],
  },
  {
    name: 'Charlotte-Sophie',
    age: 12,
    gender: 'FEMALE',
    picture: 'girl',
    spot: SCHOOL,
    seenAgo: 4 * MINUTE,
    linkedToSchool: true,
    devices: [
      {
        name: "Charlotte's phone",
        platform: PLATFORM.android,
        type: 'MOBILE',
        seenAgo: 4 * MINUTE,
        online: true,
        knowsSafeNetwork: true,
      },
      {
        name: 'School Chromebook',
        platform: PLATFORM.chromebook,
        type: 'PC',
        seenAgo: 3 * HOUR,
        delegated: true,
      },
    ],
  },
];

/**
 * Being online follows from the minutes: 6 gives an online phone, 40 an offline one, and 10 is
 * already offline. Where a plan spreads the result and overrides seenAgo, it must set online too,
 * as the holiday phone does: its 0 minutes would make it online.
 */
const phone = (name: string, minutesAgo: number): DevicePlan => ({
  name,
  platform: PLATFORM.android,
  type: 'MOBILE',
  seenAgo: minutesAgo * MINUTE,
  online: minutesAgo < 10,
});

/** The cousins who live with the family in the large household. */
const MORE_CHILDREN: readonly ChildPlan[] = [
  {
    name: 'Theodor-Alexander',
    age: 14,
    gender: 'MALE',
    picture: 'glasses',
    spot: SCHOOL,
    seenAgo: 3 * MINUTE,
    devices: [phone('Pocket phone', 3), { ...phone('Old tablet', 900), tampered: true }],
  },
  {
    name: 'Ada',
    age: 11,
    gender: 'FEMALE',
    picture: 'puffs',
    spot: HOME,
    seenAgo: 6 * MINUTE,
    devices: [phone("Ada's phone", 6)],
  },
  {
    name: 'Oskar',
    age: 13,
    gender: 'MALE',
    picture: 'headphones',
    spot: SPORTS,
    seenAgo: 95 * MINUTE,
    lacksLocationPermission: true,
    devices: [phone("Oskar's phone", 95)],
  },
  {
    name: 'Noor',
    age: 8,
    gender: 'FEMALE',
    picture: 'ponytail',
    spot: HOME,
    seenAgo: 2 * MINUTE,
    devices: [phone("Noor's tablet", 2)],
  },
  {
    name: 'Ben',
    age: 17,
    gender: 'MALE',
    picture: null,
    spot: { latitude: 52.5219, longitude: 13.4132, street: 'Alexanderplatz 4' },
    seenAgo: 80 * MINUTE,
    devices: [phone("Ben's phone", 80)],
  },
];

/** What can be wrong with a device, or is still to be done on it, by the place of its child. */
const ALL_KINDS_OF_DEVICES: readonly (readonly DevicePlan[])[] = [
  [
    { ...phone("Mila's phone", 40), tampered: true },
    { ...phone("Mila's tablet", 5), lacksLocationPermission: true },
  ],
  [
    {
      name: "Jonas's iPhone",
      platform: PLATFORM.ios,
      type: 'MOBILE',
      seenAgo: 2 * MINUTE,
      online: true,
      management: 'fixed',
    },
    {
      name: 'New iPhone',
      platform: PLATFORM.ios,
      type: 'MOBILE',
      seenAgo: MINUTE,
      management: 'settingUp',
    },
    {
      name: 'Family computer',
      platform: PLATFORM.windows,
      type: 'PC',
      seenAgo: 3 * HOUR,
      users: [
        { name: 'charlotte', child: 304 },
        { name: 'DESKTOP-7Q2\\jonas', child: 302 },
        { name: 'Guest', child: null },
      ],
    },
  ],
  [
    { ...phone('Holiday phone', 0), seenAgo: 36 * DAY, online: false },
    {
      name: 'Kitchen laptop',
      platform: PLATFORM.mac,
      type: 'PC',
      seenAgo: 5 * HOUR,
      isProtectionOff: true,
    },
  ],
  [
    { ...phone("Charlotte's phone", 4), isOnSafeNetwork: true },
    { name: 'Chromebook', platform: PLATFORM.chromebook, type: 'PC', seenAgo: 3 * HOUR },
  ],
];

/**
 * Copies the child and each device, so the shared plans stay untouched. The change wins over what
 * a device says, on all devices alike. The child's own seenAgo is not affected, and a child
 * without devices gets nothing.
 */
function withDevices(child: ChildPlan, change: Partial<DevicePlan>): ChildPlan {
  return { ...child, devices: child.devices.map((device) => ({ ...device, ...change })) };
}

/**
 * Leaves out Élise, so positions move up: in a household made from the whole list,
 * Charlotte-Sophie is 303 instead of 304. The slices below count in this list: 0 is Mila and 1 is
 * Jonas.
 */
const PROTECTED = CHILDREN.filter(({ devices }) => devices.length > 0);

/** Who belongs to the family of each account that the sandbox can sign in. */
export const HOUSEHOLDS = {
  family: CHILDREN,
  'additional-parent': CHILDREN,
  empty: [],
  /** One child, whom only the school protects. */
  school: PROTECTED.filter((child) => child.linkedToSchool).map((child) => ({
    ...child,
    devices: [],
  })),
  'one-child': PROTECTED.slice(1, 2),
  /** Has just added its first devices: no rule, routine or place is set. */
  new: PROTECTED.slice(0, 2).map((child) => withDevices(child, { tampered: false })),
  devices: CHILDREN.map((child, index) => ({
    ...child,
    devices: [...(ALL_KINDS_OF_DEVICES[index] ?? [])],
  })),
  large: [...CHILDREN, ...MORE_CHILDREN],
  /** Everybody is online, and nothing needs the parent. */
  calm: PROTECTED.map((child) =>
    withDevices(child, { online: true, seenAgo: MINUTE, tampered: false }),
  ),
  troubled: PROTECTED.map((child) => withDevices(child, { online: false, tampered: true })),
} satisfies Readonly<Record<string, readonly ChildPlan[]>>;
/**
 * Follows from the keys above. They stay literal because the object is checked with satisfies; a
 * type annotation would widen them to string.
 */
export type AccountKind = keyof typeof HOUSEHOLDS;
