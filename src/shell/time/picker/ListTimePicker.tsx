import { useState } from 'react';
import { TimePickerInput } from '~/kit/choices/TimePickerInput';
import { Dropdown } from '~/kit/overlay/dropdown/Dropdown';
import { DropdownOption } from '~/kit/overlay/dropdown/DropdownOption';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { getFormattedTime, getTimesToChoose } from './timeInput';
import type { TimePickerProps } from './TimePicker';
import { useTimeInput } from './useTimeInput';

const LIST_HEIGHT = 240;

/**
 * A field to type in, with a list of times. On a phone the list covers the field, so there only the
 * clock opens it.
 */
export function ListTimePicker({
  value,
  onChange,
  onValidationError,
  isMilitaryTime = true,
  minuteInterval = 15,
  label,
  describedBy,
  testId,
}: TimePickerProps) {
  const { isMobile } = useScreenSize();
  const [isOpen, setIsOpen] = useState(false);
  const input = useTimeInput({ value, is24Hour: isMilitaryTime, onChange, onValidationError });

  return (
    <Dropdown
      isTriggerEditable
      aria-label={label}
      asModal={isMobile}
      active={isOpen}
      onActiveChange={setIsOpen}
      maxHeight={LIST_HEIGHT}
      onChange={(time) => input.onDropdownChangeHandler(String(time))}
      testId={testId}
      actionElement={
        <TimePickerInput
          aria-label={label}
          aria-describedby={describedBy}
          value={input.text}
          hasError={input.invalid}
          placeholder={isMilitaryTime ? 'HH:mm' : 'hh:mm am'}
          // Keeps the phone's keyboard away from the list.
          readOnly={isMobile && isOpen}
          onChange={(text) => {
            // Enter would take an option of the list in place of what is typed.
            setIsOpen(false);
            input.onInputChangeHandler(text);
          }}
          {...(isMobile && {
            onClick: (event) => event.stopPropagation(),
            onClickTrigger: (event) => {
              event.stopPropagation();
              setIsOpen(true);
            },
          })}
          testId={testId}
        />
      }
    >
      {getTimesToChoose(minuteInterval, value).map((time) => (
        <DropdownOption
          key={time}
          value={time}
          text={getFormattedTime(isMilitaryTime, time)}
          selected={time === value}
        />
      ))}
    </Dropdown>
  );
}
