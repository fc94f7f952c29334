import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { DeviceInstallSteps } from './DeviceInstallSteps';

export function ProtectADeviceDrawer({ onDrawerClose, onDrawerGoBack }: DrawerProps) {
  return (
    <DrawerContainer onClickOutside={onDrawerClose}>
      <DrawerHeader onGoBack={onDrawerGoBack} />
      <DrawerBody>
        <DeviceInstallSteps />
      </DrawerBody>
    </DrawerContainer>
  );
}
