/*
 * Holds the open state of a sheet and shares it, with the options and the title's id, through a
 * context. It draws nothing of its own: the parts attached to ActionSheet at the end are placed as
 * children and read the context. The state belongs either to the owner, through open, or to the
 * sheet itself.
 */
import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { ActionSheetAction } from './ActionSheetAction';
import { ActionSheetBody } from './ActionSheetBody';
import { ActionSheetContext, type ActionSheetContextValue } from './actionSheetContext';
import { ActionSheetDialog } from './ActionSheetDialog';
import { ActionSheetFooter } from './ActionSheetFooter';
import { ActionSheetTitle } from './ActionSheetTitle';
import { ActionSheetTrigger } from './ActionSheetTrigger';

export interface ActionSheetProps {
  /** When given, the owner opens and closes the sheet. */
  open?: boolean | null;
  onChange?: (isOpen: boolean) => void;
  /** A centred card in place of the bottom sheet. */
  asModal?: boolean;
  modalSize?: ActionSheetContextValue['modalSize'];
  closeOnClickOverlay?: boolean;
  noAnimation?: boolean;
  showCloseIcon?: boolean;
  onGoBack?: () => void;
  onCloseAriaLabel?: string;
  onGoBackAriaLabel?: string;
  testId?: string;
  children?: ReactNode;
}

function useOpenState(open: boolean | null | undefined, onChange: ActionSheetProps['onChange']) {
  // Null and undefined both leave the state to the sheet; false is a real value and keeps the
  // owner in charge.
  const isControlled = open != null;
  const [isOpen, setIsOpen] = useState(open ?? false);
  // Copied during render and not in an effect, so that children never see the old value.
  if (isControlled && open !== isOpen) setIsOpen(open);

  const report = useEffectEvent((value: boolean) => onChange?.(value));
  // An owner's value is reported back on mount and after each change. The effect event reads the
  // latest onChange, so a new callback alone causes no report.
  useEffect(() => {
    if (open != null) report(open);
  }, [open]);

  // With an owner this is only a request: nothing moves until open changes, and that change is
  // then reported again by the effect. onChange must therefore bear being told the same value
  // twice.
  const change = (next: boolean) => {
    onChange?.(next);
    if (!isControlled) setIsOpen(next);
  };
  return [isOpen, change] as const;
}

export function ActionSheet({
  open,
  onChange,
  asModal = false,
  modalSize = 'medium',
  closeOnClickOverlay = true,
  noAnimation = false,
  children,
  ...others
}: ActionSheetProps) {
  const [isActive, change] = useOpenState(open, onChange);
  const [titleId, setTitleId] = useState<string>();
  const sheet: ActionSheetContextValue = {
    ...others,
    asModal,
    modalSize,
    closeOnClickOverlay,
    noAnimation,
    isActive,
    handleClose: () => change(false),
    onToggle: () => change(!isActive),
    titleId,
    setTitleId,
  };

  return <ActionSheetContext value={sheet}>{children}</ActionSheetContext>;
}

ActionSheet.Dialog = ActionSheetDialog;
ActionSheet.Trigger = ActionSheetTrigger;
ActionSheet.Title = ActionSheetTitle;
ActionSheet.Body = ActionSheetBody;
ActionSheet.Footer = ActionSheetFooter;
ActionSheet.Action = ActionSheetAction;
