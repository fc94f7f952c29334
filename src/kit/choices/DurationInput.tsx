/*
 * Edits a number of minutes through one field for hours and one for minutes. The parent owns the
 * value: typing goes through `edit` and the arrow keys through `step`, and both let `editDuration`
 * work out the new total for `onChange`. Text that says more than its field can show is kept in a
 * `Draft`, so that it isn't rewritten between two keys. Leaving a field or pressing an arrow key
 * drops the draft, and both fields show the value again.
 */
import { useState, type ChangeEvent, type KeyboardEvent } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitLabels } from '~/kit/base/kitLabels';
import { kitTestId } from '~/kit/base/testIds';
import { TextFieldBase } from '~/kit/inputs/TextFieldBase';
import { FlexLayout } from '~/kit/layout/FlexLayout';
import {
  editDuration,
  longestDuration,
  spillsOver,
  splitDuration,
  type DurationPart,
} from './duration';
import './DurationInput.css';

const BORDER_ERROR = { border: true, text: false };
const DEFAULT_LABELS = { hours: 'h', minutes: 'm' };
const STEPS: Readonly<Record<string, number>> = { ArrowUp: 1, ArrowDown: -1 };

type EditEvent = ChangeEvent<HTMLInputElement> | KeyboardEvent<HTMLInputElement>;

/** What spills over stands as it is typed until its field is left: the next key may still add to it. */
interface Draft {
  readonly part: DurationPart;
  readonly text: string;
  /** What the other field shows meanwhile. */
  readonly rest: number;
  /**
   * The total this draft led to, by which it is recognised as still current.
   */
  readonly duration: number;
}

interface DurationInputProps {
  /** Whole minutes. */
  value: number;
  onChange: (minutes: number, event: EditEvent, part: DurationPart) => void;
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
  const [typed, setTyped] = useState<Draft>();
  // A draft counts only while the parent holds the total it produced. If the parent refuses or
  // replaces that value, the fields follow the parent.
  const draft = typed?.duration === value ? typed : undefined;
  const shown = splitDuration(draft?.rest ?? value);
  const maxHours = splitDuration(longestDuration(maxMinutes)).hours;
  // A limit of 6000 minutes is 100 hours, so the hours are padded to three digits; the default day
  // gives 24 and two digits.
  const limits = {
    hours: { max: Math.max(10, maxHours), digits: Math.max(2, String(maxHours).length) },
    minutes: { max: 59, digits: 2 },
  };

  const edit = (part: DurationPart, text: string, event: EditEvent) => {
    // Going on from `rest` keeps spilled hours from counting twice. At 30 minutes, typing "90"
    // gives 90 with a rest of 30; a further 0 makes "900", which is 900 from the rest but would be
    // 960 from the value.
    const from = draft?.part === part ? draft.rest : value;
    const duration = editDuration(from, part, text, maxMinutes);
    const rest = part === 'hours' ? 0 : from;
    // The fields are padded, so typing can leave zeros in front: "090" becomes "90", while "0,5"
    // keeps its zero.
    const unpadded = text.replace(/^0+(?=\d)/, '');
    setTyped(spillsOver(part, text) ? { part, text: unpadded, rest, duration } : undefined);
    onChange(duration, event, part);
  };
  const step = (part: DurationPart, event: KeyboardEvent<HTMLInputElement>) => {
    const by = STEPS[event.key];
    if (!by) return;
    event.preventDefault();
    // Going up from 59 minutes gives "60", which moves into the next hour. Going down from 0 gives
    // "-1", which is read as 0, so a field never drops below zero or borrows from the other.
    const text = String(splitDuration(value)[part] + by);
    setTyped(undefined);
    onChange(editDuration(value, part, text, maxMinutes), event, part);
  };

  // Called as a function, not used as a component: a component defined in here would be a new type
  // on each render, and its field would lose focus.
  const renderPart = (part: DurationPart) => (
    <TextFieldBase
      width="hug-content"
      size={size === 'large' ? 'regular' : 'small'}
      // oxlint-disable-next-line jsx-a11y/prefer-tag-over-role -- a field for numbers drops the comma of "1,5"
      role="spinbutton"
      autoComplete="off"
      inputMode="numeric"
      name={`duration-${part}`}
      aria-label={kitLabels()[part]}
      aria-valuemin={0}
      aria-valuemax={limits[part].max}
      aria-valuenow={splitDuration(value)[part]}
      value={
        draft?.part === part ? draft.text : String(shown[part]).padStart(limits[part].digits, '0')
      }
      selectAllOnFocus
      errorConfig={BORDER_ERROR}
      hasError={hasError}
      disabled={disabled}
      contentRight={<span className="rck-duration-input__text">{labels[part]}</span>}
      onChange={(event) => edit(part, event.currentTarget.value, event)}
      onKeyDown={(event) => step(part, event)}
      onBlur={() => setTyped(undefined)}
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
