import { APIError } from '~/api/errors';
import { translate } from '~/config/translate';
import { deleteRoutineRecord, deleteRoutineScheduleRecord } from '~/state/core/records/recordStore';
import type { AppThunk } from '~/state/core/rootState';
import { showToast, TOAST_ICON_INFO } from '~/state/navigation/toasts/toastSlice';
import { getEditedRoutineUid } from '~/state/routines/editor/editorSelectors';
import { getSchedulesOfRoutine } from '~/state/routines/routinesSelectors';
import { finishRoutine, keepUnsaved, markDeleted } from '~/state/routines/routinesSlice';

export function isGone(error: unknown): boolean {
  return APIError.is(error) && error.status === 404;
}

/** Takes a routine or schedules off the screen, with what was to be saved of them. */
export function takeOffScreen(
  routineUid: string | undefined,
  scheduleUids: readonly string[],
): AppThunk {
  return (dispatch, getState) => {
    if (routineUid && getEditedRoutineUid(getState()) === routineUid) dispatch(finishRoutine());
    const uids = [...(routineUid ? [routineUid] : []), ...scheduleUids];
    dispatch(markDeleted(uids));
    for (const uid of uids) dispatch(keepUnsaved(uid, null));
    for (const uid of scheduleUids) dispatch(deleteRoutineScheduleRecord(uid));
    if (routineUid) dispatch(deleteRoutineRecord(routineUid));
  };
}

function tellIsGone(title: string) {
  return showToast(translate('Another parent may have deleted it.'), TOAST_ICON_INFO, title);
}

export function tellRoutineIsGone() {
  return tellIsGone(translate('Routine no longer there'));
}

/** The service doesn't know the routine any more: another parent was quicker. */
export function dropGoneRoutine(routineUid: string): AppThunk {
  return (dispatch, getState) => {
    const schedules = getSchedulesOfRoutine(getState(), routineUid);
    dispatch(
      takeOffScreen(
        routineUid,
        schedules.flatMap(({ uid }) => uid ?? []),
      ),
    );
    dispatch(tellRoutineIsGone());
  };
}

/** The same for one time slot, or for a switch by hand. */
export function dropGoneSchedule(scheduleUid: string): AppThunk {
  return (dispatch) => {
    dispatch(takeOffScreen(undefined, [scheduleUid]));
    dispatch(tellIsGone(translate('Time slot no longer there')));
  };
}
