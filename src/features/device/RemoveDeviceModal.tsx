/*
 * Asks the parents to confirm before a device is removed, in one of two forms. The outer component
 * looks up the device by id and passes it on; the inner one reads its management status and shows
 * either a plain confirmation or a modal that advises uninstalling first. Both forms run the same
 * removal and share its busy state.
 */
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonColor, ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { AlertBox } from '~/kit/cards/AlertBox';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { ModalText } from '~/kit/overlay/modal/ModalText';
import type { HostedModalProps } from '~/shell/hosts/modalRegistry';
import { useAwaitedChange } from '~/shell/hosts/useAwaitedChange';
import { useLeaveEmptyModal } from '~/shell/hosts/useLeaveEmptyModal';
import { ConfirmModal } from '~/shell/dialogs/ConfirmModal';
import { InfoModal, type InfoModalProps } from '~/shell/dialogs/InfoModal';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import type { DeviceRecord } from '~/state/devices/deviceRecord';
import { getMdmStatus } from '~/state/devices/deviceStatusSelectors';
import { dismissModal } from '~/state/navigation/dismissModalThunks';
import { openAntiTamperingHelp } from '~/state/navigation/openers/outside';
import { removeDeviceOfFamily } from './removeDeviceThunks';
import { useDeviceSubject } from './useDeviceSubject';
import './RemoveDeviceModal.css';

/**
 * Shared by both forms, which never render together, so the id stays unique.
 */
const CONFIRM_TEST_ID = 'confirm-remove-device';

function RemoveDevice({ device }: { readonly device: DeviceRecord }) {
  const dispatch = useAppDispatch();
  // One start for both forms; isBusy puts the button that was pressed into its loading state.
  const { isBusy, start } = useAwaitedChange(() => dispatch(removeDeviceOfFamily(device)));
  // The parts that both forms have in common, spread into whichever is shown.
  const modal: InfoModalProps = {
    title: translate('Remove this device?'),
    icon: IconType.exclamationTriangle,
    iconColor: IconColor.error,
    size: 'medium',
    onClose: () => dispatch(dismissModal()),
  };
  const text = translate(
    'All account and usage information associated with this device will be deleted from {{shortName}} and this device will no longer be protected.',
  );
  // Any status but 'enabled' takes this short way, with one step to confirm.
  if (getMdmStatus(device) !== 'enabled') {
    return (
      <ConfirmModal
        {...modal}
        confirm={{
          label: translate('Remove'),
          color: ButtonColor.error,
          loading: isBusy,
          testId: CONFIRM_TEST_ID,
          onClick: start,
        }}
        cancel={{ buttonType: ButtonType.secondary }}
      >
        {text}
      </ConfirmModal>
    );
  }
  // With management enabled, the first button only opens the help on uninstalling and removes
  // nothing. The second still removes the device at once, so the advice doesn't block the parents.
  return (
    <InfoModal
      {...modal}
      buttons={[
        <Button
          key="uninstall"
          size={ButtonSize.medium}
          block
          icon={<Icon type={IconType.arrowUpRightFromSquare} />}
          iconPosition="right"
          onClick={() => dispatch(openAntiTamperingHelp())}
        >
          {translate('Uninstall Brevanta Keltrun')}
        </Button>,
        <Button
          key="remove"
          buttonType={ButtonType.plain}
          color={ButtonColor.error}
          size={ButtonSize.medium}
          block
          loading={isBusy}
          testId={CONFIRM_TEST_ID}
          onClick={start}
        >
          {translate('Remove anyway')}
        </Button>,
      ]}
    >
      <>
        <ModalText>{text}</ModalText>
        <AlertBox fullWidth icon={IconType.infoCircle} className="par-remove-device__warning">
          {translate('Please uninstall Brevanta Keltrun before removing this device.')}
        </AlertBox>
      </>
    </InfoModal>
  );
}

/** Asks before a device and all that is known of it are deleted. */
export function RemoveDeviceModal({ params: { deviceId } }: HostedModalProps) {
  const { device } = useDeviceSubject(deviceId);
  // Called before the return on every render, as hooks must be. It gets true when no device is
  // found, for example for an id that isn't in the store.
  useLeaveEmptyModal(!device);
  // Without a device nothing is drawn. The key gives another device a fresh component, so a busy
  // state can't carry over.
  return device && <RemoveDevice key={device.id} device={device} />;
}
