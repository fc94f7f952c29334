import { useSelector } from 'react-redux';
import { daysBetween } from '~/config/dates/days';
import { translate } from '~/config/translate';
import { getSilenceTexts } from '~/features/device/infoModals/deviceInfoTexts';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { AlertBox } from '~/kit/cards/AlertBox';
import { AlertBoxType } from '~/kit/cards/cardType';
import { IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import { getAccountTimezone } from '~/state/account/accountSelectors';
import { getCurrentTime } from '~/state/account/accountTimeSelectors';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import type { DeviceRecord } from '~/state/devices/deviceRecord';
import { filterOfflineDevices } from '~/state/devices/deviceStatusSelectors';
import { DeviceProtectionStatus } from '~/state/devices/protectionSelectors';
import { openNoActivityHelp } from '~/state/navigation/openers/outside';

function SilenceNotice({ device: { name, lastseen } }: { readonly device: DeviceRecord }) {
  const dispatch = useAppDispatch();
  const timezone = useSelector(getAccountTimezone);
  const now = useSelector(getCurrentTime);
  const { title, notice } = getSilenceTexts(name, daysBetween(lastseen, now, timezone));
  return (
    <AlertBox fullWidth icon={IconType.exclamationCircle} className="par-device-notice">
      <Text variant="body-2-semibold" color="neutral-500" renderAs="p">
        {title}
      </Text>
      <Text variant="body-2-regular" renderAs="p">
        {notice}
      </Text>
      <Button
        buttonType={ButtonType.plain}
        size={ButtonSize.small}
        className="par-device-fact__button"
        onClick={() => dispatch(openNoActivityHelp())}
      >
        {translate('Need help?')}
      </Button>
    </AlertBox>
  );
}

interface DeviceNoticeProps {
  readonly device: DeviceRecord;
  readonly status: DeviceProtectionStatus;
}

/** Says why the device doesn't protect as it should, where its sections don't. */
export function DeviceNotice({ device, status }: DeviceNoticeProps) {
  if (status === DeviceProtectionStatus.ProtectionTampered) return null;
  if (status === DeviceProtectionStatus.ProtectionDisabled) {
    return (
      <AlertBox
        fullWidth
        type={AlertBoxType.info}
        icon={IconType.infoCircle}
        className="par-device-notice"
      >
        {translate('You have switched off protection and monitoring for this device.')}
      </AlertBox>
    );
  }
  return filterOfflineDevices([device]).length > 0 ? <SilenceNotice device={device} /> : null;
}
