/*
 * Settles on one platform and one package name for a service that may have several of each. A
 * platform wanted by the caller wins; otherwise choosePlatform decides from the child's apps. On
 * that platform, a name that the child really has goes before the first one listed.
 */
import {
  type DevicePlatform,
  PLATFORM_ANDROID,
  PLATFORM_IOS,
  PLATFORM_WINDOWS,
} from '~/config/codes/devices';
import type { AppRuleRecord } from '~/state/rules/apps/appRulesRecord';
import type { SocialMonitoringServiceRecord } from '~/state/rules/smartAlerts/smartAlertRulesRecord';

type PackageNames = SocialMonitoringServiceRecord['packageNamesByPlatform'];
type ChildApp = Pick<AppRuleRecord, 'exe' | 'platform'>;

interface ServicePackage {
  readonly platform: DevicePlatform;
  readonly packageName: string;
}

/** Where the child has the app; else where it exists. */
function choosePlatform(names: PackageNames, childApps: readonly ChildApp[]): DevicePlatform {
  const has = (wanted: DevicePlatform) => childApps.some(({ platform }) => platform === wanted);
  const exists = (platform: DevicePlatform) => Boolean(names[platform]?.length);
  if (has(PLATFORM_WINDOWS) && exists(PLATFORM_WINDOWS)) return PLATFORM_WINDOWS;
  // Android goes before iOS when the child has the app on both; Windows, checked above, goes
  // before either.
  if (has(PLATFORM_IOS) && !has(PLATFORM_ANDROID) && exists(PLATFORM_IOS)) return PLATFORM_IOS;
  const order = [PLATFORM_ANDROID, PLATFORM_IOS, PLATFORM_WINDOWS] as const;
  return order.find(exists) ?? PLATFORM_ANDROID;
}

/** The app by which a service is known to the insights; undefined where there is none. */
export function findServicePackage(
  names: PackageNames,
  wantedPlatform: DevicePlatform | null,
  apps: readonly ChildApp[],
): ServicePackage | undefined {
  const allNames = Object.values(names).flat();
  const childApps = apps.filter(({ exe }) => allNames.includes(exe));
  const platform = wantedPlatform ?? choosePlatform(names, childApps);
  const candidates = names[platform] ?? [];
  // The platform is compared too, because childApps was matched against the names of all platforms
  // together.
  const known = childApps.find((app) => app.platform === platform && candidates.includes(app.exe));
  const packageName = known?.exe ?? candidates[0];
  return packageName ? { platform, packageName } : undefined;
}
