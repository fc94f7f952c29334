/*
 * The page that lists the family's devices and offers to add one. Devices reads the joined list
 * from the store, shows it or an empty screen, and turns clicks into a tracked event followed by a
 * navigation action. Page puts that content in the account layout, inside a card on desktop. The
 * load function supplies the thunk that refreshes the devices, and the list follows through the
 * selector.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { Card } from '~/kit/cards/Card';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { EventNames } from '~/observers/names/events';
import { trackEvent } from '~/observers/track';
import { AccountLevelNarrowContentLayout } from '~/shell/layouts/AccountLevelNarrowContentLayout';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { EmptyScreen } from '~/shell/widgets/EmptyScreen';
import { useFocusAfterRemoval } from '~/shell/widgets/useFocusAfterRemoval';
import type { AppThunk } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { fetchDevices } from '~/state/devices/devicesThunks';
import { getAccountDevicesWithProfiles } from '~/state/devices/protectionSelectors';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { goBack } from '~/state/navigation/historyThunks';
import { openProtectADevice } from '~/state/navigation/openers/profiles';
import { DevicesList } from './DevicesList';
import noDeviceIllustration from '~/shell/illustrations/no-device.svg';
import './DevicesPage.css';

function Devices() {
  const dispatch = useAppDispatch();
  const devices = useSelector(getAccountDevicesWithProfiles);
  // The ref goes on the element around both list and empty screen, so it stays mounted when the
  // last device is removed and the list gives way.
  const area = useFocusAfterRemoval<HTMLDivElement>(devices);

  // Only the id goes into the drawer's parameters, not the device record.
  const open = (deviceId: number) => {
    trackEvent(EventNames.ClickedDeviceSelect);
    dispatch(openDrawer({ drawer: 'DeviceDetails', params: { deviceId } }));
  };
  const add = () => {
    trackEvent(EventNames.ClickedAddDevice);
    dispatch(openProtectADevice());
  };

  // The add button stands outside the choice between list and empty screen, so it remains
  // available without any devices.
  return (
    <div ref={area} className="par-devices-page__content">
      <div className="par-devices-page__list">
        {devices.length > 0 ? (
          <DevicesList devices={devices} onOpen={open} />
        ) : (
          <EmptyScreen
            testId="devices"
            illustration={noDeviceIllustration}
            title={translate("You don't have any devices protected by {{shortName}} yet")}
          />
        )}
      </div>
      <Button
        size={ButtonSize.medium}
        className="par-devices-page__add"
        icon={<Icon type={IconType.plus} color={IconColor.contrast} />}
        iconPosition="right"
        testId="addDevice"
        onClick={add}
      >
        {translate('Add Device')}
      </Button>
    </div>
  );
}

/** Every device that the family protects, whoever uses it. */
export function Page() {
  const dispatch = useAppDispatch();
  // Crossing the desktop width changes the parent of Devices, so React mounts it anew and local
  // state kept in it would be lost.
  const { isDesktop } = useScreenSize();
  return (
    <AccountLevelNarrowContentLayout
      title={translate('Your devices')}
      onArrowBackClick={() => dispatch(goBack())}
      hasMobileBackground
      className="par-devices-page"
    >
      {isDesktop ? (
        <Card fullWidth>
          <Devices />
        </Card>
      ) : (
        <Devices />
      )}
    </AccountLevelNarrowContentLayout>
  );
}

/** The app starts with the list of devices: this brings what is new. */
export function load(): AppThunk<Promise<void>> {
  // Calling this only creates the thunk; nothing is fetched until the caller dispatches it. A
  // failed fetch is not caught here, so the promise leaves that to the caller.
  return fetchDevices();
}
