import type { ChangeEvent } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitLabels } from '~/kit/base/kitLabels';
import { kitTestId } from '~/kit/base/testIds';
import { TextFieldBase } from '~/kit/inputs/TextFieldBase';
import { FlexLayout } from '~/kit/layout/FlexLayout';
import { editDuration, longestDuration, splitDuration, type DurationPart } from './duration';
import './DurationInput.css';

const BORDER_ERROR = { border: true, text: false };
const DEFAULT_LABELS = { hours: 'h', minutes: 'm' };

interface DurationInputProps {
  /** Whole minutes. */
  value: number;
  onChange: (minutes: number, event: ChangeEvent<HTMLInputElement>, part: DurationPart) => void;
  /** A day when absent or 0. */
  maxMinutes?: number;
  labels?: Record<DurationPart, string>;
  /** "large" makes the duration the one figure of its view. */
  size?: 'regular' | 'large';
  hasError?: boolean;
  disabled?: boolean;
  className?: string;
  testId?: string;
}

export function DurationInput({
  value,
  onChange,
  maxMinutes,
  labels = DEFAULT_LABELS,
  size = 'regular',
  hasError,
  disabled,
  className,
  testId,
}: DurationInputProps) {
  const shown = splitDuration(value);
  const maxHours = splitDuration(longestDuration(maxMinutes)).hours;
  const limits = {
    hours: { max: Math.max(10, maxHours), digits: Math.max(2, String(maxHours).length) },
    minutes: { max: 59, digits: 2 },
  };

  const renderPart = (part: DurationPart) => (
    <TextFieldBase
      width="hug-content"
      size={size === 'large' ? 'regular' : 'small'}
      type="number"
      inputMode="numeric"
      name={`duration-${part}`}
      aria-label={kitLabels()[part]}
      min={0}
      max={limits[part].max}
      value={String(shown[part]).padStart(limits[part].digits, '0')}
      selectAllOnFocus
      errorConfig={BORDER_ERROR}
      hasError={hasError}
      disabled={disabled}
      contentRight={<span className="rck-duration-input__text">{labels[part]}</span>}
      onChange={(event) =>
        onChange(editDuration(value, part, event.currentTarget.value, maxMinutes), event, part)
      }
    />
  );

  return (
    <FlexLayout
      mainaxis="row"
      mainaxisAlignment="center"
      crossaxisAlignment="center"
      className={kitClassNames(
        'rck-duration-input',
        size === 'large' && 'rck-duration-input--large',
        className,
      )}
      data-testid={kitTestId('DurationInput', testId)}
    >
      {renderPart('hours')}
      {renderPart('minutes')}
    </FlexLayout>
  );
}
