import type { ReactNode } from 'react';
import { Switch } from '~/kit/choices/Switch';
import './RuleSwitch.css';

interface RuleSwitchProps {
  readonly id: string;
  readonly label: ReactNode;
  readonly isOn: boolean;
  readonly onChange: (isOn: boolean) => void;
  readonly testId?: string;
}

/** Turns a whole rule on and off, at the head of its page. */
export function RuleSwitch({ id, label, isOn, onChange, testId }: RuleSwitchProps) {
  return (
    <div className="par-rule-switch">
      <label htmlFor={id} className="par-rule-switch__label">
        {label}
      </label>
      <Switch
        id={id}
        testId={testId}
        checked={isOn}
        onChange={(event) => onChange(event.target.checked)}
      />
    </div>
  );
}
