/*
 * Lets a parent enter the time and days of a slot, checks them and saves them. The slot being
 * edited is held in local state; each change is checked against the schedules in the store, and
 * `getProblem` decides on the message and on whether the button works. Saving also needs the
 * changes from `useSaveNeeds`, so the button waits for them, or offers to load them again after a
 * failure. What was sent is remembered, so that a second try sends the same.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { RoutineStepLayout } from '~/features/routines/steps/RoutineStepLayout';
import { type RoutineStep, useRoutineStep } from '~/features/routines/steps/stepContext';
import { StepError } from '~/features/routines/steps/StepError';
import { useIsSlow } from '~/shell/widgets/loading/useIsSlow';
import { TimeRangeRow } from '~/shell/time/picker/TimeRangeRow';
import { IconTitleSubtitle } from '~/shell/widgets/IconTitleSubtitle';
import { getRoutineIconType } from '~/shell/icons/routineIconType';
import { isMilitaryTimeFormat } from '~/state/account/accountSelectors';
import type { RootState } from '~/state/core/rootState';
import { toRoutineColor } from '~/state/routines/colours';
import type {
  RoutineEditorChanges,
  RoutineEditorData,
  RoutineTimeSlot,
} from '~/state/routines/editor/editorData';
import { DaysSelect } from './DaysSelect';
import { DeleteTimeSlotButton } from './DeleteTimeSlotButton';
import { findOverlappingRoutine } from './overlappingRoutine';
import { useSaveNeeds } from './useSaveNeeds';
import './slotParts.css';

const TEST_ID = 'routines-multi-step-schedule-time-slot';

function getStartingSlot({ mode, data }: Pick<RoutineStep, 'mode' | 'data'>): RoutineTimeSlot {
  const { timeSlot, editedTimeSlotUid: uid } = data;
  // A new routine has one slot at most here. For a saved one the uid is checked first, as
  // otherwise an undefined uid would match a slot that has none.
  const known = mode === 'CREATE' ? timeSlot[0] : timeSlot.find((slot) => uid && slot.uid === uid);
  // The order of the spread counts: a known slot overrides the defaults, and `routineUid`
  // overrides both. A slot not known yet starts as 09:00 to 17:00 without days, so it can't be
  // saved before a day is picked.
  return { from: '09:00', to: '17:00', days: [], ...known, routineUid: data.uid };
}

function getTitle(mode: RoutineStep['mode'], slot: RoutineTimeSlot): string {
  if (mode === 'CREATE') return translate('Schedule a time slot');
  return slot.uid ? translate('Edit time slot') : translate('Add a new time slot');
}

function RoutineHead({ style, contentFilter }: RoutineEditorData) {
  return (
    <IconTitleSubtitle
      icon={style.icon ? getRoutineIconType(style.icon) : undefined}
      iconColor={toRoutineColor(style.color)}
      iconSize="xlarge"
      showBadge={contentFilter.timeLimitType === 'APPLY_DAILY_TIME_LIMITS'}
      title={style.name}
      subtitle={style.description}
    />
  );
}

/**
 * The slot and changes of the last attempt to save. The slot is compared by identity, so it must
 * be the very object from the state.
 */
interface Sent {
  readonly slot: RoutineTimeSlot;
  readonly changes: RoutineEditorChanges;
}

const NOTHING_INVALID = { from: false, to: false };

