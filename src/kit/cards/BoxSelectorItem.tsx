/*
 * Draws a tile whose label encloses the checkbox, so a press anywhere on it switches the box. The
 * tile holds the tick in its own state: `change` stores the new value first and then reports it
 * through `handleChange`.
 */
import { useState, type ChangeEvent, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconSize, type IconType } from '~/kit/icons/iconType';
import './BoxSelectorItem.css';

interface BoxSelectorItemProps {
  label?: ReactNode;
  icon: IconType;
  fieldGroupName?: string;
  value?: string;
  /** Where the tile starts; from then on it follows the presses. */
  isSelected?: boolean;
  isDisabled?: boolean;
  /**
   * Gets what the input holds; without a `value` the browser reports 'on'.
   */
  handleChange?: (value: string, checked: boolean) => void;
  testId?: string;
}

/** A square tile that is a checkbox; stands in a list with the class "rck-box-selector". */
export function BoxSelectorItem({
  label,
  icon,
  fieldGroupName,
  value,
  isSelected = false,
  isDisabled = false,
  handleChange,
  testId,
}: BoxSelectorItemProps) {
  // Read at the first render only: a later change of `isSelected` does nothing unless the tile is
  // mounted anew, for instance with another `key`. A tile that starts disabled starts without a
  // tick, even with `isSelected`.
  const [selected, setSelected] = useState(isSelected && !isDisabled);
  // Disabling a ticked tile later takes the tick out of the checkbox but not out of the state, so
  // it is back once the tile is enabled. `handleChange` isn't told of either.
  const isChecked = selected && !isDisabled;

  const change = ({ currentTarget }: ChangeEvent<HTMLInputElement>) => {
    setSelected(currentTarget.checked);
    handleChange?.(currentTarget.value, currentTarget.checked);
  };

  return (
    <li className="rck-box-selector__item">
      <label
        className={kitClassNames(
          'rck-box-selector-item',
          isChecked && 'rck-box-selector-item--selected',
          isDisabled && 'rck-box-selector-item--disabled',
        )}
      >
        <Icon
          type={icon}
          size={IconSize.lg}
          family={selected ? IconFamily.solid : IconFamily.regular}
          className="rck-box-selector-item__icon"
        />
        <p className="rck-box-selector-item__label">{label}</p>
        <input
          type="checkbox"
          className="rck-box-selector-item__checkbox"
          checked={isChecked}
          disabled={isDisabled}
          name={fieldGroupName}
          value={value}
          onChange={change}
          data-testid={kitTestId('BoxSelectorItem', testId)}
        />
      </label>
    </li>
  );
}
