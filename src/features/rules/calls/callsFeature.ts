import { translate } from '~/config/translate';
import { IconType } from '~/kit/icons/iconType';
import type { FeatureContent } from '~/shell/flyovers/FullPageFeatureFlyover';

/** What monitoring calls and messages brings. */
export function getCallsFeature(hasMessageAlerts: boolean): FeatureContent {
  return {
    pageLayoutProps: { title: translate('Calls & messages') },
    imageSrc: '/illustrations/calls-and-messages.svg',
    title: translate('What can you do with calls & messages?'),
    infoItems: [
      {
        iconType: IconType.phone,
        title: translate('Monitor calls'),
        subtitle: translate('See who your child exchanges calls and FaceTimes with'),
      },
      {
        iconType: IconType.messages,
        title: translate('Read messages'),
        subtitle: translate('Keep an eye on the SMS and iMessages your child sends and receives'),
      },
      hasMessageAlerts
        ? {
            iconType: IconType.exclamationCircle,
            title: translate('Get alerts'),
            subtitle: translate('Know straight away if your child has a concerning conversation'),
          }
        : {
            iconType: IconType.shieldCheck,
            title: translate('Protect mobile devices'),
            subtitle: translate('Start monitoring with just a few quick steps'),
          },
    ],
  };
}
