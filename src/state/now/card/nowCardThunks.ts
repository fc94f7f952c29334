import { isRoutinesEnabledForAccount } from '~/state/account/accountSelectors';
import { fetchTodayScreenTime } from '~/state/activity/summary/summaryThunks';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { sameValue } from '~/state/core/sameValue';
import { fetchDeviceList } from '~/state/devices/devicesThunks';
import { isSchoolPauseFeatureDisabled } from '~/state/devices/timeRulesNowSelectors';
import { fetchExtraTime } from '~/state/now/extraTime/extraTimeThunks';
import { fetchCalendarRestrictionPause } from '~/state/now/pause/pauseThunks';
import { getProfileById, getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { fetchProfile, fetchProfiles } from '~/state/profiles/profilesThunks';
import { fetchRoutineWithSchedules } from '~/state/routines/activeRoutineThunks';
import { fetchRoutinesOnce } from '~/state/routines/routinesThunks';
import { fetchProfileRules } from '~/state/rules/loadRulesThunks';
import { fetchStudentPolicies } from '~/state/school/policies/policiesThunks';

type ProfileId = string | number;

/** A school that has switched the feature off has answered as well: it sets nothing. */
function loadStudentPolicies(profileId: ProfileId, isShared: boolean): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    try {
      await dispatch(fetchStudentPolicies(profileId, !isShared, { isShared }));
    } catch (error) {
      if (!isSchoolPauseFeatureDisabled(getState(), profileId)) throw error;
    }
  };
}

/** What depends on the child's profile as it is now. */
function loadProfileParts(profileId: ProfileId, isShared: boolean): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const profile = getProfileById(getState(), profileId);
    if (!profile) throw new Error(`The profile ${profileId} is gone`);
    const { id, uid, deviceIds, activeRoutine, isCorvadelstudentLinked } = profile;
    const hasRoutines = isRoutinesEnabledForAccount(getState());
    await Promise.all([
      isCorvadelstudentLinked && dispatch(loadStudentPolicies(id, isShared)),
      hasRoutines && activeRoutine && dispatch(fetchRoutineWithSchedules(uid, activeRoutine)),
      dispatch(fetchExtraTime(uid)),
      dispatch(fetchCalendarRestrictionPause(uid, id)),
      dispatch(fetchProfileRules(id, deviceIds)),
      // A missing count of minutes must not keep a parent from pausing.
      Promise.allSettled([
        (deviceIds.length > 0 || isCorvadelstudentLinked) &&
          dispatch(fetchTodayScreenTime(uid, { isShared })),
        // Some of them give minutes on top of the daily limit.
        hasRoutines && dispatch(fetchRoutinesOnce(uid)),
      ]),
    ]);
  };
}

/** The fields of a child that decide what `loadProfileParts` asks for. */
function getBasis(state: RootState, profileId: ProfileId) {
  const { deviceIds, activeRoutine, isCorvadelstudentLinked } = getProfileOrEmpty(state, profileId);
  return { deviceIds, activeRoutine, isCorvadelstudentLinked };
}

/** A parent waits: the parts are asked for by what is known of the child, and again if that was old. */
function loadAtOnce(profileId: ProfileId): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const basis = getBasis(getState(), profileId);
    const profiles = dispatch(fetchProfiles({ isShared: true }));
    const parts = dispatch(loadProfileParts(profileId, true));
    parts.catch(() => undefined);
    await profiles;
    const isSame = sameValue(basis, getBasis(getState(), profileId));
    await (isSame ? parts : dispatch(loadProfileParts(profileId, true)));
  };
}

function loadInTurn(profileId: ProfileId): AppThunk<Promise<void>> {
  return async (dispatch) => {
    await dispatch(fetchProfile(String(profileId)));
    await dispatch(loadProfileParts(profileId, false));
  };
}

/** Loads all that decides what the card of a child says. One that opens shares its page's answers. */
export function fetchNowCardData(
  profileId: ProfileId,
  { isOpening = false } = {},
): AppThunk<Promise<void>> {
  return async (dispatch) => {
    await Promise.all([
      dispatch(isOpening ? loadAtOnce(profileId) : loadInTurn(profileId)),
      dispatch(fetchDeviceList()),
    ]);
  };
}
