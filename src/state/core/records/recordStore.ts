import type { UnknownAction } from '@reduxjs/toolkit';
import type { TopbarCampaign } from '~/state/account/promotions/campaignRecord';
import type { AppDetailsRecord } from '~/state/activity/appInsights/appDetailsRecord';
import type { EventRecord } from '~/state/activity/timeline/eventRecord';
import type { UrlDetailsRecord } from '~/state/activity/urlDetails/urlDetailsRecord';
import type { MessageAlertRecord } from '~/state/alerts/messageAlertRecord';
import type { SearchAlertRecord } from '~/state/alerts/searchAlertRecord';
import { sameValue } from '~/state/core/sameValue';
import type { DeviceRecord } from '~/state/devices/deviceRecord';
import type { ParentDeviceRecord } from '~/state/devices/parentDevice/parentDeviceRecord';
import type { PlaceRecord } from '~/state/places/placeRecord';
import type { ProfilePicturesRecord } from '~/state/profiles/pictureRecord';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import type { ProfileStatusRecord } from '~/state/profiles/profileStatusRecord';
import type { RoutineRecord } from '~/state/routines/routineRecord';
import type { RoutineScheduleRecord } from '~/state/routines/scheduleRecord';
import type { ContactRecord } from '~/state/rules/contacts/contactRecord';
import type { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import type { SafeNetworkSettingsRecord } from '~/state/rules/safeNetworks/safeNetworkSettingsRecord';
import type { TimeRestrictionsRecord } from '~/state/rules/timeRestrictionsRecord';
import type {
  SchoolTimesRecord,
  StudentPolicyActiveClassRecord,
  StudentPolicyDelegationRecord,
  StudentPolicyPauseRecord,
  StudentPolicyRecord,
} from '~/state/school/policies/studentPolicyRecord';
import type { SchoolInfoRecord } from '~/state/school/schoolInfoRecord';
import type { StudentRecord } from '~/state/school/studentRecord';
import type { StudentEventRecord } from '~/state/school/timeline/studentEventRecord';

export type Table<T> = Readonly<Partial<Record<string, T>>>;

/** Whatever the service sent, by kind and id. Slices keep ids, flags and statuses only. */
export interface RecordsState {
  readonly events: Table<EventRecord>;
  readonly profiles: Table<ProfileRecord>;
  readonly profileRules: Table<ProfileRulesRecord>;
  readonly devices: Table<DeviceRecord>;
  readonly parentDevices: Table<ParentDeviceRecord>;
  readonly contacts: Table<ContactRecord>;
  /** By device id. */
  readonly timeRestrictions: Table<TimeRestrictionsRecord>;
  readonly urlDetails: Table<UrlDetailsRecord>;
  readonly appIcons: Table<string>;
  readonly students: Table<StudentRecord>;
  /** By profile uid. */
  readonly safeNetworkSettings: Table<SafeNetworkSettingsRecord>;
  readonly corvadelEvents: Table<StudentEventRecord>;
  readonly routines: Table<RoutineRecord>;
  readonly routinesSchedules: Table<RoutineScheduleRecord>;
  readonly messageAlerts: Table<MessageAlertRecord>;
  readonly searchAlerts: Table<SearchAlertRecord>;
  /** By profile uid. */
  readonly profilesOptions: Table<Readonly<Record<string, unknown>>>;
  readonly schoolInfo: Table<SchoolInfoRecord>;
  readonly places: Table<PlaceRecord>;
  readonly profileStatus: Table<ProfileStatusRecord>;
  readonly studentPolicies: Table<StudentPolicyRecord>;
  readonly topbarCampaigns: Table<TopbarCampaign>;
  /** By profile uid, then by package name. */
  readonly searchAppInsights: Table<Table<AppDetailsRecord>>;

  // Tables of one record: its fields are the entries.
  readonly profilePictures: Partial<ProfilePicturesRecord>;
  readonly schoolTimes?: Partial<SchoolTimesRecord>;
  readonly studentPause?: Partial<StudentPolicyPauseRecord> & { readonly pause247?: boolean };
  readonly studentDelegation?: Partial<StudentPolicyDelegationRecord>;
  readonly studentActiveClass?: Partial<StudentPolicyActiveClassRecord>;
}

type TableName = keyof RecordsState;

/** The `records` of a payload: merged into the store whatever the action's type. */
export type ReceivedRecords = { readonly [Name in TableName]?: RecordsState[Name] };

type RecordOf<Name extends TableName> =
  NonNullable<RecordsState[Name]> extends Table<infer R> ? NonNullable<R> : never;

/**
 * A table knows its own entries only. Ids come from addresses as well, and a plain object would answer
 * to "constructor" or "__proto__".
 */
function createTable(...parts: readonly object[]): Table<never> {
  return Object.assign(Object.create(null), ...parts);
}

const EMPTY_TABLE = Object.freeze(createTable());

const defaultState: RecordsState = {
  events: EMPTY_TABLE,
  profiles: EMPTY_TABLE,
  profileRules: EMPTY_TABLE,
  devices: EMPTY_TABLE,
  parentDevices: EMPTY_TABLE,
  contacts: EMPTY_TABLE,
  timeRestrictions: EMPTY_TABLE,
  urlDetails: EMPTY_TABLE,
  appIcons: EMPTY_TABLE,
  students: EMPTY_TABLE,
  safeNetworkSettings: EMPTY_TABLE,
  corvadelEvents: EMPTY_TABLE,
  routines: EMPTY_TABLE,
  routinesSchedules: EMPTY_TABLE,
  messageAlerts: EMPTY_TABLE,
  searchAlerts: EMPTY_TABLE,
  profilePictures: EMPTY_TABLE,
  profilesOptions: EMPTY_TABLE,
  schoolInfo: EMPTY_TABLE,
  places: EMPTY_TABLE,
  profileStatus: EMPTY_TABLE,
  studentPolicies: EMPTY_TABLE,
  topbarCampaigns: EMPTY_TABLE,
  searchAppInsights: EMPTY_TABLE,
};

const UPDATE_RECORD = 'UPDATE_RECORD';
const DELETE_RECORD = 'DELETE_RECORD';
const RESET_RECORD = 'RESET_RECORD';

interface RecordPayload {
  readonly type: TableName;
  readonly id: string;
  readonly record: unknown;
}

function updateRecordOf<Name extends TableName>(type: Name) {
  return (record: RecordOf<Name>, id: string | number | null = idOf(record)) => ({
    type: UPDATE_RECORD,
    payload: { type, id: String(id), record },
  });
}

function idOf(record: unknown): string | number | null {
  return (record as { id?: string | number }).id ?? null;
}

function deleteRecordOf(type: TableName) {
  return (id: string | number) => ({ type: DELETE_RECORD, payload: { type, id: String(id) } });
}

function resetRecordsOf(type: TableName) {
  return () => ({ type: RESET_RECORD, payload: { type } });
}

export const updateProfileRecord = updateRecordOf('profiles');
export const updateDeviceRecord = updateRecordOf('devices');
export const updateProfileRulesRecord = updateRecordOf('profileRules');
export const updateTimeRestrictionsRecord = updateRecordOf('timeRestrictions');
export const updateRoutineScheduleRecord = updateRecordOf('routinesSchedules');

export const deleteProfileRecord = deleteRecordOf('profiles');
export const deleteDeviceRecord = deleteRecordOf('devices');
export const deletePlaceRecord = deleteRecordOf('places');
export const deleteRoutineRecord = deleteRecordOf('routines');
export const deleteRoutineScheduleRecord = deleteRecordOf('routinesSchedules');

export const resetCorvadelEventRecords = resetRecordsOf('corvadelEvents');
export const resetRoutineRecords = resetRecordsOf('routines');
export const resetRoutineScheduleRecords = resetRecordsOf('routinesSchedules');
export const resetProfileStatusRecords = resetRecordsOf('profileStatus');
export const resetTopbarCampaignRecords = resetRecordsOf('topbarCampaigns');

type Tables = Readonly<Record<string, Table<unknown>>>;

/** A record that comes again with the same values keeps its identity, so its screens rest. */
function mergeTable(table: Table<unknown>, received: Table<unknown>): Table<unknown> {
  const changed = Object.entries(received).filter(
    ([id, record]) => !Object.hasOwn(table, id) || !sameValue(table[id], record),
  );
  return changed.length === 0 ? table : createTable(table, Object.fromEntries(changed));
}

function mergeRecords(state: Tables, received: Tables): Tables {
  let next = state;
  for (const [name, records] of Object.entries(received)) {
    const table = state[name] ?? EMPTY_TABLE;
    const merged = mergeTable(table, records ?? EMPTY_TABLE);
    if (merged !== table) next = { ...next, [name]: merged };
  }
  return next;
}

function removeRecord(state: Tables, name: string, id: string): Tables {
  const table = state[name];
  if (!table || !Object.hasOwn(table, id)) return state;
  const { [id]: _removed, ...rest } = table;
  return { ...state, [name]: createTable(rest) };
}

function reduceTables(state: Tables, { type, payload }: UnknownAction): Tables {
  if (type === UPDATE_RECORD) {
    const { type: name, id, record } = payload as RecordPayload;
    return mergeRecords(state, { [name]: { [id]: record } });
  }
  if (type === DELETE_RECORD) {
    const { type: name, id } = payload as RecordPayload;
    return removeRecord(state, name, id);
  }
  if (type === RESET_RECORD) {
    return { ...state, [(payload as RecordPayload).type]: EMPTY_TABLE };
  }
  const records = (payload as { records?: Tables } | null | undefined)?.records;
  return records ? mergeRecords(state, records) : state;
}

export function recordsReducer(
  state: RecordsState = defaultState,
  action: UnknownAction,
): RecordsState {
  return reduceTables(state as unknown as Tables, action) as unknown as RecordsState;
}
