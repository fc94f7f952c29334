/*
 * Turns the stored services into the sorted rows of a list. listServiceRows drops what may not
 * show, mapServiceToRows makes the rows of one service, and describePlatforms decides how many
 * there are and what each says. Availability by platform takes precedence; the single
 * serviceAvailability counts only when no platform states its own. A row whose platform is null
 * speaks for the service as a whole, and its id is then the bare service code.
 */
import {
  type DevicePlatform,
  PLATFORM_ANDROID,
  PLATFORM_IOS,
  PLATFORM_WINDOWS,
} from '~/config/codes/devices';
import { getGamingServiceFlag } from '~/state/alerts/alertServices';
import { PLATFORM_CODES } from '~/state/devices/platforms';
import {
  isKnownSocialCategory,
  SERVICE_AVAILABILITY,
  type ServiceAvailability,
  type SocialMonitoringRulesRecord,
  type SocialMonitoringServiceRecord,
  type SocialServiceCategory,
} from '~/state/rules/smartAlerts/smartAlertRulesRecord';

const { available, needsCallsAndSmsSetup, needsKeyboardSetup, notInstalled, unsupportedPlatform } =
  SERVICE_AVAILABILITY;

/**
 * The order here is the order in which describePlatforms lists the platforms that don't work.
 */
const PLATFORMS: readonly DevicePlatform[] = PLATFORM_CODES.map(([, platform]) => platform);

/** Where an app could be watched, if the child had such a device. */
export const WATCHED_PLATFORMS = [PLATFORM_ANDROID, PLATFORM_IOS, PLATFORM_WINDOWS] as const;
export type WatchedPlatform = (typeof WATCHED_PLATFORMS)[number];

export type RowCategory = SocialServiceCategory | 'other';

/** What holds for an app, on all of the child's devices or on those of one platform. */
export interface ServiceRow {
  /**
   * Tells the rows of one service apart and is the last tie-break in the sort.
   */
  readonly rowId: string;
  readonly serviceCode: string;
  readonly availability: ServiceAvailability;
  /**
   * Null when the app works on several platforms or when none can be named.
   */
  readonly platform: DevicePlatform | null;
  /** Of an app that can't be watched: the device that it would take. */
  readonly neededPlatform: WatchedPlatform | null;
  readonly category: RowCategory | null;
  readonly service: SocialMonitoringServiceRecord;
}

type PlatformState = Pick<ServiceRow, 'availability' | 'platform' | 'neededPlatform'>;

/**
 * A needed platform is given only for an unsupported app and only if that platform can be watched:
 * unsupported on Windows gives Windows, unsupported on Mac gives null.
 */
function describeOne(
  availability: ServiceAvailability,
  platform: DevicePlatform | null,
): PlatformState {
  const neededPlatform =
    availability === unsupportedPlatform
      ? (WATCHED_PLATFORMS.find((watched) => watched === platform) ?? null)
      : null;
  return { availability, platform, neededPlatform };
}

function describeAll(
  availability: ServiceAvailability,
  { installedPlatforms }: SocialMonitoringServiceRecord,
): PlatformState {
  // Both setup states are taken to concern iOS, so the platform is known without looking at
  // installedPlatforms.
  const isIosSetup = availability === needsCallsAndSmsSetup || availability === needsKeyboardSetup;
  if (isIosSetup) return describeOne(availability, PLATFORM_IOS);
  // One installed platform is named, while Android and iOS together give null. Any state but
  // available starts from an empty list and gives null too.
  const [platform = null, ...others] = availability === available ? installedPlatforms : [];
  return describeOne(availability, others.length > 0 ? null : platform);
}

