/*
 * Turns a child's profile into an entry of the desktop rail: the name becomes the label and the
 * avatar's text, and the status becomes an icon on the avatar. The click handler closes over the
 * profile, so the caller gets the whole record back.
 */
import { cloneElement } from 'react';
import { KidsSelectorDesktopItem } from './KidsSelectorDesktopItem';
import type { KidsSelectorProfile } from './kidsSelectorBinding';
import { getProfileStatusIcon } from './profileStatusIcon';

interface KidsSelectorDesktopProfileItemProps {
  readonly profile: KidsSelectorProfile;
  readonly isActive: boolean;
  readonly href: string;
  readonly onClick: (profile: KidsSelectorProfile) => void;
}

export function KidsSelectorDesktopProfileItem({
  profile,
  isActive,
  href,
  onClick,
}: KidsSelectorDesktopProfileItemProps) {
  const { name, pictureUrl, statusToDisplay } = profile;
  const badge = getProfileStatusIcon(statusToDisplay, { layout: 'desktop', isActive });
  // Stays undefined for a badge without an itemColor, such as the one for online; a paused child
  // gets the class that ends in color-warning.
  const className =
    badge?.itemColor && `par-kids-selector-desktop__avatar-icon--color-${badge.itemColor}`;
  return (
    <KidsSelectorDesktopItem
      isActive={isActive}
      label={name}
      showLabelInTooltip
      topElement={{
        text: name,
        src: pictureUrl ?? undefined,
        icon: badge && cloneElement(badge.icon, { className }),
      }}
      href={href}
      onClick={() => onClick(profile)}
    />
  );
}
