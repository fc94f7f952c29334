/*
 * Lays out a child's devices as a list of cards, with a tile at the end for adding another device.
 * The date settings and the handler for device information aren't used here, but go on unchanged
 * to each DeviceStatusCard.
 */
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Card } from '~/kit/cards/Card';
import { ColorType } from '~/kit/base/colorType';
import { Icon } from '~/kit/icons/Icon';
import { IconSize, IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import type { DeviceStatusEntry } from '~/state/devices/deviceStatusSelectors';
import { type DeviceInfoTarget, DeviceStatusCard } from './DeviceStatusCard';
import type { DateForm } from './deviceStatusText';
import './SmartDevicesStatusList.css';

/** So many stand in one row, and the tile at its end. */
const DEVICES_IN_ROW = 2;

/**
 * As the list extends DateForm and passes on the remaining props, a field added to DateForm
 * reaches the cards without a change here.
 */
interface SmartDevicesStatusListProps extends DateForm {
  readonly devices: readonly DeviceStatusEntry[];
  readonly onAddNew: () => void;
  readonly navigateToInfoModal: (device: DeviceInfoTarget) => void;
}

/** How each of a child's devices is now. */
export function SmartDevicesStatusList({
  devices,
  onAddNew,
  ...cardProps
}: SmartDevicesStatusListProps) {
  // With 0 to 2 devices the tile gets 'AddNew__pull-right', from 3 on 'AddNew__pull-left'. Devices
  // without an id use their name as key, so two of them need different names.
  return (
    <Card type={ColorType.white} fullWidth className="par-smart-devices-status__card">
      <ul className="par-smart-devices-status__container">
        {devices.map((device) => (
          <DeviceStatusCard key={device.id ?? device.name} device={device} {...cardProps} />
        ))}
        <li
          className={kitClassNames(
            'par-smart-devices-status__add-new',
            devices.length <= DEVICES_IN_ROW ? 'AddNew__pull-right' : 'AddNew__pull-left',
          )}
        >
          <TransparentButton className="par-smart-devices-status__add-button" onClick={onAddNew}>
            <Icon type={IconType.plus} size={IconSize.lg} className="AddNew__icon" />
            <Text variant="body-1-semibold">{translate('Add new')}</Text>
          </TransparentButton>
        </li>
      </ul>
    </Card>
  );
}
