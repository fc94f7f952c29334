import type { DevicePlatform } from '~/config/codes/devices';
import { openModal, toModalPath } from './modals';

export function openSmartAlertsCategoryInfo(profileId: number, category: string) {
  return openModal(toModalPath('SmartAlertsCategoryInfo', { profileId, category }));
}

export function openSmartAlertsAiDisclaimer() {
  return openModal('modal/SmartAlertsAiDisclaimer');
}

export function openSmartMonitoringSettingsDisabled() {
  return openModal('modal/SmartMonitoringSettingsDisabledModal');
}

export function openPlatformAvailabilityInfo(service: string, platform: DevicePlatform) {
  return openModal(toModalPath('PlatformAvailabilityInfoModal', { service, platform }));
}

export function openServiceNotInstalled(service: string) {
  return openModal(toModalPath('ServiceNotInstalledModal', { service }));
}
