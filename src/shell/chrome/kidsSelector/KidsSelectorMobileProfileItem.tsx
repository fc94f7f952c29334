/*
 * Maps a child's profile to a pill of the mobile strip. getProfileStatusIcon decides on both the
 * icon and the colour; where it returns null, as for a child who is online, the pill shows the
 * avatar, with the name as its text.
 */
import { KidsSelectorMobileItem } from './KidsSelectorMobileItem';
import type { KidsSelectorProfile } from './kidsSelectorBinding';
import { getProfileStatusIcon } from './profileStatusIcon';

interface KidsSelectorMobileProfileItemProps {
  readonly profile: KidsSelectorProfile;
  readonly isActive: boolean;
  readonly href: string;
  readonly onClick: (profile: KidsSelectorProfile) => void;
}

/** A status that matters takes the place of the picture: the pill has no room for both. */
export function KidsSelectorMobileProfileItem({
  profile,
  isActive,
  href,
  onClick,
}: KidsSelectorMobileProfileItemProps) {
  const { name, pictureUrl, statusToDisplay } = profile;
  // isActive changes only the icon's colour here; itemColor stays the same for an active pill.
  const badge = getProfileStatusIcon(statusToDisplay, { layout: 'mobile', isActive });
  return (
    <KidsSelectorMobileItem
      isActive={isActive}
      label={name}
      leftElement={badge?.icon ?? { text: name, src: pictureUrl ?? undefined }}
      color={badge?.itemColor}
      href={href}
      onClick={() => onClick(profile)}
    />
  );
}
