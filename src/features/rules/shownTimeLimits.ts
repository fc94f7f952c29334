import type { RootState } from '~/state/core/rootState';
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
  return isMultiDeviceTimeRestrictions(state, profileId)
    ? getDeviceTimeRestrictions(state, deviceId)
    : getProfileRules(state, profileId)?.timeRestrictions;
}
