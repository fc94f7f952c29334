/*
 * Shows the time in a read-only field and leaves the choosing to a platform plugin. A click on the
 * field or its trigger passes the "HH:mm" value to the plugin as a Date, and the chosen Date goes
 * back to `onChange` as "HH:mm". The component holds no state, so the field changes only when the
 * parent passes a new `value`.
 */
import { toClock } from '~/config/dates/durationTexts';
import { MINUTES_PER_HOUR } from '~/config/dates/units';
import { timeToMinutes } from '~/config/dates/weekTime';
import { translate } from '~/config/translate';
import { TimePickerInput } from '~/kit/choices/TimePickerInput';
import type { DateTimePicker } from '~/platform/plugins';
import { getFormattedTime } from './timeInput';
import type { TimePickerProps } from './TimePicker';

interface NativeTimePickerProps extends TimePickerProps {
  readonly picker: DateTimePicker;
}

/** The theme with a wheel for each part. */
const ANDROID_WHEELS = 16973951;

export function NativeTimePicker({
  picker,
  value,
  onChange,
  isMilitaryTime = true,
  label,
  testId,
}: NativeTimePickerProps) {
  // The whole time goes in as minutes past midnight and Date carries them into hours: "21:30" is
  // minute 1290, which becomes 21:30.
  const open = () =>
    picker.show({
      mode: 'time',
      titleText: label,
      // A day on which no clock changes.
      date: new Date(2000, 0, 1, 0, timeToMinutes(value)),
      okText: translate('Ok'),
      cancelText: translate('Cancel'),
      android: { is24HourView: isMilitaryTime, theme: ANDROID_WHEELS },
      // Local hours and minutes are read because the date was built in local time; 21 * 60 + 30
      // gives "21:30" again.
      success: (date) => onChange(toClock(date.getHours() * MINUTES_PER_HOUR + date.getMinutes())),
      error: () => undefined,
      cancel: () => undefined,
    });

  return (
    <TimePickerInput
      readOnly
      aria-label={label}
      value={getFormattedTime(isMilitaryTime, value)}
      onClick={open}
      onClickTrigger={open}
      testId={testId}
    />
  );
}
