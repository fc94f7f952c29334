/*
 * Draws the input element of a labelled row, with its side areas after it in the same box. It
 * holds no state: text and focus arrive as properties, and each event first updates the owner
 * through setValue or setHasFocus and then reaches the caller's own handler. Look and error state
 * are expressed through class names and aria attributes.
 */
import type {
  ChangeEvent,
  FocusEvent,
  HTMLInputTypeAttribute,
  InputHTMLAttributes,
  MouseEvent,
  ReactNode,
  Ref,
} from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { FormItemFieldLeft, FormItemFieldRight } from './FormItemFieldArea';
import { partTestId, type FormTestProps } from './formTestData';
import '~/kit/inputs/fieldBox.css';
import './FormItemField.css';

/**
 * Field does not unpack these, so they reach the element through its rest spread. A name added
 * here needs no further code to get there.
 */
type CopiedAttribute =
  | 'aria-label'
  | 'autoCapitalize'
  | 'autoComplete'
  | 'autoCorrect'
  | 'disabled'
  | 'max'
  | 'maxLength'
  | 'min'
  | 'minLength'
  | 'pattern'
  | 'placeholder'
  | 'readOnly'
  | 'required'
  | 'spellCheck';

/** What the caller of any labelled input may say about its input element. */
export interface InputAttributes extends Pick<
  InputHTMLAttributes<HTMLInputElement>,
  CopiedAttribute
> {
  /**
   * useInputState reads value and defaultValue only for the first text, value before defaultValue.
   * After that it supplies the current text as value and leaves defaultValue undefined.
   */
  value?: string;
  defaultValue?: string;
  fieldSize?: 'large' | 'medium';
  onFocus?: (event: FocusEvent<HTMLInputElement>) => void;
  onBlur?: (event: FocusEvent<HTMLInputElement>) => void;
  /** Clearing a search field reports the click on its button and an empty text. */
  onChange?: (
    event: ChangeEvent<HTMLInputElement> | MouseEvent<HTMLButtonElement>,
    text: string,
  ) => void;
  ref?: Ref<HTMLInputElement>;
}

/** The text and the focus of an input belong to the component that draws it. */
export interface InputOwnerProps {
  hasFocus?: boolean;
  setValue: (text: string) => void;
  setHasFocus: (hasFocus: boolean) => void;
}

interface FormItemFieldProps extends InputAttributes, InputOwnerProps, FormTestProps {
  id?: string;
  type?: HTMLInputTypeAttribute;
  /** The type that the field looks like, whatever its current one. */
  initialType?: HTMLInputTypeAttribute;
  status?: 'error';
  errorMessageContainerId?: string;
  /**
   * May hold several ids separated by spaces, as helpTextIds joins them.
   */
  helpTextContainerId?: string;
  children?: ReactNode;
}

/**
 * initialType falls back to type, so it matters only where the type can change, as in a password
 * field that shows its text under type 'text' but keeps the password class.
 */
function Field({
  id,
  type,
  initialType = type,
  fieldSize = 'large',
  status,
  hasFocus = false,
  errorMessageContainerId,
  helpTextContainerId,
  testData,
  testId,
  parentTestId,
  setValue,
  setHasFocus,
  onFocus,
  onBlur,
  onChange,
  children,
  ...attributes
}: FormItemFieldProps) {
  // The attributes are spread first, so id, name, type and the handlers set below them win.
  return (
    <div className="rck-form-item__field">
      <input
        {...attributes}
        id={id}
        name={id}
        type={type}
        className={kitClassNames(
          'rck-form-item-field',
          initialType && `rck-form-item-field--type-${initialType}`,
          `rck-form-item-field--size-${fieldSize}`,
          status && `rck-form-item-field--status-${status}`,
          hasFocus && 'rck-form-item-field--has-focus',
        )}
        aria-invalid={status === 'error'}
        aria-errormessage={errorMessageContainerId}
        aria-describedby={helpTextContainerId}
        data-testid={partTestId({ testData, testId, parentTestId }, 'field')}
        onFocus={(event) => {
          setHasFocus(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setHasFocus(false);
          onBlur?.(event);
        }}
        onChange={(event) => {
          const text = event.currentTarget.value;
          // The input is controlled: without this update React would put the old text back after
          // each key.
          setValue(text);
          onChange?.(event, text);
        }}
      />
      {children}
    </div>
  );
}

/**
 * The areas hang on the field function, so FormItem.Field.Left is reachable from FormItem alone.
 */
export const FormItemField = Object.assign(Field, {
  displayName: 'FormItemField',
  Left: FormItemFieldLeft,
  Right: FormItemFieldRight,
});
