/*
 * Gathers from the store what is needed to explain a device's status. The address supplies id,
 * affiliation and status, findDevice looks up the matching entry, and getDeviceInfoSubject adds
 * facts about silence, pause and school hours. The result is undefined when no device matches.
 */
import { daysBetween } from '~/config/dates/days';
import { formatFamilyTime } from '~/shell/time/untilText';
import { getAccountTimezone } from '~/state/account/accountSelectors';
import { getCurrentTime } from '~/state/account/accountTimeSelectors';
import type { RootState } from '~/state/core/rootState';
import {
  type DeviceStatusEntry,
  getProfileDeviceStatuses,
  getSchoolDeviceEntry,
} from '~/state/devices/deviceStatusSelectors';
import { getQueryParam } from '~/state/navigation/routingSelectors';
import { isProfileInternetPaused } from '~/state/now/pause/internetPauseSelectors';
import { getStudentPolicyForProfile } from '~/state/school/policies/policySelectors';
import { getSchoolPeriod } from '~/state/school/policies/schoolTimeSelectors';
import type { DeviceInfoFacts } from './deviceInfoTexts';

/** The device that the address names, if it still is in the state that was to be explained. */
function findDevice(state: RootState, profileId: string): DeviceStatusEntry | undefined {
  // The parameter is text, so the numeric id of an entry is turned into text for the comparison:
  // 42 matches '42'. A school device is found by profile alone, without this id.
  const id = getQueryParam(state, 'id');
  const device =
    getQueryParam(state, 'affiliation') === 'school'
      ? getSchoolDeviceEntry(state, profileId)
      : getProfileDeviceStatuses(profileId, state).find((entry) => String(entry.id) === id);
  // An address with status=offline finds nothing once the device has become 'safeNetwork', so no
  // explanation is given for a state that has passed.
  return device?.status === getQueryParam(state, 'status') ? device : undefined;
}

/**
 * The two fields are the two arguments of getDeviceInfoTexts.
 */
export interface DeviceInfoSubject {
  readonly status: DeviceStatusEntry['status'];
  readonly facts: DeviceInfoFacts;
}

export function getDeviceInfoSubject(
  state: RootState,
  profileId: string,
): DeviceInfoSubject | undefined {
  const device = findDevice(state, profileId);
  if (!device) return undefined;
  const { name, status, lastseen } = device;
  // Either end may be missing; it then becomes an empty text below, which getDeviceInfoTexts takes
  // as no known school hours.
  const { start, end } = getSchoolPeriod(state, profileId);
  return {
    status,
    facts: {
      deviceName: name,
      // Of a shared computer, the child's own account counts, as in the list of devices.
      daysSinceLastSeen: lastseen
        ? daysBetween(lastseen, getCurrentTime(state), getAccountTimezone(state))
        : 0,
      isProfilePaused: isProfileInternetPaused(state, profileId),
      isPausedAroundTheClock:
        getStudentPolicyForProfile(state, profileId)?.pause247.enabled ?? false,
      schoolStartTime: start ? formatFamilyTime(state, start) : '',
      schoolEndTime: end ? formatFamilyTime(state, end) : '',
    },
  };
}
