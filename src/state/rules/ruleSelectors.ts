import { FULL_DAY_QUOTA_MINUTES } from '~/config/codes/rules';
import type { Weekday } from '~/config/dates/weekTime';
import type { Table } from '~/state/core/records/recordStore';
import type { RootState } from '~/state/core/rootState';
import { getDeviceById } from '~/state/devices/deviceSelectors';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import type { ProfileRulesRecord } from './profileRulesRecord';
import type { TimeRestrictionsRecord } from './timeRestrictionsRecord';

type Id = string | number | null | undefined;

export function getProfileRulesRecords(state: RootState): Table<ProfileRulesRecord> {
  return state.records.profileRules;
}

export function getProfileRules(state: RootState, profileId: Id): ProfileRulesRecord | undefined {
  return getProfileRulesRecords(state)[String(profileId ?? '')];
}

/** Whether the rules of single apps have come: they are part of the document only when asked for. */
export function hasAppRules({ received }: ProfileRulesRecord): boolean {
  return !received || received.app_rules?.application_list !== undefined;
}

/** A child's rules, once those of single apps are among them. */
export function getRulesWithApps(state: RootState, profileId: Id): ProfileRulesRecord | undefined {
  const rules = getProfileRules(state, profileId);
  return rules && hasAppRules(rules) ? rules : undefined;
}

/** Gives a selector of a part of a child's rules; undefined until they have come. */
export function selectFromRules<Result>(read: (rules: ProfileRulesRecord) => Result) {
  return (state: RootState, profileId: Id): Result | undefined => {
    const rules = getProfileRules(state, profileId);
    return rules && read(rules);
  };
}

export const isLocationRuleEnabled = selectFromRules(({ location }) => location.enabled);

/** Whether each of the child's devices has a time limit of its own. */
export function isMultiDeviceTimeRestrictions(state: RootState, profileId: Id): boolean {
  return getProfileRules(state, profileId)?.timeRestrictions.isMultiDevices ?? false;
}

/** The school's device is among a child's devices, but has no limit that the parents set. */
function getOwnDeviceIds(state: RootState, profileId: Id): readonly number[] {
  const { deviceIds } = getProfileOrEmpty(state, profileId);
  return deviceIds.filter((id) => !getDeviceById(state, id)?.isDelegated);
}

/** The device whose limit stands for the child's; 0 for a child without any. */
export function getLimitDeviceId(state: RootState, profileId: Id): number {
  return (
    getOwnDeviceIds(state, profileId)[0] ?? getProfileOrEmpty(state, profileId).deviceIds[0] ?? 0
  );
}

/** Whether one time limit is all there is to set for a child. */
export function isSingleTimeLimitScope(state: RootState, profileId: Id): boolean {
  const hasSeveralDevices = getOwnDeviceIds(state, profileId).length > 1;
  return !hasSeveralDevices || !isMultiDeviceTimeRestrictions(state, profileId);
}

export function getDeviceTimeRestrictions(
  state: RootState,
  deviceId: Id,
): TimeRestrictionsRecord | undefined {
  return state.records.timeRestrictions[String(deviceId ?? '')];
}

/** Minutes that the child may use devices on that day; those of a whole day are no limit. */
export function getDailyTimeQuota(
  state: RootState,
  profileId: Id,
  deviceId: Id,
  weekday: Weekday,
): number {
  const restrictions = isMultiDeviceTimeRestrictions(state, profileId)
    ? getDeviceTimeRestrictions(state, deviceId)
    : getProfileRules(state, profileId)?.timeRestrictions;
  return restrictions?.quotas[weekday] ?? FULL_DAY_QUOTA_MINUTES;
}
