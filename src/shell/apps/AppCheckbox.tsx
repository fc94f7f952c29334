/*
 * Draws a round selection mark that acts as a checkbox, keeping no state of its own.
 */
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { IconSize } from '~/kit/icons/iconType';
import { SelectionCircleIcon } from '~/shell/icons/SelectionCircleIcon';
import './AppCheckbox.css';

interface AppCheckboxProps {
  readonly name: string;
  /**
   * Drives both the drawn mark and aria-checked, so the two agree. A press changes nothing until
   * the parent passes a new value.
   */
  readonly isChecked: boolean;
  readonly onClick: () => void;
}

/**
 * The button has no text, so the name becomes its label.
 */
export function AppCheckbox({ name, isChecked, onClick }: AppCheckboxProps) {
  return (
    <TransparentButton
      // oxlint-disable-next-line jsx-a11y/prefer-tag-over-role -- draws the round mark of all app lists
      role="checkbox"
      className="par-app-grouped-content__checkbox-button"
      aria-checked={isChecked}
      aria-label={name}
      onClick={onClick}
    >
      <SelectionCircleIcon selected={isChecked} size={IconSize.lg} />
    </TransparentButton>
  );
}
