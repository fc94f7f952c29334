/*
 * Starts a pause for one child, or just ends the earlier one when minutes is zero or less, and
 * reports the tap. schedulePause works out the period, sends the event and hands the change to
 * changePauseInOrder: remove, then create, then read the status anew. A failed change is told and
 * the reading follows all the same, so the state ends on what the service says.
 */
import type { DateValue } from '~/config/dates/zones';
import { ButtonNames } from '~/observers/names/buttons';
import { format, trackButtonClick } from '~/observers/track';
import { getAccountTimezone } from '~/state/account/accountSelectors';
import type { AppThunk } from '~/state/core/rootState';
import { isSchoolHoursNow } from '~/state/devices/timeRulesNowSelectors';
import { getStudentPolicyForProfile, isSchoolOnlyProfile } from '~/state/school/policySelectors';
import {
  getProfileSchoolPeriodEnd,
  getProfileSchoolPeriodStart,
} from '~/state/school/schoolTimeSelectors';
import {
  changePauseInOrder,
  createPause,
  removePause,
  tellPauseRefusal,
  tellSchoolRefusal,
} from './changePauseThunks';
import { canPauseSchoolDevices } from './internetPauseSelectors';
import { getPausePeriod } from './pauseSelectors';
import { pauseEnded, pauseStarted } from './pauseSlice';
import { fetchPauseStatus } from './pauseThunks';
import { getTrackingPageName } from './trackingPageSelectors';

type ProfileId = string | number;

/**
 * Sent before the change is tried, so it counts the asking and not the outcome. Giving the
 * internet back is sent too, with its minutes as the duration.
 */
function trackPause(minutes: number, end: DateValue, profileId: ProfileId): AppThunk {
  return (_dispatch, getState) => {
    const state = getState();
    const options = {
      quickAction: true,
      endPauseTimeStamp: Math.floor(end.toSeconds()),
      userLocalTimezone: getAccountTimezone(state),
      isSchoolTime: isSchoolHoursNow(
        getProfileSchoolPeriodStart(state, profileId),
        getProfileSchoolPeriodEnd(state, profileId),
      ),
      pauseEnabled247: getStudentPolicyForProfile(state, profileId)?.pause247.enabled ?? false,
      duration: minutes,
    };
    const page = getTrackingPageName(state);
    trackButtonClick(page, ButtonNames.SchedulePauseInternet, format({ options }));
  };
}

/**
 * Pauses a child for so many minutes from now, in place of any earlier pause; none gives the
 * internet back. A refusal is told, and then what really holds is on screen.
 */
export function schedulePause(minutes: number, profileId: ProfileId): AppThunk<Promise<void>> {
  return (dispatch, getState) => {
    const period = getPausePeriod(getState(), minutes);
    dispatch(trackPause(minutes, period.end, profileId));
    // Marked before the change itself begins, so the mark already stands while the earlier pause
    // is being removed.
    if (minutes > 0) dispatch(pauseStarted({ profileId }));

    return changePauseInOrder(profileId, async () => {
      try {
        // Removing comes first, and its failure jumps past createPause: no second pause is made
        // beside one that could not be ended.
        await dispatch(removePause(profileId));
        if (minutes > 0) {
          // Read after the removal, since the state may have changed during the wait.
          const school = canPauseSchoolDevices(getState(), profileId);
          const hasNothingToPause = !school && isSchoolOnlyProfile(getState(), profileId);
          if (hasNothingToPause) dispatch(tellSchoolRefusal(profileId));
          else await dispatch(createPause(profileId, { family: true, school }, period));
        }
      } catch (error) {
        await dispatch(tellPauseRefusal(profileId, error));
      } finally {
        // Runs after a failure too; otherwise the mark would stay on the child.
        dispatch(pauseEnded({ profileId }));
      }
      await dispatch(fetchPauseStatus(profileId, minutes > 0 ? 'create_pause' : 'delete_pause'));
    });
  };
}
