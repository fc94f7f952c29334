/*
 * Sets an icon beside a title with an optional tag and a subtitle, in spans so that it can stand
 * within a line of text or a button. An icon given by its type is drawn as a `RoutineIcon` with
 * the icon props, while an element is put in untouched. Parts that aren't given leave no element
 * behind, apart from the span that holds the texts.
 */
import type { ReactElement, ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import type { IconFamily, IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import {
  RoutineIcon,
  type RoutineIconColor,
  type RoutineIconSize,
} from '~/shell/icons/RoutineIcon';
import './IconTitleSubtitle.css';

interface IconTitleSubtitleProps {
  /** An element as it is, or what a routine's icon shows. */
  readonly icon?: ReactElement | IconType;
  /**
   * This and the other props of the icon's look apply only when `icon` is a type. An element has
   * to bring its own size and colour.
   */
  readonly iconSize?: RoutineIconSize;
  readonly iconColor?: RoutineIconColor;
  readonly iconFamily?: IconFamily;
  readonly invertColor?: boolean;
  readonly showBadge?: boolean;
  /**
   * Becomes part of a class name, so each value needs its rule in the stylesheet.
   */
  readonly iconGap?: 'none' | 'x1' | 'x2' | 'x3';
  readonly title?: ReactNode;
  readonly titleSize?: 'medium' | 'large';
  /**
   * Shown next to the title, and also alone when there is no title.
   */
  readonly titleTag?: ReactNode;
  readonly subtitle?: ReactNode;
  readonly subtitleSize?: 'small' | 'medium' | 'large';
  readonly className?: string;
}

/**
 * Keeps the literal types, so that `Text` accepts the looked-up variant. A size added to
 * `subtitleSize` needs an entry here.
 */
const SUBTITLE_VARIANTS = {
  small: 'caption-1-regular',
  medium: 'body-2-regular',
  large: 'body-1-regular',
} as const;

/** A routine, or whatever else goes by an icon, a name and a line about it. */
export function IconTitleSubtitle({
  icon,
  iconSize = 'medium',
  iconColor,
  iconFamily,
  invertColor = false,
  showBadge,
  iconGap = 'x2',
  title,
  titleSize = 'medium',
  titleTag,
  subtitle,
  subtitleSize = 'medium',
  className,
}: IconTitleSubtitleProps) {
  // Icon types are strings at run time, which is how the check tells them from elements. A missing
  // icon takes the second branch and renders nothing.
  return (
    <span
      className={kitClassNames(
        'par-icon-title-subtitle',
        `par-icon-title-subtitle--gap-${iconGap}`,
        className,
      )}
    >
      {typeof icon === 'string' ? (
        <RoutineIcon
          icon={icon}
          size={iconSize}
          color={iconColor}
          family={iconFamily}
          inverted={invertColor}
          showBadge={showBadge}
        />
      ) : (
        icon
      )}
      <span className="par-icon-title-subtitle__texts">
        {(title || titleTag) && (
          <span className="par-icon-title-subtitle__title">
            {title && (
              <Text
                renderAs="span"
                variant={titleSize === 'large' ? 'title-2-semibold' : 'body-1-semibold'}
                color="neutral-500"
              >
                {title}
              </Text>
            )}
            {titleTag}
          </span>
        )}
        {subtitle && (
          <Text renderAs="span" variant={SUBTITLE_VARIANTS[subtitleSize]} color="neutral-400">
            {subtitle}
          </Text>
        )}
      </span>
    </span>
  );
}
