import { memo } from 'react';
import { shallowEqual, useSelector } from 'react-redux';
import { getSectionHref } from '~/config/screens/paths';
import { AvatarSize } from '~/kit/icons/avatarSize';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { BaseListItem } from '~/kit/lists/items/BaseListItem';
import { ThreeColumnLayout } from '~/kit/lists/items/ThreeColumnLayout';
import { Text } from '~/kit/text/Text';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { ProfileAvatar } from '~/shell/pictures/ProfileAvatar';
import type { RootState } from '~/state/core/rootState';
import {
  type FamilyProfileAction,
  type FamilyProfileSubtitle as Subtitle,
  getActionLabel,
  getBadgeLabel,
  getFamilyProfileInfo,
} from './familyProfileInfo';
import { getFamilyProfile } from './familyProfileStatus';

function FamilyProfileSubtitle({ text, icon, isTrouble = false }: Subtitle) {
  return (
    <Text
      variant={isTrouble ? 'caption-1-semibold' : 'caption-1-regular'}
      renderAs="span"
      color={isTrouble ? 'error' : 'neutral-400'}
      noWrap
      className="par-my-family-profile__subtitle"
    >
      {icon && (
        <Icon type={icon} family={IconFamily.solid} size={IconSize.xs} color={IconColor.error} />
      )}
      {text}
    </Text>
  );
}

interface FamilyProfileRowProps {
  readonly profileId: number;
  readonly onClick: (profileId: number, action: FamilyProfileAction) => void;
}

/** Selects its own child, so that what happens to one redraws no other. */
export const FamilyProfileRow = memo(function FamilyProfileRow({
  profileId,
  onClick,
}: FamilyProfileRowProps) {
  const profile = useSelector(
    (state: RootState) => getFamilyProfile(state, profileId),
    shallowEqual,
  );
  const { isMobile } = useScreenSize();
  const info = getFamilyProfileInfo(profile);
  const { subtitle, badge, errorIcon, action } = info;
  const badgeLabel = getBadgeLabel(info);
  const isSubtitleShown = subtitle && (isMobile || !subtitle.isPhoneOnly);

  return (
    <BaseListItem
      testId={`profile-${profileId}`}
      variant="single-row"
      columnGap={16}
      href={action === 'navigate_to_dashboard' ? getSectionHref('dashboard', profileId) : undefined}
      onClick={() => onClick(profileId, action)}
    >
      <ThreeColumnLayout.Left>
        <span aria-hidden className="par-my-family-profile__avatar">
          <ProfileAvatar
            profile={profile}
            size={AvatarSize.small}
            icon={
              errorIcon ? (
                <Icon
                  type={errorIcon}
                  family={IconFamily.solid}
                  size={IconSize.sm}
                  color={IconColor.error}
                />
              ) : (
                badge
              )
            }
          />
        </span>
      </ThreeColumnLayout.Left>
      <ThreeColumnLayout.Middle className="par-my-family-profile__texts">
        <Text variant="body-1-semibold" renderAs="span" color="neutral-500" noWrap>
          {profile.name}
        </Text>
        {badgeLabel && <span className="par-my-family-profile__badge-label">{badgeLabel}</span>}
        {isSubtitleShown && <FamilyProfileSubtitle {...subtitle} />}
      </ThreeColumnLayout.Middle>
      <ThreeColumnLayout.Right className="par-my-family-profile__action">
        {!isMobile && (
          <Text renderAs="span" variant="body-2-regular">
            {getActionLabel(action)}
          </Text>
        )}
        <Icon type={IconType.chevronRight} color={IconColor.secondary} />
      </ThreeColumnLayout.Right>
    </BaseListItem>
  );
});
