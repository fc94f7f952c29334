import type { AccountPayload, FeaturePayload } from '~/api/payloads/account';
import type {
  DevicePayload,
  DeviceSettingsPayload,
  ParentDevicePayload,
} from '~/api/payloads/devices';
import type { ProfilePayload } from '~/api/payloads/profiles';
import { DEMO_PARENT, makeAccount, makeGuestAccount } from './makeAccount';
import { makeChildren, makeSchoolChild, uidOf } from './makeChildren';

export type AccountKind = 'family' | 'additional-parent' | 'empty' | 'school';

/** What the service keeps of the signed-in parent and the family. Calls change it in place. */
export interface Family {
  account: AccountPayload;
  password: string;
  /** By account id: a guest parent has options of their own beside the family's. */
  accountOptions: Map<number, Map<string, string>>;
  sharedOptions: Map<string, string>;
  features: FeaturePayload[];
  profiles: ProfilePayload[];
  /** By profile uid. */
  profileOptions: Map<string, Map<string, string>>;
  devices: DevicePayload[];
  /** By device id. */
  deviceSettings: Map<number, DeviceSettingsPayload>;
  parentDevices: ParentDevicePayload[];
  nextId: number;
}

export const PICTURES_PATH = '/static/img/avatars/v1';

const FEATURE_CODES = [
  'app_block',
  'app_insights',
  'daily_limits',
  'location_monitoring',
  'location_place_alerts',
  'onboarding_profile_rules_wizard',
  'routine_content_filtering',
  'routines_block',
  'social_monitoring',
  'threat_alerts_chat',
  'threat_alerts_search',
  'voice_monitoring_gaming',
  'web_category_block',
];

function makeMembers(kind: AccountKind, now: number) {
  if (kind === 'empty') return [];
  return kind === 'school'
    ? [makeSchoolChild(PICTURES_PATH, now)]
    : makeChildren(PICTURES_PATH, now);
}

export function makeFamily(kind: AccountKind, now: number): Family {
  const children = makeMembers(kind, now);
  const account = kind === 'additional-parent' ? makeGuestAccount(now) : makeAccount(now);
  const devices = children.flatMap((child) => child.devices);
  account.profiles_count = children.length;
  account.devices_count = devices.length;
  if (kind === 'empty') account.school_linked_status = null;

  return {
    account,
    password: DEMO_PARENT.password,
    accountOptions: new Map(),
    sharedOptions: new Map(),
    features: FEATURE_CODES.map((code, index) => ({
      uid: uidOf(9, index),
      code,
      status: 'available',
    })),
    profiles: children.map((child) => child.profile),
    profileOptions: new Map(),
    devices,
    deviceSettings: new Map(),
    parentDevices: [],
    nextId: 9000,
  };
}
