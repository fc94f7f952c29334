import { DIAGNOSTICS_PATH, isDiagnosticsProfile } from '~/config/screens/support';
import { fetchNewEvents } from '~/state/activity/timeline/eventsThunks';
import { fetchWholeSummary } from '~/state/activity/summary/wholeSummaryThunks';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { fetchDevices } from '~/state/devices/devicesThunks';
import { showApiErrorToast } from '~/state/navigation/toasts/apiErrorToastThunks';
import { goTo } from '~/state/navigation/navigate';
import { navigateHome } from '~/state/navigation/openers/home';
import { getAddDevicePath } from '~/state/navigation/openers/profiles';
import { requestNowCard } from '~/state/now/card/nowCardSlice';
import {
  getProfileById,
  hasProfileDevices,
  isProfileLinkedToSchool,
} from '~/state/profiles/profileSelectors';
import { fetchProfiles } from '~/state/profiles/profilesThunks';
import { isSchoolOnlyProfile, isWithoutSchool } from '~/state/school/policies/policySelectors';
import { getStudentSummaryRefusal } from '~/state/school/summary/studentSummarySelectors';
import { fetchStudentSummary } from '~/state/school/summary/summaryThunks';
import { updateCurrentTime } from '~/state/session/clockSlice';

/** Whether the family or a school protects a device of the child. */
export function isChildProtected(state: RootState, profileId: string | number): boolean {
  return hasProfileDevices(state, profileId) || isProfileLinkedToSchool(state, profileId);
}

/** A child whom the school has just let go keeps the page, which says so, until the parent leaves it. */
function hasDashboard(state: RootState, profileId: string | number): boolean {
  return (
    isChildProtected(state, profileId) || getStudentSummaryRefusal(state, profileId) !== undefined
  );
}

/** The link may end while the page loads, before the school is asked for a summary that it refuses. */
export function canShowDashboard(state: RootState, profileId: string | number): boolean {
  return hasDashboard(state, profileId) || !isWithoutSchool(state, profileId);
}

/** Leads away from a child of whom there is nothing to show. */
export function leaveEmptyDashboard(profileId: string): AppThunk {
  return (dispatch, getState) => {
    const state = getState();
    const profile = getProfileById(state, profileId);
    if (!profile) {
      dispatch(navigateHome('inner:replace'));
    } else if (isDiagnosticsProfile(profile)) {
      dispatch(goTo(`${DIAGNOSTICS_PATH}/${profile.id}`, true));
    } else if (!hasDashboard(state, profileId)) {
      dispatch(goTo(getAddDevicePath(profile.id), true));
    }
  };
}

/** Brings what the page shows up to date, as a parent who pulls it down asks for. */
export function refreshDashboard(profileId: number): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const profile = getProfileById(getState(), profileId);
    if (!profile) return;
    dispatch(updateCurrentTime());
    dispatch(requestNowCard({ profileId }));
    const activity = isSchoolOnlyProfile(getState(), profileId)
      ? []
      : [fetchWholeSummary(profile, { isRefresh: true }), fetchNewEvents(profile.uid)];
    const outcomes = await Promise.allSettled([
      dispatch(fetchProfiles()),
      dispatch(fetchDevices()),
      dispatch(fetchStudentSummary(profile, { isRefresh: true })),
      ...activity.map((load) => dispatch(load)),
    ]);
    const failure = outcomes.find((outcome) => outcome.status === 'rejected');
    if (failure) dispatch(showApiErrorToast(failure.reason));
  };
}
