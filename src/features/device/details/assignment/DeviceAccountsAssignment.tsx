import { translate } from '~/config/translate';
import { ActionInput } from '~/kit/buttons/ActionInput';
import { AvatarSize } from '~/kit/icons/avatarSize';
import { Icon } from '~/kit/icons/Icon';
import { IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import { ProfileAvatar } from '~/shell/pictures/ProfileAvatar';
import type { DeviceRecord } from '~/state/devices/deviceRecord';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import { DeviceProfileDropdown } from './DeviceProfileDropdown';

interface DeviceAccountsAssignmentProps {
  readonly device: DeviceRecord;
  /** The children who use the device. */
  readonly profiles: readonly ProfileRecord[];
}

/** Each account of a computer, with the child who uses it. */
export function DeviceAccountsAssignment({ device, profiles }: DeviceAccountsAssignmentProps) {
  return (
    <ul className="par-device-accounts">
      {device.users.map((user) => {
        const child = profiles.find(({ id }) => id === user.profileId);
        const name = child?.name ?? translate('Not Protected');
        return (
          <li key={user.uid}>
            <span className="par-device-accounts__user">
              <Icon type={IconType.user} />
              <Text variant="body-2-regular" renderAs="span" noWrap>
                {user.name}
              </Text>
            </span>
            <DeviceProfileDropdown
              deviceId={device.id}
              userUid={user.uid}
              chosenId={child?.id}
              trigger={
                <ActionInput
                  block
                  text={name}
                  ariaLabel={`${user.name} ${name}`}
                  iconLeft={
                    child && <ProfileAvatar profile={child} size={AvatarSize.extraExtraSmall} />
                  }
                  iconRight={<Icon type={IconType.angleDown} />}
                  testId="assignedTo"
                />
              }
            />
          </li>
        );
      })}
    </ul>
  );
}
