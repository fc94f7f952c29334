/*
 * Shows a code as a row of short inputs that act like one field. Text arrives as key presses,
 * native beforeinput events, pastes and changes. A whole code found in one of the last three is
 * spread over the slots by distributeInsertedText; keys go through pressSlotKey first, and a
 * character it leaves to the browser comes back through handleSlotChange. Accepted text ends in
 * setSlots, and the caller hears of changes through onFilled or onSlotComplete.
 */
import {
  useEffect,
  useEffectEvent,
  useRef,
  type ChangeEvent,
  type ClipboardEvent,
  type KeyboardEvent,
} from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { joinTestIds, kitTestId } from '~/kit/base/testIds';
import { pressSlotKey } from './codeKeys';
import {
  firstShortSlot,
  keepAdmitted,
  replaceSlot,
  spreadCode,
  type CodeFormat,
  type CodeType,
} from './codeSlots';
import { FormItem, type FormItemTexts } from '~/kit/inputs/labelled/FormItem';
import { BaseInputTestData } from '~/kit/inputs/labelled/formTestData';
import { helpTextIds } from '~/kit/inputs/labelled/helpTextIds';
import { useCodeSlots } from './useCodeSlots';
import '~/kit/inputs/fieldBox.css';
import './FragmentedInput.css';

const TEST_DATA: BaseInputTestData = { ...BaseInputTestData, prefix: 'FragmentedInput' };

interface FragmentedInputProps extends FormItemTexts {
  /** The number of slots. */
  fragments: number;
  charactersByInput?: number;
  type: CodeType;
  /** Hand back what was reported; another list replaces the slots. */
  values?: readonly string[];
  /** Called after each change that leaves a slot short. */
  onSlotComplete: (slots: readonly string[]) => void;
  /** Called after each change that leaves every slot full. */
  onFilled: (slots: readonly string[]) => void;
  /** Names every slot but the first, which has the label if there is one. */
  fragmentSlotAriaLabel: (index: number, total: number) => string;
  disabled?: boolean;
  testId?: string;
  parentTestId?: string;
}

