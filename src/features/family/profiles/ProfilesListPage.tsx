/*
 * Shows the family's children and opens the drawers to add or edit one. Page reads the profiles
 * from the store and passes them through the tracking wrapper to ProfilesListPage, which picks the
 * list or the empty start. Both of these only report presses; the handlers in ProfilesListPage
 * track them and open the drawer. The list isn't updated by hand after a save, since a change in
 * the store renders it anew.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Card } from '~/kit/cards/Card';
import { AvatarSize } from '~/kit/icons/avatarSize';
import { Grid } from '~/kit/layout/grid/Grid';
import { Text } from '~/kit/text/Text';
import { ButtonNames } from '~/observers/names/buttons';
import { EventNames } from '~/observers/names/events';
import { GenericPageNames, PageNames } from '~/observers/names/pages';
import { trackButtonClick, trackEvent } from '~/observers/track';
import { SmartAppBannerContainer } from '~/shell/chrome/banners/SmartAppBannerContainer';
import { AccountLevelAdaptableContentLayout } from '~/shell/layouts/AccountLevelAdaptableContentLayout';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { ProfileAvatar } from '~/shell/pictures/ProfileAvatar';
import { TrackablePage } from '~/shell/router/TrackablePage';
import { getTopbarCampaignAction } from '~/state/account/promotions/campaignSelectors';
import { isSmartAppBannerVisible } from '~/state/account/promotions/smartAppBannerSelectors';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { goBack } from '~/state/navigation/historyThunks';
import { openAddChild } from '~/state/navigation/openers/profiles';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { CampaignTopBar } from '~/features/family/topBar/CampaignTopBar';
import { ProfilesListEmptyStart } from './ProfilesListEmptyStart';
import './ProfilesListPage.css';

/**
 * The callbacks keep the list free of the store: it passes on which child was pressed, and the
 * page decides what follows.
 */
interface ProfilesListProps {
  readonly profiles: readonly ProfileRecord[];
  readonly onAdd: () => void;
  readonly onEdit: (profileId: number) => void;
}

function ProfilesList({ profiles, onAdd, onEdit }: ProfilesListProps) {
  return (
    <Card fullWidth className="par-profile-list-add-edit__Card">
      <Grid className="par-profile-list-add-edit__Grid">
        {profiles.map((profile) => (
          <Grid.Cell key={profile.id}>
            <TransparentButton
              className="par-profile-list-add-edit__child"
              onClick={() => onEdit(profile.id)}
            >
              <ProfileAvatar profile={profile} size={AvatarSize.extraLarge} icon="pencil" />
              <Text variant="title-3-semibold" color="neutral-500" renderAs="span">
                {profile.name}
              </Text>
            </TransparentButton>
          </Grid.Cell>
        ))}
      </Grid>
      <Button size={ButtonSize.large} className="par-profile-list-add-edit__Button" onClick={onAdd}>
        {translate('Add a child')}
      </Button>
    </Card>
  );
}

/**
 * Takes the profiles as a prop instead of selecting them, so that the page and its tracking data
 * describe the same list.
 */
function ProfilesListPage({ profiles }: Pick<ProfilesListProps, 'profiles'>) {
  const dispatch = useAppDispatch();
  // Governs the whole top bar slot: while it is false, a campaign isn't shown either. Once it is
  // true, the app banner still needs a screen that isn't desktop, and the campaign bar needs a
  // campaign.
  const isBannerVisible = useSelector(isSmartAppBannerVisible);
  const campaign = useSelector(getTopbarCampaignAction);
  const { isDesktop } = useScreenSize();

  // Shared by the button below the list and the empty start, so adding the first child is tracked
  // under the same name as adding a further one.
  const add = () => {
    trackButtonClick(GenericPageNames.ProfileListAddEdit, ButtonNames.AddAChild);
    dispatch(openAddChild());
  };
  // Drawer params carry the id as a string, so 12 goes out as "12"; EditProfileDrawer looks the
  // child up by that string.
  const edit = (profileId: number) => {
    trackEvent(EventNames.ClickedProfileEdit);
    dispatch(openDrawer({ drawer: 'EditProfile', params: { profileId: String(profileId) } }));
  };

  // The empty start appears as soon as the list has no entries, so removing the last child brings
  // it back without any step of its own.
  return (
    <AccountLevelAdaptableContentLayout
      className="par-profile-list-add-edit"
      title={translate('Profiles')}
      onArrowBackClick={() => dispatch(goBack())}
      hasMobileBackground
      topBarSlot={
        isBannerVisible && (
          <>
            {!isDesktop && <SmartAppBannerContainer />}
            {campaign && <CampaignTopBar campaign={campaign} />}
          </>
        )
      }
    >
      <div className="par-profile-list-add-edit__content" data-testid="ProfileList">
        {profiles.length > 0 ? (
          <>
            <Text marginBottom="32" renderAs="p">
              {translate('Edit your existing profiles or add new ones')}
            </Text>
            <ProfilesList profiles={profiles} onAdd={add} onEdit={edit} />
          </>
        ) : (
          <ProfilesListEmptyStart onStart={add} />
        )}
      </div>
    </AccountLevelAdaptableContentLayout>
  );
}

/**
 * The callback derives the numbers sent with the page from the wrapped component's props: three
 * children of whom two are linked give 3 and 2. An empty family gives 0 and 0.
 */
const TrackedPage = TrackablePage(
  ProfilesListPage,
  PageNames.ProfileListAddEdit,
  (_router, { profiles }) => ({
    number_of_profiles: profiles.length,
    number_of_linked_profiles: profiles.filter((profile) => profile.isCorvadelstudentLinked).length,
  }),
);

/**
 * Selects above the wrapper, because the callback that counts the profiles sees props and not the
 * store.
 */
export function Page() {
  return <TrackedPage profiles={useSelector(getProfiles)} />;
}
