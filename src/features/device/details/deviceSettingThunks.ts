import { trackDeviceSettingSetup } from '~/observers/helpers/settings';
import type { DeviceSettingNames } from '~/observers/names/options';
import type { AppThunk } from '~/state/core/rootState';
import {
  saveDevice,
  saveDeviceSettings,
  saveDeviceUserStatuses,
} from '~/state/devices/saving/saveDeviceThunks';

/** The parent hears of a refusal from the saving itself. */
function saveSetting(
  name: DeviceSettingNames,
  isOn: boolean,
  save: AppThunk<Promise<void>>,
): AppThunk<Promise<void>> {
  return (dispatch) =>
    dispatch(save).then(
      () => trackDeviceSettingSetup(name, isOn),
      () => undefined,
    );
}

export function setDeviceVpnEnabled(deviceId: number, isOn: boolean) {
  const change = { vpnDisable: { status: !isOn } };
  return saveSetting('IosVpnConfiguration', isOn, saveDeviceUserStatuses(deviceId, change));
}

const PLATFORM_SETTINGS = {
  lockAndroidSettings: 'AndroidSettingsBlocker',
  lockBrevantaConfiguration: 'AndroidBrevantaConfiguration',
} as const satisfies Record<string, DeviceSettingNames>;

export function setDevicePlatformSetting(
  deviceId: number,
  setting: keyof typeof PLATFORM_SETTINGS,
  isOn: boolean,
) {
  const save = saveDeviceSettings(deviceId, { [setting]: isOn });
  return saveSetting(PLATFORM_SETTINGS[setting], isOn, save);
}

export function setDeviceHideTrayIcon(deviceId: number, isHidden: boolean) {
  const save = saveDevice(deviceId, { hideTrayicon: isHidden ? 1 : 0 });
  return saveSetting('DesktopHideBrevantaConfiguration', isHidden, save);
}
