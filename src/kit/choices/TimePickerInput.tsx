/*
 * A text field for a time, with a clock icon at its right that can serve as a button. The text
 * goes to `onChange` as typed: nothing here parses or checks it, and the format in the placeholder
 * is just a hint.
 */
import { memo, type ChangeEvent } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitLabels } from '~/kit/base/kitLabels';
import { kitTestId } from '~/kit/base/testIds';
import { Icon, type IconEvent } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { TextFieldBase, type TextFieldBaseProps } from '~/kit/inputs/TextFieldBase';
import './TimePickerInput.css';

const BORDER_ERROR = { border: true, text: false };

type InputProps = Pick<
  TextFieldBaseProps,
  | 'aria-describedby'
  | 'aria-label'
  | 'aria-labelledby'
  | 'disabled'
  | 'hasError'
  | 'name'
  | 'onBlur'
  | 'onClick'
  | 'onFocus'
>;

interface TimePickerInputProps extends InputProps {
  value?: string;
  onChange?: (text: string, event: ChangeEvent<HTMLInputElement>) => void;
  placeholder?: string;
  /**
   * Blocks typing and the selection of the text on focus, but the clock can still be pressed.
   */
  readOnly?: boolean;
  onClickTrigger?: (event: IconEvent) => void;
  className?: string;
  testId?: string;
}

/**
 * Memoised by a shallow comparison, so a parent that passes a new handler on each render gains
 * nothing from it.
 */
export const TimePickerInput = memo(function TimePickerInput({
  value,
  onChange,
  placeholder = 'HH:mm',
  readOnly = false,
  onClickTrigger,
  className,
  testId,
  ...inputProps
}: TimePickerInputProps) {
  // Stays undefined or false without a handler or when disabled, and spreading that adds nothing,
  // so the icon remains plain decoration. With an `aria-label` of "Start" the button's name is
  // "Start: " and the kit's own label; without one it is that label alone.
  const trigger = onClickTrigger &&
    !inputProps.disabled && {
      role: 'button',
      tabIndex: 0,
      ariaHidden: false,
      ariaLabel: [inputProps['aria-label'], kitLabels().chooseTime].filter(Boolean).join(': '),
      onClick: onClickTrigger,
    };

  return (
    <TextFieldBase
      {...inputProps}
      type="text"
      width="block"
      value={value}
      placeholder={placeholder}
      readOnly={readOnly}
      selectAllOnFocus={!readOnly}
      errorConfig={BORDER_ERROR}
      className={kitClassNames('rck-time-picker-input', className)}
      testId={kitTestId('TimePickerInput', testId)}
      onChange={(event) => onChange?.(event.currentTarget.value, event)}
      contentRight={
        <Icon
          type={IconType.clock}
          size={IconSize.lg}
          color={IconColor.secondary}
          square
          {...trigger}
        />
      }
    />
  );
});
