/*
 * Renders a round badge that holds an icon, a number or nothing, with colour, size and border set
 * through classes.
 */
import { kitClassNames } from '~/kit/base/classNames';
import { Text } from '~/kit/text/Text';
import type { TextVariant } from '~/kit/text/textVariant';
import { Icon } from './Icon';
import { IconFamily, type IconType } from './iconType';
import './CircleBadge.css';

interface CircleBadgeLook {
  color?: 'brand' | 'grey' | 'dark-grey' | 'green' | 'orange' | 'red';
  size?: 8 | 12 | 16 | 24 | 32;
  hasBorder?: boolean;
}

/**
 * Tying each variant to its own fields makes the compiler refuse an icon badge without `icon` or a
 * plain one with `value`.
 */
type CircleBadgeContent =
  | { variant: 'icon'; icon: IconType }
  | { variant: 'number'; value: number; max?: number }
  | { variant: 'plain' };

type CircleBadgeProps = CircleBadgeLook & CircleBadgeContent;

/**
 * Sizes without an entry, here 8, 12 and 32, fall back to `body-1-semibold`.
 */
const NUMBER_TEXT: Partial<Record<number, TextVariant>> = {
  24: 'caption-1-semibold',
  16: 'caption-2-semibold',
};

/**
 * The checks below read `props.variant`, not the destructured copy, because that narrows `props`.
 * With a `max` of 99, the value 99 shows as "99" and 100 as "99+".
 */
export function CircleBadge(props: CircleBadgeProps) {
  const { variant, color = 'brand', size = 32, hasBorder = true } = props;
  return (
    <span
      className={kitClassNames(
        'rck-circle-badge',
        `rck-circle-badge--${variant}`,
        `rck-circle-badge--background-${color}`,
        `rck-circle-badge--size-${size}`,
        !hasBorder && 'rck-circle-badge--hide-border',
      )}
    >
      {props.variant === 'icon' && <Icon type={props.icon} family={IconFamily.solid} />}
      {props.variant === 'number' && (
        <Text variant={NUMBER_TEXT[size] ?? 'body-1-semibold'} renderAs="span" color="white">
          {props.max !== undefined && props.value > props.max ? `${props.max}+` : props.value}
        </Text>
      )}
    </span>
  );
}
