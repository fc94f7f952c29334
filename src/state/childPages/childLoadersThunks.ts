import { fetchCallsAndSms, fetchSearches } from '~/state/activity/contactsAndSearchesThunks';
import { fetchEvents } from '~/state/activity/eventsThunks';
import {
  fetchAppsAndWebActivity,
  fetchBlockedWebActivity,
  fetchRangeScreenTime,
  fetchSelectedDateScreenTime,
  fetchSummary,
} from '~/state/activity/summaryThunks';
import { fetchYoutubeSummary } from '~/state/activity/videoSummaryThunks';
import type { AppThunk } from '~/state/core/rootState';
import { getDevicesUsedByProfile } from '~/state/devices/deviceSelectors';
import { fetchDevices } from '~/state/devices/devicesThunks';
import { fetchExtraTime } from '~/state/now/extraTimeThunks';
import { fetchCalendarRestrictionPause } from '~/state/now/pauseThunks';
import { fetchProfileOptions } from '~/state/profiles/profileOptionsThunks';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import { fetchProfiles } from '~/state/profiles/profilesThunks';
import { fetchRoutines } from '~/state/routines/routinesThunks';
import { fetchProfileRules } from '~/state/rules/loadRulesThunks';
import { fetchSafeNetworkSettingsIfNeeded } from '~/state/rules/safeNetworksThunks';
import { fetchStudentPolicies } from '~/state/school/policiesThunks';

/** Asks the service for one thing about a child. Rejects when it doesn't come. */
type ChildLoader = (profile: ProfileRecord) => AppThunk<Promise<unknown>>;

/** The list of apps takes its pictures from the rules, and does without when they don't come. */
const loadRulesThenApps: ChildLoader = ({ id, uid, deviceIds }) => {
  return async (dispatch, getState) => {
    const rules = dispatch(fetchProfileRules(id, deviceIds));
    if (getDevicesUsedByProfile(getState(), id).length === 0) return rules;
    await rules.catch(() => undefined);
    await Promise.all([rules, dispatch(fetchAppsAndWebActivity(uid))]);
    return undefined;
  };
};

/** For every child. A topic that all pages of a child need adds its loader here. */
export const CHILD_LOADERS: readonly ChildLoader[] = [
  loadRulesThenApps,
  () => fetchProfiles(),
  () => fetchDevices(),
  ({ uid }) => fetchProfileOptions(uid),
  ({ uid, id }) => fetchCalendarRestrictionPause(uid, id),
  ({ uid: profileUid }) => fetchRoutines({ profileUid }),
];

/** For a child whose devices report something. */
export const ACTIVITY_LOADERS: readonly ChildLoader[] = [
  ({ uid }) => fetchEvents(uid),
  ({ uid }) => fetchExtraTime(uid),
  ({ uid, id }) => fetchSummary(uid, id),
  ({ uid }) => fetchSelectedDateScreenTime(uid),
  ({ uid, id }) => fetchRangeScreenTime(uid, id),
  ({ uid }) => fetchBlockedWebActivity(uid),
  ({ uid }) => fetchYoutubeSummary(uid),
  ({ uid }) => fetchCallsAndSms(uid),
  ({ uid }) => fetchSearches(uid),
  ({ id }) => fetchSafeNetworkSettingsIfNeeded(id),
];

/** For a child whom a school knows. */
export const SCHOOL_LOADERS: readonly ChildLoader[] = [({ id }) => fetchStudentPolicies(id)];
