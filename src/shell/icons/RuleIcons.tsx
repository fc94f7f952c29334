/*
 * Gives each answer of a rule its own glyph and colour on top of one shared look.
 */
import { Icon, type IconProps } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconType } from '~/kit/icons/iconType';

type RuleIconProps = Omit<IconProps, 'type'>;

const LOOK = { family: IconFamily.solid, square: true } as const;

export function AllowIcon(props: RuleIconProps) {
  // The props are spread last, so a caller may replace the defaults: RecommendationIcon turns
  // AlertMeIcon to IconColor.error this way. The glyph stays fixed, as RuleIconProps leaves out
  // 'type'.
  return <Icon {...LOOK} type={IconType.check} color={IconColor.success} {...props} />;
}

export function AlertMeIcon(props: RuleIconProps) {
  return <Icon {...LOOK} type={IconType.exclamation} color={IconColor.warning} {...props} />;
}

export function BlockIcon(props: RuleIconProps) {
  return <Icon {...LOOK} type={IconType.ban} color={IconColor.error} {...props} />;
}

export function IgnoreIcon(props: RuleIconProps) {
  return <Icon {...LOOK} type={IconType.eyeSlash} color={IconColor.neutral} {...props} />;
}
