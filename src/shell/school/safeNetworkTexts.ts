import { translate } from '~/config/translate';

/** What it means that a device is on one of the school's own networks. */
export function getSafeNetworkTexts() {
  return {
    title: translate('School Safe Network'),
    text: translate(
      'When a device is connected to a Safe Network, it will benefit from improved security and better connectivity. Coming soon for iOS.',
    ),
    notice: translate('Your rules will be temporarily overridden by school protection.'),
  };
}
