/*
 * Defines the state shared by the parts of an action sheet, and the hooks that read it. The title
 * writes its id here and the dialog reads it back.
 */
import { createContext, use, useEffect, useId } from 'react';

export interface ActionSheetContextValue {
  isActive: boolean;
  handleClose: () => void;
  onToggle: () => void;
  testId?: string;
  closeOnClickOverlay: boolean;
  noAnimation: boolean;
  onGoBackAriaLabel?: string;
  onCloseAriaLabel?: string;
  showCloseIcon?: boolean;
  asModal: boolean;
  modalSize?: 'small' | 'medium' | 'large';
  onGoBack?: () => void;
  /**
   * Undefined while no title is mounted; the dialog then falls back to its aria-label.
   */
  titleId?: string;
  setTitleId: (id: string | undefined) => void;
}

export const ActionSheetContext = createContext<ActionSheetContextValue | null>(null);

export function useActionSheet(): ActionSheetContextValue {
  // The default is null, so a part used without a provider fails here with a clear message.
  const sheet = use(ActionSheetContext);
  if (!sheet) throw new Error('useActionSheet must be used within a ActionSheetProvider');
  return sheet;
}

/** The id of the title that names the dialog. */
export function useActionSheetTitleId(): string {
  const titleId = useId();
  const { setTitleId } = useActionSheet();

  // The cleanup clears the id when the title unmounts. setTitleId should keep its identity between
  // renders, or the id is cleared and set again each time.
  useEffect(() => {
    setTitleId(titleId);
    return () => setTitleId(undefined);
  }, [setTitleId, titleId]);

  return titleId;
}
