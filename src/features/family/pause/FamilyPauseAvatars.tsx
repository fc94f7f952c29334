/*
 * Shows the first few children as avatars and sums up the rest in a number, with the child's name
 * standing in where there is no picture.
 */
import { useSelector } from 'react-redux';
import { kitClassNames } from '~/kit/base/classNames';
import { Avatar } from '~/kit/icons/Avatar';
import { AvatarSize } from '~/kit/icons/avatarSize';
import { getProfiles } from '~/state/profiles/profileSelectors';
import './FamilyPauseAvatars.css';

const MOST_SHOWN = 4;

/** Whom the pause is about. */
export function FamilyPauseAvatars() {
  const profiles = useSelector(getProfiles);
  // Six children give 2, shown as "+2" after four avatars. Three give -1, which is why both uses
  // below test for more than zero.
  const others = profiles.length - MOST_SHOWN;
  return (
    <span
      className={kitClassNames(
        'par-family-pause-avatars',
        others > 0 && 'par-family-pause-avatars--overlapping',
      )}
    >
      {profiles.slice(0, MOST_SHOWN).map(({ id, name, pictureUrl }) => (
        <Avatar
          key={id}
          size={AvatarSize.small}
          src={pictureUrl ?? undefined}
          alt={name || 'Avatar'}
          emptyBackground={!pictureUrl}
          testId="family-pause-avatar"
        >
          {pictureUrl ? undefined : name}
        </Avatar>
      ))}
      {others > 0 && <span className="par-family-pause-avatars__others">+{others}</span>}
    </span>
  );
}
