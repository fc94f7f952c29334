import type { DevicePlatform } from '~/config/codes/devices';

export const SERVICE_AVAILABILITY = {
  available: 'available',
  unsupportedPlatform: 'unsupportedPlatform',
  notInstalled: 'notInstalled',
  needsCallsAndSmsSetup: 'needsCallsAndSmsSetup',
  needsKeyboardSetup: 'needsKeyboardSetup',
} as const;
export type ServiceAvailability = (typeof SERVICE_AVAILABILITY)[keyof typeof SERVICE_AVAILABILITY];

export interface SocialAlertCategoryRecord {
  readonly name: string;
  readonly isNotificationsEnabled: boolean;
  readonly label: string;
  readonly severity: number | null;
}

export interface SocialMonitoringServiceRecord {
  readonly active: boolean;
  readonly packageNamesByPlatform: Readonly<Partial<Record<DevicePlatform, readonly string[]>>>;
  readonly prettyName: string | undefined;
  readonly iconUrl: string | undefined;
  readonly categoryCode: string | undefined;
  readonly categoryPrettyName: string | undefined;
  readonly ageRating: number | undefined;
  readonly serviceAvailability: ServiceAvailability | undefined;
  readonly availabilityByPlatform: Readonly<Partial<Record<DevicePlatform, ServiceAvailability>>>;
  readonly installedPlatforms: readonly DevicePlatform[];
}

export interface SocialMonitoringRulesRecord {
  readonly isNotifyAlerts: boolean;
  readonly isAlertsEnabled: boolean;
  /** By the service's own code, which is data: its case is never converted. */
  readonly services: Readonly<Record<string, SocialMonitoringServiceRecord>>;
  readonly categories: readonly SocialAlertCategoryRecord[];
}
