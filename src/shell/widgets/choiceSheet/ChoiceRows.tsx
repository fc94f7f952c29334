/*
 * Draws choices as radio buttons in labelled rows, so that a press anywhere on a row selects it.
 * The owner holds the value: a press only reports the key, and the mark moves once the new value
 * comes back.
 */
import { useId, type AriaAttributes, type ReactNode } from 'react';
import { RadioButton } from '~/kit/choices/RadioButton';
import './ChoiceSheet.css';

export interface Choice<Key> {
  /**
   * Must be unique among the choices, as it is the React key and part of an element id.
   */
  readonly key: Key;
  readonly label: string;
  readonly icon?: ReactNode;
  readonly testId?: string;
}

interface ChoiceRowsProps<Key> extends Pick<AriaAttributes, 'aria-label' | 'aria-labelledby'> {
  readonly choices: readonly Choice<Key>[];
  readonly value: Key;
  readonly onChange: (key: Key) => void;
}

/** A few choices of which one holds, each a row that can be pressed. */
export function ChoiceRows<Key extends string | number>({
  choices,
  value,
  onChange,
  ...names
}: ChoiceRowsProps<Key>) {
  // Groups the radio buttons of this list and keeps their label ids apart from those of other
  // lists on the page.
  const name = useId();
  // The input's value is text, but `onChange` gets the key itself, so a key of 3 comes back as the
  // number 3.
  return (
    <div {...names} role="radiogroup" className="par-choice-sheet__choices">
      {choices.map(({ key, label, icon, testId }) => (
        <label key={key} className="par-choice-sheet__row" data-testid={testId}>
          {icon}
          <span id={`${name}${key}`} className="par-choice-sheet__label">
            {label}
          </span>
          <RadioButton
            aria-labelledby={`${name}${key}`}
            name={name}
            value={String(key)}
            checked={key === value}
            onChange={() => onChange(key)}
          />
        </label>
      ))}
    </div>
  );
}
