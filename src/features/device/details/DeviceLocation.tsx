import type { ReactNode } from 'react';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { Icon } from '~/kit/icons/Icon';
import { IconSize, IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import { TimeLabel } from '~/shell/widgets/TimeLabel';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import type { DeviceRecord } from '~/state/devices/deviceRecord';
import { openModal } from '~/state/navigation/openers/modals';
import {
  ADDRESS_STATE,
  getAddressState,
  isLocationAvailable,
  LOCATION_EVENT_TYPE,
  type LocationRecord,
} from '~/state/places/location/locationRecord';
import {
  getLocationAddressLabel,
  LOCATION_INSTRUCTIONS_MODALS,
} from '~/state/places/location/locationStatusSelectors';
import { DeviceLocationMap } from './DeviceLocationMap';

interface DeviceFactProps {
  readonly icon: IconType;
  readonly children: ReactNode;
}

export function DeviceFact({ icon, children }: DeviceFactProps) {
  return (
    <div className="par-device-fact">
      <Icon type={icon} size={IconSize.lg} />
      <div>{children}</div>
    </div>
  );
}

interface DeviceLocationProps {
  readonly device: DeviceRecord;
  /** Who uses the device; nobody's device tells no location. */
  readonly childName: string | undefined;
}

/** The phone may not tell where it is: what a parent can do about that. */
function LocationTrouble({ device, childName: name = '' }: DeviceLocationProps) {
  const dispatch = useAppDispatch();
  const needsPermission = device.location.type === LOCATION_EVENT_TYPE.PERMISSIONS_REVOKED;
  const status = needsPermission ? 'PERMISSIONS_REVOKED' : 'LOCATION_SERVICES_DISABLED';
  const instructions = LOCATION_INSTRUCTIONS_MODALS[device.platform]?.[status];
  return (
    <DeviceFact icon={IconType.mapMarkerSlash}>
      <Text variant="body-1-semibold" color="neutral-500" renderAs="p">
        {getLocationAddressLabel(device.location)}
      </Text>
      <Text variant="body-2-regular" renderAs="p">
        {needsPermission
          ? translate('Allow app permissions for location to see where {{name}} is.', { name })
          : translate('Turn Location Services ON to be able to see where {{name}} is.', { name })}
      </Text>
      {instructions && (
        <Button
          buttonType={ButtonType.plain}
          size={ButtonSize.small}
          className="par-device-fact__button"
          onClick={() => dispatch(openModal(`modal/${instructions}`))}
        >
          {needsPermission
            ? translate('See how to allow permissions')
            : translate('See how to turn Location Services ON')}
        </Button>
      )}
    </DeviceFact>
  );
}

function DeviceLocationSummary({ location }: { readonly location: LocationRecord }) {
  const state = getAddressState(location);
  if (state === ADDRESS_STATE.none) {
    return (
      <DeviceFact icon={IconType.mapMarkerSlash}>
        {translate('Last location not available')}
      </DeviceFact>
    );
  }
  return (
    <DeviceFact icon={IconType.mapMarkerAlt}>
      {state === ADDRESS_STATE.pending ? (
        translate('Updating location...')
      ) : (
        <>
          <Text color="neutral-500" renderAs="p">
            {location.addressLines[0]}
          </Text>
          {location.time && (
            <Text variant="body-2-regular" renderAs="p">
              <TimeLabel time={location.time} />
            </Text>
          )}
        </>
      )}
    </DeviceFact>
  );
}

/** Where a phone or tablet was last, or why nobody knows. */
export function DeviceLocation({ device, childName }: DeviceLocationProps) {
  if (childName === undefined) {
    return (
      <DeviceFact icon={IconType.mapMarkerSlash}>
        {translate('Device is unassigned, Location not available')}
      </DeviceFact>
    );
  }
  if (!isLocationAvailable(device.location)) {
    return <LocationTrouble device={device} childName={childName} />;
  }
  return (
    <>
      <DeviceLocationSummary location={device.location} />
      <DeviceLocationMap device={device} />
    </>
  );
}
