/*
 * Draws the devices of the account as rows with platform icon, name, owners, status and
 * anti-tampering tag. It holds no state: the devices come in as props with their profiles and
 * status already joined, and opening one is handed back to the parent through onOpen. The status
 * drives the look of a row, through the color and words from deviceLooks.
 */
import { joinNames } from '~/config/text/languageForms';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { RegularStyleListItem } from '~/kit/lists/items/RegularStyleListItem';
import { List } from '~/kit/lists/List';
import { ListSubtitle } from '~/kit/lists/texts/ListSubtitle';
import { ListTitle } from '~/kit/lists/texts/ListTitle';
import type { getAccountDevicesWithProfiles } from '~/state/devices/protectionSelectors';
import { DeviceAntiTamperingTag } from './DeviceAntiTamperingTag';
import { getPlatformIcon, getStatusWords, STATUS_COLORS } from './deviceLooks';
import './DevicesList.css';

/**
 * Derived from the selector, so a change in what it returns reaches this list as a type error
 * instead of going unnoticed.
 */
type ListedDevices = ReturnType<typeof getAccountDevicesWithProfiles>;

/**
 * With no profiles there are no names to join, so a text of its own takes the place of the
 * "Assigned to" line.
 */
function getOwners(profiles: ListedDevices[number]['profiles']): string {
  return profiles.length === 0
    ? translate('No child assigned')
    : translate('Assigned to: {{profileNames}}', {
        profileNames: joinNames(profiles.map(({ name }) => name)),
      });
}

/**
 * onOpen receives just the id, and the caller finds the device by it.
 */
interface DevicesListProps {
  readonly devices: ListedDevices;
  readonly onOpen: (deviceId: number) => void;
}

export function DevicesList({ devices, onOpen }: DevicesListProps) {
  return (
    <List testId="devices" className="par-devices-list">
      {devices.map(({ device, profiles, status }) => {
        const color = STATUS_COLORS[status];
        // Trouble is read from the color, so STATUS_COLORS alone decides it: unprotected and
        // tampered devices count, a disabled one is neutral and does not. Giving another status
        // the error color would also mark its words as trouble.
        const isTrouble = color === IconColor.error;
        // The click handler sits on the button around the name; the arrow at the end of the row is
        // only an icon without a handler.
        return (
          <RegularStyleListItem
            key={device.id}
            className="par-devices-list__row"
            icon={
              <Icon
                type={getPlatformIcon(device.platform)}
                family={IconFamily.brands}
                size={IconSize.x2}
                color={color}
                square
              />
            }
            title={
              <>
                <ListTitle allowLines={1}>
                  <TransparentButton
                    className="par-devices-list__open"
                    onClick={() => onOpen(device.id)}
                  >
                    {device.name}
                  </TransparentButton>
                </ListTitle>
                <ListSubtitle allowLines={1}>{getOwners(profiles)}</ListSubtitle>
                <ListSubtitle
                  color={isTrouble ? 'error' : 'neutral'}
                  className={kitClassNames(isTrouble && 'par-devices-list__trouble')}
                >
                  {getStatusWords(status)}
                </ListSubtitle>
              </>
            }
            actionElement={
              <div className="par-devices-list__action">
                <DeviceAntiTamperingTag device={device} protectionStatus={status} />
                <Icon type={IconType.angleRight} size={IconSize.lg} color={IconColor.secondary} />
              </div>
            }
          />
        );
      })}
    </List>
  );
}
