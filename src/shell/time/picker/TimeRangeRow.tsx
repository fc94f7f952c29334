/*
 * Lets a range be set through two time pickers, with one shared note below them. Each picker
 * reports its changes under its own key, and the parent owns both times. Only the validity of what
 * is typed is kept here. That decides whether the note asks for a proper time, says that the range
 * ends the next day, or stays empty.
 */
import { useId, useState } from 'react';
import { timeToMinutes } from '~/config/dates/weekTime';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { Text } from '~/kit/text/Text';
import { getFormattedTime } from './timeInput';
import { TimePicker } from './TimePicker';
import './TimeRangeRow.css';

export interface TimeRange {
  readonly from: string;
  readonly to: string;
}

interface TimeRangeRowProps {
  /** "HH:mm" on a 24-hour clock. A range that doesn't end later than it starts ends the next day. */
  readonly timeRangeValues: TimeRange;
  readonly onChangeTimeRange: (key: keyof TimeRange, value: string) => void;
  readonly onValidationError?: (key: keyof TimeRange, isInvalid: boolean) => void;
  readonly isMilitaryTime: boolean;
  readonly testId?: string;
}

export function TimeRangeRow({
  timeRangeValues,
  onChangeTimeRange,
  onValidationError,
  isMilitaryTime,
  testId,
}: TimeRangeRowProps) {
  const { from, to } = timeRangeValues;
  const noteId = useId();
  // One flag for each field, since either can be wrong while the other is right.
  const [invalid, setInvalid] = useState({ from: false, to: false });
  const getNote = () => {
    // This goes first: while a field is invalid, its value is still the last good time, and a note
    // on the next day would describe something other than what is typed.
    if (invalid.from || invalid.to) {
      const example = getFormattedTime(isMilitaryTime, '21:30');
      return translate('Please enter a time such as {{example}}', { example });
    }
    // From "21:00" to "07:00" compares 420 with 1260, so the note appears. Equal times count as
    // the next day too.
    if (timeToMinutes(to) > timeToMinutes(from)) return null;
    const time = getFormattedTime(isMilitaryTime, to);
    return translate('Ends the next day at {{time}}', { time });
  };
  // A plain function rather than a component: a component defined in here would be a new type on
  // each render, and its picker would lose what is typed.
  const renderTime = (key: keyof TimeRange, label: string) => (
    <div>
      <Text variant="body-2-regular" marginBottom="4">
        {label}
      </Text>
      <TimePicker
        label={label}
        value={timeRangeValues[key]}
        isMilitaryTime={isMilitaryTime}
        onChange={(value) => onChangeTimeRange(key, value)}
        describedBy={invalid[key] ? noteId : undefined}
        onValidationError={(isInvalid) => {
          // The update builds on the known flags, so a report from one field keeps the flag of the
          // other.
          setInvalid((known) => ({ ...known, [key]: isInvalid }));
          onValidationError?.(key, isInvalid);
        }}
        testId={testId && `${testId}-${key}`}
      />
    </div>
  );

  return (
    <div>
      <div className="par-time-range-row">
        {renderTime('from', translate('From'))}
        {renderTime('to', translate('To'))}
      </div>
      <output
        id={noteId}
        className={kitClassNames(
          'par-time-range-row__note',
          (invalid.from || invalid.to) && 'par-time-range-row__note--error',
        )}
      >
        {getNote()}
      </output>
    </div>
  );
}
