/*
 * Fits a child's profile to the kit's `Avatar`: the picture if there is an address, else the name
 * on an empty background. It becomes a button only when `onClick` is given, so that an avatar
 * without an action isn't announced as one.
 */
import { translate } from '~/config/translate';
import { Avatar, type AvatarProps } from '~/kit/icons/Avatar';
import type { ProfileRecord } from '~/state/profiles/profileRecord';

interface ProfileAvatarProps extends Pick<
  AvatarProps,
  | 'size'
  | 'icon'
  | 'iconColor'
  | 'iconBackground'
  | 'onClick'
  | 'disabled'
  | 'isFreeForm'
  | 'testId'
  | 'tabIndex'
> {
  readonly profile: Pick<ProfileRecord, 'name' | 'pictureUrl'>;
}

/** A child's picture, or the first letter of the name. */
export function ProfileAvatar({
  profile: { name, pictureUrl },
  isFreeForm = true,
  onClick,
  ...avatar
}: ProfileAvatarProps) {
  // Serves as the picture's alternative text, and as the button's label if there is one.
  const label = translate('Avatar {{name}}', { name });
  return (
    <Avatar
      {...avatar}
      {...(onClick && { renderAs: 'button', onClick, 'aria-label': label })}
      isFreeForm={isFreeForm}
      className="par-profile-avatar"
      emptyBackground={!pictureUrl}
      src={pictureUrl ?? undefined}
      alt={label}
    >
      {pictureUrl ? undefined : name}
    </Avatar>
  );
}
