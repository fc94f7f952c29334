/*
 * Fills the shared add-device flyover with the title, picture and three selling points of YouTube
 * monitoring; it takes no props and keeps no state, so what happens on a click is up to
 * AddDeviceFlyover.
 */
import { translate } from '~/config/translate';
import { AddDeviceFlyover } from '~/features/rules/addDevice/AddDeviceFlyover';
import { IconType } from '~/kit/icons/iconType';

/** For a child who has no device yet on which YouTube could be watched. */
export function Page() {
  // The texts are translated inside the component, so they are looked up at each render and not
  // once when the module loads.
  return (
    <AddDeviceFlyover
      testId="youtube-rules-add-device-flyover"
      topbarText={translate('Protect a personal device to monitor YouTube')}
      feature={{
        pageLayoutProps: { title: translate('YouTube Monitoring') },
        imageSrc: '/illustrations/youtube-videos.svg',
        title: translate('What can you do with YouTube monitoring?'),
        infoItems: [
          {
            iconType: IconType.search,
            title: translate('View searches'),
            subtitle: translate('See exactly what your child is searching for'),
          },
          {
            iconType: IconType.film,
            title: translate('See what your child watched'),
            subtitle: translate("Ensure they're sticking to appropriate content"),
          },
          {
            iconType: IconType.stopWatch,
            title: translate('Set healthy limits'),
            subtitle: translate('Encourage intentional viewing with time limits and blocks'),
          },
        ],
      }}
    />
  );
}
