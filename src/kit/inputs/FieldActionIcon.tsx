import type { KeyboardEvent, MouseEvent, ReactElement } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { onPressKeys } from '~/kit/base/keys';

export type FieldIconEvent = MouseEvent<HTMLElement> | KeyboardEvent<HTMLElement>;

interface FieldActionIconProps {
  icon: ReactElement;
  label?: string;
  isShown: boolean;
  testId?: string;
  /** Without it the icon only informs and takes no focus. */
  onPress?: (event: FieldIconEvent) => void;
}

export function FieldActionIcon({ icon, label, isShown, testId, onPress }: FieldActionIconProps) {
  const control = isShown &&
    onPress && {
      role: 'button',
      tabIndex: 0,
      'aria-label': label,
      onClick: onPress,
      onKeyDown: onPressKeys(onPress),
      // A press leaves the focus, and with it a phone's keyboard, where it is.
      onMouseDown: (event: MouseEvent) => event.preventDefault(),
    };

  return (
    <span className="rck-text-field__icon" data-testid={testId} {...control}>
      <span
        className={kitClassNames(
          'rck-text-field__icon__wrapper',
          !isShown && 'rck-text-field__icon__wrapper--hide',
        )}
      >
        {icon}
      </span>
    </span>
  );
}
