/*
 * Supplies the texts, icons and picture that explain the location feature, in the shape that
 * FullPageFeatureFlyover takes.
 */
import { translate } from '~/config/translate';
import { IconType } from '~/kit/icons/iconType';
import type { FeatureContent } from './FullPageFeatureFlyover';

/** What knowing a child's location brings. */
export function getLocationFeature(): FeatureContent {
  // Built at each call, so the texts are translated when they are asked for and not when the
  // module loads. Three items fit the three delays of FeatureFlyoverLayout; a fourth would arrive
  // with the third.
  return {
    pageLayoutProps: { title: translate('Location') },
    imageSrc: '/illustrations/location.svg',
    title: translate('What can you do with location?'),
    infoItems: [
      {
        iconType: IconType.eye,
        title: translate('See where your child is'),
        subtitle: translate("Check your child's most recently recorded location"),
      },
      {
        iconType: IconType.listUl,
        title: translate('View their location history'),
        subtitle: translate('See a timeline showing where your child has been'),
      },
      {
        iconType: IconType.mapMarkedAlt,
        title: translate('Check each address on the map'),
        subtitle: translate('Click any address your child visited to see where it is on the map'),
      },
    ],
  };
}
