import { useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerFooter } from '~/kit/overlay/drawer/DrawerFooter';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import { FormTextField } from '~/shell/forms/FormTextField';
import { useDrawerForm } from '~/shell/forms/useDrawerForm';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { LoadingDrawer } from '~/shell/hosts/LoadingDrawer';
import { DrawerTitle } from '~/shell/widgets/DrawerTitle';
import type { DeviceRecord } from '~/state/devices/deviceRecord';
import { getAccountDevices } from '~/state/devices/deviceSelectors';
import type { DeviceDrawerParams } from './DeviceDetailsDrawer';
import { saveDeviceName } from './deviceNameThunks';
import { getNameError } from './deviceNameError';
import { useDrawerDevice } from './useDrawerDevice';

const FORM = 'editDevice';

interface EditDeviceProps extends Pick<DrawerProps, 'onDrawerClose' | 'onDrawerGoBack'> {
  readonly device: DeviceRecord;
}

function EditDevice({ device, onDrawerClose, onDrawerGoBack }: EditDeviceProps) {
  const names = useSelector(getAccountDevices).map(({ name }) => name);
  // A new name shows at once, and goes again when it is refused: what was typed has to stay.
  const [initialValues] = useState({ name: device.name });
  const { form, isSaving } = useDrawerForm(FORM, {
    initialValues,
    validate: ({ name }) => ({ name: getNameError(name, device.name, names) }),
    save: ({ name }) => saveDeviceName(device.id, name),
  });
  return (
    <DrawerContainer onClickOutside={onDrawerClose}>
      <DrawerHeader onGoBack={onDrawerGoBack} onClose={onDrawerClose} />
      <DrawerBody>
        <DrawerTitle title={translate('Edit device')} titleRenderAs="h1" marginBottom="24" />
        <form id={FORM} noValidate onSubmit={form.submit} data-testid="Form__editDevice">
          <FormTextField
            id="EditDevice"
            name="name"
            label={translate('Name')}
            placeholder={translate('Device name')}
            autoComplete="off"
            testId="edit-device"
            field={form.getField('name')}
          />
        </form>
      </DrawerBody>
      <DrawerFooter>
        <Button
          block
          size={ButtonSize.medium}
          htmlType="submit"
          form={FORM}
          loading={isSaving}
          testId="save-edit-device"
        >
          {translate('Save')}
        </Button>
      </DrawerFooter>
    </DrawerContainer>
  );
}

/** Gives a device another name. */
export function EditDeviceDrawer({
  params: { deviceId },
  ...handlers
}: DrawerProps<DeviceDrawerParams>) {
  const { device } = useDrawerDevice(deviceId, handlers.onDrawerClose);
  return device ? (
    <EditDevice device={device} {...handlers} />
  ) : (
    <LoadingDrawer onClose={handlers.onDrawerClose} />
  );
}
