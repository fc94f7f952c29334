import type { ReactElement } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Avatar } from '~/kit/icons/Avatar';
import { AvatarSize } from '~/kit/icons/avatarSize';
import { Dropdown } from '~/kit/overlay/dropdown/Dropdown';
import { DropdownOption } from '~/kit/overlay/dropdown/DropdownOption';
import { EventNames } from '~/observers/names/events';
import { trackEvent } from '~/observers/track';
import { ProfileAvatar } from '~/shell/pictures/ProfileAvatar';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { assignDeviceProfile } from './assignmentThunks';

const NOBODY = '';

interface DeviceProfileDropdownProps {
  readonly deviceId: number;
  /** Null chooses for all users of the device. */
  readonly userUid: string | null;
  readonly chosenId: number | null | undefined;
  readonly trigger: ReactElement;
  readonly testId?: string;
}

/** Gives a device, or one account on it, to a child or to nobody. */
export function DeviceProfileDropdown({
  deviceId,
  userUid,
  chosenId,
  trigger,
  testId,
}: DeviceProfileDropdownProps) {
  const dispatch = useAppDispatch();
  const profiles = useSelector(getProfiles);
  return (
    <Dropdown
      maxHeight={200}
      actionElement={trigger}
      testId={testId}
      onOpen={() => trackEvent(EventNames.ClickedDeviceAssignToProfile)}
      onChange={(value) => {
        const profileId = value === NOBODY ? null : Number(value);
        void dispatch(assignDeviceProfile(deviceId, userUid, profileId));
      }}
    >
      {[
        <DropdownOption
          key={NOBODY}
          value={NOBODY}
          text={translate("Don't protect")}
          icon={<Avatar size={AvatarSize.extraExtraSmall} emptyBackground />}
          selected={!chosenId}
        />,
        ...profiles.map((profile) => (
          <DropdownOption
            key={profile.id}
            value={profile.id}
            text={profile.name}
            icon={
              <span aria-hidden>
                <ProfileAvatar profile={profile} size={AvatarSize.extraExtraSmall} />
              </span>
            }
            selected={profile.id === chosenId}
          />
        )),
      ]}
    </Dropdown>
  );
}
