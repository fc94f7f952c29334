/*
 * A row that looks like a choice but closes the sheet and runs its action, leaving the unsaved
 * choice aside.
 */
import type { ReactNode } from 'react';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { useActionSheet } from '~/kit/overlay/actionSheet/actionSheetContext';
import './ChoiceSheet.css';

interface ChoiceSheetActionProps {
  readonly icon?: ReactNode;
  readonly label: string;
  readonly onClick: () => void;
  readonly testId?: string;
}

/** Under the choices of a sheet: something that is done at once. */
export function ChoiceSheetAction({ icon, label, onClick, testId }: ChoiceSheetActionProps) {
  // Needs a surrounding `ActionSheet`, which is what gets closed.
  const { handleClose } = useActionSheet();
  return (
    <TransparentButton
      className="par-choice-sheet__row par-choice-sheet__row--action"
      testId={testId}
      onClick={() => {
        // Closing comes first, so the action may open something else after the sheet was told to
        // close.
        handleClose();
        onClick();
      }}
    >
      {icon}
      {label}
    </TransparentButton>
  );
}
