import { type DateValue, guessTimezone, toIsoString } from '~/config/dates/zones';
import { translate } from '~/config/translate';
import { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames } from '~/observers/names/pages';
import { format, trackButtonClick } from '~/observers/track';
import { getAccountTimezone } from '~/state/account/accountSelectors';
import type { AppThunk } from '~/state/core/rootState';
import { showToast, TOAST_ICON_TICK } from '~/state/navigation/toasts/toastSlice';
import {
  changePauseInOrder,
  createPause,
  deleteFamilyPause,
  deleteStudentPause,
  tellPauseRefusal,
} from '~/state/now/pause/changePauseThunks';
import { getPausePeriod } from '~/state/now/pause/pauseSelectors';
import { pauseEnded, pauseStarted } from '~/state/now/pause/pauseSlice';
import { fetchPauseStatus } from '~/state/now/pause/pauseThunks';

function trackQuickPause(end: DateValue): AppThunk {
  return (_dispatch, getState) => {
    const options = {
      quickAction: true,
      endPauseTimestamp: Math.floor(end.toSeconds()),
      userLocalTimezone: getAccountTimezone(getState()),
    };
    const button = ButtonNames.SchedulePauseInternet;
    trackButtonClick(GenericPageNames.Profile, button, format({ options }));
  };
}

/** Pauses what the family protects and nothing of the school's. No minutes end the pause. */
export function pauseFamilySide(minutes: number, profileId: number): AppThunk<Promise<void>> {
  return (dispatch, getState) => {
    const period = getPausePeriod(getState(), minutes);
    if (minutes > 0) {
      dispatch(trackQuickPause(period.end));
      dispatch(pauseStarted({ profileId }));
    }
    return changePauseInOrder(profileId, async () => {
      try {
        await dispatch(deleteFamilyPause(profileId));
        if (minutes > 0) {
          await dispatch(createPause(profileId, { family: true, school: false }, period));
        }
      } catch (error) {
        await dispatch(tellPauseRefusal(profileId, error));
      } finally {
        dispatch(pauseEnded({ profileId }));
      }
      await dispatch(fetchPauseStatus(profileId));
    });
  };
}

function trackSchoolPause(profileId: number, end: DateValue, scheduleSucceed: boolean): void {
  const options = {
    endPauseTimestamp: toIsoString(end),
    scheduleSucceed,
    userLocalTimezone: guessTimezone(),
  };
  trackButtonClick(
    GenericPageNames.ProfileSchoolActivity,
    ButtonNames.StudentPauseScheduled,
    format({ profile_id: profileId, options }),
  );
}

/** Pauses the school's device alone. No minutes end the pause. Gives whether that worked. */
export function pauseSchoolSide(minutes: number, profileId: number): AppThunk<Promise<boolean>> {
  return (dispatch, getState) => {
    const period = getPausePeriod(getState(), minutes);
    return changePauseInOrder(profileId, async () => {
      let hasSucceeded = true;
      try {
        await dispatch(
          minutes > 0
            ? createPause(profileId, { family: false, school: true }, period)
            : deleteStudentPause(profileId),
        );
        const text =
          minutes > 0 ? translate('Internet is now paused') : translate('Internet is now unpaused');
        dispatch(showToast(text, TOAST_ICON_TICK));
      } catch (error) {
        hasSucceeded = false;
        await dispatch(tellPauseRefusal(profileId, error));
      }
      trackSchoolPause(profileId, period.end, hasSucceeded);
      await dispatch(fetchPauseStatus(profileId, minutes > 0 ? 'create_pause' : 'delete_pause'));
      return hasSucceeded;
    });
  };
}
