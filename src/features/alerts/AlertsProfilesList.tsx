import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { AvatarSize } from '~/kit/icons/avatarSize';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { BaseListItem } from '~/kit/lists/items/BaseListItem';
import { ListV2 } from '~/kit/lists/ListV2';
import { Text } from '~/kit/text/Text';
import { trackMyFamilyAlertsProfile } from '~/observers/helpers/menus';
import { InfoModal } from '~/shell/dialogs/InfoModal';
import { ProfileAvatar } from '~/shell/pictures/ProfileAvatar';
import { getUnreadAlertsByProfile } from '~/state/alerts/notifications/notificationsSelectors';
import { createSelector } from '~/state/core/selectorTools';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { replaceWithThreatAlerts } from '~/state/navigation/openers/timeline';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import { getProfiles } from '~/state/profiles/profileSelectors';
import './AlertsProfilesList.css';

interface ProfileAlerts {
  readonly profile: ProfileRecord;
  readonly count: number;
}

const getProfilesWithAlerts = createSelector(
  [getUnreadAlertsByProfile, getProfiles],
  (counts, profiles): readonly ProfileAlerts[] =>
    Object.entries(counts).flatMap(([profileUid, count = 0]) => {
      const profile = profiles.find(({ uid }) => uid === profileUid);
      return profile && count > 0 ? [{ profile, count }] : [];
    }),
);

function ProfileAlertsRow({ profile, count }: ProfileAlerts) {
  const dispatch = useAppDispatch();
  const open = () => {
    trackMyFamilyAlertsProfile({ numOfAlerts: count, profileId: profile.id });
    dispatch(replaceWithThreatAlerts(profile.id));
  };
  return (
    <BaseListItem variant="single-row" columnGap={16} onClick={open}>
      <BaseListItem.Left>
        <span aria-hidden className="par-my-family-alert-modal__avatar">
          <ProfileAvatar profile={profile} size={AvatarSize.small} />
        </span>
      </BaseListItem.Left>
      <BaseListItem.Middle className="par-my-family-alert-modal__name">
        <Text variant="body-1-semibold" renderAs="span" color="neutral-500" align="left" noWrap>
          {profile.name}
        </Text>
      </BaseListItem.Middle>
      <BaseListItem.Right className="par-my-family-alert-modal__end">
        <span className="par-my-family-alert-modal__alert-counter">{count}</span>
        <Icon type={IconType.chevronRight} color={IconColor.secondary} />
      </BaseListItem.Right>
    </BaseListItem>
  );
}

/** The children whose alerts wait to be read. */
export function AlertsProfilesList() {
  const profiles = useSelector(getProfilesWithAlerts);
  return (
    <InfoModal
      title={translate('Alerts')}
      icon={null}
      size="medium"
      buttons={[]}
      className="par-my-family-alert-modal"
    >
      <ListV2 gap="8" marginTop="8">
        {profiles.map((alerts) => (
          <ProfileAlertsRow key={alerts.profile.id} {...alerts} />
        ))}
      </ListV2>
    </InfoModal>
  );
}
