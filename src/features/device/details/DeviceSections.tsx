import { useSelector } from 'react-redux';
import {
  PLATFORM_ANDROID,
  PLATFORM_IOS,
  PLATFORM_MAC,
  PLATFORM_WINDOWS,
  PLATFORM_UNKNOWN,
} from '~/config/codes/devices';
import { translate } from '~/config/translate';
import { GroupHeader } from '~/kit/cards/GroupHeader';
import { IconType } from '~/kit/icons/iconType';
import { ContentSeparator } from '~/kit/lists/ContentSeparator';
import { TimeLabel } from '~/shell/widgets/TimeLabel';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import type { DeviceRecord } from '~/state/devices/deviceRecord';
import { getPlatformName } from '~/state/devices/platforms';
import { openModal } from '~/state/navigation/openers/modals';
import { getProfileById, getProfilesUsingDevice } from '~/state/profiles/profileSelectors';
import { DeviceAccountsAssignment } from './assignment/DeviceAccountsAssignment';
import { DeviceAntiTamperingSection } from './DeviceAntiTamperingSection';
import { DeviceAssignmentSelect } from './assignment/DeviceAssignmentSelect';
import { DeviceFact, DeviceLocation } from './DeviceLocation';
import { DeviceSettings } from './DeviceSettings';

interface DeviceSectionsProps {
  readonly device: DeviceRecord;
}

function Separator() {
  return <ContentSeparator color="light" spacing="24" />;
}

interface MobileDeviceDetailsProps extends DeviceSectionsProps {
  readonly testId: string;
}

/** A phone or tablet, which one child uses and carries around. */
function MobileDeviceDetails({ device, testId }: MobileDeviceDetailsProps) {
  const [child] = useSelector((state: RootState) => getProfilesUsingDevice(state, device.id));
  return (
    <>
      <GroupHeader>{translate('Assigned to:')}</GroupHeader>
      <DeviceAssignmentSelect
        device={device}
        child={child}
        userUid={device.users[0]?.uid ?? null}
        testId={testId}
      />
      <Separator />
      <DeviceAntiTamperingSection device={device} />
      <GroupHeader>{translate('Settings')}</GroupHeader>
      <DeviceSettings device={device} />
      <Separator />
      <GroupHeader>{translate('Last Location')}</GroupHeader>
      <DeviceLocation device={device} childName={child?.name} />
    </>
  );
}

/** Who gets the new accounts of a computer. Any other device knows only who has all that there are. */
function getMainChildId({ platform, defaultProfileId, users }: DeviceRecord): number | null {
  if (platform === PLATFORM_WINDOWS || platform === PLATFORM_MAC) return defaultProfileId;
  const [first] = users;
  const isShared = users.some(({ profileId }) => profileId !== first?.profileId);
  return first && !isShared ? first.profileId : null;
}

/** A computer, on which each child may have an account. */
function DesktopDeviceDetails({ device }: DeviceSectionsProps) {
  const dispatch = useAppDispatch();
  const profiles = useSelector((state: RootState) => getProfilesUsingDevice(state, device.id));
  const child = useSelector((state: RootState) =>
    getProfileById(state, getMainChildId(device) ?? ''),
  );
  const accounts =
    device.platform === PLATFORM_UNKNOWN
      ? translate('Device accounts')
      : translate('{{platformName}} accounts', {
          platformName: getPlatformName(device.platform) ?? '',
        });
  return (
    <>
      <GroupHeader
        testId="assignedTo"
        onClickHelp={() => dispatch(openModal('modal/HowToAssignUsersModal'))}
      >
        {translate('Assigned to:')}
      </GroupHeader>
      <DeviceAssignmentSelect device={device} child={child} userUid={null} testId="deviceDesktop" />
      <Separator />
      {device.users.length > 1 && (
        <>
          <GroupHeader
            testId="howToAssignProfileToAccount"
            onClickHelp={() => dispatch(openModal('modal/HowToAssignProfileToAccountModal'))}
          >
            {accounts}
            {' / '}
            {translate('Child Assigned')}
          </GroupHeader>
          <DeviceAccountsAssignment device={device} profiles={profiles} />
          <Separator />
        </>
      )}
      <GroupHeader>{translate('Settings')}</GroupHeader>
      <DeviceSettings device={device} />
      <Separator />
      <GroupHeader>{translate('Last Activity:')}</GroupHeader>
      <DeviceFact icon={IconType.calendarAlt}>
        {device.lastseen ? (
          <TimeLabel time={device.lastseen} />
        ) : (
          translate('Information not available')
        )}
      </DeviceFact>
    </>
  );
}

/** Who uses a device, what can be set on it, and what it last told. */
export function DeviceSections({ device }: DeviceSectionsProps) {
  switch (device.platform) {
    case PLATFORM_IOS:
      return <MobileDeviceDetails device={device} testId="deviceIos" />;
    case PLATFORM_ANDROID:
      return <MobileDeviceDetails device={device} testId="deviceAndroid" />;
    default:
      return <DesktopDeviceDetails device={device} />;
  }
}
