/*
 * Turns a child's status into a badge: an icon element and, for some statuses, a colour for the
 * whole item. A table holds the look of each status, and getProfileStatusIcon fits it to the
 * layout or returns null where no badge is due. The mobile and the desktop profile items both
 * build on its result.
 */
import type { ReactElement } from 'react';
import { Icon, type IconProps } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import type { ProfileStatusToDisplay } from '~/state/profiles/profileStatusSelectors';

export type KidsSelectorLayout = 'mobile' | 'desktop';

interface StatusBadge {
  readonly icon: IconType;
  readonly iconColor: IconColor;
  /** Colours the whole item. */
  readonly itemColor?: 'warning' | 'error';
}

/**
 * A status without an entry, such as offline, gets no badge. The entry for online has no
 * itemColor, so it colours the icon alone.
 */
const STATUS_BADGES: Readonly<Partial<Record<ProfileStatusToDisplay, StatusBadge>>> = {
  online: { icon: IconType.circle, iconColor: IconColor.greenDecorationContrast },
  paused: { icon: IconType.pauseCircle, iconColor: IconColor.warning, itemColor: 'warning' },
  tampered: { icon: IconType.exclamationTriangle, iconColor: IconColor.error, itemColor: 'error' },
  blocked: { icon: IconType.circleStop, iconColor: IconColor.warning, itemColor: 'warning' },
};

interface ProfileStatusIcon {
  readonly icon: ReactElement<IconProps>;
  readonly itemColor: StatusBadge['itemColor'];
}

interface ProfileStatusIconOptions {
  readonly layout: KidsSelectorLayout;
  readonly isActive: boolean;
}

/** The badge of a child's status; on a phone, one who is online needs none. */
export function getProfileStatusIcon(
  status: ProfileStatusToDisplay,
  { layout, isActive }: ProfileStatusIconOptions,
): ProfileStatusIcon | null {
  const isMobile = layout === 'mobile';
  const badge = STATUS_BADGES[status];
  if (!badge || (isMobile && status === 'online')) return null;
  // On a phone the icon of a paused child is in the warning colour, but neutral once the item is
  // active, while itemColor stays 'warning' in both cases. On a desktop the icon keeps the colour
  // from the table.
  return {
    icon: (
      <Icon
        type={badge.icon}
        family={IconFamily.solid}
        size={isMobile ? IconSize.sm : IconSize.lg}
        color={isMobile && isActive ? IconColor.neutral : badge.iconColor}
        testId={`kid-selector-${badge.icon}`}
      />
    ),
    itemColor: badge.itemColor,
  };
}
