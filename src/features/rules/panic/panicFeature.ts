/*
 * Builds the content that introduces the panic button: a page title, an illustration, a heading
 * and three points with icons, in the shape the full-page feature flyover declares.
 */
import { translate } from '~/config/translate';
import { IconType } from '~/kit/icons/iconType';
import type { FeatureContent } from '~/shell/flyovers/FullPageFeatureFlyover';

/** What the panic button brings. */
export function getPanicFeature(): FeatureContent {
  // translate runs at each call, not once when the module is imported, so keep these texts inside
  // the function.
  return {
    pageLayoutProps: { title: translate('Panic Button') },
    imageSrc: '/illustrations/panic-button.svg',
    title: translate('What can you do with the panic button?'),
    infoItems: [
      {
        iconType: IconType.smile,
        title: translate('Keep your child safe'),
        subtitle: translate("Make it easy for your child to alert you when they're in trouble"),
      },
      {
        iconType: IconType.userFriends,
        title: translate('Add trusted contacts'),
        subtitle: translate('Create a list of trusted contacts for your child to notify'),
      },
      {
        iconType: IconType.bell,
        title: translate('Receive alerts'),
        subtitle: translate('Enable your child to send their location by SMS or email in seconds'),
      },
    ],
  };
}
