import { getTimelineFilter } from '~/state/activity/timeline/eventsSelectors';
import type { RootState } from '~/state/core/rootState';
import {
  getProfileDeviceStatuses,
  getSchoolDeviceEntry,
} from '~/state/devices/deviceStatusSelectors';
import {
  getProfileActiveRoutine,
  getProfileById,
  isProfileLinkedToSchool,
} from '~/state/profiles/profileSelectors';
import { STUDENT_POLICY_ERROR } from '~/state/school/policies/policiesSlice';
import {
  arePoliciesSettledForProfile,
  type DashboardKind,
  getStudentPolicyError,
  getStudentPolicyForProfile,
  isSchoolSwitchedOff,
} from '~/state/school/policies/policySelectors';
import { isSchoolSharingUnavailable, isSharingRefused } from '~/state/school/sharingSelectors';
import { STUDENT_SUMMARY_ERROR } from '~/state/school/summary/summarySlice';
import type { ShownTopBar } from './topBarSlice';

function isStudentSummaryLoaded(state: RootState, profileId: string): boolean {
  const { summary, studentSummary: school } = state;
  const parts = [
    [school.isFetchingTotalUsage, school.summaryFetchError],
    [school.isFetchingSignatures, school.summaryFetchSignaturesError],
    [school.isFetchingCategories, school.summaryFetchCategoriesError],
  ] as const;
  return (
    summary.profileUid === getProfileById(state, profileId)?.uid &&
    parts.every(
      ([isFetching, error]) => !isFetching && error !== STUDENT_SUMMARY_ERROR.UnhandledServerError,
    )
  );
}

/** Whether all that a school tells of a child has come. A refusal is an answer, a failure is none. */
export function hasSchoolAnswered(state: RootState, profileId: string): boolean {
  const hasFailed =
    getStudentPolicyError(state, profileId) === STUDENT_POLICY_ERROR.UnhandledServerError;
  return (
    arePoliciesSettledForProfile(state, profileId) &&
    !hasFailed &&
    (isSharingRefused(state, Number(profileId)) || isStudentSummaryLoaded(state, profileId))
  );
}

/** How a child's devices are, without their names. */
export function getDevicesStatusForTracking(state: RootState, profileId: string) {
  const own = getProfileDeviceStatuses(profileId, state);
  const all = isProfileLinkedToSchool(state, profileId)
    ? [getSchoolDeviceEntry(state, profileId), ...own]
    : own;
  return all.map(({ id, status }) => ({ deviceId: id ?? 'school', status }));
}

interface ShownPage {
  readonly kind: DashboardKind;
  readonly nowCardState: string;
  readonly topBar: ShownTopBar;
}

/** What is told of a child's page that has loaded. */
export function buildProfileTrackingProps(
  state: RootState,
  profileId: string,
  { kind, nowCardState, topBar }: ShownPage,
) {
  const isFamily = kind === 'family';
  const delegation = isFamily
    ? undefined
    : getStudentPolicyForProfile(state, profileId)?.delegation;
  return {
    nowCardStatus: nowCardState.toLowerCase(),
    devicesStatus: getDevicesStatusForTracking(state, profileId),
    profileTopNotification: topBar ?? null,
    profileId,
    routineActive: isFamily ? getProfileActiveRoutine(state, profileId) : null,
    activeTimelineFilter: isFamily ? getTimelineFilter(state) : null,
    schoolHasEnabledPause: isFamily ? null : !isSchoolSwitchedOff(state, profileId),
    schoolHasEnabledSummary: isFamily
      ? null
      : !isSchoolSharingUnavailable(state, Number(profileId)),
    isDelegationEnabled: delegation?.enabled ?? null,
    isDelegated: delegation?.optedIn ?? null,
    isDelegatedToThisAccount: delegation?.optedInByThisAccount ?? null,
  };
}
