/*
 * Draws a row with a title, an optional icon and a chevron, which calls onClick when pressed.
 */
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import './EditRoutineNavigationOption.css';

interface EditRoutineNavigationOptionProps {
  readonly title: string;
  /**
   * Left out, the title simply comes first; the chevron at the end is always drawn.
   */
  readonly icon?: IconType;
  readonly onClick: () => void;
  readonly testId?: string;
}

/** Leads to one part of a saved routine. */
export function EditRoutineNavigationOption({
  title,
  icon,
  onClick,
  testId,
}: EditRoutineNavigationOptionProps) {
  // The handler is wrapped so that onClick is called without arguments and whatever the button
  // passes on stays out of it.
  return (
    <TransparentButton
      fillAvailableSpace
      className="par-edit-routine__navigation-option-item"
      onClick={() => onClick()}
      testId={testId}
    >
      {icon && <Icon type={icon} size={IconSize.lg} color={IconColor.secondary} />}
      <span className="par-edit-routine__navigation-option-title">{title}</span>
      <Icon type={IconType.chevronRight} size={IconSize.lg} color={IconColor.secondary} />
    </TransparentButton>
  );
}
