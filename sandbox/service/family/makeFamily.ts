import type { SentMessage } from '../messages';
import type {
  AccountPayload,
  CampaignPayload,
  ContactPayload,
  FeaturePayload,
} from '~/api/payloads/account';
import type {
  DevicePayload,
  DeviceSettingsPayload,
  ParentDevicePayload,
} from '~/api/payloads/devices';
import type { PlacePayload } from '~/api/payloads/places';
import type { ProfilePayload } from '~/api/payloads/profiles';
import type {
  CalendarRestrictionPayload,
  ProfileRulesPayload,
  SafeNetworkSettingsPayload,
  TimeRestrictionsPayload,
} from '~/api/payloads/rules';
import type { StudentPayload } from '~/api/payloads/school';
import type { Invitation } from '../calls/account/parents';
import type { Guest } from '../guests';
import type { Verification } from '../calls/account/verification';
import type { Moment } from './activity/activity';
import { type Alert, makeAlerts } from './activity/alerts';
import { makeFirstRules } from './rules/firstRules';
import type { AccountKind } from './households';
import { DEMO_PARENT, makeAccount, makeGuestAccount } from './makeAccount';
import { makeChildren, uidOf } from './makeChildren';
import { makePlaces } from './makePlaces';
import { makeRoutines, type Routine } from './rules/routines';
import { devicesOf, settleProfileDevices } from './settleDevices';
import { makeSchoolSide, type SchoolSide } from './school/schoolSide';
import { inviteStudents, makeStudent } from './school/students';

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
  contacts: ContactPayload[];
  /** The newest first. */
  invitations: Invitation[];
  /** Who has accepted one. */
  guests: Guest[];
  /** By channel, "email" or "sms". */
  verifications: Map<string, Verification>;
  /** What was sent to parents, the newest first. */
  messages: SentMessage[];
  campaigns: CampaignPayload[];
  /** The campaign that brought the parent last. */
  lastAttribution: Readonly<Record<string, string>> | null;
  /** By profile id. A child gets them when somebody first asks. */
  rules: Map<number, ProfileRulesPayload>;
  /** By device id, for children whose devices have limits of their own. */
  timeLimits: Map<number, TimeRestrictionsPayload>;
  /** By profile uid. */
  safeNetworks: Map<string, SafeNetworkSettingsPayload>;
  restrictions: CalendarRestrictionPayload[];
  /** Uids of children whose devices refuse a pause. */
  unpausable: Set<string>;
  /** Uids of children whose last request for extra time has been granted. */
  grantedRequests: Set<string>;
  /** Another one gives the children other days. */
  seed: string;
  /** By profile uid: what a child did beside the usual. */
  deeds: Map<string, Moment[]>;
  /** By profile uid. */
  routines: Map<string, Routine[]>;
  places: PlacePayload[];
  /** The newest first. */
  alerts: Alert[];
  /** By profile uid, for children whose school takes part. */
  schools: Map<string, SchoolSide>;
  /** Whom the schools know, also those who are not connected yet. */
  students: StudentPayload[];
  nextId: number;
}

export const PICTURES_PATH = '/static/img/avatars/v1';

export const FEATURE_CODES = [
  'ai_chatbot',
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

function makeGrandmother(): ContactPayload {
  const phone = '+493010000002';
  return { id: 61, name: 'Oma Inge', contact: phone, type: 'PHONE', status: 'VERIFIED' };
}

export function makeFamily(kind: AccountKind, now: number): Family {
  const children = makeChildren(kind, PICTURES_PATH, now);
  const account = kind === 'additional-parent' ? makeGuestAccount(now) : makeAccount(now);
  const devices = children.flatMap((child) => child.devices);
  if (kind === 'empty') account.school_linked_status = null;

  const isNew = kind === 'new';
  const profiles = children.map((child) => child.profile);
  settleProfileDevices({ profiles, devices });
  const alerts = makeAlerts(profiles, devices, account, now);
  if (kind === 'calm') {
    for (const { notification } of alerts) notification.viewed_at ??= notification.created_at;
  }

  const family: Family = {
    account,
    password: DEMO_PARENT.password,
    accountOptions: new Map(),
    sharedOptions: new Map(),
    features: FEATURE_CODES.map((code, index) => ({
      uid: uidOf(9, index),
      code,
      // The support chat is an outside service, which the sandbox doesn't have.
      status: code === 'ai_chatbot' ? 'not_available' : 'available',
    })),
    profiles,
    profileOptions: new Map(),
    devices,
    deviceSettings: new Map(),
    parentDevices: [],
    invitations: [],
    guests: [],
    verifications: new Map(),
    messages: [],
    campaigns: [],
    lastAttribution: null,
    contacts: profiles.length > 0 ? [makeGrandmother()] : [],
    rules: new Map(
      isNew
        ? profiles.map((profile) => [
            profile.id,
            makeFirstRules(profile, devicesOf(profile, devices), account, now),
          ])
        : [],
    ),
    timeLimits: new Map(),
    safeNetworks: new Map(),
    restrictions: [],
    unpausable: new Set(),
    grantedRequests: new Set(),
    seed: '',
    deeds: new Map(),
    routines: new Map(
      children
        .filter((child) => child.devices.length > 0 && !isNew)
        .map(({ profile }) => [profile.uid, makeRoutines(profile.id)]),
    ),
    places: profiles.length > 0 && !isNew ? makePlaces() : [],
    alerts,
    schools: new Map(
      profiles
        .filter((profile) => profile.is_corvadelstudent_linked)
        .map((profile) => [profile.uid, makeSchoolSide()]),
    ),
    students: profiles
      .filter((profile) => profile.is_corvadelstudent_linked)
      .map(({ id, name }) => makeStudent(id + 5000, `${name} ${account.surname}`, 'linked')),
    nextId: 9000,
  };
  if (kind === 'school') inviteStudents(family, ['Emil Hohenstein'], now);
  return family;
}
