/*
 * Confirms the end of a routine switch that the query parameters of the address name. They are
 * read once and, joined with the profile, form the argument for both isSwitchThere and
 * undoRoutineSwitch, so the check and the undo concern the same switch.
 */
import { useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { Modal } from '~/kit/overlay/modal/Modal';
import type { HostedModalProps } from '~/shell/hosts/modalRegistry';
import { useModalChild } from '~/shell/hosts/useModalChild';
import { LazyImage } from '~/shell/pictures/LazyImage';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';
import { getQueryParam } from '~/state/navigation/routingSelectors';
import { isSwitchThere, undoRoutineSwitch } from './switchRoutineThunks';

function readAddress(state: RootState) {
  // A missing parameter becomes an empty string, which canUndo turns down in the case of
  // nowCardState.
  const read = (name: string) => getQueryParam(state, name) ?? '';
  return {
    routineUid: read('routineUid'),
    scheduleUid: read('scheduleUid'),
    nowCardState: read('nowCardState'),
  };
}

/** Asks before a child's normal schedule holds again. */
export function UndoRoutineSwitch({ params }: HostedModalProps) {
  const profile = useModalChild(params);
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  // The address changes before the modal has gone.
  const [names] = useState(() => readAddress(store.getState()));
  const undone = profile && { profile, ...names };
  // Keeps watching the store: if the switch is no longer there while the modal is open, Confirm
  // becomes disabled. The result may also be undefined or an empty string, and only its truthiness
  // counts.
  const canUndo = useSelector(
    (state: RootState) => undone && names.nowCardState && isSwitchThere(state, undone),
  );
  const close = () => dispatch(goBack());
  // Stands below the hooks, which must run in the same order also while there is no profile.
  if (!profile) return null;

  return (
    <Modal
      size="medium"
      testId="UndoRoutineSwitchModal"
      header={{ illustration: <LazyImage src="/illustrations/switch-routine.svg" alt="" /> }}
      title={translate('Undo routine switch')}
      onClickClose={close}
      buttons={[
        <Button
          key="confirm"
          size={ButtonSize.medium}
          block
          testId="confirm"
          disabled={!canUndo}
          onClick={() => {
            if (undone) void dispatch(undoRoutineSwitch(undone));
            close();
          }}
        >
          {translate('Confirm')}
        </Button>,
      ]}
    >
      {translate('Return to your normal schedule.')}
    </Modal>
  );
}
