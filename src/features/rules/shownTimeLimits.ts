import type { RootState } from '~/state/core/rootState';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import {
  getDeviceTimeRestrictions,
  getProfileRules,
  isMultiDeviceTimeRestrictions,
} from '~/state/rules/ruleSelectors';
import type { TimeRestrictionsRecord } from '~/state/rules/timeRestrictionsRecord';

type Id = string | number | undefined;

/** The hours and limits that hold for a device: its own or the child's. Nothing until they have come. */
export function getShownTimeLimits(
  state: RootState,
  profileId: Id,
  deviceId: Id,
): TimeRestrictionsRecord | undefined {
  if (!isMultiDeviceTimeRestrictions(state, profileId)) {
    return getProfileRules(state, profileId)?.timeRestrictions;
  }
  const { deviceIds } = getProfileOrEmpty(state, profileId ?? 0);
  return deviceIds.includes(Number(deviceId))
    ? getDeviceTimeRestrictions(state, deviceId)
    : undefined;
}
