import { PLATFORM_ANDROID, PLATFORM_IOS } from '~/config/codes/devices';
import { translate } from '~/config/translate';
import { SettingList } from '~/shell/widgets/settings/SettingList';
import { SettingRow } from '~/shell/widgets/settings/SettingRow';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { type DeviceRecord, isVpnEnabled } from '~/state/devices/deviceRecord';
import {
  setDeviceHideTrayIcon,
  setDevicePlatformSetting,
  setDeviceVpnEnabled,
} from './deviceSettingThunks';

interface DeviceSettingsProps {
  readonly device: DeviceRecord;
}

function AndroidSettings({ device: { id, settings } }: DeviceSettingsProps) {
  const dispatch = useAppDispatch();
  const { lockAndroidSettings, lockBrevantaConfiguration } = settings.platform;
  const isLocked = !settings.received;
  return (
    <SettingList>
      <SettingRow
        title={translate('Protect Android Settings')}
        subtitle={translate('Require your {{shortName}} password to access Android settings.')}
        isOn={lockAndroidSettings}
        isLocked={isLocked}
        switchTestId="protectAndroidSettings"
        onChange={(isOn) =>
          void dispatch(setDevicePlatformSetting(id, 'lockAndroidSettings', isOn))
        }
      />
      <SettingRow
        title={translate('Protect {{shortName}} Settings')}
        subtitle={translate(
          'Require your {{shortName}} password to log in to the {{shortName}} app on this device.',
        )}
        isOn={lockBrevantaConfiguration}
        isLocked={isLocked}
        switchTestId="lockBrevantaConfiguration"
        onChange={(isOn) =>
          void dispatch(setDevicePlatformSetting(id, 'lockBrevantaConfiguration', isOn))
        }
      />
    </SettingList>
  );
}

/** What can be set on a device itself. */
export function DeviceSettings({ device }: DeviceSettingsProps) {
  const dispatch = useAppDispatch();
  if (device.platform === PLATFORM_ANDROID) return <AndroidSettings device={device} />;
  return (
    <SettingList>
      {device.platform === PLATFORM_IOS ? (
        <SettingRow
          title={translate('Enable {{shortName}} VPN')}
          subtitle={translate('Allows you to supervise internet and apps activity.')}
          isOn={isVpnEnabled(device)}
          switchTestId="vpnEnabled"
          onChange={(isOn) => void dispatch(setDeviceVpnEnabled(device.id, isOn))}
        />
      ) : (
        <SettingRow
          title={translate('Hide {{shortName}} on this device')}
          subtitle={translate('The {{shortName}} application will be hidden.')}
          isOn={device.hideTrayicon !== 0}
          switchTestId="switchHideBrevanta"
          onChange={(isOn) => void dispatch(setDeviceHideTrayIcon(device.id, isOn))}
        />
      )}
    </SettingList>
  );
}
