/*
 * Draws the icons a routine can have as a row of pressable RoutineIcons, in the order of
 * getRoutineIconChoices. It keeps no selection of its own: a press reports the name through
 * onClick, and the mark moves once the caller passes a new selectedIcon.
 */
import { RoutineIcon, type RoutineIconColor } from '~/shell/icons/RoutineIcon';
import { getRoutineIconType } from '~/shell/icons/routineIconType';
import type { RoutineIconName } from '~/state/routines/routineRecord';
import { getRoutineIconChoices } from './routineStyles';
import './RoutineIconSelector.css';

interface RoutineIconSelectorProps {
  readonly selectedIcon: RoutineIconName;
  /**
   * Tints all the choices alike, so they follow the colour chosen in the step.
   */
  readonly color: RoutineIconColor | undefined;
  readonly onClick: (icon: RoutineIconName) => void;
  readonly testId: string;
}

export function RoutineIconSelector({
  selectedIcon,
  color,
  onClick,
  testId,
}: RoutineIconSelectorProps) {
  return (
    <div className="par-routine-icon-selector" data-testid={testId}>
      {getRoutineIconChoices().map(({ name, label }) => (
        <RoutineIcon
          key={name}
          icon={getRoutineIconType(name)}
          color={color}
          size="large"
          selected={name === selectedIcon}
          ariaLabel={label}
          onClick={() => onClick(name)}
          testId={`${testId}-${name}`}
        />
      ))}
    </div>
  );
}
