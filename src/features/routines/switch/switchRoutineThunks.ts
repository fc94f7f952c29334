/*
 * Switches a child to a routine for a limited time, and ends such a switch early. A switch is a
 * schedule that overrides the others and starts now. While it is being saved, it is kept among the
 * unsaved ones under the child's key, and that entry also turns away a second press. Both ways
 * track the press first, wait for the answer, drop the cached profiles and then see to the now
 * card; the toast is for success alone.
 */
import { api } from '~/api/client';
import { formatDate, formatTime24 } from '~/config/dates/patterns';
import { atMinuteOfWeek, clockMinuteOfWeek } from '~/config/dates/weekTime';
import type { DateValue } from '~/config/dates/zones';
import { translate } from '~/config/translate';
import { ButtonNames } from '~/observers/names/buttons';
import { format, trackButtonClick } from '~/observers/track';
import { formatFamilyTime, isFamilyTomorrow } from '~/shell/time/untilText';
import { getAccountTimezone } from '~/state/account/accountSelectors';
import { getAccountCurrentTime } from '~/state/account/accountTimeSelectors';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { showToast, TOAST_ICON_TICK } from '~/state/navigation/toasts/toastSlice';
import { refreshNowCard } from '~/state/now/card/nowCardSlice';
import { getTrackingPageName } from '~/state/now/trackingPageSelectors';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import { setProfileActiveRoutine } from '~/state/profiles/profilesThunks';
import { getSwitchKey } from '~/state/routines/activeRoutineSelectors';
import { createSchedule } from '~/state/routines/saving/createRoutineThunks';
import { deleteSchedule } from '~/state/routines/saving/deleteRoutineThunks';
import type { RoutineRecord } from '~/state/routines/routineRecord';
import { getRoutineSchedulesRecords } from '~/state/routines/routinesSelectors';
import { keepUnsaved } from '~/state/routines/routinesSlice';
import { scheduleToBody } from '~/state/routines/saving/scheduleBodies';
import { ROUTINE_WEEKDAYS, RoutineScheduleRecord } from '~/state/routines/scheduleRecord';
import type { SwitchDuration } from './switchDurations';

function track(button: ButtonNames, details: object): AppThunk {
  // `details` is spread last, so a `quickAction` in it would win over the default.
  return (_dispatch, getState) => {
    const options = { quickAction: true, ...details };
    trackButtonClick(getTrackingPageName(getState()), button, format({ options }));
  };
}

/** Runs once, from now on. */
function createSwitchSchedule(
  routine: RoutineRecord,
  durationMinutes: number,
  now: DateValue,
  end: DateValue,
): RoutineScheduleRecord {
  // `weekday` counts from 1, so the slice takes one entry: for 3 it is the one at index 2. A
  // switch of 60 minutes from 23:30 still names just the day on which it starts, while `toDate` is
  // already the next day.
  return RoutineScheduleRecord.create({
    routineUid: routine.uid,
    overrides: true,
    weekdays: ROUTINE_WEEKDAYS.slice(now.weekday - 1, now.weekday),
    startTime: formatTime24(now),
    durationMinutes,
    fromDate: formatDate(now),
    toDate: formatDate(end),
  });
}

interface RoutineSwitch {
  readonly profile: ProfileRecord;
  readonly routine: RoutineRecord;
  readonly duration: SwitchDuration;
}

/** Lets a routine hold for a while from now on. The child's card says so at once. */
export function switchRoutine({
  profile,
  routine,
  duration: { choice, minutes },
}: RoutineSwitch): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const key = getSwitchKey(profile.uid);
    // The second press of a double one.
    if (!routine.uid || getState().routines.unsaved[key]) return;
    // Read once, so that the start, the end and the tracked time stamp agree.
    const now = getAccountCurrentTime(getState());
    // The sum is passed on unwrapped: late in the week it may exceed the week's 10080 minutes.
    const end = atMinuteOfWeek(clockMinuteOfWeek(now) + minutes, now);
    const schedule = createSwitchSchedule(routine, minutes, now, end);
    dispatch(
      track(ButtonNames.ScheduleSwitchRoutine, {
        endSwitchTimeStamp: String(Math.floor(end.toSeconds())),
        userLocalTimezone: getAccountTimezone(getState()),
        durationInMinutes: String(minutes),
        choice,
      }),
    );

    // Nothing is awaited between the check above and this line, so a second press finds the entry
    // already there.
    dispatch(keepUnsaved(key, schedule));
    const target = { profileUid: profile.uid, routineUid: routine.uid };
    // This has to resolve even when saving fails: the key is cleared further down, and until then
    // the child can't be switched again.
    const isSaved = await dispatch(createSchedule(target, scheduleToBody(schedule)));
    api.profiles.removeCache();
    if (isSaved) dispatch(setProfileActiveRoutine(profile.id, routine.uid));
    dispatch(keepUnsaved(key, null));
    // What is still loading for the card may be from before the switch.
    const isOutdated = !isSaved || getState().unifiedNowCard.isLoading;
    // After a successful save with a card at rest, no reload is needed, as the active routine was
    // set above.
    if (isOutdated) dispatch(refreshNowCard({ profileId: profile.id }));
    if (!isSaved) return;
    const values = { routineName: routine.name ?? '', time: formatFamilyTime(getState(), end) };
    const text = isFamilyTomorrow(getState(), end)
      ? translate('{{routineName}} is now active until {{time}} tomorrow', values)
      : translate('{{routineName}} is now active until {{time}}', values);
    dispatch(showToast(text, TOAST_ICON_TICK, translate('Routine switched!')));
  };
}

interface SwitchToUndo {
  readonly profile: ProfileRecord;
  readonly routineUid: string;
  readonly scheduleUid: string;
  readonly nowCardState: string;
}

/** An address may name anything: only a child's own switch can be undone, no time slot. */
export function isSwitchThere(
  state: RootState,
  { profile, routineUid, scheduleUid }: Omit<SwitchToUndo, 'nowCardState'>,
): boolean {
  const schedule = getRoutineSchedulesRecords(state)[scheduleUid];
  const isOfChild = state.routines.profileUid === profile.uid;
  // A missing schedule gives `undefined` here, which equals no uid, so `overrides` is read from an
  // existing one.
  return isOfChild && schedule?.routineUid === routineUid && schedule.overrides;
}

/** Ends a switch before its time. The child's card says so at once. */
export function undoRoutineSwitch(undone: SwitchToUndo): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    // Checked against the state at the moment of the press: once the schedule has left the store,
    // undoing again does nothing.
    if (!isSwitchThere(getState(), undone)) return;
    const { profile, routineUid, scheduleUid, nowCardState } = undone;
    dispatch(track(ButtonNames.UndoSwitchRoutine, { state: nowCardState.toLowerCase() }));
    const target = { profileUid: profile.uid, routineUid, scheduleUid };
    const isUndone = await dispatch(deleteSchedule(target));
    api.profiles.removeCache();
    // Reloads after a failure too, so the card shows what really holds.
    dispatch(refreshNowCard({ profileId: profile.id }));
    if (isUndone) dispatch(showToast(translate('Normal schedule resumed'), TOAST_ICON_TICK));
  };
}
