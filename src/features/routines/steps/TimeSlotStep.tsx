/*
 * Lets a parent set the time and the days of one slot of a routine. The starting slot comes from
 * the wizard data into local state, and each edit replaces that state with a new object. From it
 * each render derives whether the slot is complete and which routine overlaps it, and getProblem
 * turns both into the message that also disables the button. Edits reach the wizard when save
 * calls saveTimeSlot.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { type RoutineStep, useRoutineStep } from '~/features/routines/wizard/wizardContext';
import { TimeRangeRow } from '~/shell/time/TimeRangeRow';
import { IconTitleSubtitle } from '~/shell/widgets/IconTitleSubtitle';
import { getRoutineIconType } from '~/shell/widgets/routineIconType';
import { isMilitaryTimeFormat } from '~/state/account/accountSelectors';
import type { RootState } from '~/state/core/rootState';
import { toRoutineColor } from '~/state/routines/colours';
import type { RoutineEditorData, RoutineTimeSlot } from '~/state/routines/editorData';
import { DaysSelect } from './DaysSelect';
import { DeleteTimeSlotButton } from './DeleteTimeSlotButton';
import { findOverlappingRoutine } from './overlappingRoutine';
import { RoutineStepLayout } from './RoutineStepLayout';
import { StepError } from './StepError';
import './slotParts.css';

const TEST_ID = 'routines-multi-step-schedule-time-slot';

function getStartingSlot({ mode, data }: Pick<RoutineStep, 'mode' | 'data'>): RoutineTimeSlot {
  const { timeSlot, editedTimeSlotUid: uid } = data;
  // The check of uid matters when no slot is being edited: without it, a slot that has no uid yet
  // would match, as undefined equals undefined.
  const known = mode === 'CREATE' ? timeSlot[0] : timeSlot.find((slot) => uid && slot.uid === uid);
  // The order of the spread counts: the defaults give way to a known slot, and the uid of the
  // routine wins over both. With no known slot the spread adds nothing, so 09:00 to 17:00 without
  // days is left.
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

const NOTHING_INVALID = { from: false, to: false };

/** When a routine runs: one stretch of time, on some days of the week. */
export function TimeSlotStep() {
  const { mode, data, saveTimeSlot } = useRoutineStep();
  const isMilitaryTime = useSelector(isMilitaryTimeFormat);
  // Read once, at the first render; later changes of the wizard data don't overwrite what the
  // parent has entered.
  const [slot, setSlot] = useState(() => getStartingSlot({ mode, data }));
  const [invalid, setInvalid] = useState(NOTHING_INVALID);
  const [isTouched, setIsTouched] = useState(false);
  const [savedSlot, setSavedSlot] = useState<RoutineTimeSlot | null>(null);
  const overlapping = useSelector((state: RootState) => findOverlappingRoutine(state, slot));

  // Once saved, the slot itself is among those that the routine has.
  const isOwn = overlapping?.uid === data.uid || overlapping?.name === data.style.name;
  // Compared by identity: save keeps the very object that is on screen, and each edit makes a new
  // one. So the routine's overlap with itself is ignored just until the next change.
  const inTheWay = slot === savedSlot && isOwn ? undefined : overlapping;
  const isComplete = slot.days.length > 0 && !invalid.from && !invalid.to;

  const change = (changes: Partial<RoutineTimeSlot>) => {
    setIsTouched(true);
    setSlot((known) => ({ ...known, ...changes }));
  };
  const save = () => {
    setIsTouched(true);
    // An incomplete slot stops here, but isTouched is set by now, so the message appears. An
    // overlap needs no test, as it has disabled the button already.
    if (!isComplete) return;
    setSavedSlot(slot);
    saveTimeSlot(slot);
  };
  const getProblem = () => {
    if (inTheWay) {
      return translate('{{routineName}} is already scheduled at this time', {
        routineName: inTheWay.name ?? '',
      });
    }
    // An untouched slot without days shows no message and leaves the button enabled. An overlap is
    // told above in any case, touched or not.
    if (isComplete || !isTouched) return null;
    return translate('Please enter a time slot and select at least one day');
  };
  const problem = getProblem();

  return (
    <RoutineStepLayout
      testId={TEST_ID}
      title={getTitle(mode, slot)}
      next={save}
      footerText={mode === 'EDIT' ? translate('Save') : translate('Save routine')}
      footerButtonDisabled={problem !== null}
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
            setInvalid((known) => ({ ...known, [key]: isInvalid }));
          }}
          testId={`${TEST_ID}-time-range`}
        />
      </fieldset>
      <DaysSelect days={slot.days} onChangeDays={(days) => change({ days })} />
    </RoutineStepLayout>
  );
}
