/*
 * Renders the small icon on an avatar from one of three inputs: a named default, an icon type or a
 * finished element. Named defaults are looked up first, and other strings are taken as icon types.
 */
import { isValidElement, type ReactElement } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { AvatarDefaultIcon } from './avatarDefaultIcon';
import { Icon } from './Icon';
import { IconFamily, IconSize, type IconType } from './iconType';
import './AvatarIcon.css';

type AvatarIconColor = 'brand' | 'grey' | 'success' | 'warning' | 'error' | 'white' | 'none';

export interface AvatarIconProps {
  icon?: ReactElement | IconType | AvatarDefaultIcon | null;
  iconColor?: AvatarIconColor;
  iconBackground?: AvatarIconColor;
}

/**
 * Compares with the keys, not the values, since callers pass the name. `Object.keys` leaves out
 * inherited names such as `toString`, which `in` would accept.
 */
function isDefaultIcon(icon: string): icon is AvatarDefaultIcon {
  return Object.keys(AvatarDefaultIcon).includes(icon);
}

export function AvatarIcon({ icon, iconColor, iconBackground }: AvatarIconProps) {
  if (!icon) return null;

  if (typeof icon === 'string' && isDefaultIcon(icon)) {
    // A default takes its look from the class with its name, so both colours are ignored. A name
    // mapped to nothing still renders the empty span.
    const type = AvatarDefaultIcon[icon];
    return (
      <span className={`rck-avatar__icon rck-avatar__icon--default-icon-${icon}`}>
        {type && <Icon type={type} family={IconFamily.solid} size={IconSize.xs} />}
      </span>
    );
  }

  return (
    <span
      className={kitClassNames(
        'rck-avatar__icon',
        iconColor && `rck-avatar__icon--color-${iconColor}`,
        iconBackground && `rck-avatar__icon--bgColor-${iconBackground}`,
      )}
    >
      {isValidElement(icon) ? icon : <Icon type={icon} size={IconSize.xs} />}
    </span>
  );
}
