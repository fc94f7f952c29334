import { getPlugin } from '~/platform/shell';
import { ListTimePicker } from './ListTimePicker';
import { NativeTimePicker } from './NativeTimePicker';

export interface TimePickerProps {
  /** "HH:mm" on a 24-hour clock, whatever is shown. */
  readonly value: string;
  readonly onChange: (value: string) => void;
  /** Hears when what is typed stops or starts to be a time; `value` stays the last that was one. */
  readonly onValidationError?: ((isInvalid: boolean) => void) | undefined;
  readonly isMilitaryTime?: boolean;
  readonly minuteInterval?: number;
  readonly label: string;
  /** The id of what explains the field. */
  readonly describedBy?: string | undefined;
  readonly testId?: string | undefined;
}

/** A time of day: by the phone's own clock in the apps, typed or from a list in a browser. */
export function TimePicker(props: TimePickerProps) {
  const nativePicker = getPlugin('DateTimePicker');
  return nativePicker ? (
    <NativeTimePicker {...props} picker={nativePicker} />
  ) : (
    <ListTimePicker {...props} />
  );
}
