/*
 * Offers to delete a saved time slot from within its step. The order matters: the dialog is
 * awaited first, then the deletion is sent off, and the editor goes back without waiting for the
 * answer.
 */
import { translate } from '~/config/translate';
import { useRoutineStep } from '~/features/routines/steps/stepContext';
import { Button } from '~/kit/buttons/Button';
import { ButtonColor, ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { confirmDeleteTimeSlot } from '~/state/navigation/openers/routines';
import { deleteSchedule } from '~/state/routines/saving/deleteRoutineThunks';

interface DeleteTimeSlotButtonProps {
  readonly scheduleUid: string;
  readonly testId: string;
}

/** Deletes a saved time slot once the parent has agreed, and goes back to all of them. */
export function DeleteTimeSlotButton({ scheduleUid, testId }: DeleteTimeSlotButtonProps) {
  const { profile, data, back, isSaving } = useRoutineStep();
  const dispatch = useAppDispatch();
  const routineUid = data.uid;
  // A routine that was never saved has no uid, and so no slot to delete. The check stands after
  // the hooks, which have to run on every render.
  if (!routineUid) return null;

  const remove = async () => {
    // If the dialog rejects, the lines below don't run: nothing is deleted and the step stays
    // open.
    await dispatch(confirmDeleteTimeSlot(routineUid, scheduleUid, 'detail'));
    void dispatch(deleteSchedule({ profileUid: profile.uid, routineUid, scheduleUid }));
    back?.();
  };
  return (
    <Button
      block
      size={ButtonSize.medium}
      buttonType={ButtonType.plain}
      color={ButtonColor.error}
      disabled={isSaving}
      onClick={() => void remove()}
      testId={testId}
    >
      {translate('Delete time slot')}
    </Button>
  );
}
