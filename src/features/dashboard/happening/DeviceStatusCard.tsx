/*
 * Draws one device of a child as a list item with an icon, its name and a text on how it is. The
 * status goes before the type: it can pick the icon by itself, and it decides whether the icon is
 * a button that opens more information or a plain mark. A device of an unknown type is still
 * drawn, and the type is reported from an effect.
 */
import { useEffect } from 'react';
import { translate } from '~/config/translate';
import { IconButton } from '~/kit/buttons/IconButton';
import { Icon } from '~/kit/icons/Icon';
import { IconSize, IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import { reportError } from '~/platform/report';
import type { DeviceStatusEntry } from '~/state/devices/deviceStatusSelectors';
import { type DateForm, getDeviceStatusText } from './deviceStatusText';

type Status = DeviceStatusEntry['status'];
export type DeviceInfoTarget = Pick<DeviceStatusEntry, 'status' | 'affiliation' | 'id'>;

/** There is more to say about these than a word. */
const EXPLAINED_STATUSES: readonly Status[] = ['disabled', 'offline', 'safeNetwork', 'schoolHours'];

const DEVICE_ICONS: Readonly<Record<string, IconType>> = {
  PC: IconType.laptop,
  LAPTOP: IconType.laptop,
  MOBILE: IconType.mobile,
};

/**
 * A tampered laptop gets the exclamation mark and an offline one the info circle; only with a
 * status outside these does 'LAPTOP' lead to the laptop icon. Unknown types end up as a mobile.
 */
function getDeviceStatusIconType(status: Status, type: string): IconType {
  if (status === 'tampered') return IconType.exclamationCircle;
  if (EXPLAINED_STATUSES.includes(status)) return IconType.infoCircle;
  return DEVICE_ICONS[type] ?? IconType.mobile;
}

function useReportOfUnknownType(type: string): void {
  // Reporting is a side effect and so stays out of the render. With the type as its dependency, a
  // new render of the same device doesn't report it again.
  useEffect(() => {
    if (!Object.hasOwn(DEVICE_ICONS, type)) reportError(new Error(`Unknown device type "${type}"`));
  }, [type]);
}

interface DeviceStatusCardProps extends DateForm {
  readonly device: DeviceStatusEntry;
  readonly navigateToInfoModal: (device: DeviceInfoTarget) => void;
}

/** One device of a child, and how it is now. */
export function DeviceStatusCard({ device, navigateToInfoModal, ...form }: DeviceStatusCardProps) {
  const { id, name, status, type, affiliation } = device;
  useReportOfUnknownType(type);
  const icon = (
    <Icon
      type={getDeviceStatusIconType(status, type)}
      size={IconSize.lg}
      className={`par-device-status-card__icon__${status}`}
      testId="device-status-card__device-icon"
    />
  );

  // A device can come without an id, and is then marked by its name.
  return (
    <li
      className="par-device-status-card__container"
      data-testid={`device-status-card-${id ?? name}`}
    >
      {EXPLAINED_STATUSES.includes(status) ? (
        <IconButton
          className="par-device-status-card__info"
          aria-label={translate('View device information')}
          onClick={() => navigateToInfoModal({ status, affiliation, id })}
        >
          {icon}
        </IconButton>
      ) : (
        <span className="par-device-status-card__mark">{icon}</span>
      )}
      <div className="par-device-status-card__texts">
        <Text variant="body-1-semibold" className="par-device-status-card__text">
          {name}
        </Text>
        <Text variant="body-2-regular" className={`par-device-status-card__text__${status}`}>
          {getDeviceStatusText(device, form)}
        </Text>
      </div>
    </li>
  );
}
