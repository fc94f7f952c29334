/*
 * Frames a yes-or-no question about a routine, with the wording and test ids supplied by the
 * caller. Agreeing leaves the dialog through the history and then passes the answer on to whoever
 * asked. A removal changes icon and colours, nothing in the steps.
 */
import type { ReactNode } from 'react';
import { ButtonColor } from '~/kit/buttons/buttonType';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { ConfirmModal } from '~/shell/dialogs/ConfirmModal';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';
import { agreeToRoutineQuestion } from '~/state/navigation/openers/routines';

interface RoutineQuestionModalProps {
  readonly title: string;
  readonly confirmLabel: string;
  /**
   * Only the ending: "delete" within "delete-time-slot-modal" gives
   * "delete-time-slot-modal-delete".
   */
  readonly confirmTestId: string;
  /** Something will be gone. */
  readonly isRemoval?: boolean;
  readonly testId: string;
  readonly children: ReactNode;
}

/** Asks for the editor, which waits behind it and does what the parent agrees to. */
export function RoutineQuestionModal({
  title,
  confirmLabel,
  confirmTestId,
  isRemoval = false,
  testId,
  children,
}: RoutineQuestionModalProps) {
  const dispatch = useAppDispatch();
  const agree = () => {
    // Going back is dispatched first; the answer follows as a plain call, outside the store's
    // dispatch.
    dispatch(goBack());
    agreeToRoutineQuestion();
  };
  return (
    <ConfirmModal
      title={title}
      icon={isRemoval ? IconType.trashAlt : IconType.questionCircle}
      iconColor={isRemoval ? IconColor.error : IconColor.secondary}
      confirm={{
        label: confirmLabel,
        color: isRemoval ? ButtonColor.error : ButtonColor.secondary,
        onClick: agree,
        testId: `${testId}-${confirmTestId}`,
      }}
      cancel={{ testId: `${testId}-cancel` }}
      testId={testId}
    >
      {children}
    </ConfirmModal>
  );
}
