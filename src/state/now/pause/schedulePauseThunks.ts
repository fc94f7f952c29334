import type { DateValue } from '~/config/dates/zones';
import { ButtonNames } from '~/observers/names/buttons';
import { format, trackButtonClick } from '~/observers/track';
import { reportError } from '~/platform/report';
import { getAccountTimezone } from '~/state/account/accountSelectors';
import type { AppThunk } from '~/state/core/rootState';
import { isInSchoolHours } from '~/state/devices/timeRulesNowSelectors';
import { getTrackingPageName } from '~/state/now/trackingPageSelectors';
import { hasProfileDevices } from '~/state/profiles/profileSelectors';
import {
  getStudentPolicyForProfile,
  isSchoolOnlyProfile,
} from '~/state/school/policies/policySelectors';
import {
  canResumeSchoolDevices,
  changePause,
  createPause,
  deleteFamilyPause,
  deleteStudentPause,
  isPauseRefusedBySchool,
  tellSchoolRefusal,
} from './changePauseThunks';
import { canPauseSchoolDevices, getPausedSides } from './internetPauseSelectors';
import { getPausePeriod, type PausePeriod } from './pauseSelectors';
import { resumeInternet } from './unpauseThunks';

type ProfileId = string | number;

function trackPause(minutes: number, end: DateValue, profileId: ProfileId): AppThunk {
  return (_dispatch, getState) => {
    const state = getState();
    const options = {
      quickAction: true,
      endPauseTimeStamp: Math.floor(end.toSeconds()),
      userLocalTimezone: getAccountTimezone(state),
      isSchoolTime: isInSchoolHours(state, profileId),
      pauseEnabled247: getStudentPolicyForProfile(state, profileId)?.pause247.enabled ?? false,
      duration: minutes,
    };
    const page = getTrackingPageName(state);
    trackButtonClick(page, ButtonNames.SchedulePauseInternet, format({ options }));
  };
}

/** A school that refuses only now leaves the child's own devices to the parents all the same. */
function createAllowedPause(
  profileId: ProfileId,
  school: boolean,
  period: PausePeriod,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    try {
      await dispatch(createPause(profileId, { family: true, school }, period));
    } catch (error) {
      // The earlier one, which this was to replace, may not go on alone.
      if (canResumeSchoolDevices(getState(), profileId)) {
        await dispatch(deleteStudentPause(profileId)).catch(reportError);
      }
      if (!isPauseRefusedBySchool(error) || !hasProfileDevices(getState(), profileId)) throw error;
      dispatch(tellSchoolRefusal(profileId, error));
      // It is still there where it could not be taken back.
      if (getPausedSides(getState(), profileId).family) return;
      await dispatch(createPause(profileId, { family: true, school: false }, period));
    }
  };
}

function replacePause(profileId: ProfileId, period: PausePeriod): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    // The school keeps one pause at a time: the new one takes its place by itself.
    await dispatch(deleteFamilyPause(profileId, { isReplaced: true }));
    const school = canPauseSchoolDevices(getState(), profileId);
    const hasNothingToPause = !school && isSchoolOnlyProfile(getState(), profileId);
    if (hasNothingToPause) dispatch(tellSchoolRefusal(profileId));
    else await dispatch(createAllowedPause(profileId, school, period));
  };
}

/**
 * Pauses a child for so many minutes from now, in place of any earlier pause; none gives the
 * internet back. A refusal is told, and then what really holds is on screen.
 */
export function schedulePause(minutes: number, profileId: ProfileId): AppThunk<Promise<boolean>> {
  return (dispatch, getState) => {
    const period = getPausePeriod(getState(), minutes);
    dispatch(trackPause(minutes, period.end, profileId));
    if (minutes <= 0) return dispatch(resumeInternet(profileId));
    const change = replacePause(profileId, period);
    return dispatch(changePause(profileId, change, { showsPause: true, readAs: 'create_pause' }));
  };
}
