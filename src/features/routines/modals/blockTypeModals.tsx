/*
 * Explains two ways of blocking, one dialog for each, by what they do on computers, Android and
 * iOS. Both dialogs hand their three texts to one shared list, which adds the icons and device
 * names, so the rows look alike and keep the same order in both. Nothing is read from the state or
 * changed by them.
 */
import { translate } from '~/config/translate';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { BaseListItem } from '~/kit/lists/items/BaseListItem';
import { ListV2 } from '~/kit/lists/ListV2';
import { ModalText } from '~/kit/overlay/modal/ModalText';
import { Text } from '~/kit/text/Text';
import { InfoModal } from '~/shell/dialogs/InfoModal';

/**
 * The texts arrive already translated and are shown as they are. All three are required, so a
 * dialog can't leave out a kind of device.
 */
interface EffectsProps {
  readonly onComputers: string;
  readonly onAndroid: string;
  readonly onIos: string;
}

/** What a way of blocking means on each kind of device. */
function Effects({ onComputers, onAndroid, onIos }: EffectsProps) {
  // The rows are built on render, so that the device names are translated then and not when the
  // module loads. The icon is also the key of its row and must therefore differ between rows. The
  // family goes with the icon, as the two brand marks are not drawn from the regular set.
  const rows = [
    [IconType.laptop, IconFamily.regular, translate('Windows and Mac computers'), onComputers],
    [IconType.android, IconFamily.brands, translate('Android devices'), onAndroid],
    [IconType.apple, IconFamily.brands, translate('iPhones and iPads'), onIos],
  ] as const;
  return (
    <ListV2 gap="16" marginBottom="16">
      {rows.map(([icon, family, title, text]) => (
        <BaseListItem key={icon} variant="single-row" alignItems={{ y: 'start' }}>
          <BaseListItem.Left marginRight="16">
            <Icon type={icon} family={family} size={IconSize.lg} square />
          </BaseListItem.Left>
          <BaseListItem.Middle>
            <Text variant="body-2-semibold" color="neutral-500" align="left">
              {title}
            </Text>
            <Text variant="body-2-regular" align="left">
              {text}
            </Text>
          </BaseListItem.Middle>
        </BaseListItem>
      ))}
    </ListV2>
  );
}

/**
 * The effect differs by device, which is why there are three texts and not one: on computers it is
 * told of browsers, on the others of apps.
 */
export function DisconnectTheInternetModal() {
  return (
    <InfoModal
      icon={IconType.wifiSlash}
      title={translate('Disconnect the internet')}
      buttonText={translate('Got it')}
      testId="disconnect-the-internet-modal"
    >
      <ModalText>{translate('Disconnect the internet has the following effects:')}</ModalText>
      <Effects
        onComputers={translate('Access to web browsers is blocked.')}
        onAndroid={translate(
          'All apps are blocked apart from basic apps like calendar, calculator, and recent calls.',
        )}
        onIos={translate(
          "The internet connection is blocked. This means that online apps can't be accessed, but any that are offline can.",
        )}
      />
    </InfoModal>
  );
}

/**
 * Goes further than disconnecting: on computers it is the login that is refused, and on Android
 * even the basic apps are not among the exceptions named.
 */
export function LockDeviceModal() {
  return (
    <InfoModal
      icon={IconType.lock}
      title={translate('Lock devices')}
      buttonText={translate('Got it')}
      testId="lock-device-modal"
    >
      <ModalText>{translate('Lock devices has the following effects:')}</ModalText>
      <Effects
        onComputers={translate("Your child won't be able to log in to their user account.")}
        onAndroid={translate(
          'All usage is blocked, apart from emergency phone calls, trusted contact alerts, and the panic button.',
        )}
        onIos={translate(
          'All apps that are categorized as being only for over 4-year-olds are blocked.',
        )}
      />
    </InfoModal>
  );
}
