import { openModal, toModalPath } from './modals';

export function openSmartAlertsCategoryInfo(categoryName: string) {
  return openModal(toModalPath('SmartAlertsCategoryInfo', { categoryName }));
}

export function openSmartAlertsAiDisclaimer() {
  return openModal('modal/SmartAlertsAiDisclaimer');
}

export function openSmartMonitoringSettingsDisabled() {
  return openModal('modal/SmartMonitoringSettingsDisabledModal');
}

export function openPlatformAvailabilityInfo(appName: string, platform: string) {
  return openModal(toModalPath('PlatformAvailabilityInfoModal', { appName, platform }));
}

export function openServiceNotInstalled(appName: string) {
  return openModal(toModalPath('ServiceNotInstalledModal', { appName }));
}
