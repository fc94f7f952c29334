/*
 * Renders one benefit of a feature as a list item with an icon, a heading and a text. Its root is
 * an li, so it belongs directly in a list, as FeatureFlyoverLayout places it. Orientation and
 * delay only choose class names here.
 */
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, type IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';

export interface FlyoverInfo {
  readonly iconType: IconType;
  readonly iconFamily?: IconFamily;
  readonly title: string;
  readonly subtitle: string;
}

interface FeatureFlyoverInfoItemProps extends FlyoverInfo {
  /** "horizontal" stands beside others with its icon on top, "vertical" in a column of rows. */
  readonly orientation: 'horizontal' | 'vertical';
  /**
   * Ends up in the class name, as 2 gives par-feature-flyover__arrives--2.
   */
  readonly animDelay: 1 | 2 | 3;
}

export function FeatureFlyoverInfoItem({
  orientation,
  iconType,
  iconFamily = IconFamily.regular,
  title,
  subtitle,
  animDelay,
}: FeatureFlyoverInfoItemProps) {
  // The h3 follows the h2 that FeatureFlyoverLayout sets above the list.
  return (
    <li
      className={`par-feature-flyover__info par-feature-flyover__info--${orientation} par-feature-flyover__arrives--${animDelay}`}
    >
      <Icon type={iconType} family={iconFamily} size={IconSize.x2} color={IconColor.secondary} />
      <div>
        <Text variant="body-1-semibold" color="neutral-500" renderAs="h3">
          {title}
        </Text>
        <Text variant="body-2-regular" renderAs="p">
          {subtitle}
        </Text>
      </div>
    </li>
  );
}
