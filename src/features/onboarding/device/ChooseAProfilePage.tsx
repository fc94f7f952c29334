import type { ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Avatar } from '~/kit/icons/Avatar';
import { AvatarSize } from '~/kit/icons/avatarSize';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { BaseListItem } from '~/kit/lists/items/BaseListItem';
import { ListV2 } from '~/kit/lists/ListV2';
import { Text } from '~/kit/text/Text';
import { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames, PageNames } from '~/observers/names/pages';
import { trackButtonClick } from '~/observers/track';
import { PageLayout } from '~/shell/layouts/standalone/PageLayout';
import { useDocumentTitle } from '~/shell/layouts/usePageTitle';
import type { PageLayoutConfiguration } from '~/shell/layouts/standalone/pageLayoutConfiguration';
import { ScreenSize } from '~/shell/screen/screenSize';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { ProfileAvatar } from '~/shell/pictures/ProfileAvatar';
import { TrackablePage } from '~/shell/router/TrackablePage';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openAddDevice, openAddProfile } from '~/state/navigation/openers/profiles';
import { getProfiles } from '~/state/profiles/profileSelectors';
import './ChooseAProfilePage.css';

const BACK = [{ actionName: 'back' }];
const LAYOUT: PageLayoutConfiguration = [
  {
    screenSize: ScreenSize.TabletOrDesktop,
    columns: 1,
    mainInsideCard: true,
    mainReducedSize: true,
  },
  { screenSize: ScreenSize.Mobile, columns: 1 },
];

interface ChoiceRowProps {
  readonly picture: ReactNode;
  readonly name: string;
  readonly onClick: () => void;
}

function ChoiceRow({ picture, name, onClick }: ChoiceRowProps) {
  return (
    <BaseListItem variant="single-row" columnGap={16} onClick={onClick}>
      <BaseListItem.Left>
        <span aria-hidden className="ProtectProfilesList__picture">
          {picture}
        </span>
      </BaseListItem.Left>
      <BaseListItem.Middle className="ProtectProfilesList__name">
        <Text variant="body-1-semibold" renderAs="span" color="neutral-500" align="left" noWrap>
          {name}
        </Text>
      </BaseListItem.Middle>
      <BaseListItem.Right>
        <Icon type={IconType.arrowRight} color={IconColor.secondary} />
      </BaseListItem.Right>
    </BaseListItem>
  );
}

/** For parents who know the app from the children's school and now try it on their own devices. */
function ChooseAProfilePage() {
  const dispatch = useAppDispatch();
  const profiles = useSelector(getProfiles);
  const { isMobile } = useScreenSize();
  const question = translate('Whose device do you want to protect?');
  useDocumentTitle(translate('Protect a device'));

  const protect = (profileId: number) => {
    trackButtonClick(GenericPageNames.ChooseAProfile, ButtonNames.SelectExistingProfile, {
      profile_id: profileId,
    });
    dispatch(openAddDevice(profileId));
  };
  const add = () => {
    trackButtonClick(GenericPageNames.ChooseAProfile, ButtonNames.AddNewChild);
    dispatch(openAddProfile());
  };

  return (
    <main>
      <PageLayout
        title={isMobile ? translate('Protect a device') : question}
        actions={BACK}
        configuration={LAYOUT}
      >
        <div className="ProtectProfilesList">
          {isMobile && (
            <Text variant="title-2-semibold" color="neutral-500" renderAs="h2" marginBottom="24">
              {question}
            </Text>
          )}
          <ListV2 gap="8">
            {profiles.map((profile) => (
              <ChoiceRow
                key={profile.id}
                picture={<ProfileAvatar profile={profile} size={AvatarSize.small} />}
                name={profile.name}
                onClick={() => protect(profile.id)}
              />
            ))}
            <ChoiceRow
              picture={
                <Avatar size={AvatarSize.small} emptyBackground>
                  <Icon type={IconType.plus} color={IconColor.secondary} />
                </Avatar>
              }
              name={translate('Add a child')}
              onClick={add}
            />
          </ListV2>
        </div>
      </PageLayout>
    </main>
  );
}

export const Page = TrackablePage(ChooseAProfilePage, PageNames.ChooseAProfile);
