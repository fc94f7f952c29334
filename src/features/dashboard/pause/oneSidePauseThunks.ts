/*
 * Starts or ends a pause on one side of a child, either what the family protects or the school's
 * device. Both thunks derive the period from the minutes, wrap their requests in a `change`
 * callback and leave running it to changePause, whose boolean they pass on. The family's side
 * reports the click before anything is sent, and only for a pause that starts; the school's side
 * reports once the outcome is known.
 */
import { type DateValue, guessTimezone, toIsoString } from '~/config/dates/zones';
import { translate } from '~/config/translate';
import { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames } from '~/observers/names/pages';
import { format, trackButtonClick } from '~/observers/track';
import { getAccountTimezone } from '~/state/account/accountSelectors';
import type { AppThunk } from '~/state/core/rootState';
import { showToast, TOAST_ICON_TICK } from '~/state/navigation/toasts/toastSlice';
import {
  changePause,
  createPause,
  deleteFamilyPause,
  deleteStudentPause,
} from '~/state/now/pause/changePauseThunks';
import { getPausePeriod } from '~/state/now/pause/pauseSelectors';

/**
 * Sends the end as whole seconds since 1970 with the account's timezone, whereas trackSchoolPause
 * sends an ISO string with the guessed one, so the two payloads can't be swapped.
 */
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
export function pauseFamilySide(minutes: number, profileId: number): AppThunk<Promise<boolean>> {
  return (dispatch, getState) => {
    const period = getPausePeriod(getState(), minutes);
    const isPausing = minutes > 0;
    if (isPausing) dispatch(trackQuickPause(period.end));
    // The old pause goes before the new one is made. With 60 minutes, the deletion is marked as a
    // replacement and createPause follows; with 0, the deletion is the whole change.
    const change = async () => {
      await dispatch(deleteFamilyPause(profileId, { isReplaced: isPausing }));
      if (isPausing)
        await dispatch(createPause(profileId, { family: true, school: false }, period));
    };
    return dispatch(
      changePause(profileId, change, { showsPause: isPausing, readAs: 'fetch_pause' }),
    );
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
  return async (dispatch, getState) => {
    // Worked out once, so the end that is tracked is the very end that was asked for.
    const period = getPausePeriod(getState(), minutes);
    const isPausing = minutes > 0;
    const change = async () => {
      await dispatch(
        isPausing
          ? createPause(profileId, { family: false, school: true }, period)
          : deleteStudentPause(profileId),
      );
      const text = isPausing
        ? translate('Internet is now paused')
        : translate('Internet is now unpaused');
      // Comes after the awaited request, so one that rejects shows no tick.
      dispatch(showToast(text, TOAST_ICON_TICK));
    };
    const readAs = isPausing ? 'create_pause' : 'delete_pause';
    // Awaited before tracking, since the report carries the outcome: a change that gives false is
    // still tracked, with scheduleSucceed false.
    const hasSucceeded = await dispatch(changePause(profileId, change, { readAs }));
    trackSchoolPause(profileId, period.end, hasSucceeded);
    return hasSucceeded;
  };
}
