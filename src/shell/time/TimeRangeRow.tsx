/*
 * Edits the start and end of a time range with two pickers, and says below them when the range
 * runs into the next day. It keeps no state: each change goes to the parent with the key of the
 * end that changed.
 */
import { timeToMinutes } from '~/config/dates/weekTime';
import { translate } from '~/config/translate';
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
  /**
   * Called for one end at a time, so the parent has to keep the two results apart.
   */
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
  // The key picks the value, tags both callbacks and ends the test id, so the two pickers can't
  // get mixed up.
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
        onValidationError={(isInvalid) => onValidationError?.(key, isInvalid)}
        testId={testId && `${testId}-${key}`}
      />
    </div>
  );

  // From 22:00 to 06:00 compares 360 with 1320 minutes, so the note appears; equal times show it
  // too. The output element stays in place when empty, because screen readers announce changes
  // inside a live region that already exists.
  return (
    <div>
      <div className="par-time-range-row">
        {renderTime('from', translate('From'))}
        {renderTime('to', translate('To'))}
      </div>
      <output className="par-time-range-row__note">
        {timeToMinutes(to) <= timeToMinutes(from) &&
          translate('Ends the next day at {{time}}', {
            time: getFormattedTime(isMilitaryTime, to),
          })}
      </output>
    </div>
  );
}
