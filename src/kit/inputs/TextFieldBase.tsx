/*
 * Renders the bare box of a text field, with areas left and right of an input or of content shown
 * in its place. A press in the box brings the focus to the input after a short delay, and focusing
 * can in turn select the whole text after another. Two separate delayed calls do this, since each
 * has its own reason to be cancelled: the focusing when an element loses the focus, the selecting
 * when something is typed.
 */
import {
  memo,
  useEffect,
  type ComponentPropsWithRef,
  type CSSProperties,
  type FocusEvent,
  type MouseEvent,
  type ReactElement,
  type ReactNode,
} from 'react';
import { useObjectRef } from 'react-aria/useObjectRef';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { useDelayedCall } from './useDelayedCall';
import './fieldBox.css';
import './TextFieldBase.css';

const FOCUS_DELAY_MS = 100;

type InputValue = ComponentPropsWithRef<'input'>['value'];

export interface TextFieldBaseProps extends Omit<
  ComponentPropsWithRef<'input'>,
  'children' | 'size' | 'width' | 'onMouseDown'
> {
  size?: 'small' | 'regular';
  width?: 'block' | 'hug-content' | 'regular' | 'small';
  hasError?: boolean;
  /** What an error colours; both by default. */
  errorConfig?: { border?: boolean; text?: boolean };
  selectAllOnFocus?: boolean;
  contentLeft?: ReactNode;
  contentRight?: ReactNode;
  /** Shown in place of the input. */
  children?: ReactElement | ((value: InputValue) => ReactNode);
  /** Any press in the field, its side areas included. */
  onMouseDown?: (event: MouseEvent<HTMLDivElement>) => void;
  testId?: string;
}

/**
 * errorConfig is filled in part by part: with only border set to false, an error still colours the
 * text.
 */
export const TextFieldBase = memo(function TextFieldBase({
  type = 'text',
  size = 'small',
  width = 'block',
  hasError = false,
  errorConfig: { border: colorsBorder = true, text: colorsText = true } = {},
  disabled = false,
  autoFocus = false,
  selectAllOnFocus = false,
  contentLeft,
  contentRight,
  children,
  className = '',
  testId,
  ref,
  onFocus,
  onClick,
  onMouseDown,
  ...inputProps
}: TextFieldBaseProps) {
  const inputRef = useObjectRef(ref);
  const focusing = useDelayedCall(FOCUS_DELAY_MS);
  const selecting = useDelayedCall(FOCUS_DELAY_MS);
  // A function may return nothing, and the input is then shown after all. While content replaces
  // the input, the focus calls find no element and do nothing.
  const content = typeof children === 'function' ? children(inputProps.value) : children;

  useEffect(() => {
    if (autoFocus) inputRef.current?.focus();
  }, [autoFocus, inputRef]);

  const handleFocus = (event: FocusEvent<HTMLInputElement>) => {
    // Kept in a variable because React clears currentTarget once the handler has returned, and the
    // selecting runs later.
    const input = event.currentTarget;
    if (selectAllOnFocus) {
      selecting.schedule(() => {
        // The focus may have moved on during the delay, and a field that was left must not be
        // selected.
        if (document.activeElement === input) input.select();
      });
    }
    onFocus?.(event);
  };

  // A tap puts the cursor somewhere into the old text, also a second one in the same field.
  const handleClick = (event: MouseEvent<HTMLInputElement>) => {
    if (selectAllOnFocus) event.currentTarget.select();
    onClick?.(event);
  };

  const handleMouseDown = (event: MouseEvent<HTMLDivElement>) => {
    // A press on a side area would otherwise take the focus from the input; on the input itself
    // the browser must still place the cursor.
    if (!(event.target instanceof HTMLInputElement)) event.preventDefault();
    focusing.schedule(() => {
      if (!disabled) inputRef.current?.focus();
    });
    // If an element loses the focus in the meantime, the planned focusing is dropped, so that it
    // does not pull the focus back from where it went.
    document.addEventListener('focusout', focusing.cancel, { capture: true, once: true });
    onMouseDown?.(event);
  };

  return (
    <div
      data-rck-input-base--container
      role="presentation"
      className={kitClassNames(
        'rck-text-field-base',
        `rck-text-field-base--size-${size}`,
        `rck-text-field-base--width-${width}`,
        hasError && colorsBorder && 'rck-text-field-base--error-border',
        hasError && colorsText && 'rck-text-field-base--error-text',
        className,
      )}
      data-disabled={disabled || undefined}
      data-error={hasError || undefined}
      data-testid={kitTestId('TextFieldBase', testId)}
      onMouseDown={handleMouseDown}
      // What was typed in the meantime must not be typed over.
      onInputCapture={selecting.cancel}
    >
      {contentLeft && <div data-area--left>{contentLeft}</div>}
      <div data-area--body-wrapper className="rck-text-field-base__body-wrapper">
        {content || (
          <input
            data-rck-input-base--input
            {...inputProps}
            ref={inputRef}
            type={type}
            aria-invalid={hasError || undefined}
            className="rck-text-field-base__input"
            style={{ '--characters': countCharacters(inputProps) } as CSSProperties}
            disabled={disabled}
            data-testid={kitTestId('TextFieldBase', testId, 'Input')}
            onFocus={handleFocus}
            onClick={handleClick}
          />
        )}
      </div>
      {contentRight && (
        <div data-area--right data-testid={kitTestId('TextFieldBase', testId, 'ContentRight')}>
          {contentRight}
        </div>
      )}
    </div>
  );
});

/** Browsers size an input by its kind, not by its text. */
function countCharacters({
  value,
  placeholder,
}: Pick<TextFieldBaseProps, 'value' | 'placeholder'>) {
  // Zero counts as text: value 0 gives '0' and so 1 character. An empty value falls back to the
  // placeholder, so '' with 'Name' gives 4; with neither, the minimum is 1.
  const text = String(value ?? '') || placeholder || '';
  return Math.max(text.length, 1);
}
