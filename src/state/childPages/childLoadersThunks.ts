import { fetchWholeSummary } from '~/state/activity/summary/wholeSummaryThunks';
import { fetchEventsWithChild } from '~/state/activity/timeline/eventsThunks';
import type { AppThunk } from '~/state/core/rootState';
import { fetchDeviceDetails, fetchDeviceList } from '~/state/devices/devicesThunks';
import { fetchExtraTime } from '~/state/now/extraTime/extraTimeThunks';
import { fetchCalendarRestrictionPause } from '~/state/now/pause/pauseThunks';
import { fetchProfileOptions } from '~/state/profiles/profileOptionsThunks';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import { fetchProfiles } from '~/state/profiles/profilesThunks';
import { fetchRoutines } from '~/state/routines/routinesThunks';
import { fetchProfileRules } from '~/state/rules/loadRulesThunks';
import { fetchSafeNetworkSettingsIfNeeded } from '~/state/rules/safeNetworks/safeNetworksThunks';
import { fetchStudentPolicies } from '~/state/school/policies/policiesThunks';
import { fetchStudentSummary } from '~/state/school/summary/summaryThunks';

/** Asks the service for one thing about a child. Rejects when it doesn't come. */
export type ChildLoader = (profile: ProfileRecord) => AppThunk<Promise<unknown>>;

/**
 * For every child, and first: what holds for it now, and its rules. A topic that all pages of a child
 * need adds its loader here.
 */
export const CHILD_LOADERS: readonly ChildLoader[] = [
  ({ id, deviceIds }) => fetchProfileRules(id, deviceIds),
  ({ uid: profileUid }) => fetchRoutines({ profileUid }),
  ({ uid, id }) => fetchCalendarRestrictionPause(uid, id),
  () => fetchDeviceList(),
  () => fetchProfiles({ isShared: true }),
];

/** Two requests for each device of the family: first for the rules, which need them, else last. */
export const SETTINGS_LOADERS: readonly ChildLoader[] = [
  ({ uid }) => fetchProfileOptions(uid),
  () => fetchDeviceDetails(),
];

/** For a child whom a school knows. */
export const SCHOOL_LOADERS: readonly ChildLoader[] = [({ id }) => fetchStudentPolicies(id)];

/** What the timeline shows: first for a parent who looks at it, else with the rest of the activity. */
export const TIMELINE_LOADERS: readonly ChildLoader[] = [({ uid }) => fetchEventsWithChild(uid)];

/** What a child did, if its devices report something. The apps take their pictures from the rules. */
export const ACTIVITY_LOADERS: readonly ChildLoader[] = [
  ({ uid }) => fetchExtraTime(uid),
  (profile) => fetchWholeSummary(profile),
  ({ id }) => fetchSafeNetworkSettingsIfNeeded(id),
];

/** What the school tells of it, whose policies say whether it does. */
export const SCHOOL_ACTIVITY_LOADERS: readonly ChildLoader[] = [
  (profile) => fetchStudentSummary(profile),
];
