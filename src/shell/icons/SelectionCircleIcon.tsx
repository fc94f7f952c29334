/*
 * Draws one of two kit icons, a ticked or an empty circle, according to a flag from its caller; it
 * keeps no state itself.
 */
import { Icon, type IconProps } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconType } from '~/kit/icons/iconType';

interface SelectionCircleIconProps extends Pick<
  IconProps,
  'size' | 'className' | 'ariaHidden' | 'testId'
> {
  readonly selected: boolean;
  readonly selectedColor?: IconColor;
  readonly unselectedColor?: IconColor;
  /**
   * Applies to the ticked circle only; the empty one is drawn in the regular family whatever is
   * given here.
   */
  readonly selectedIconFamily?: IconFamily;
}

/** A circle, with a tick when what it stands for is chosen. */
export function SelectionCircleIcon({
  selected,
  selectedColor = IconColor.secondary,
  unselectedColor = IconColor.black,
  selectedIconFamily = IconFamily.solid,
  ...icon
}: SelectionCircleIconProps) {
  return selected ? (
    <Icon {...icon} type={IconType.checkCircle} family={selectedIconFamily} color={selectedColor} />
  ) : (
    <Icon {...icon} type={IconType.circle} family={IconFamily.regular} color={unselectedColor} />
  );
}
