/*
 * Gathers in one object what the text about a pause depends on. getPauseInfoContext reads the
 * child's policy and devices from the state and lays a pause of the asked length beside the
 * school's hours. Both are in the account's timezone, so they can be set against each other. The
 * state stays as it is, but the clock makes the answer differ from call to call.
 */
import { EVENT_TYPE } from '~/config/codes/events';
import { isBefore } from '~/config/dates/days';
import { nowInTimezone, toTimezone } from '~/config/dates/zones';
import { getAccountTimezone } from '~/state/account/accountSelectors';
import type { RootState } from '~/state/core/rootState';
import { getProfileDevices } from '~/state/devices/deviceSelectors';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { getStudentPolicyForProfile } from '~/state/school/policySelectors';
import type { PauseInfoContext } from './pauseInfoTree';

type ProfileId = string | number;

/** The school's hours that run, or else the next ones. */
function getSchoolHours(state: RootState, profileId: ProfileId) {
  const times = getStudentPolicyForProfile(state, profileId)?.schoolTimes;
  const read = (text: string | null | undefined) =>
    text ? toTimezone(text, { timezone: getAccountTimezone(state) }) : undefined;
  const end = read(times?.currentEndDatetime);
  // Start and end come from one pair: once the current end is missing or over, the next start goes
  // with the next end. Without a policy both are undefined.
  return end && !isBefore(end)
    ? { start: read(times?.currentStartDatetime), end }
    : { start: read(times?.nextStartDatetime), end: read(times?.nextEndDatetime) };
}

function getDevicesOnSafeNetwork(state: RootState, profileId: ProfileId) {
  // A shared device counts only if this child's own user on it has that status. The id may come as
  // a string, hence Number before the strict comparison.
  return getProfileDevices(state, profileId).filter(({ users }) =>
    users.some(
      (user) =>
        user.profileId === Number(profileId) &&
        user.status?.safeNetwork?.status === EVENT_TYPE.SafeNetworkDisablingProtection,
    ),
  );
}

/** What decides on the text about a pause of so many minutes from now. */
export function getPauseInfoContext(
  state: RootState,
  profileId: ProfileId,
  minutes: number,
): PauseInfoContext {
  const policy = getStudentPolicyForProfile(state, profileId);
  const schoolHours = getSchoolHours(state, profileId);
  const devices = getDevicesOnSafeNetwork(state, profileId);
  // One reading of the clock serves start and end, so a pause of 30 minutes is exactly that long.
  const pauseStart = nowInTimezone(getAccountTimezone(state));
  return {
    profile: getProfileOrEmpty(state, profileId),
    studentPause247Enabled: policy?.pause247.enabled ?? false,
    schoolStartDatetime: schoolHours.start,
    schoolEndDatetime: schoolHours.end,
    deviceInSafeNetwork: devices.length > 0,
    devicesWithSafeNetworkActive: devices,
    pauseStart,
    pauseEnd: pauseStart.plus({ minutes }),
    isStudentDelegatedToAnotherAccount: Boolean(
      policy?.delegation.enabled &&
      policy.delegation.optedIn &&
      !policy.delegation.optedInByThisAccount,
    ),
  };
}
