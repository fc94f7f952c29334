import { useSelector } from 'react-redux';
import { DEVICES_PATH } from '~/config/screens/paths';
import { translate } from '~/config/translate';
import { DeactivableContent } from '~/kit/cards/DeactivableContent';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import { EventNames } from '~/observers/names/events';
import { trackEvent } from '~/observers/track';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { DrawerTitle } from '~/shell/widgets/DrawerTitle';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import type { DeviceRecord } from '~/state/devices/deviceRecord';
import { DeviceProtectionStatus, getProtectionStatus } from '~/state/devices/protectionSelectors';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { goTo } from '~/state/navigation/navigate';
import { getProfilesUsingDevice } from '~/state/profiles/profileSelectors';
import { DeviceNotice } from './DeviceNotice';
import { DeviceSections } from './DeviceSections';
import { useDrawerDevice } from './useDrawerDevice';
import './DeviceDetailsDrawer.css';

function DeviceDetails({ device }: { readonly device: DeviceRecord }) {
  const dispatch = useAppDispatch();
  const status = useSelector((state: RootState) =>
    getProtectionStatus(device, getProfilesUsingDevice(state, device.id)),
  );
  const edit = () => {
    trackEvent(EventNames.ClickedDeviceEdit);
    dispatch(openDrawer({ drawer: 'EditDevice', params: { deviceId: device.id } }));
  };
  const remove = () => {
    trackEvent(EventNames.ClickedDeviceRemove);
    dispatch(goTo(`${DEVICES_PATH}/modal/RemoveDeviceModal/${device.id}`));
  };
  const editLabel = translate('Edit device');
  const removeLabel = translate('Remove');
  return (
    <>
      <DrawerTitle
        title={device.name}
        titleRenderAs="h1"
        actions={[
          {
            icon: IconType.edit,
            onClick: edit,
            'aria-label': editLabel,
            tooltipLabel: editLabel,
            testId: 'edit-device',
          },
          {
            icon: IconType.trashAlt,
            iconColor: IconColor.error,
            onClick: remove,
            'aria-label': removeLabel,
            tooltipLabel: removeLabel,
            testId: 'remove-device',
          },
        ]}
      />
      <DeviceNotice device={device} status={status} />
      <DeactivableContent disabled={status === DeviceProtectionStatus.ProtectionDisabled}>
        <DeviceSections device={device} />
      </DeactivableContent>
    </>
  );
}

export interface DeviceDrawerParams {
  readonly deviceId: string | number;
}

/** One device: who uses it, how it is protected, where it was. */
export function DeviceDetailsDrawer({
  params: { deviceId },
  onDrawerClose,
  onDrawerGoBack,
}: DrawerProps<DeviceDrawerParams>) {
  const { device, status, retry } = useDrawerDevice(deviceId, onDrawerClose);
  return (
    <DrawerContainer onClickOutside={onDrawerClose}>
      <DrawerHeader onGoBack={onDrawerGoBack} />
      <DrawerBody className="par-device-details">
        <LoadFrame
          status={status}
          hasData={device !== undefined}
          placeholder={<PlaceholderRows />}
          errorText={translate('The device could not be loaded.')}
          onRetry={retry}
        >
          {device && <DeviceDetails device={device} />}
        </LoadFrame>
      </DrawerBody>
    </DrawerContainer>
  );
}
