/*
 * Collects a routine and a duration and hands both to onSwitch once they are complete. State holds
 * only the keys and the custom minutes, while the objects are looked up in the current lists on
 * each render. When those lists change under the open modal, the selection follows, and a key that
 * has left its list counts as nothing chosen.
 */
import { useState } from 'react';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { Modal } from '~/kit/overlay/modal/Modal';
import { ModalText } from '~/kit/overlay/modal/ModalText';
import type { RoutineRecord } from '~/state/routines/routineRecord';
import { DurationField, RoutineField } from './RoutineSwitchFields';
import { getSwitchDurations, type SwitchChoice, type SwitchDuration } from './switchDurations';
import './RoutineSwitchModal.css';

interface RoutineSwitchModalProps {
  readonly routines: readonly RoutineRecord[];
  /** None when no routine starts within a day. */
  readonly minutesToNextRoutine: number | null;
  readonly onSwitch: (routine: RoutineRecord, duration: SwitchDuration) => void;
  readonly onClose: () => void;
}

/** Asks which routine is to hold now, and for how long. */
export function RoutineSwitchModal({
  routines,
  minutesToNextRoutine,
  onSwitch,
  onClose,
}: RoutineSwitchModalProps) {
  const [routineUid, setRoutineUid] = useState<string>();
  const [choice, setChoice] = useState<SwitchChoice>();
  const [customMinutes, setCustomMinutes] = useState(0);
  const routine = routines.find(({ uid }) => uid === routineUid);
  // Worked out on each render, since the time to the next routine shrinks while the modal is open
  // and the custom length changes as it is entered.
  const durations = getSwitchDurations(minutesToNextRoutine, customMinutes);
  const duration = durations.find((offered) => offered.choice === choice);
  // A length of 0 is not complete, so Switch now stays disabled for a custom duration until one is
  // entered. The check in onClick also lets TypeScript treat routine and duration as defined
  // there.
  const isComplete = routine && duration && duration.minutes > 0;

  return (
    <Modal
      size="medium"
      className="par-routine-switch-modal"
      testId="RoutineSwitchModal"
      title={translate('Switch routine')}
      onClickClose={onClose}
      buttons={[
        <Button
          key="switch"
          size={ButtonSize.medium}
          block
          testId="switch-now"
          disabled={!isComplete}
          onClick={() => isComplete && onSwitch(routine, duration)}
        >
          {translate('Switch now')}
        </Button>,
        <Button
          key="cancel"
          buttonType={ButtonType.plain}
          size={ButtonSize.medium}
          block
          onClick={onClose}
        >
          {translate('Cancel')}
        </Button>,
      ]}
    >
      <ModalText>
        {translate('Switch to another routine without affecting your normal schedule.')}
      </ModalText>
      <div className="par-routine-switch-modal__fields">
        <RoutineField routines={routines} chosen={routine} onChange={setRoutineUid} />
        <DurationField
          durations={durations}
          chosen={duration}
          onChange={(chosen) => {
            setChoice(chosen);
            // Each pick starts the custom length over: 90 minutes entered, then '1h' picked, then
            // 'custom' again gives 0, not 90.
            setCustomMinutes(0);
          }}
          onCustomChange={setCustomMinutes}
        />
      </div>
    </Modal>
  );
}
