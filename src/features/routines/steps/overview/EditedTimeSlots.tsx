/*
 * Shows the time slots of a saved routine under a switch that pauses or resumes it. The switch,
 * the list and the add button all follow data from the step, so a refused or unfinished change
 * leaves them as they were. Adding and editing both lead to the schedule step, while deleting is
 * dispatched to the store from here.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { useRoutineStep } from '~/features/routines/steps/stepContext';
import { findRoutineInTheWay } from '~/features/routines/steps/timeSlot/overlappingRoutine';
import { CardActionTitle } from '~/kit/cards/CardActionTitle';
import { Switch } from '~/kit/choices/Switch';
import { IconType } from '~/kit/icons/iconType';
import { ButtonNames } from '~/observers/names/buttons';
import { AddCircleButton } from '~/shell/widgets/AddCircle';
import { ParLoader } from '~/shell/widgets/loading/ParLoader';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import {
  confirmDeleteTimeSlot,
  showCantEnableTimeSlots,
} from '~/state/navigation/openers/routines';
import { deleteSchedule } from '~/state/routines/saving/deleteRoutineThunks';
import {
  getScheduleDetailsStatus,
  getSchedulesStatus,
} from '~/state/routines/editor/editorSelectors';
import { EditedTimeSlotsList } from './EditedTimeSlotsList';
import { trackRoutineEdit } from './editorTracking';
import './EditedTimeSlots.css';

/** When a saved routine runs, and whether it does. */
export function EditedTimeSlots({ testId }: { readonly testId: string }) {
  const step = useRoutineStep();
  const { data, profile, next, change } = step;
  const { uid = '', paused, timeSlot } = data;
  const dispatch = useAppDispatch();
  const schedules = useSelector(getSchedulesStatus);
  const { delete: deletion } = useSelector(getScheduleDetailsStatus);
  // Reading, creating and deleting schedules share one loader in the header. The flag swaps the
  // calendar icon and does not block the switch or the buttons.
  const isFetching = [schedules.read, schedules.create, deletion].includes('loading');

  const toggle = () => {
    // The value of paused before the change equals the enabled state being asked for: a paused
    // routine sends enabled: true. The event is sent even if the switch is then refused.
    trackRoutineEdit(ButtonNames.ToggleEnableTimeSlots, step, { enabled: paused });
    // Pausing needs no check, so the search for a colliding routine runs only on resuming. The
    // result of dispatch is tested directly, so the thunk must return its answer synchronously; a
    // promise would count as a collision each time.
    const inTheWay = paused && dispatch(findRoutineInTheWay(uid));
    if (inTheWay) dispatch(showCantEnableTimeSlots(inTheWay));
    else change({ paused: !paused });
  };
  // Without a uid the same transition adds a new slot; with one it edits that slot.
  const schedule = (button: ButtonNames, editedTimeSlotUid?: string) => {
    trackRoutineEdit(button, step);
    next({ editedTimeSlotUid }, 'SCHEDULE_TIME_SLOT');
  };
  const remove = async (scheduleUid: string) => {
    // The delete waits for this promise, and a rejection here keeps it from being dispatched.
    await dispatch(confirmDeleteTimeSlot(uid, scheduleUid, 'edit'));
    void dispatch(deleteSchedule({ profileUid: profile.uid, routineUid: uid, scheduleUid }));
  };

  return (
    <section className="par-edit-routine__slots">
      <div className="par-edit-routine__slots-header">
        <CardActionTitle
          color="secondary"
          icon={isFetching ? <ParLoader size="xxs" /> : IconType.calendarAlt}
        >
          {translate('Enable time slots')}
        </CardActionTitle>
        <Switch
          aria-label={translate('Enable time slots')}
          checked={!paused}
          onChange={toggle}
          testId={`${testId}-toggle-pause-routine`}
        />
      </div>
      <EditedTimeSlotsList
        timeSlots={timeSlot}
        routineEnabled={!paused}
        onEdit={(slotUid) => schedule(ButtonNames.EditTimeSlots, slotUid)}
        onDelete={(slotUid) => void remove(slotUid)}
        testId={`${testId}-timeslots`}
      />
      {!paused && (
        <AddCircleButton
          label={translate('Add')}
          className="par-edit-routine__add-slot"
          onClick={() => schedule(ButtonNames.AddTimeSlots)}
          testId={`${testId}-create-timeslot`}
        />
      )}
    </section>
  );
}