/** Platforms on which the app works share a row; each other platform has one of its own. */
function describePlatforms(service: SocialMonitoringServiceRecord): readonly PlatformState[] {
  const { serviceAvailability, availabilityByPlatform, packageNamesByPlatform } = service;
  const withPackages = PLATFORMS.filter((platform) => packageNamesByPlatform[platform]?.length);
  // A service that names no packages may still have an availability by platform, so all platforms
  // are looked at then.
  const listed = withPackages.length > 0 ? withPackages : PLATFORMS;
  let states = listed.flatMap((platform) => {
    const availability = availabilityByPlatform[platform];
    return availability ? [describeOne(availability, platform)] : [];
  });
  // Spreads the one verdict over the platforms with packages, so that each row can name its own
  // device. Without packages the list stays empty and the next step makes a single row.
  if (states.length === 0 && serviceAvailability === unsupportedPlatform) {
    states = withPackages.map((platform) => describeOne(unsupportedPlatform, platform));
  }
  if (states.length === 0) {
    return serviceAvailability ? [describeAll(serviceAvailability, service)] : [];
  }
  const working = states.filter(({ availability }) => availability === available);
  const others = states.filter(({ availability }) => availability !== available);
  // A lone working platform keeps its name; two or more share one row with null. Android available
  // and iOS notInstalled gives an Android row, then an iOS row; both available gives one row
  // without a platform.
  const [platform = null] = working.length === 1 ? working.map((state) => state.platform) : [];
  return working.length > 0 ? [describeOne(available, platform), ...others] : others;
}

/**
 * The suffix is added only when there are several rows: chat alone stays chat, while chat on iOS
 * beside another row becomes chat-ios.
 */
function getRowId(serviceCode: string, platform: DevicePlatform | null, rowCount: number): string {
  if (rowCount === 1 || platform === null) return serviceCode;
  return `${serviceCode}-${platform.replace('PLATFORM_', '').toLowerCase()}`;
}

/**
 * No code gives null, which differs from other: a row with null shows under no single category,
 * only when all are shown.
 */
function getRowCategory({ categoryCode }: SocialMonitoringServiceRecord): RowCategory | null {
  if (!categoryCode) return null;
  return isKnownSocialCategory(categoryCode) ? categoryCode : 'other';
}

export function mapServiceToRows(
  serviceCode: string,
  service: SocialMonitoringServiceRecord,
): readonly ServiceRow[] {
  const states = describePlatforms(service);
  return states.map((state) => ({
    ...state,
    rowId: getRowId(serviceCode, state.platform, states.length),
    serviceCode,
    category: getRowCategory(service),
    service,
  }));
}

/**
 * The two setup states share a rank, so names decide the order between them. The type demands a
 * rank for every availability.
 */
const RANKS: Readonly<Record<ServiceAvailability, number>> = {
  [available]: 0,
  [needsCallsAndSmsSetup]: 1,
  [needsKeyboardSetup]: 1,
  [notInstalled]: 2,
  [unsupportedPlatform]: 3,
};

interface RowOptions {
  /** Whether the account has alerts from games. */
  readonly hasGaming: boolean;
  /**
   * Follows the rule of a sort callback: negative, zero or positive. Zero passes the decision to
   * the next criterion.
   */
  readonly compareTexts: (one: string, other: string) => number;
}

/** What works comes first, then what a parent can set up. */
export function listServiceRows(
  services: SocialMonitoringRulesRecord['services'],
  { hasGaming, compareTexts }: RowOptions,
): readonly ServiceRow[] {
  // Sorting happens in place, but on the new array from flatMap, so the stored services keep their
  // order.
  return Object.entries(services)
    .filter(([code, { prettyName, iconUrl }]) => {
      const flag = getGamingServiceFlag(code);
      // A service without a flag passes whatever hasGaming says; one with a flag needs both
      // hasGaming and the flag.
      return prettyName && iconUrl && (!flag || (hasGaming && flag.isEnabled()));
    })
    .flatMap(([code, service]) => mapServiceToRows(code, service))
    .sort(
      (one, other) =>
        RANKS[one.availability] - RANKS[other.availability] ||
        compareTexts(one.service.prettyName ?? '', other.service.prettyName ?? '') ||
        compareTexts(one.rowId, other.rowId),
    );
}
