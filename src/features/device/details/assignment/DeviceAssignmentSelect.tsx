import { type DevicePlatform, PLATFORM_MAC, PLATFORM_WINDOWS } from '~/config/codes/devices';
import { translate } from '~/config/translate';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Avatar } from '~/kit/icons/Avatar';
import { AvatarSize } from '~/kit/icons/avatarSize';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import { ProfileAvatar } from '~/shell/pictures/ProfileAvatar';
import { TimeLabel } from '~/shell/widgets/TimeLabel';
import type { DeviceRecord } from '~/state/devices/deviceRecord';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import { DeviceProfileDropdown } from './DeviceProfileDropdown';

function getInvitation(platform: DevicePlatform): string {
  if (platform === PLATFORM_MAC) return translate('Assign all Mac accounts');
  if (platform === PLATFORM_WINDOWS) return translate('Assign all Windows accounts');
  return translate('Assign profile for this device');
}

interface AssignedChildProps extends Pick<DeviceRecord, 'lastseen'> {
  readonly child: ProfileRecord;
}

/** When the device was used last: the child may have others. */
function AssignedChild({ child, lastseen }: AssignedChildProps) {
  return (
    <>
      <span aria-hidden>
        <ProfileAvatar profile={child} size={AvatarSize.small} />
      </span>
      <span className="par-device-assignment__texts">
        <span className="rck-screen-reader-text">{translate('Assigned to:')} </span>
        <Text variant="body-1-semibold" color="neutral-500" renderAs="span" noWrap>
          {child.name}
        </Text>
        <Text variant="body-2-regular" renderAs="span">
          {translate('Last Activity:')}{' '}
          {lastseen ? <TimeLabel time={lastseen} /> : translate('Information not available')}
        </Text>
      </span>
    </>
  );
}

interface DeviceAssignmentSelectProps {
  readonly device: DeviceRecord;
  readonly child: ProfileRecord | undefined;
  /** Null chooses for all users of the device. */
  readonly userUid: string | null;
  readonly testId: string;
}

/** Who uses a device, as a field that lets a parent change it. */
export function DeviceAssignmentSelect({
  device,
  child,
  userUid,
  testId,
}: DeviceAssignmentSelectProps) {
  return (
    <DeviceProfileDropdown
      deviceId={device.id}
      userUid={userUid}
      chosenId={child?.id}
      testId={testId}
      trigger={
        <TransparentButton className="par-device-assignment" testId="assignedTo">
          {child ? (
            <AssignedChild child={child} lastseen={device.lastseen} />
          ) : (
            <>
              <Avatar size={AvatarSize.extraExtraSmall} emptyBackground />
              <span className="par-device-assignment__texts">{getInvitation(device.platform)}</span>
            </>
          )}
          <Icon type={IconType.angleDown} color={IconColor.secondary} />
        </TransparentButton>
      }
    />
  );
}
