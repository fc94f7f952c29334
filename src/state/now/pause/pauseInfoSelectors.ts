/*
 * Gathers from the state, for one child, the facts that pauseInfoTree decides on. The pause is
 * only a supposed one: it starts at the current moment in the account's timezone and lasts the
 * given minutes. The result therefore changes with the clock even while the state stays the same.
 */
import { nowInTimezone } from '~/config/dates/zones';
import { getAccountTimezone } from '~/state/account/accountSelectors';
import type { RootState } from '~/state/core/rootState';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { getProfileDevicesOnSafeNetwork } from '~/state/rules/safeNetworks/safeNetworkSelectors';
import {
  getStudentPolicyForProfile,
  isProfileDelegatedToOthers,
} from '~/state/school/policies/policySelectors';
import { getSchoolPeriod } from '~/state/school/policies/schoolTimeSelectors';
import type { PauseInfoContext } from './pauseInfoTree';

type ProfileId = string | number;

/** What decides on the text about a pause of so many minutes from now. */
export function getPauseInfoContext(
  state: RootState,
  profileId: ProfileId,
  minutes: number,
): PauseInfoContext {
  // A child without a policy counts as not paused around the clock.
  const policy = getStudentPolicyForProfile(state, profileId);
  const schoolPeriod = getSchoolPeriod(state, profileId);
  // One list feeds both the flag and the devices, so the two can't disagree.
  const devices = getProfileDevicesOnSafeNetwork(state, profileId);
  // Read once, so that start and end are exactly the given minutes apart.
  const pauseStart = nowInTimezone(getAccountTimezone(state));
  return {
    profile: getProfileOrEmpty(state, profileId),
    studentPause247Enabled: policy?.pause247.enabled ?? false,
    schoolStartDatetime: schoolPeriod.start,
    schoolEndDatetime: schoolPeriod.end,
    deviceInSafeNetwork: devices.length > 0,
    devicesWithSafeNetworkActive: devices,
    pauseStart,
    pauseEnd: pauseStart.plus({ minutes }),
    isStudentDelegatedToAnotherAccount: isProfileDelegatedToOthers(state, profileId),
  };
}
