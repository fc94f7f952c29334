/*
 * Small controls shared by the panels around the phone, each a thin layer over the kit's button
 * and switch or over plain form elements. They keep no values: the caller passes the current value
 * and a callback, and has to pass the new value back for the control to change.
 */
import { useId, type ReactNode } from 'react';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { Switch } from '~/kit/choices/Switch';

interface GroupProps {
  readonly title: string;
  readonly hint?: string;
  readonly children: ReactNode;
}

export function Group({ title, hint, children }: GroupProps) {
  return (
    <fieldset className="panel__group">
      <legend>{title}</legend>
      {hint && <p>{hint}</p>}
      {children}
    </fieldset>
  );
}

export function Action({ onClick, children }: { onClick: () => void; children: ReactNode }) {
  return (
    <Button buttonType={ButtonType.secondary} size={ButtonSize.small} onClick={onClick}>
      {children}
    </Button>
  );
}

interface SettingProps {
  readonly id: string;
  readonly isOn: boolean;
  readonly onChange: (isOn: boolean) => void;
  readonly children: ReactNode;
}

/**
 * The callback gets the wanted value, not an event: with isOn true, a click reports false. The id
 * ties the label to the switch, so it must be unique in the whole document, across panels too.
 */
export function Setting({ id, isOn, onChange, children }: SettingProps) {
  return (
    <div className="panel__setting">
      <label htmlFor={id}>{children}</label>
      <Switch id={id} checked={isOn} onChange={() => onChange(!isOn)} />
    </div>
  );
}

interface ChoiceProps<Option extends string> {
  readonly label: string;
  readonly value: Option;
  readonly options: readonly Option[];
  readonly onChange: (value: Option) => void;
}

/**
 * Option is inferred from the caller's list, so onChange hands back that narrower type. The cast
 * holds because the select offers nothing but entries of options; without a value attribute, an
 * option's text is its value.
 */
export function Choice<Option extends string>({
  label,
  value,
  options,
  onChange,
}: ChoiceProps<Option>) {
  // A generated id lets several choices stand on one page, even with equal labels, without the
  // caller naming them.
  const id = useId();
  return (
    <div className="panel__select">
      <label htmlFor={id}>{label}</label>
      <select
        id={id}
        value={value}
        onChange={(event) => onChange(event.currentTarget.value as Option)}
      >
        {options.map((option) => (
          <option key={option}>{option}</option>
        ))}
      </select>
    </div>
  );
}
