/*
 * Renders a text input with an optional icon on each side, and works both with a given value and
 * without one. Typing and clearing both end in reportChange, which reads the text from the element
 * through the ref and hands it to the caller. Focus, hover and whether there is text are kept as
 * state; from focus, text, the error flag and the icon configuration each render decides whether
 * the right icon shows.
 */
import {
  useState,
  type ChangeEvent,
  type ComponentPropsWithRef,
  type FocusEvent,
  type ReactElement,
  type ReactNode,
} from 'react';
import { useObjectRef } from 'react-aria/useObjectRef';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { FieldActionIcon, type FieldIconEvent } from './FieldActionIcon';
import { ShowIconWhen } from './showIconWhen';
import './fieldBox.css';
import './GroupedInput.css';

type FieldChangeEvent = ChangeEvent<HTMLInputElement> | FieldIconEvent;

export interface IconConfiguration {
  showIconWhen: ShowIconWhen;
  icon: ReactElement;
  /** What a press on the icon does, in words. */
  label?: string;
}

type NativeInputProps = Omit<
  ComponentPropsWithRef<'input'>,
  'children' | 'defaultValue' | 'maxLength' | 'minLength' | 'onChange' | 'size' | 'value'
>;

export interface GroupedInputProps extends NativeInputProps {
  value?: string;
  defaultValue?: string;
  maxlength?: number;
  minlength?: number;
  error?: boolean;
  iconConfiguration?: IconConfiguration;
  iconLeft?: ReactNode;
  testId?: string;
  /** Clearing the field reports the icon's own event and an empty text. */
  onChange?: (event: FieldChangeEvent, text: string) => void;
  onIconClick?: (event: FieldIconEvent) => void;
}

export function GroupedInput({
  value,
  maxlength,
  minlength,
  placeholder = '',
  disabled = false,
  error = false,
  iconConfiguration,
  iconLeft,
  className = '',
  testId,
  ref,
  onChange,
  onIconClick,
  ...inputProps
}: GroupedInputProps) {
  const inputRef = useObjectRef(ref);
  const [isFocused, setIsFocused] = useState(false);
  const [isHovered, setIsHovered] = useState(false);
  const [hasTypedText, setHasTypedText] = useState(false);

  // A given value decides alone, so '' means no text; without one, the state last read from the
  // element counts.
  const hasText = value === undefined ? hasTypedText : value !== '';
  const isClearable = iconConfiguration?.showIconWhen === ShowIconWhen.edit;
  // The clear icon needs focus, text and an editable field: with 'abc' in a focused field it
  // shows, and it goes once the field is emptied or made read-only.
  const isIconShown =
    iconConfiguration?.showIconWhen === ShowIconWhen.always ||
    (iconConfiguration?.showIconWhen === ShowIconWhen.onError && error) ||
    (isClearable && isFocused && hasText && !inputProps.readOnly);

  // Read on focus as well as on change, because a defaultValue or text set through the ref raises
  // no change event: with defaultValue 'abc' the state is false until the first focus.
  const refreshHasText = () => setHasTypedText(Boolean(inputRef.current?.value));

  const reportChange = (event: FieldChangeEvent) => {
    refreshHasText();
    onChange?.(event, inputRef.current?.value ?? '');
  };

  // Writing to the element raises no change event, so the clearing is reported by hand, and only
  // after the value is '' since reportChange reads it back. onIconClick comes last and so finds
  // the field already empty.
  const pressIcon = (event: FieldIconEvent) => {
    if (isClearable && inputRef.current) {
      inputRef.current.value = '';
      inputRef.current.focus();
      reportChange(event);
    }
    onIconClick?.(event);
  };

  const handleFocus = () => {
    setIsFocused(true);
    refreshHasText();
  };

  // Going on to the field's own icon is still editing: the icon must not vanish under the focus.
  const handleBlur = ({ currentTarget, relatedTarget }: FocusEvent<HTMLDivElement>) => {
    // relatedTarget is null when the focus leaves the page or goes nowhere; contains(null) is
    // false, so that ends the editing too.
    if (!currentTarget.contains(relatedTarget)) setIsFocused(false);
  };

  return (
    <div
      className={kitClassNames(
        'rck-text-field__grouped',
        disabled && 'rck-text-field__grouped--disabled',
        isFocused && 'rck-text-field__grouped--focused',
        isHovered && 'rck-text-field__grouped--hover',
      )}
      data-testid={kitTestId('GroupedInput', testId)}
      onFocus={handleFocus}
      onBlur={handleBlur}
      onMouseEnter={() => setIsHovered(true)}
      onMouseLeave={() => setIsHovered(false)}
    >
      {iconLeft && (
        <span className="rck-text-field__icon-left">
          <span className="rck-text-field__icon__wrapper">{iconLeft}</span>
        </span>
      )}
      <input
        aria-invalid={error || undefined}
        {...inputProps}
        ref={inputRef}
        value={value}
        placeholder={placeholder}
        maxLength={maxlength}
        minLength={minlength}
        disabled={disabled}
        className={kitClassNames(
          'rck-text-field__input',
          className,
          iconConfiguration && 'rck-text-field__input--with-icon',
          Boolean(iconLeft) && 'rck-text-field__input--with-icon-left',
        )}
        data-testid={kitTestId('GroupedInput', testId, 'Input')}
        onChange={reportChange}
      />
      {iconConfiguration && (
        <FieldActionIcon
          icon={iconConfiguration.icon}
          label={iconConfiguration.label}
          isShown={isIconShown}
          testId={kitTestId('GroupedInput', testId, 'Action-element')}
          onPress={!disabled && (isClearable || onIconClick) ? pressIcon : undefined}
        />
      )}
    </div>
  );
}
