import { isRoutinesEnabledForAccount } from '~/state/account/accountSelectors';
import { fetchTodayScreenTime } from '~/state/activity/summary/summaryThunks';
import type { AppThunk } from '~/state/core/rootState';
import { fetchDevices } from '~/state/devices/devicesThunks';
import { isSchoolPauseFeatureDisabled } from '~/state/devices/timeRulesNowSelectors';
import { fetchExtraTime } from '~/state/now/extraTime/extraTimeThunks';
import { fetchCalendarRestrictionPause } from '~/state/now/pause/pauseThunks';
import { getProfileById } from '~/state/profiles/profileSelectors';
import { fetchProfile } from '~/state/profiles/profilesThunks';
import { fetchRoutineWithSchedules } from '~/state/routines/activeRoutineThunks';
import { fetchRoutinesOnce } from '~/state/routines/routinesThunks';
import { fetchProfileRules } from '~/state/rules/loadRulesThunks';
import { fetchStudentPolicies } from '~/state/school/policies/policiesThunks';

type ProfileId = string | number;

/** A school that has switched the feature off has answered as well: it sets nothing. */
function loadStudentPolicies(profileId: ProfileId): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    try {
      await dispatch(fetchStudentPolicies(profileId, true));
    } catch (error) {
      if (!isSchoolPauseFeatureDisabled(getState(), profileId)) throw error;
    }
  };
}

/** What depends on the child's profile as it is now. */
function loadProfileParts(profileId: ProfileId): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const profile = getProfileById(getState(), profileId);
    if (!profile) throw new Error(`The profile ${profileId} is gone`);
    const { id, uid, deviceIds, activeRoutine, isCorvadelstudentLinked } = profile;
    const hasRoutines = isRoutinesEnabledForAccount(getState());
    await Promise.all([
      isCorvadelstudentLinked && dispatch(loadStudentPolicies(id)),
      hasRoutines && activeRoutine && dispatch(fetchRoutineWithSchedules(uid, activeRoutine)),
      dispatch(fetchExtraTime(uid)),
      dispatch(fetchCalendarRestrictionPause(uid, id)),
      dispatch(fetchProfileRules(id, deviceIds)),
      // A missing count of minutes must not keep a parent from pausing.
      Promise.allSettled([
        (deviceIds.length > 0 || isCorvadelstudentLinked) && dispatch(fetchTodayScreenTime(uid)),
        // Some of them give minutes on top of the daily limit.
        hasRoutines && dispatch(fetchRoutinesOnce(uid)),
      ]),
    ]);
  };
}

/** Loads all that decides what the card of a child says. */
export function fetchNowCardData(profileId: ProfileId): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const loadProfile = async () => {
      await dispatch(fetchProfile(String(profileId)));
      await dispatch(loadProfileParts(profileId));
    };
    await Promise.all([dispatch(fetchDevices()), loadProfile()]);
  };
}
