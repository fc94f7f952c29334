import { translate } from '~/config/translate';
import { AddDeviceFlyover } from '~/features/rules/addDevice/AddDeviceFlyover';
import { IconType } from '~/kit/icons/iconType';

/** For a child who has no device yet on which apps could be ruled. */
export function Page() {
  return (
    <AddDeviceFlyover
      testId="app-rules-add-device-flyover"
      topbarText={translate('Protect a personal device to manage games & apps')}
      feature={{
        pageLayoutProps: { title: translate('Games & Apps') },
        imageSrc: '/illustrations/no-device-games-and-apps.svg',
        title: translate('What can you do with games & apps?'),
        infoItems: [
          {
            iconType: IconType.ban,
            title: translate('Block unsafe apps'),
            subtitle: translate('Protect your family from inappropriate content'),
          },
          {
            iconType: IconType.stopWatch,
            title: translate('Set time limits for games'),
            subtitle: translate("Bring balance to your child's favorite games"),
          },
          {
            iconType: IconType.bell,
            title: translate('Receive app alerts'),
            subtitle: translate('Know straight away if your child uses a new app'),
          },
        ],
      }}
    />
  );
}
