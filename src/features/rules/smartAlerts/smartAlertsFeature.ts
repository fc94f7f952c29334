/*
 * Supplies the texts, icons and illustration that present smart alerts.
 * SmartAlertsSchoolUpgradeDrawer takes the image, title and items from it and leaves
 * pageLayoutProps aside.
 */
import { translate } from '~/config/translate';
import { IconType } from '~/kit/icons/iconType';
import type { FeatureContent } from '~/shell/flyovers/FullPageFeatureFlyover';

/** What smart alerts bring. */
export function getSmartAlertsFeature(): FeatureContent {
  // Built anew at each call, so translate runs then and not once when the module loads.
  return {
    pageLayoutProps: { title: translate('Smart alerts') },
    imageSrc: '/illustrations/smart-alerts.svg',
    title: translate('What can you do with smart alerts?'),
    infoItems: [
      {
        iconType: IconType.messages,
        title: translate('See concerning messages'),
        subtitle: translate('View unsafe or inappropriate messages on most popular apps'),
      },
      {
        iconType: IconType.bell,
        title: translate('Receive real-time alerts'),
        subtitle: translate('Receive notifications when messages need review'),
      },
      {
        iconType: IconType.headSideHeart,
        title: translate('Stay ahead of safety issues'),
        subtitle: translate('Be aware of risky interactions in games or DMs on social apps'),
      },
    ],
  };
}
