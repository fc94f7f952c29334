import { DiagnosticsField } from './DiagnosticsSection';

const INPUT_LENGTH = 'YYYY-MM-DDTHH:mm'.length;

interface DateTimeFieldProps {
  readonly id: string;
  readonly label: string;
  /** In ISO form. */
  readonly value: string;
  /** Gets what the field holds: a time to the minute without a zone, or nothing. */
  readonly onChange: (text: string) => void;
}

export function DateTimeField({ id, label, value, onChange }: DateTimeFieldProps) {
  return (
    <DiagnosticsField
      id={id}
      name={id}
      type="datetime-local"
      label={label}
      value={value.slice(0, INPUT_LENGTH)}
      onChange={onChange}
    />
  );
}
