import { isDiagnosticsProfile } from '~/config/screens/support';
import { fetchNewEvents } from '~/state/activity/eventsThunks';
import { fetchWholeSummary } from '~/state/activity/wholeSummaryThunks';
import type { AppThunk } from '~/state/core/rootState';
import { fetchDevices } from '~/state/devices/devicesThunks';
import { showApiErrorToast } from '~/state/navigation/apiErrorToastThunks';
import { goTo } from '~/state/navigation/navigate';
import { navigateHome } from '~/state/navigation/openers/home';
import { getAddDevicePath } from '~/state/navigation/openers/profiles';
import { requestNowCard } from '~/state/now/nowCardSlice';
import {
  getProfileById,
  hasProfileDevices,
  isProfileLinkedToSchool,
} from '~/state/profiles/profileSelectors';
import { fetchProfiles } from '~/state/profiles/profilesThunks';
import { isSchoolOnlyProfile } from '~/state/school/policySelectors';
import { updateCurrentTime } from '~/state/session/clockSlice';

/** Leads away from a child of whom there is nothing to show. */
export function leaveEmptyDashboard(profileId: string): AppThunk {
  return (dispatch, getState) => {
    const state = getState();
    const profile = getProfileById(state, profileId);
    if (!profile) {
      dispatch(navigateHome('inner:replace'));
    } else if (isDiagnosticsProfile(profile)) {
      dispatch(goTo(`/zevud/${profile.id}`, true));
    } else if (!isProfileLinkedToSchool(state, profileId) && !hasProfileDevices(state, profileId)) {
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
      ...activity.map((load) => dispatch(load)),
    ]);
    const failure = outcomes.find((outcome) => outcome.status === 'rejected');
    if (failure) dispatch(showApiErrorToast(failure.reason));
  };
}