export function FragmentedInput({
  fragments,
  charactersByInput = 1,
  type,
  values,
  onSlotComplete,
  onFilled,
  fragmentSlotAriaLabel,
  disabled = false,
  errorMessage: givenErrorMessage,
  className,
  testId,
  parentTestId,
  ...texts
}: FragmentedInputProps) {
  const { fieldName } = texts;
  const format: CodeFormat = { type, fragments, charactersByInput };
  const errorMessage = disabled ? undefined : givenErrorMessage;
  const group = useRef<HTMLFieldSetElement>(null);
  // True from the moment a code was spread out of an event that could not be cancelled until the
  // browser's own insertion of that text, whose change must be ignored.
  const expectsEcho = useRef(false);
  const [slots, setSlots] = useCodeSlots({
    values,
    fragments,
    onChange: (changed) => {
      // One of the two callbacks runs for a change: with 1 character per slot, ['1', '2', '3',
      // '4'] is filled, while ['1', '', '3', '4'] goes to onSlotComplete although its last slot is
      // full.
      const isFilled = changed.every((slot) => slot.length === charactersByInput);
      (isFilled ? onFilled : onSlotComplete)(changed);
    },
  });

  // Relies on the slots being the only inputs in the fieldset, in index order; an index outside
  // the row does nothing.
  const focusSlot = (index: number) => {
    group.current?.querySelectorAll('input')[index]?.focus();
  };

  // Tells whether the text was taken as a code; on false nothing has changed, and the text is
  // still to be treated as ordinary input.
  const distributeInsertedText = (text: string, event: Pick<Event, 'preventDefault'>) => {
    const spread = disabled ? undefined : spreadCode(text, format);
    if (!spread) return false;
    event.preventDefault();
    setSlots(spread);
    // Works on the new spread, since slots holds the old values until the next render.
    focusSlot(firstShortSlot(spread, charactersByInput));
    return true;
  };

  // Text that is dropped or filled in by the platform is only told by the native event.
  const handleBeforeInput = useEffectEvent((event: InputEvent) => {
    const text = event.dataTransfer?.getData('text/plain') || event.data || '';
    if (!distributeInsertedText(text, event) || event.cancelable) return;
    // The browser inserts the text all the same, before the next frame.
    expectsEcho.current = true;
    // If no change follows, the flag would otherwise stay set and the next real change would be
    // lost.
    requestAnimationFrame(() => {
      expectsEcho.current = false;
    });
  });

  // One listener on the fieldset serves every slot because beforeinput bubbles. It is attached
  // once, while the effect event still sees the current format and disabled state.
  useEffect(() => {
    const element = group.current;
    const listener = (event: InputEvent) => handleBeforeInput(event);
    element?.addEventListener('beforeinput', listener);
    return () => element?.removeEventListener('beforeinput', listener);
  }, []);

  const handlePaste = (event: ClipboardEvent<HTMLInputElement>) => {
    distributeInsertedText(event.clipboardData.getData('text/plain'), event);
  };

  const handleSlotChange = (event: ChangeEvent<HTMLInputElement>, index: number) => {
    if (expectsEcho.current) {
      expectsEcho.current = false;
      // The input is controlled, so React puts the slot's own value back over the inserted text.
      return;
    }
    const text = event.currentTarget.value;
    // Some password managers set the whole code at once, past the slot's length.
    if (distributeInsertedText(text, event)) return;
    const admitted = keepAdmitted(text, type);
    setSlots(replaceSlot(slots, index, admitted));
    if (admitted.length === charactersByInput && index < fragments - 1) focusSlot(index + 1);
  };

  const handleSlotKeyDown = (event: KeyboardEvent<HTMLInputElement>, index: number) => {
    if (disabled) return;
    // A key press starts new input, whose change must not be mistaken for the echo.
    expectsEcho.current = false;
    const { selectionStart, selectionEnd, value } = event.currentTarget;
    const start = selectionStart ?? 0;
    const end = selectionEnd ?? value.length;
    // One-character slots are selected on focus, so their selection counts as a caret: '1'
    // selected from 0 to 1 is at both ends, and an arrow can leave the slot. In a slot of 3, a
    // selected 'abc' is at neither end, so an arrow stays within the text.
    const isCaret = start === end || charactersByInput === 1;
    const result = pressSlotKey(
      {
        key: event.key,
        hasModifier: event.ctrlKey || event.metaKey || event.altKey,
        isCaretAtStart: isCaret && start === 0,
        isCaretAtEnd: isCaret && end === value.length,
      },
      slots,
      index,
      format,
    );
    // No result leaves the key to the browser; otherwise its own effect is stopped, or the
    // character would be entered a second time.
    if (!result) return;
    event.preventDefault();
    setSlots(result.slots);
    focusSlot(result.focus);
  };

  return (
    <FormItem
      {...texts}
      errorMessage={errorMessage}
      className={kitClassNames('rck-form-item--fragmented-input', className)}
      testId={testId}
      parentTestId={parentTestId}
      testData={TEST_DATA}
    >
      <div className="rck-fragmented-input rck-form-item__field">
        <fieldset
          ref={group}
          className="rck-fragmented-input__fields"
          aria-labelledby={`${fieldName}-label`}
        >
          {slots.map((slot, index) => (
            <input
              key={index}
              type="text"
              inputMode={type === 'numeric' ? 'numeric' : 'text'}
              pattern={type === 'numeric' ? '[0-9]*' : undefined}
              id={index === 0 ? fieldName : `${fieldName}-${index}`}
              name={`${fieldName}-${index}`}
              maxLength={charactersByInput}
              disabled={disabled}
              autoComplete={index === 0 ? 'one-time-code' : undefined}
              aria-label={
                index === 0 && texts.label ? undefined : fragmentSlotAriaLabel(index, fragments)
              }
              aria-invalid={Boolean(errorMessage)}
              aria-errormessage={errorMessage ? `${fieldName}-error-message` : undefined}
              aria-describedby={helpTextIds({ ...texts, errorMessage }) || undefined}
              data-testid={fragmentSlotTestId(index, testId, parentTestId)}
              className={`rck-fragmented-input__field rck-fragmented-input__field--${type}`}
              style={{ maxWidth: `calc(${charactersByInput}ch + 44px)` }}
              value={slot}
              onFocus={(event) => event.currentTarget.select()}
              onKeyDown={(event) => handleSlotKeyDown(event, index)}
              onChange={(event) => handleSlotChange(event, index)}
              onPaste={handlePaste}
            />
          ))}
        </fieldset>
      </div>
    </FormItem>
  );
}

function fragmentSlotTestId(
  index: number,
  testId?: string,
  parentTestId?: string,
): string | undefined {
  // Without a testId the slots get no test attribute, even when a parent id is given.
  if (!testId) return undefined;
  return joinTestIds(
    parentTestId,
    kitTestId(TEST_DATA.prefix, testId, TEST_DATA.field, String(index)),
  );
}