/** When a routine runs: one stretch of time, on some days of the week. */
export function TimeSlotStep() {
  // Renamed because `change` below is the one for the slot, which calls this one for a new
  // routine.
  const { mode, data, change: keep, saveTimeSlot } = useRoutineStep();
  const { isReady, hasFailed, retry, getChanges } = useSaveNeeds();
  // Stops counting as slow once loading has failed, since the button then offers another try
  // instead.
  const isSlow = useIsSlow(!isReady && !hasFailed);
  const isMilitaryTime = useSelector(isMilitaryTimeFormat);
  // Read once, when the step opens. Later changes of `data` don't overwrite what is being entered.
  const [slot, setSlot] = useState(() => getStartingSlot({ mode, data }));
  const [invalid, setInvalid] = useState(NOTHING_INVALID);
  const [isTouched, setIsTouched] = useState(false);
  const [sent, setSent] = useState<Sent | null>(null);
  const overlapping = useSelector((state: RootState) => findOverlappingRoutine(state, slot));

  // Once saved, the slot itself is among those that the routine has, also when the answer was lost.
  const isSaved = slot === sent?.slot;
  // The name is compared as well, because a new routine may have no uid in `data` to compare by.
  const isOwn = overlapping?.uid === data.uid || overlapping?.name === data.style.name;
  // The exemption holds while `slot` is the object that was sent. An edit makes a new object, and
  // then an overlap counts again.
  const inTheWay = isSaved && isOwn ? undefined : overlapping;
  // Once a slot was sent, its changes are kept in `sent`, so a failure to load them no longer
  // matters.
  const needsRetry = hasFailed && !isSaved;
  const isComplete = slot.days.length > 0 && !invalid.from && !invalid.to;

  const change = (changes: Partial<RoutineTimeSlot>) => {
    setIsTouched(true);
    // A new object each time, which also makes `isSaved` false after an edit.
    const changed = { ...slot, ...changes };
    setSlot(changed);
    // A saved routine is changed by the button only. A new one keeps it for who steps back.
    if (mode === 'CREATE') keep({ timeSlot: [changed] });
  };
  const save = () => {
    // Pressing the button on an incomplete slot brings up the message about what is missing.
    setIsTouched(true);
    if (!isComplete) return;
    // The same again, so that it is recognised when only the answer was lost.
    const changes = isSaved ? sent.changes : getChanges();
    // Remembered before the answer is there, since the store may list the slot while the request
    // is still under way.
    setSent({ slot, changes });
    void saveTimeSlot(slot, changes);
  };
  // The first problem that applies wins: rules that failed to load, then an overlap, then missing
  // entries. Null means that there is none, while an empty string blocks the button without
  // showing an alert.
  const getProblem = () => {
    if (needsRetry) {
      return translate("The rules could not be loaded, so this time slot can't be saved yet.");
    }
    if (inTheWay) {
      return translate('{{routineName}} is already scheduled at this time', {
        routineName: inTheWay.name ?? '',
      });
    }
    // An untouched slot shows no complaint, even though it has no days yet.
    if (isComplete || !isTouched) return null;
    // The field itself says what is wrong with a time.
    if (slot.days.length > 0) return '';
    return translate('Please enter a time slot and select at least one day');
  };
  const problem = getProblem();
  // In any mode but `EDIT` the button saves the routine as a whole, and its text says so.
  const saveText = mode === 'EDIT' ? translate('Save') : translate('Save routine');

  // The button is off while there is a problem, the empty string included, or while the needed
  // rules are still loading for a slot not yet sent. When it offers to try again it stays on, as
  // that is the way out.
  return (
    <RoutineStepLayout
      testId={TEST_ID}
      title={getTitle(mode, slot)}
      next={needsRetry ? retry : save}
      footerText={needsRetry ? translate('Try again') : saveText}
      footerButtonDisabled={!needsRetry && (problem !== null || !(isReady || isSaved))}
      footerButtonLoading={isSlow}
      footerAlert={problem && <StepError text={problem} />}
      footerContent={
        slot.uid && (
          <DeleteTimeSlotButton scheduleUid={slot.uid} testId={`${TEST_ID}-delete-time-slot`} />
        )
      }
    >
      <RoutineHead {...data} />
      <fieldset className="par-slot-part">
        <legend>{translate('Time:')}</legend>
        <TimeRangeRow
          isMilitaryTime={isMilitaryTime}
          timeRangeValues={slot}
          onChangeTimeRange={(key, value) => change({ [key]: value })}
          onValidationError={(key, isInvalid) => {
            setIsTouched(true);
            // Built on the latest state and not on the value of this render, so that reports on
            // both times in a row don't overwrite each other.
            setInvalid((known) => ({ ...known, [key]: isInvalid }));
          }}
          testId={`${TEST_ID}-time-range`}
        />
      </fieldset>
      <DaysSelect days={slot.days} onChangeDays={(days) => change({ days })} />
    </RoutineStepLayout>
  );
}
