/*
 * Renders a multi-line field that keeps its own text and can show a helper or error text below.
 * Each change goes first to the caller and then into the state, from which the next render counts
 * the lines; useGrowingHeight gets the text and whether growing is still allowed. Once there are
 * too many lines, the box gets its scrollable class.
 */
import { useId, useState, type AriaAttributes, type ChangeEvent, type ReactNode } from 'react';
import { pickAriaProps } from '~/kit/base/ariaProps';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { ErrorMark } from './ErrorMark';
import { useGrowingHeight } from './useGrowingHeight';
import './fieldBox.css';
import './TextArea.css';

interface TextAreaProps extends AriaAttributes {
  defaultValue?: string;
  rows?: number;
  /** The field grows with its text up to this many lines, then scrolls. */
  maxRows?: number;
  maxLength?: number;
  placeholder?: string;
  error?: boolean;
  disabled?: boolean;
  helperText?: ReactNode;
  onChange?: (event: ChangeEvent<HTMLTextAreaElement>) => void;
  testId?: string;
}

export function TextArea({
  defaultValue = '',
  rows,
  maxRows = Infinity,
  maxLength,
  placeholder,
  error = false,
  disabled = false,
  helperText,
  onChange,
  testId,
  ...otherProps
}: TextAreaProps) {
  const helperId = useId();
  // defaultValue only seeds the state; a later change of the prop does not replace the text.
  const [text, setText] = useState(defaultValue);
  // Counts line breaks, not wrapped lines: with maxRows 2, one break makes 2 lines and the field
  // still grows, two breaks make 3 and it scrolls. The default Infinity is never exceeded.
  const hasTooManyLines = text.split('\n').length > maxRows;
  const textareaRef = useGrowingHeight(text, !hasTooManyLines);

  return (
    <div
      className={kitClassNames(
        'rck-text-area',
        disabled && 'rck-text-area--disabled',
        error && 'rck-text-area--error',
        hasTooManyLines && 'rck-text-area--scrollable',
      )}
      data-testid={kitTestId('TextArea', testId)}
    >
      <textarea
        {...pickAriaProps(otherProps)}
        ref={textareaRef}
        name="textarea"
        className="rck-text-area__textarea"
        value={text}
        rows={rows}
        placeholder={placeholder}
        maxLength={maxLength}
        disabled={disabled}
        aria-invalid={error || undefined}
        aria-describedby={helperText ? helperId : otherProps['aria-describedby']}
        data-testid={kitTestId('TextArea', testId, 'textarea')}
        onChange={(event) => {
          onChange?.(event);
          setText(event.currentTarget.value);
        }}
      />
      {helperText && (
        <div>
          <span
            id={helperId}
            className={kitClassNames(
              'rck-text-area__text-helper',
              error && 'rck-text-area__text-helper--error',
            )}
          >
            {error && <ErrorMark />}
            {helperText}
          </span>
        </div>
      )}
    </div>
  );
}
