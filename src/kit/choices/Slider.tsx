/*
 * Shows a range input with its current value above it and, if given, a label. The parent holds the
 * value: moving the thumb calls `onInput` and `onChange` with the new one, and the thumb stays
 * there once the parent passes it back. The filled share of the track is handed to the stylesheet
 * as a custom property.
 */
import {
  useId,
  type AriaAttributes,
  type ChangeEvent,
  type CSSProperties,
  type ReactNode,
  type SyntheticEvent,
} from 'react';
import { pickAriaProps } from '~/kit/base/ariaProps';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import './Slider.css';

interface SliderProps extends AriaAttributes {
  minValue?: number;
  maxValue?: number;
  value?: number;
  /** What is set; the value then stands at the right. */
  label?: ReactNode;
  /** Stands after the value, such as a unit. */
  formatLabel?: ReactNode;
  onInput?: (event: SyntheticEvent<HTMLInputElement>, value: string) => void;
  /**
   * React calls it during the drag as well, not just on release. The value comes as the input's
   * string, so the parent has to convert it.
   */
  onChange?: (event: ChangeEvent<HTMLInputElement>, value: string) => void;
  id?: string;
  name?: string;
  disabled?: boolean;
  block?: boolean;
  className?: string;
  testId?: string;
}

/**
 * `value` falls back to `minValue`, which therefore has to be destructured before it.
 */
export function Slider({
  minValue = 0,
  maxValue = 100,
  value = minValue,
  label,
  formatLabel,
  onInput,
  onChange,
  id,
  name,
  disabled = false,
  block = false,
  className = '',
  testId,
  ...otherProps
}: SliderProps) {
  const ownId = useId();
  const inputId = id ?? ownId;
  // From 20 to 70, a value of 30 gives 10 / 50 = 0.2. When both ends are equal the divisor becomes
  // 1, which avoids dividing zero by zero.
  const share = (value - minValue) / (maxValue - minValue || 1);

  // The label element holds the value, so the input takes its name from the label's span when
  // there is one. A unit is read out just when it is a string, since an attribute can't hold
  // elements.
  return (
    <div
      className={kitClassNames(
        className,
        'rck-slider',
        block && 'rck-slider--block',
        disabled && 'rck-slider--disabled',
      )}
    >
      <div className="rck-slider__texts">
        {label && <span id={`${inputId}-name`}>{label}</span>}
        <label htmlFor={inputId} data-testid={kitTestId('Slider', testId)}>
          {value} {formatLabel}
        </label>
      </div>
      <input
        aria-labelledby={label ? `${inputId}-name` : undefined}
        aria-valuetext={typeof formatLabel === 'string' ? `${value} ${formatLabel}` : undefined}
        {...pickAriaProps(otherProps)}
        type="range"
        className="rck-slider"
        id={inputId}
        name={name}
        min={minValue}
        max={maxValue}
        value={value}
        aria-disabled={disabled || undefined}
        style={{ '--rck-slider-share': share } as CSSProperties}
        onInput={(event) => !disabled && onInput?.(event, event.currentTarget.value)}
        onChange={(event) => !disabled && onChange?.(event, event.currentTarget.value)}
      />
    </div>
  );
}
