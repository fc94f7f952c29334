/*
 * Reports switches as events: a device switch sends one of two names picked by its state, while an
 * account switch sends a property of its own.
 */
import { EventNames } from '~/observers/names/events';
import {
  AccountSettingTrackingKeys,
  type DeviceSettingNames,
  DeviceSettingValues,
} from '~/observers/names/options';
import { trackEvent } from '~/observers/track';

export function trackDeviceSettingSetup(setting: DeviceSettingNames, isEnabled: boolean): void {
  const { enabled, disabled } = DeviceSettingValues[setting];
  trackEvent(EventNames.SetupDevice, { setting_name: isEnabled ? enabled : disabled });
}

export function trackAccountSettingChange(
  option: keyof typeof AccountSettingTrackingKeys,
  isEnabled: boolean,
): void {
  // The property name is computed: isDailyReport, on, gives { daily_summary: 'yes' }.
  trackEvent(EventNames.AccountSettingsChanged, {
    [AccountSettingTrackingKeys[option]]: isEnabled ? 'yes' : 'no',
  });
}
