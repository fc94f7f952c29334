import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { GroupHeader } from '~/kit/cards/GroupHeader';
import { Icon } from '~/kit/icons/Icon';
import { IconType } from '~/kit/icons/iconType';
import { ContentSeparator } from '~/kit/lists/ContentSeparator';
import { Text } from '~/kit/text/Text';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import type { DeviceRecord } from '~/state/devices/deviceRecord';
import { getMdmStatus } from '~/state/devices/deviceStatusSelectors';
import { openAntiTamperingHelp } from '~/state/navigation/openers/outside';

/** How an iPhone or iPad keeps the app. */
export function DeviceAntiTamperingSection({ device }: { readonly device: DeviceRecord }) {
  const dispatch = useAppDispatch();
  const mdmStatus = getMdmStatus(device);
  if (device.alerts.unauthorizedRemove || mdmStatus === 'unknown') return null;
  const isFixed = mdmStatus === 'enabled';
  return (
    <>
      <GroupHeader>{translate('Anti-tampering')}</GroupHeader>
      <Text renderAs="p">
        {isFixed
          ? translate(
              'Brevanta Keltrun anti-tampering protection is active. See how to adjust your settings in the help center.',
            )
          : translate('Install Brevanta Keltrun to prevent your child from removing Brevanta.')}
      </Text>
      <div className="par-device-details__centered">
        <Button
          buttonType={ButtonType.plain}
          size={ButtonSize.medium}
          icon={<Icon type={IconType.arrowUpRightFromSquare} />}
          iconPosition="right"
          onClick={() => dispatch(openAntiTamperingHelp())}
        >
          {isFixed ? translate('Go to help center') : translate('Learn more')}
        </Button>
      </div>
      <ContentSeparator color="light" spacing="24" />
    </>
  );
}
