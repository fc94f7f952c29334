/*
 * Puts a list of choices into an action sheet with "Save" and "Cancel". `ChoiceSheet` sets up the
 * sheet and how it opens, and `Choices` inside the dialog keeps the choice not yet saved. Each
 * press in the rows changes that choice, from which the note and the additional content are worked
 * out anew. Only "Save" hands it to the owner.
 */
import { useState, type ReactElement, type ReactNode } from 'react';
import { translate } from '~/config/translate';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { ActionSheet } from '~/kit/overlay/actionSheet/ActionSheet';
import { useActionSheet } from '~/kit/overlay/actionSheet/actionSheetContext';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { ChoiceRows, type Choice } from './ChoiceRows';
import './ChoiceSheet.css';

interface ChoicesProps<Key> {
  readonly title: ReactNode;
  readonly titleIcon?: ReactNode;
  readonly choices: readonly Choice<Key>[];
  /** What holds now. The choice starts from it each time the sheet opens. */
  readonly value: Key;
  /**
   * Called on each press of "Save", also when the choice is still the one that held before.
   */
  readonly onSave: (key: Key) => void;
  /** What a parent should know of a choice before saving it. */
  readonly getNote?: (key: Key) => ReactNode;
  /** Under the choices: a `ChoiceSheetAction`, or what a choice asks for. */
  readonly renderMore?: (key: Key) => ReactNode;
  readonly saveTestId?: string;
  readonly cancelTestId?: string;
  readonly bodyTestId?: string;
  readonly titleTestId?: string;
}

interface ChoiceSheetProps<Key> extends ChoicesProps<Key> {
  /** What opens the sheet. Without it the owner does, by `isOpen`. */
  readonly trigger?: (open: () => void) => ReactElement;
  /**
   * When given, the owner controls the sheet and has to follow `onOpenChange` for it to open and
   * close.
   */
  readonly isOpen?: boolean;
  readonly onOpenChange?: (isOpen: boolean) => void;
  readonly testId?: string;
}

/**
 * A component of its own, since `useActionSheet` has to be called below the `ActionSheet` that
 * provides its context.
 */
function Choices<Key extends string | number>({
  title,
  titleIcon,
  choices,
  value,
  onSave,
  getNote,
  renderMore,
  saveTestId,
  cancelTestId,
  bodyTestId,
  titleTestId,
}: ChoicesProps<Key>) {
  // `useState` reads `value` only on mounting. A value that changes while this stays mounted
  // doesn't move the choice, and what is chosen is lost on unmounting.
  const [chosen, setChosen] = useState(value);
  // Ties the radio group to the sheet's title, which names it for screen readers.
  const { titleId } = useActionSheet();
  // Follows the choice being looked at and not the saved one, so it changes before "Save".
  const note = getNote?.(chosen);

  return (
    <>
      <ActionSheet.Title
        title={title}
        beforeTitle={titleIcon}
        paddingBottom="16"
        testId={titleTestId}
      />
      <ActionSheet.Body paddingX="24" testId={bodyTestId}>
        <ChoiceRows
          aria-labelledby={titleId}
          choices={choices}
          value={chosen}
          onChange={setChosen}
        />
        {renderMore?.(chosen)}
      </ActionSheet.Body>
      <ActionSheet.Footer gap="8" paddingTop="16">
        {note && <div className="par-choice-sheet__note">{note}</div>}
        <ActionSheet.Action
          buttonType={ButtonType.primary}
          size={ButtonSize.medium}
          testId={saveTestId}
          onClick={() => onSave(chosen)}
        >
          {translate('Save')}
        </ActionSheet.Action>
        <ActionSheet.Action size={ButtonSize.medium} testId={cancelTestId}>
          {translate('Cancel')}
        </ActionSheet.Action>
      </ActionSheet.Footer>
    </>
  );
}

/** Offers a few choices of which one holds. Nothing changes before "Save". */
export function ChoiceSheet<Key extends string | number>({
  trigger,
  isOpen,
  onOpenChange,
  testId,
  ...choices
}: ChoiceSheetProps<Key>) {
  // The two props are spread in only when given, so that the sheet doesn't receive them as
  // undefined. On small screens it isn't opened as a modal.
  const { isMobile } = useScreenSize();
  return (
    <ActionSheet
      {...(isOpen !== undefined && { open: isOpen })}
      {...(onOpenChange && { onChange: onOpenChange })}
      asModal={!isMobile}
      testId={testId}
    >
      {trigger && <ActionSheet.Trigger>{trigger}</ActionSheet.Trigger>}
      <ActionSheet.Dialog>
        <Choices {...choices} />
      </ActionSheet.Dialog>
    </ActionSheet>
  );
}
