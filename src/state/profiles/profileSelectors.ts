/*
 * Reads children from two parts of the state: the list of ids and the table of records.
 * `getProfiles` joins them, leaves out ids without a record and sorts a new array, and the lists
 * and checks for the whole family build on it. Lookups of one child go straight to the table, and
 * the current child is found through the id in the page's path.
 */
import { compareNames } from '~/config/text/compareNames';
import { DIAGNOSTICS_PATH } from '~/config/screens/support';
import type { Table } from '~/state/core/records/recordStore';
import type { RootState } from '~/state/core/rootState';
import { createSelector } from '~/state/core/selectorTools';
import { getLocationPathname } from '~/state/navigation/routingSelectors';
import { PROFILE_STATUS, ProfileRecord } from './profileRecord';

type ProfileId = string | number | null | undefined;

const { PROFILE_STATUS_NO_DEVICE } = PROFILE_STATUS;
/**
 * One shared object, so repeated lookups of a missing child return the same reference and don't
 * look like a change.
 */
const EMPTY_PROFILE = ProfileRecord.create();

export function getProfileIds(state: RootState): readonly number[] {
  return state.profiles.result;
}

export function getProfilesCount(state: RootState): number {
  return getProfileIds(state).length;
}

export function isFetchingProfiles(state: RootState): boolean {
  return state.profiles.isFetching;
}

export function getProfileRecords(state: RootState): Table<ProfileRecord> {
  return state.records.profiles;
}

/**
 * A missing id is looked up as an empty key instead of the word "null". Routes give ids as text
 * and records as numbers, and both reach the same entry.
 */
export function getProfileById(state: RootState, profileId: ProfileId): ProfileRecord | undefined {
  return getProfileRecords(state)[String(profileId ?? '')];
}

/**
 * Spares callers the check for a missing child. Use `getProfileById` where a missing child must be
 * told from an empty one.
 */
export function getProfileOrEmpty(state: RootState, profileId: ProfileId): ProfileRecord {
  return getProfileById(state, profileId) ?? EMPTY_PROFILE;
}

function compareProfiles(a: ProfileRecord, b: ProfileRecord): number {
  // Children with equal names are ordered by id, which keeps their order the same however the ids
  // arrive.
  return compareNames(a.name, b.name) || a.id - b.id;
}

/** The family's children by name. */
export const getProfiles = createSelector(
  [getProfileIds, getProfileRecords],
  (ids, records): readonly ProfileRecord[] =>
    ids.flatMap((id) => records[id] ?? []).sort(compareProfiles),
);

/**
 * Searches the table's values, since the table is keyed by id. It can therefore find a record
 * whose id isn't in the list of `getProfileIds`.
 */
export function getProfileByUid(state: RootState, uid: string): ProfileRecord | undefined {
  return Object.values(getProfileRecords(state)).find((profile) => profile?.uid === uid);
}

export const getProfilesWithDevice = createSelector([getProfiles], (profiles) =>
  profiles.filter(({ status }) => status !== PROFILE_STATUS_NO_DEVICE),
);

export function hasAnyProfileWithDevice(state: RootState): boolean {
  return getProfilesWithDevice(state).length > 0;
}

/** Whether nothing protects any child, at home or at school. */
export function areAllProfilesWithoutDevice(state: RootState): boolean {
  // Also true for a family without children, as `every` holds for an empty list.
  return getProfiles(state).every(
    ({ status, isCorvadelstudentLinked }) =>
      status === PROFILE_STATUS_NO_DEVICE && !isCorvadelstudentLinked,
  );
}

export function hasProfileDevices(state: RootState, profileId: ProfileId): boolean {
  // An unknown child counts as having no devices, because the empty profile has that status.
  return getProfileOrEmpty(state, profileId).status !== PROFILE_STATUS_NO_DEVICE;
}

export function getProfileActiveRoutine(state: RootState, profileId: ProfileId): string | null {
  return getProfileById(state, profileId)?.activeRoutine ?? null;
}

export function isProfileLinkedToSchool(state: RootState, profileId: ProfileId): boolean {
  return getProfileById(state, profileId)?.isCorvadelstudentLinked ?? false;
}

export const getProfilesWithLocationAddress = createSelector([getProfiles], (profiles) =>
  profiles.filter(({ location }) => Boolean(location.addressLines[0])),
);

export function hasProfilesWithLocationAddress(state: RootState): boolean {
  return getProfilesWithLocationAddress(state).length > 0;
}

/** The children who use a device. */
export const getProfilesUsingDevice = createSelector(
  [getProfiles, (_state: RootState, deviceId: string | number) => Number(deviceId)],
  (profiles, deviceId) => profiles.filter(({ deviceIds }) => deviceIds.includes(deviceId)),
);

/**
 * Finds the number after either path, wherever it stands: "/profiles/12/rules" gives "12". A minus
 * sign is allowed, and a path without a number there doesn't match.
 */
const PROFILE_ID_IN_PATH = new RegExp(`(?:/profiles|${DIAGNOSTICS_PATH})/(-?\\d+)`);

/** The child whose page is open, by the address. */
export function getCurrentProfileId(state: RootState): string | null {
  return PROFILE_ID_IN_PATH.exec(getLocationPathname(state))?.[1] ?? null;
}

/**
 * `null` means that the page belongs to no child, `undefined` that it names a child whose record
 * isn't in the store.
 */
export function getCurrentProfile(state: RootState): ProfileRecord | null | undefined {
  const profileId = getCurrentProfileId(state);
  return profileId === null ? null : getProfileById(state, profileId);
}

export function getCurrentProfileUid(state: RootState): string | null {
  // Both cases of a missing child become `null` here.
  return getCurrentProfile(state)?.uid ?? null;
}
