import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { AvatarSize } from '~/kit/icons/avatarSize';
import { IconType } from '~/kit/icons/iconType';
import { FreeStyleListItem } from '~/kit/lists/items/FreeStyleListItem';
import { List } from '~/kit/lists/List';
import { Text } from '~/kit/text/Text';
import { PageNames } from '~/observers/names/pages';
import locationPicture from '~/shell/illustrations/location.svg';
import { EmptyScreen } from '~/shell/widgets/EmptyScreen';
import { ProfileAvatar } from '~/shell/pictures/ProfileAvatar';
import { TrackablePage } from '~/shell/router/TrackablePage';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getProfilesWithMobileDevices } from '~/state/devices/familyDeviceSelectors';
import { openProfileLocations } from '~/state/navigation/openers/locator';
import {
  getLocationDescription,
  hasLocationTrouble,
} from '~/state/places/location/profileLocationSelectors';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import { ElapsedTime } from './ElapsedTime';
import './FamilyLocatorProfiles.css';

function FamilyLocatorProfileRow({ profile }: { readonly profile: ProfileRecord }) {
  const dispatch = useAppDispatch();
  const { id, name, location } = profile;
  const description = useSelector((state: RootState) => getLocationDescription(state, id));
  const hasTrouble = useSelector((state: RootState) => hasLocationTrouble(state, id));
  return (
    <FreeStyleListItem>
      <TransparentButton
        className="par-locator-profile"
        onClick={() => dispatch(openProfileLocations(id))}
      >
        <span aria-hidden className="par-locator-profile__avatar">
          <ProfileAvatar
            profile={profile}
            size={AvatarSize.small}
            {...(hasTrouble && {
              icon: IconType.exclamation,
              iconColor: 'white',
              iconBackground: 'error',
            })}
          />
        </span>
        <span className="par-locator-profile__texts">
          <span className="par-locator-profile__name">
            <Text variant="body-1-semibold" renderAs="span" color="neutral-500">
              {name}
            </Text>
            {location.time && <ElapsedTime time={location.time} />}
          </span>
          <Text
            variant={hasTrouble ? 'body-2-semibold' : 'body-2-regular'}
            renderAs="span"
            {...(hasTrouble && { color: 'error' })}
            testId="location-description"
          >
            {description}
          </Text>
        </span>
      </TransparentButton>
    </FreeStyleListItem>
  );
}

/** Where each child is, or was last. */
function Profiles() {
  const profiles = useSelector(getProfilesWithMobileDevices);
  if (profiles.length === 0) {
    return (
      <EmptyScreen
        illustration={locationPicture}
        title={translate('Family Locator')}
        text={translate(
          'Here you will see the latest location of any mobile devices you are protecting',
        )}
      />
    );
  }
  return (
    <List allowCustomListItemStyle={FamilyLocatorProfileRow}>
      {profiles.map((profile) => (
        <FamilyLocatorProfileRow key={profile.id} profile={profile} />
      ))}
    </List>
  );
}

export const FamilyLocatorProfiles = TrackablePage(Profiles, PageNames.FamilyLocator);
