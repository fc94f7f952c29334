import { TIMELINE_FILTER, hideEventActions, setTimelineFilter } from '~/state/activity/eventsSlice';
import { resetSummary } from '~/state/activity/summarySlice';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { getDevicesUsedByProfile } from '~/state/devices/deviceSelectors';
import { handleApiError } from '~/state/navigation/apiErrorToastThunks';
import { navigateHome } from '~/state/navigation/openers/home';
import type { RouteParams } from '~/state/navigation/routingSlice';
import { keepChildOnScreen } from '~/state/now/keepChildThunks';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import { getProfileById } from '~/state/profiles/profileSelectors';
import { claimRoutinesFor } from '~/state/routines/routinesThunks';
import { updateCurrentTime } from '~/state/session/clockSlice';
import { ACTIVITY_LOADERS, CHILD_LOADERS, SCHOOL_LOADERS } from './childLoadersThunks';

function findLoaders(state: RootState, { id, isCorvadelstudentLinked }: ProfileRecord) {
  const hasDevices = getDevicesUsedByProfile(state, id).length > 0;
  return [
    ...CHILD_LOADERS,
    ...(hasDevices ? ACTIVITY_LOADERS : []),
    ...(isCorvadelstudentLinked ? SCHOOL_LOADERS : []),
  ];
}

/**
 * Asks for everything at once. What comes shows, whatever fails beside it; the parent is told once,
 * and the failure goes on to whoever can offer to try again.
 */
export function loadChildData(profile: ProfileRecord): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const outcomes = await Promise.allSettled(
      findLoaders(getState(), profile).map((load) => dispatch(load(profile))),
    );
    const failure = outcomes.find((outcome) => outcome.status === 'rejected');
    if (failure) dispatch(handleApiError(failure.reason, true));
  };
}

/** Runs when a parent comes to a child, on whichever of its pages. */
export function load({ profileId = '' }: RouteParams): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const profile = getProfileById(getState(), profileId);
    if (!profile) {
      dispatch(navigateHome('inner:replace'));
      return;
    }
    dispatch(keepChildOnScreen());
    dispatch(resetSummary({ profileUid: profile.uid }));
    dispatch(claimRoutinesFor(profile.uid));
    dispatch(setTimelineFilter(TIMELINE_FILTER.All));
    dispatch(hideEventActions());
    dispatch(updateCurrentTime());
    await dispatch(loadChildData(profile));
  };
}
