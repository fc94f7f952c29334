import '~/state/restOfStore';
import { targetFeatureFlags } from '~/state/account/features/flagsThunks';
import { resetSummary } from '~/state/activity/summary/summarySlice';
import {
  TIMELINE_FILTER,
  hideEventActions,
  setTimelineFilter,
} from '~/state/activity/timeline/eventsSlice';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { getDevicesUsedByProfile } from '~/state/devices/deviceSelectors';
import { navigateHome } from '~/state/navigation/openers/home';
import { getActiveNavSection } from '~/state/navigation/routingSelectors';
import type { RouteParams } from '~/state/navigation/routingSlice';
import { keepChildOnScreen } from '~/state/now/card/keepChildThunks';
import { fetchNowCardData } from '~/state/now/card/nowCardThunks';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import {
  getCurrentProfile,
  getCurrentProfileId,
  getProfileById,
} from '~/state/profiles/profileSelectors';
import { claimRoutinesFor } from '~/state/routines/routinesThunks';
import { updateCurrentTime } from '~/state/session/clockSlice';
import {
  ACTIVITY_LOADERS,
  CHILD_LOADERS,
  type ChildLoader,
  SCHOOL_ACTIVITY_LOADERS,
  SCHOOL_LOADERS,
  SETTINGS_LOADERS,
  TIMELINE_LOADERS,
} from './childLoadersThunks';

function hasActivity(state: RootState, { id }: ProfileRecord): boolean {
  return getDevicesUsedByProfile(state, id).length > 0;
}

/** Asks for all of it at once, to the end; fails with the first that failed. */
function loadAll(loaders: readonly ChildLoader[], profile: ProfileRecord): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const outcomes = await Promise.allSettled(loaders.map((load) => dispatch(load(profile))));
    const failure = outcomes.find((outcome) => outcome.status === 'rejected');
    if (failure) throw failure.reason;
  };
}

/**
 * What comes shows, whatever fails beside it. The failure goes on to the page, which says in its
 * place what is missing and offers to try again. Over a slow line a parent first learns what holds.
 */
function loadChildData(profile: ProfileRecord): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const section = getActiveNavSection(getState());
    const isOnTimeline = section === 'timeline';
    const isOnRules = section === 'rules';
    const firstLoaders = [
      ...(isOnTimeline ? TIMELINE_LOADERS : []),
      ...CHILD_LOADERS,
      ...(profile.isCorvadelstudentLinked ? SCHOOL_LOADERS : []),
      ...(isOnRules ? SETTINGS_LOADERS : []),
    ];
    const first = dispatch(loadAll(firstLoaders, profile));
    await first.catch(() => undefined);
    const isOnScreen = getState().summary.profileUid === profile.uid;
    if (isOnScreen) {
      const others = isOnTimeline ? [] : TIMELINE_LOADERS;
      const familyLoaders = hasActivity(getState(), profile)
        ? [...ACTIVITY_LOADERS, ...others]
        : [];
      const last = isOnRules ? [] : SETTINGS_LOADERS;
      await dispatch(loadAll([...familyLoaders, ...SCHOOL_ACTIVITY_LOADERS, ...last], profile));
    }
    await first;
  };
}

/**
 * Asks for what the card of a child needs, while the session still starts. The dashboard finds the
 * answers in the cache, and asks again for what has failed: other pages would show the failure first.
 */
export function askAhead(): AppThunk<Promise<unknown>> {
  return async (dispatch, getState) => {
    // The flags have a say in what is asked.
    await dispatch(targetFeatureFlags());
    const profile = getCurrentProfile(getState());
    if (!profile || getActiveNavSection(getState()) !== 'dashboard') return undefined;
    return Promise.allSettled([
      dispatch(loadAll(CHILD_LOADERS, profile)),
      dispatch(fetchNowCardData(profile.id, { isOpening: true })),
    ]);
  };
}

/** Runs when a parent comes to a child, on whichever of its pages. */
export function load({ profileId = '' }: RouteParams): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    // Its code may come only when the parent has gone on to another child.
    const currentId = getCurrentProfileId(getState());
    if (currentId !== null && currentId !== profileId) return;
    const profile = getProfileById(getState(), profileId);
    if (!profile) {
      dispatch(navigateHome('inner:replace'));
      return;
    }
    const isFromElsewhere = getState().summary.profileUid !== null;
    // A new day does away with the summary that is here.
    dispatch(updateCurrentTime());
    dispatch(keepChildOnScreen());
    dispatch(
      resetSummary({ profileUid: profile.uid, isExpected: hasActivity(getState(), profile) }),
    );
    dispatch(claimRoutinesFor(profile.uid));
    // After a reload the page can be used before this runs: what the parent has chosen stays.
    if (isFromElsewhere) dispatch(setTimelineFilter(TIMELINE_FILTER.All));
    dispatch(hideEventActions());
    await dispatch(loadChildData(profile));
  };
}
